namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct AdventureEventMst
{
    public int ADVENTURE_EVENT_ID;
    public uint NAME;
    public uint EVENT_TAG;
    public int ADVENTURE_ID;
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint SWITCH_FORBIDDEN; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? EVENT_TAGValue(IAccessHelper helper) => helper.GetString(EVENT_TAG);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
    public readonly string? SWITCH_FORBIDDENValue(IAccessHelper helper) => helper.GetString(SWITCH_FORBIDDEN);
}
