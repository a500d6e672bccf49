namespace Tessary.Master;

[Table]
public partial struct LimitedEventCumurativeRewardMst
{
    public int EVENT_REWARD_ID;
    public int EVENT_ID;
    public int POINT;
    public uint REWARD_INFO; // item
    public int SORT_ORDER;
    public int SWITCH_INDEX;
    public uint crc32;
}
