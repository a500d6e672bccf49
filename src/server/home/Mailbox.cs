using Tessary.Data;
using Vantrel.Server.Protocol;

namespace Vantrel.Server.Home;

/// <summary>The player's presents and letters.</summary>
static class Mailbox
{
    /// <summary>Of both marks on a mail: its attachments received, its text read.</summary>
    public const int New = 1, Done = 2;

    public static void Send(
        Exchange exchange, int iconType, int messageId, string title, string message, string attachments)
    {
        var mails = exchange.Player.Mails;
        var id = mails.Select(static mail => mail.MailId).DefaultIfEmpty().Max() + 1;
        mails.Add(new UserMailInfo
        {
            MailId = id,
            MailMessageId = messageId,
            IconType = iconType,
            Title = title,
            Message = message,
            AttachInfo = attachments,
            ReceiveType = New,
            ReadType = New,
            Sendymd = exchange.Time.Day,
            Senddate = exchange.Time.Seconds,
        });
    }

    /// <summary>Reads a mail and takes its presents out.</summary>
    public static void Open(Exchange exchange, UserMailInfo mail)
    {
        if (mail.ReceiveType < Done) exchange.Goods.Grant(mail.AttachInfo);
        if (mail.ReadType == Done && mail.ReceiveType == Done) return;
        exchange.Player.Mails.Add(mail with
        {
            ReceiveType = Done,
            ReadType = Done,
            Readymd = exchange.Time.Day,
            Readdate = exchange.Time.Seconds,
        });
    }
}
