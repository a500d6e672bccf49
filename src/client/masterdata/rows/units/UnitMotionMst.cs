namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct UnitMotionMst
{
    public ulong COMPOSITE_KEY;
    public int UNIT_ID;
    public uint MOTION_NAME;
    public uint crc32;

    public readonly string? MOTION_NAMEValue(IAccessHelper helper) => helper.GetString(MOTION_NAME);
}
