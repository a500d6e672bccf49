namespace Tessary.Master;

[Table]
public partial struct ArkLvMst
{
    public ulong COMPOSITE_KEY;
    public int ARK_ID;
    public int LV;
    public uint SOUL_INFO; // "blue:red" souls for the level-up
    public int HP;
    public int MP;
    public int ATK;
    public int DEF;
    public int MATK;
    public int MDEF;
    public uint QUEST_SOUL_COST; // "soul type:count"
    public uint SWITCH_COMP; // switch list
    public uint PROCESS_INFO; // process list
    public uint PROCESS_EXPLAIN; // message template
    public uint PROCESS_EXPLAIN_QUOTE; // what fills the template
    public uint crc32;
}
