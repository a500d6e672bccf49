/*
 * Keeps a player's cumulative rewards for one event as text.
 */
namespace Tessary.Data;

public struct UserLimitedEventCumulativeRewardInfo
{
    public int UserId;
    public int EventId;
    public string RewardInfo;
}
