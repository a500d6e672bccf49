/*
 * Reads the user's team record, puts it in DataManager and reports changes of level and zel.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("AWqz15BR")]
public sealed class T_USER_TEAM_INFO() : RecordTable<T_USER_TEAM_INFO, UserTeamInfo>(
    Column(P_USER_ID),
    Column(P_LV, (ref r) => ref r.Lv),
    Column(P_EXP, (ref r) => ref r.Exp),
    Shown(P_INTRO_MSG, (ref r) => ref r.IntroMsg),
    Column(P_ZEL, (ref r) => ref r.zel),
    Column(P_FRIEND_POINT, (ref r) => ref r.FriendPoint),
    Column(P_FRIEND_CNT_ADD, (ref r) => ref r.FriendCntAdd),
    Column(P_GIFT_ID, (ref r) => ref r.GiftID));

public sealed class UserTeamInfoResponse : RecordResponse<T_USER_TEAM_INFO, UserTeamInfo>
{
    protected override bool NeedsRow => false;

    public override void Receive()
    {
        // Taken before the assignment below, since both the stamina values and the reports need
        // the old state.
        var before = DataManager.Instance.UserTeamInfo;
        // The table has no stamina columns, so both values are carried over; otherwise each
        // response would lose them.
        DataManager.Instance.UserTeamInfo = Row with { Stamina = before.Stamina, StaminaTimer = before.StaminaTimer };
        ReportChange(AdSdk.UserProfileList.UsetRank, before.Lv, Row.Lv);
        ReportChange(AdSdk.UserProfileList.UsetZellNum, before.zel, Row.zel);
    }
}
