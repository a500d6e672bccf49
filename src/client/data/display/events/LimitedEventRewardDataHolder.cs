using Tessary.Master;

namespace Tessary.UI.Data;

public class LimitedEventRewardDataHolder : DataHolder<UILimitedEventRewardData>
{
    /// <summary>Reads the rewards of an event, and what the player has reached and received of them.</summary>
    public static void SetupRewardData(int limitedEventId)
    {
        var points = DataManager.Instance.GetUserLimitedEventInfo(limitedEventId).EventPoint;
        var marks = DataManager.Instance.UserLimitedEventCumulativeRewardInfoList.FindLast(
            info => info.EventId == limitedEventId).RewardInfo;
        var texts = MasterUtil.GetLimitedEventCumurativeRewardMstAccessor();
        foreach (var row in MasterUtil.GetLimitedEventCumurativeRewardMstList(limitedEventId))
        {
            if (!datas.TryGetValue(row.EVENT_REWARD_ID, out var reward))
            {
                reward = datas[row.EVENT_REWARD_ID] = new()
                {
                    LimitedEventRewardId = row.EVENT_REWARD_ID,
                    LimitedEventId = row.EVENT_ID,
                    SortOrder = row.SORT_ORDER,
                    NeedPoint = row.POINT,
                    RewardInfo = row.REWARD_INFOValue(texts),
                };
            }
            (reward.IsClear, reward.IsReceive) = (row.POINT <= points, CheckReceive(row, marks));
        }
    }

    /// <summary>Those that the player hasn't received come first.</summary>
    public static UILimitedEventRewardData[] GetDataList(int limitedEventId) =>
        [.. datas.Values.Where(reward => reward.LimitedEventId == limitedEventId)
            .OrderBy(static reward => reward.IsReceive).ThenBy(static reward => reward.SortOrder)];

    public static UILimitedEventRewardData? GetData(int limitedEventRewardId) =>
        datas.GetValueOrDefault(limitedEventRewardId);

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
