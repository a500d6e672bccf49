/*
 * Takes in the player's mail and completes its texts before the list gets them. The table maps the
 * wire columns to UserMailInfo. Receive has Compose rewrite the rows that name a master text, then
 * leaves the storing to the base.
 */
using Tessary.Master;
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("zJM78fDU")]
public sealed class T_USER_MAIL_INFO() : RecordTable<T_USER_MAIL_INFO, UserMailInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_MAIL_ID, (ref r) => ref r.MailId),
    Column(P_MAIL_MESSAGE_ID, (ref r) => ref r.MailMessageId),
    Column(P_ICON_TYPE, (ref r) => ref r.IconType),
    Shown(P_TITLE, (ref r) => ref r.Title),
    Shown(P_MESSAGE, (ref r) => ref r.Message),
    Column(P_ATTACH_INFO, (ref r) => ref r.AttachInfo),
    Column(P_ADD_INFO, (ref r) => ref r.AddInfo),
    Column(P_RECEIVE_TYPE, (ref r) => ref r.ReceiveType),
    Column(P_READ_TYPE, (ref r) => ref r.ReadType),
    Column(P_PROTECT_TYPE, (ref r) => ref r.ProtectType),
    Column(P_SENDYMD, (ref r) => ref r.Sendymd),
    Column(P_SENDDATE, (ref r) => ref r.Senddate),
    Column(P_READYMD, (ref r) => ref r.Readymd),
    Column(P_READDATE, (ref r) => ref r.Readdate));

public sealed class UserMailInfoResponse : ListResponse<T_USER_MAIL_INFO, UserMailInfo>
{
    protected override List<UserMailInfo> Target => DataManager.Instance.UserMailInfoList;

    public override void Receive()
    {
        // The ref makes Compose write to the row itself and not to a copy, and the loop runs
        // before base.Receive so that the base sees the finished texts. Rows with a MailMessageId
        // of 0 or less keep what was sent.
        foreach (ref var mail in Rows.AsSpan())
            if (mail.MailMessageId > 0) Compose(ref mail);
        base.Receive();
    }

    /// <summary>Mail may name a text of the master, and give only what goes into it.</summary>
    static void Compose(ref UserMailInfo mail)
    {
        // Without the master, or without an entry for this id, title and message stay as received.
        if (!MasterManager.Instance.IsInitialized
            || !MasterUtil.TryGetMailMessageMst(out var template, mail.MailMessageId))
            return;
        mail.Title = Format(template.TITLEValue(), mail.Title);
        mail.Message = Format(template.MESSAGEValue(), mail.Message);
    }

    /// <summary>The arguments stay as they are when they are too few.</summary>
    static string Format(string? template, string arguments)
    {
        try
        {
            // The template "{0} sent {1}" with the parts "Ann" and "5" gives "Ann sent 5"; with
            // "Ann" alone string.Format throws, and "Ann" is returned. Surplus parts are ignored,
            // and a null template gives an empty text.
            return string.Format(CultureInfo.InvariantCulture, template ?? "", arguments.Split(UtilityConst.Colon));
        }
        catch (FormatException)
        {
            return arguments;
        }
    }
}
