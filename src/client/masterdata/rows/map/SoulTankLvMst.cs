/*
 * Maximum of a soul tank for each soul type and level, with an optional catalyst item.
 */
namespace Tessary.Master;

[Table]
public partial struct SoulTankLvMst
{
    public ulong COMPOSITE_KEY;
    [Choice<SoulType>] public int SOUL_TYPE;
    [Key] public int LV;
    [Item, OrNone] public uint CATALYST;
    [Number] public int TANK_MAX;
    [Number] public int NEXT_LV;
    public uint crc32;
}
