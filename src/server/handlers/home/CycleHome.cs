/*
 * Brings the player's state up to date and then reports what is waiting. Answer lets the clock,
 * archives, calendar and visits do their work first, so that the gifts and counts told afterwards
 * include what they changed. TellNews only reads and tells, and can be called without the rest.
 */
using Vantrel.Server.Arena;
using Vantrel.Server.Home;
using Vantrel.Server.Quests;
using Vantrel.Server.Social;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>What the home screen asks for every few minutes.</summary>
sealed class CycleHome() : RequestHandler(URL_CYCLE_HOME_UPDATE)
{
    public override void Answer(Exchange exchange)
    {
        EarlierClock.Arrive(exchange);
        Archives.Update(exchange);
        Calendar.Turn(exchange);
        Visits.Receive(exchange);
        new Gifts(exchange).Tell();
        TellNews(exchange);
    }

    /// <summary>What waits for the player.</summary>
    public static void TellNews(Exchange exchange)
    {
        // One margin serves both the interval and the next time, so the two agree.
        var margin = exchange.Rules.Margin(DefineMstConst.DEFINE_CYCLE_HOME_MARGIN_SEC);
        exchange.Tell<T_OPE_CYCLE_HOME_UPDATE, OpeCycleHomeUpdate>(new OpeCycleHomeUpdate
        {
            ServerTime = exchange.Time.Seconds,
            NextCycleTime = exchange.Time.Seconds + margin,
            CycleHomeMarginSec = margin,
            NoReadMailCnt = exchange.Player.Mails.Count(static mail => Fresh.IsNew(mail)),
            LoginBonusReceiveFlag = LoginBonuses.Due(exchange).Any() ? 1 : 0,
            ArenaAttackedFlag = exchange.Player.ArenaVisit.Value.IsUnread ? 1 : 0,
        });
    }
}
