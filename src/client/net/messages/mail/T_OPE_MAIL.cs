/*
 * Sends one operation on the player's mail. MailReceiveRequest has T_OPE_MAIL.GetJson build a row
 * from the way and the mail id, and hands it to UserRequest as the body.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("JaMeo0Y9")]
public sealed class T_OPE_MAIL() : RecordTable<T_OPE_MAIL, (string OpeWay, string MailId)>(
    Column(P_OPE_WAY, (ref r) => ref r.OpeWay),
    Column(P_MAIL_INFO, (ref r) => ref r.MailId))
{
    public static JsonKeyValue GetJson(string? opeWay, string? mailID) => Row(opeWay, mailID);
}

/// <summary>Takes presents out of the mail, or deletes mail.</summary>
/// <param name="mailId">Null for all that were read.</param>
[ServerAction("MAIL_RECEIVE", "Hsa51jrt", "E7YVFQa0WsSqLO7V", "pNmDg1YnS9hRTRUW", Error = "0903")]
public sealed class MailReceiveRequest(string way, string? mailId) : UserRequest(T_OPE_MAIL.GetJson(way, mailId))
{
    /// <summary>
    /// These are the values for the constructor's way. It checks neither argument against the
    /// other, so the caller has to pair a single way with a mail id.
    /// </summary>
    public const string UserMailOpeWayReceiveSingle = "2", UserMailOpeWayReceiveMulti = "3",
        UserMailOpeWayDeleteSingle = "4", UserMailOpeWayDeleteMulti = "5";

    public override Processing AfterRefusal => Processing.Title;

    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.PresentReceive, AdSdk.UserProfileList.ExpFlagPresentReceive);
}
