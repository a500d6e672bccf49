/*
 * Counts event points and ranking points separately for one player and event.
 */
namespace Tessary.Data;

public struct UserLimitedEventInfo
{
    public int UserId;
    public int EventId;
    public int EventPoint;
    public int RankingPoint;
}
