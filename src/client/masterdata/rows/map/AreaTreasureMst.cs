namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct AreaTreasureMst
{
    public int AREA_TREASURE_ID;
    public uint NAME;
    public int AREA_FACILITY_ID;
    public uint UNLOCK_SWITCH; // switch list that keeps the box locked; empty: no lock
    public uint REWARD; // item
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? UNLOCK_SWITCHValue(IAccessHelper helper) => helper.GetString(UNLOCK_SWITCH);
    public readonly string? REWARDValue(IAccessHelper helper) => helper.GetString(REWARD);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
}
