using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPE_MAIL() : RecordTable<T_OPE_MAIL, (string OpeWay, string MailId)>(ConnectkeyConst.T_OPE_MAIL,
    Column(P_OPE_WAY, (ref r) => ref r.OpeWay),
    Column(P_MAIL_INFO, (ref r) => ref r.MailId))
{
    public static JsonKeyValue GetJson(string? opeWay, string? mailID) => Row(opeWay, mailID);
}
