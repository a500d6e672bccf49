namespace Tessary.Master;

[Table]
public partial struct UnitDressAwakeMst
{
    public ulong COMPOSITE_KEY;
    public int UNIT_DRESS_ID;
    public int AWAKE_LV;
    public int HP;
    public int MP;
    public int ATK;
    public int DEF;
    public int MATK;
    public int MDEF;
    public int NEXT_LV;
    public uint CATALYST; // item
    public uint SWITCH_COMP; // switch list
    public uint crc32;
}
