/*
 * Counts a player's purchases per gacha detail and schedule.
 */
namespace Tessary.Connect;

public struct UserGachaInfo
{
    public int UserId;
    public int GachaDetailId;
    public int GachaScheduleId;
    public long LastAccessDate;
    public int BuyCnt;
}
