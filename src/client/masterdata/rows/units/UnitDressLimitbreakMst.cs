namespace Tessary.Master;

[Table]
public partial struct UnitDressLimitbreakMst
{
    public ulong COMPOSITE_KEY;
    public int UNIT_DRESS_ID;
    public int LIMITBREAK_LV;
    public int MAX_LV;
    public uint SWITCH_EFFECT; // switch list: its effect has been shown
    public int NEXT_LV;
    public int ZEL;
    public uint CATALYST; // item list
    public uint SWITCH_NEED; // at most one switch id
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
