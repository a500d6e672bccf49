namespace Tessary.Master;

/// <summary>Words that names must not hold.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct NgwordMst
{
    public uint NGWORD;
    public uint crc32;

    public readonly string? NGWORDValue(IAccessHelper helper) => helper.GetString(NGWORD);
}
