using static Tessary.Data.UserMailInfo;

namespace Vantrel.Server.Home;

/// <summary>The player's presents and letters.</summary>
static class Mailbox
{
    const int KeptSeconds = 30 * 86400;
    const string WelcomePresent = "DEFINE_WELCOME_PRESENT";

    /// <summary>The icon of a mail with attachments, and the type of its text.</summary>
    public const int Present = 3;

    /// <summary>A new player finds the mails of MAIL_MESSAGE_MST in the box.</summary>
    public static void Welcome(Exchange exchange)
    {
        var texts = exchange.Rules.All<MailMessageMst>();
        foreach (var mail in texts)
            Send(exchange, mail.MAIL_MESSAGE_TYPE, mail.MAIL_MESSAGE_ID, mail.TITLEValue(texts) ?? "",
                mail.MESSAGEValue(texts) ?? "",
                mail.MAIL_MESSAGE_TYPE == Present ? exchange.Rules.DefineText(WelcomePresent) ?? "" : "");
    }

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

    /// <summary>What the player has earned comes by mail when it can't be fetched any more.</summary>
    public static void SendUnfetched(Exchange exchange, IEnumerable<string?> rewards)
    {
        var kinds = rewards.SelectMany(Goods.Read).GroupBy(static item => (item.type, item.itemID)).Select(
            static kind => $"{(int)kind.Key.type}:{kind.Key.itemID}:{kind.Sum(static item => item.amount)}").ToList();
        if (kinds.Count == 0) return;
        Send(exchange, Present, 0, "受けとっていない報酬|Rewards You Left Behind",
            "局でお預かりしていました。|We have kept them for you.", string.Join(',', kinds));
    }

    /// <summary>Throws old mails away that hold nothing any more.</summary>
    public static void TidyUp(Exchange exchange)
    {
        var mails = exchange.Player.Mails;
        foreach (var mail in mails.ToList())
            if (!Fresh.IsNew(mail) && Fresh.IsReceived(mail) && mail.Readdate < exchange.Time.Seconds - KeptSeconds)
                mails.Remove(mail.MailId);
    }

    /// <summary>Reads a mail and takes its presents out. What the player can't hold stays in it.</summary>
    public static void Open(Exchange exchange, UserMailInfo mail)
    {
        var left = Fresh.IsReceived(mail) ? "" : new Overflow(exchange).Unpack(mail.AttachInfo);
        if (mail.ReadType == Done && mail.ReceiveType == Done) return;
        exchange.Player.Mails.Add(mail with
        {
            AttachInfo = left == "" ? mail.AttachInfo : left,
            ReceiveType = left == "" ? Done : New,
            ReadType = Done,
            Readymd = exchange.Time.Day,
            Readdate = exchange.Time.Seconds,
        });
    }
}
