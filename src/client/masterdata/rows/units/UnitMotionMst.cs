/*
 * Lists motions by name for a unit, not for one dress.
 */
namespace Tessary.Master;

[Table]
public partial struct UnitMotionMst
{
    public ulong COMPOSITE_KEY;
    [Row<UnitMst>] public int UNIT_ID;
    [Key] public uint MOTION_NAME;
    public uint crc32;
}
