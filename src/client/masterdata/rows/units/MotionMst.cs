namespace Tessary.Master;

[Table]
public partial struct MotionMst
{
    public int MOTION_ID;
    public uint MOTION_NAME;
    public uint crc32;
}
