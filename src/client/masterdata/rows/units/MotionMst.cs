/*
 * Motions by id, each with its code name.
 */
namespace Tessary.Master;

[Table]
public partial struct MotionMst
{
    [Key] public int MOTION_ID;
    [Code] public uint MOTION_NAME;
    public uint crc32;
}
