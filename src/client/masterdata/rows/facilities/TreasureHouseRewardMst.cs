namespace Tessary.Master;

[StructLayout(LayoutKind.Sequential, Pack = 4)]
public struct TreasureHouseRewardMst
{
    public int TREASURE_HOUSE_REWARD_ID;
    public uint NAME;
    public int AREA_FACILITY_ID;
    public int DISPORDER;
    public int COLLECT_CNT;
    public uint REWARD; // item
    public uint SWITCH_NEED; // switch list
    public uint SWITCH_COMP; // switch list
    public uint crc32;

    public readonly string? NAMEValue(IAccessHelper helper) => helper.GetString(NAME);
    public readonly string? REWARDValue(IAccessHelper helper) => helper.GetString(REWARD);
    public readonly string? SWITCH_NEEDValue(IAccessHelper helper) => helper.GetString(SWITCH_NEED);
    public readonly string? SWITCH_COMPValue(IAccessHelper helper) => helper.GetString(SWITCH_COMP);
}
