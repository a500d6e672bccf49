/*
 * Replaces the player's SoulInfo with the received row and reports how blue and red changed.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class UserSoulInfoResponse : RecordResponse<T_USER_SOUL_INFO, SoulInfo>
{
    protected override bool NeedsRow => false;

    public override void Receive()
    {
        // Taken before the assignment, or both reports would compare the new row with itself.
        var before = DataManager.Instance.UserItem.SoulInfo;
        DataManager.Instance.UserItem.SoulInfo = Row;
        ReportChange(AdSdk.UserProfileList.UserBlueOrb, before.Blue, Row.Blue);
        ReportChange(AdSdk.UserProfileList.UserRedOrb, before.Red, Row.Red);
    }
}
