/*
 * Land within a world; areas and monster collectors point to it.
 */
namespace Tessary.Master;

[Table]
public partial struct LandMst
{
    [Key] public int LAND_ID;
    [Note] public uint NAME;
    [Row<WorldMst>] public int WORLD_ID;
    [Number] public int DISPORDER;
    [Unused] public uint SWITCH_NEED;
    public uint crc32;
}
