namespace Tessary.Master;

/// <summary>A feature of the game that opens with a switch.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct FunctionMst
{
    public int FUNCTION_ID;
    public uint NAME;
    public uint PARAM;
    public uint OPEN_COND_MSG; // shown when tapped too early
    public uint CUTIN_MSG; // announces the release
    public uint SWITCH_NEED; // one switch id; empty: open from the start
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
    public readonly string? OPEN_COND_MSGValue(IAccessHelper helper) => helper.GetString(OPEN_COND_MSG);
    public readonly string? CUTIN_MSGValue(IAccessHelper helper) => helper.GetString(CUTIN_MSG);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
}
