namespace Tessary.Master;

[Table]
public partial struct TreasureHouseRewardMst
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
}
