namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ArkLvMst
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

    public readonly string? SOUL_INFOValue(IAccessHelper helper) => helper.GetString(SOUL_INFO);
    public readonly string? QUEST_SOUL_COSTValue(IAccessHelper helper) => helper.GetString(QUEST_SOUL_COST);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
    public readonly string? PROCESS_INFOValue(IAccessHelper helper) => helper.GetString(PROCESS_INFO);
    public readonly string? PROCESS_EXPLAINValue(IAccessHelper helper) => helper.GetString(PROCESS_EXPLAIN);
    public readonly string? PROCESS_EXPLAIN_QUOTEValue(IAccessHelper helper) => helper.GetString(PROCESS_EXPLAIN_QUOTE);
}
