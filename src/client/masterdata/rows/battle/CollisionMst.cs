namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct CollisionMst
{
    public int COLLISION_ID;
    public uint NAME;
    public int SHAPE;
    public uint PARAM; // number list, read by SHAPE
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
}
