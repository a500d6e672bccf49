/*
 * Maps the wire columns of the player's notice switches to UserNoticeSwitchInfo, and points the
 * response at DataManager's dictionary for them.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("E7cDPw4k"), Wire("8ENBKmYj", "_UPDATE")]
public sealed class T_USER_NOTICE_SWITCH_INFO()
    : RecordTable<T_USER_NOTICE_SWITCH_INFO, UserNoticeSwitchInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_TARGET_YEAR, (ref r) => ref r.TargetYear),
    Column(P_SWITCH_INFO, (ref r) => ref r.SwitchInfo));

public sealed class UserNoticeSwitchInfoResponse : MapResponse<T_USER_NOTICE_SWITCH_INFO, UserNoticeSwitchInfo>
{
    protected override Dictionary<int, UserNoticeSwitchInfo> Target => DataManager.Instance.UserNoticeSwitchInfoList;

    /// <summary>
    /// Keyed by year, so the dictionary has room for one switch record per year.
    /// </summary>
    protected override int Key(in UserNoticeSwitchInfo row) => row.TargetYear;
}
