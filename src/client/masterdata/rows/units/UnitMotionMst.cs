namespace Tessary.Master;

[Table]
public partial struct UnitMotionMst
{
    public ulong COMPOSITE_KEY;
    public int UNIT_ID;
    public uint MOTION_NAME;
    public uint crc32;
}
