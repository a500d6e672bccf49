/*
 * Awakening levels of each unit dress: a row holds the six stat values, one CATALYST item and
 * NEXT_LV, all for one AWAKE_LV.
 */
namespace Tessary.Master;

[Table]
public partial struct UnitDressAwakeMst
{
    public ulong COMPOSITE_KEY;
    [Row<UnitDressMst>] public int UNIT_DRESS_ID;
    [Key] public int AWAKE_LV;
    [Number] public int HP;
    [Number] public int MP;
    [Number] public int ATK;
    [Number] public int DEF;
    [Number] public int MATK;
    [Number] public int MDEF;
    [Number] public int NEXT_LV;
    [Item] public uint CATALYST;
    [Switches] public uint SWITCH_COMP;
    public uint crc32;
}
