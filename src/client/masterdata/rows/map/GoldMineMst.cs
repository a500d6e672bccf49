namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct GoldMineMst
{
    public int GOLD_MINE_ID;
    public uint NAME;
    public int AREA_ID;
    public int DISPORDER;
    public int LV_SWITCH_INFO;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
}
