namespace Tessary.Master;

[Table]
public partial struct UnitDressMotionMst
{
    public ulong COMPOSITE_KEY;
    public int UNIT_DRESS_ID;
    public uint MOTION_NAME;
    public uint crc32;
}
