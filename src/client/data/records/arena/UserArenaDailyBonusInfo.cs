/*
 * Tracks one daily arena bonus, with attack and defence points counted separately.
 */
namespace Tessary.Data;

public struct UserArenaDailyBonusInfo
{
    public int UserId;
    public int ArenaDailyBonusId;
    public int ArenaDailyWinPoint;
    public int ArenaDailyBonusAchieved;
    public int ArenaDailyAtkPoint;
    public int ArenaDailyDefPoint;
}
