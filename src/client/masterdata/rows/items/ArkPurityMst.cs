namespace Tessary.Master;

[Table]
public partial struct ArkPurityMst
{
    public ulong COMPOSITE_KEY;
    public int ARK_ID;
    public int DISPORDER;
    public int PURITY_LOW;
    public int PURITY_HIGH;
    public int HP;
    public int MP;
    public int ATK;
    public int DEF;
    public int MATK;
    public int MDEF;
    public uint LEARNING_AP_INFO; // number list: ability points for each skill
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
