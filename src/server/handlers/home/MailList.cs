/*
 * Answers with the player's whole mail collection as it stands; opening and deleting belong to
 * MailReceive.
 */
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Tells the player's mails.</summary>
sealed class MailList() : RequestHandler(URL_MAIL_LIST)
{
    public override void Answer(Exchange exchange)
    {
        exchange.Tell<T_USER_MAIL_INFO, UserMailInfo>(exchange.Player.Mails);
    }
}
