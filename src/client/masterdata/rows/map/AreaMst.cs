/*
 * Area within a land, the parent of facilities, objects, gold mines and soul spots.
 */
namespace Tessary.Master;

[Table]
public partial struct AreaMst
{
    [Key] public int AREA_ID;
    [Text] public uint NAME;
    [Row<LandMst>] public int LAND_ID;
    [Number] public int DISPORDER;
    [Switches] public uint SWITCH_EFFECT; // its opening has been shown
    [Switches] public uint SWITCH_NEED;
    public uint crc32;
}
