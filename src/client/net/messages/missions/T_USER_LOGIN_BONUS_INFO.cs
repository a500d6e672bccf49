/*
 * Maps the wire columns of the player's login bonus progress to UserLoginBonusInfo, and points the
 * response at DataManager's dictionary for it.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("5kHyWwMg"), Wire("nq6FvqCr", "_UPDATE")]
public sealed class T_USER_LOGIN_BONUS_INFO()
    : RecordTable<T_USER_LOGIN_BONUS_INFO, UserLoginBonusInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_LOGIN_BONUS_SCHEDULE_ID, (ref r) => ref r.LoginBonusScheduleId),
    Column(P_START_YMD, (ref r) => ref r.StartYmd),
    Column(P_LAST_ACCESS_YMD, (ref r) => ref r.LastAccessYmd),
    Column(P_LAST_INDEX, (ref r) => ref r.LastIndex),
    Column(P_RESET_CNT, (ref r) => ref r.ResetCnt),
    Column(P_SWITCH_INFO, (ref r) => ref r.SwitchInfo));

public sealed class UserLoginBonusInfoResponse : MapResponse<T_USER_LOGIN_BONUS_INFO, UserLoginBonusInfo>
{
    protected override Dictionary<int, UserLoginBonusInfo> Target => DataManager.Instance.UserLoginBonusInfoList;

    /// <summary>
    /// The key is the schedule's id, not the user's, so the dictionary has room for one progress
    /// record per schedule.
    /// </summary>
    protected override int Key(in UserLoginBonusInfo row) => row.LoginBonusScheduleId;
}
