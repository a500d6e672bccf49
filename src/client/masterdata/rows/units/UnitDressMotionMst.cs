/*
 * Lists motions of a unit dress by name.
 */
namespace Tessary.Master;

[Table]
public partial struct UnitDressMotionMst
{
    public ulong COMPOSITE_KEY;
    [Row<UnitDressMst>] public int UNIT_DRESS_ID;
    [Key] public uint MOTION_NAME;
    public uint crc32;
}
