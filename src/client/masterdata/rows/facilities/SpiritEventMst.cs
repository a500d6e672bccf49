namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct SpiritEventMst
{
    public int SPIRIT_EVENT_ID;
    public uint NAME;
    public int EXEC_TYPE;
    public int ADVENTURE_ID;
    public uint PARAM; // quest id of a battle event
    public uint REWARD;
    public uint SWITCH_FORBIDDEN; // switch list
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? PARAMValue(IAccessHelper helper) => helper.GetString(PARAM);
    public readonly string? REWARDValue(IAccessHelper helper) => helper.GetString(REWARD);
    public readonly string? SWITCH_FORBIDDENValue(IAccessHelper helper) => helper.GetString(SWITCH_FORBIDDEN);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
}
