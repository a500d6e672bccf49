/*
 * Ties an item reward of a limited event to a POINT value of at least 1.
 */
namespace Tessary.Master;

[Table]
public partial struct LimitedEventCumurativeRewardMst
{
    [Key] public int EVENT_REWARD_ID;
    [Row<LimitedEventMst>] public int EVENT_ID;
    [Number(1)] public int POINT;
    [Item] public uint REWARD_INFO;
    [Number] public int SORT_ORDER;
    [Flag(nameof(EVENT_ID))] public int SWITCH_INDEX;
    public uint crc32;
}
