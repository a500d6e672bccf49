using Tessary.Master;

namespace Tessary.UI.Data;

public static class LimitedEventRewardDataHolder
{
    /// <summary>
    /// What the player has reached and received of an event's rewards. Those not received come first.
    /// </summary>
    public static UILimitedEventRewardData[] GetDataList(int limitedEventId)
    {
        var points = DataManager.Instance.GetUserLimitedEventInfo(limitedEventId).EventPoint;
        var marks = DataManager.Instance.UserLimitedEventCumulativeRewardInfoList.FindLast(
            info => info.EventId == limitedEventId).RewardInfo;
        var rewards = MasterUtil.GetLimitedEventCumurativeRewardMstList(limitedEventId).ConvertAll(
            row => new UILimitedEventRewardData
            {
                LimitedEventRewardId = row.EVENT_REWARD_ID,
                LimitedEventId = row.EVENT_ID,
                SortOrder = row.SORT_ORDER,
                NeedPoint = row.POINT,
                RewardInfo = row.REWARD_INFOValue(),
                IsClear = row.POINT <= points,
                IsReceive = CheckReceive(row, marks),
            });
        return [.. rewards.OrderBy(static reward => reward.IsReceive).ThenBy(static reward => reward.SortOrder)];
    }

    public static bool CheckReceive(LimitedEventCumurativeRewardMst row, string? rewardInfo) =>
        Fresh.IsReceived(rewardInfo, row.SWITCH_INDEX);
}

/// <summary>A reward for the points that a player has gathered in a limited event.</summary>
public class UILimitedEventRewardData : UIData
{
    public int LimitedEventRewardId;
    public int LimitedEventId;
    public int SortOrder;
    public int NeedPoint;
    public string? RewardInfo;
    public bool IsClear;
    public bool IsReceive;
}
