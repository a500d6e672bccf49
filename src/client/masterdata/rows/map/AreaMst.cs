namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct AreaMst
{
    public int AREA_ID;
    public uint NAME;
    public int LAND_ID;
    public int DISPORDER;
    public uint SWITCH_EFFECT; // switch list: its opening has been shown
    public uint SWITCH_NEED; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? SWITCH_EFFECTValue(IAccessHelper helper) => helper.GetString(SWITCH_EFFECT);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
}
