using Vantrel.Server.Home;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>
/// Opens mails, with which their presents go to the player, or deletes opened ones: all that are empty, or a single one
/// with whatever is left in it.
/// </summary>
sealed class MailReceive() : RequestHandler(URL_MAIL_RECEIVE)
{
    public override void Answer(Exchange exchange)
    {
        var mails = exchange.Player.Mails;
        var way = (Way)exchange.Number(P_OPE_WAY);
        var id = exchange.Number(P_MAIL_INFO);
        if (way is Way.Open or Way.Delete && !mails.Has(id)) throw Refusal.Unknown.Returning();
        foreach (var mail in mails.ToList())
        {
            if (way is Way.Open or Way.Delete && mail.MailId != id) continue;
            if (way is Way.Open or Way.OpenAll) Mailbox.Open(exchange, mail);
            else if (mail.ReadType == UserMailInfo.Done && (way == Way.Delete || Fresh.IsReceived(mail)))
                mails.Remove(mail.MailId);
        }
    }

    enum Way
    {
        Open = 2,
        OpenAll = 3,
        Delete = 4,
        DeleteAll = 5,
    }
}
