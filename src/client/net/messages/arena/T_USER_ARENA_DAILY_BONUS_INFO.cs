/*
 * Maps the player's progress towards the arena daily bonuses, with win, attack and defence points
 * and whether a bonus is achieved. The response ties the rows to the list in DataManager; a row
 * names its bonus by id, so a player can have several.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("zrim9tOB")]
public sealed class T_USER_ARENA_DAILY_BONUS_INFO()
    : RecordTable<T_USER_ARENA_DAILY_BONUS_INFO, UserArenaDailyBonusInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_ARENA_DAILY_BONUS_ID, (ref r) => ref r.ArenaDailyBonusId),
    Column(P_ARENA_DAILY_WIN_POINT, (ref r) => ref r.ArenaDailyWinPoint),
    Column(P_ARENA_DAILY_BONUS_ACHIEVED, (ref r) => ref r.ArenaDailyBonusAchieved),
    Column(P_ARENA_DAILY_ATK_POINT, (ref r) => ref r.ArenaDailyAtkPoint),
    Column(P_ARENA_DAILY_DEF_POINT, (ref r) => ref r.ArenaDailyDefPoint));

public sealed class UserArenaDailyBonusInfoResponse
    : ListResponse<T_USER_ARENA_DAILY_BONUS_INFO, UserArenaDailyBonusInfo>
{
    protected override List<UserArenaDailyBonusInfo> Target => DataManager.Instance.UserArenaDailyBonusInfoList;
}
