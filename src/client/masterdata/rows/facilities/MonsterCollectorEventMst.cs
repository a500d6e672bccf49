namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct MonsterCollectorEventMst
{
    public int MONSTER_COLLECTOR_EVENT_ID;
    public uint NAME;
    public int MONSTER_COLLECTOR_ID;
    public int EVENT_TYPE;
    public uint PARAM; // quest id of a battle event
    public uint REWARD;
    public int ADVENTURE_ID;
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
