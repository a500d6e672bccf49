namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct TreasureHouseEventMst
{
    public int TREASURE_HOUSE_EVENT_ID;
    public uint NAME;
    public int EXEC_TYPE;
    public uint PARAM; // treasures collected before the event is due
    public int ADVENTURE_ID;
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
