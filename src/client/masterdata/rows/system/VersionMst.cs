namespace Tessary.Master;

/// <summary>Data versions, for the server.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct VersionMst
{
    public uint TARGET_ID;
    public uint NAME;
    public int VERSION;
    public uint crc32;

    public readonly string? TARGET_IDValue(IAccessHelper helper) => helper.GetString(TARGET_ID);
    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
}
