namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct ArkFragmentMst
{
    public ulong COMPOSITE_KEY;
    public int ARK_ID;
    public int FRAGMENT_NO;
    public uint NAME;
    public uint REWARD; // item
    public uint CONTROL_INFO; // "2:layer:start trigger:end trigger" of its animation
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? REWARDValue(IAccessHelper helper) => helper.GetString(REWARD);
    public readonly string? CONTROL_INFOValue(IAccessHelper helper) => helper.GetString(CONTROL_INFO);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
}
