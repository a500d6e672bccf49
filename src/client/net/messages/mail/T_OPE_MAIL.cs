using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_MAIL() : RecordTable<T_OPE_MAIL, (string OpeWay, string MailId)>(ConnectkeyConst.T_OPE_MAIL,
    Column(P_OPE_WAY, (ref r) => ref r.OpeWay),
    Column(P_MAIL_INFO, (ref r) => ref r.MailId))
{
    public static JsonKeyValue GetJson(string? opeWay, string? mailID) => Row(opeWay, mailID);
}

/// <summary>Takes presents out of the mail, or deletes mail.</summary>
public sealed class MailReceiveRequest() : UserRequest(AT_MAIL_RECEIVE, ATK_MAIL_RECEIVE, URL_MAIL_RECEIVE)
{
    public const string UserMailOpeWayReceiveSingle = "2", UserMailOpeWayReceiveMulti = "3",
        UserMailOpeWayDeleteSingle = "4", UserMailOpeWayDeleteMulti = "5";

    public static string? OpeWay { get; set; }

    public static string? MailID { get; set; }

    protected override void CreateOperation() => AddBody(T_OPE_MAIL.ClassName(), T_OPE_MAIL.GetJson(OpeWay, MailID));

    public override void OnKpiEvent() =>
        ReportFeat(AdSdk.TrackList.PresentReceive, AdSdk.UserProfileList.ExpFlagPresentReceive);
}
