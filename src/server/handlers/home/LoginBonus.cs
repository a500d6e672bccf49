/*
 * Receives each due bonus; ToList settles which are due before the first Receive changes what Due
 * looks at.
 */
using Vantrel.Server.Home;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Hands out the day's log-in bonuses.</summary>
sealed class LoginBonus() : RequestHandler(URL_UPDATE_LOGIN_BONUS)
{
    public override void Answer(Exchange exchange)
    {
        foreach (var schedule in LoginBonuses.Due(exchange).ToList()) LoginBonuses.Receive(exchange, schedule);
    }
}
