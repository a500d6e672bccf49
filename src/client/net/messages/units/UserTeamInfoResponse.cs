/*
 * Replaces the stored team record with the received one, but keeps the stored stamina and its
 * timer.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserTeamInfoResponse : RecordResponse<T_USER_TEAM_INFO, UserTeamInfo>
{
    protected override bool NeedsRow => false;

    public override void Receive()
    {
        // Read before the assignment, as both reports need the old level and zel.
        var before = DataManager.Instance.UserTeamInfo;
        DataManager.Instance.UserTeamInfo = Row with { Stamina = before.Stamina, StaminaTimer = before.StaminaTimer };
        ReportChange(AdSdk.UserProfileList.UsetRank, before.Lv, Row.Lv);
        ReportChange(AdSdk.UserProfileList.UsetZellNum, before.zel, Row.zel);
    }
}
