namespace Tessary.Master;

/// <summary>Tuning values of the arena by name.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ArenaDefineMst
{
    public uint DEFINE_KEY;
    public uint NAME; // for the reader of the table only
    public uint DEFINE_VALUE;
    public uint crc32;

    public readonly string? DEFINE_KEYValue(IAccessHelper helper) => helper.GetString(DEFINE_KEY);
    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? DEFINE_VALUEValue(IAccessHelper helper) => helper.GetString(DEFINE_VALUE);
}
