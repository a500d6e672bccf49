/*
 * Tells the map the server's time and when to ask again.
 */
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>What the map asks for every few minutes.</summary>
sealed class CycleArea() : RequestHandler(URL_CYCLE_AREA_UPDATE)
{
    public override void Answer(Exchange exchange)
    {
        var margin = exchange.Rules.Margin(DefineMstConst.DEFINE_CYCLE_AREA_MARGIN_SEC);
        // The next time is the server's time plus the margin: 500 with a margin of 60 gives 560.
        exchange.Tell<T_OPE_CYCLE_AREA_UPDATE, OpeCycleAreaUpdate>(new OpeCycleAreaUpdate
        {
            ServerTime = exchange.Time.Seconds,
            NextCycleTime = exchange.Time.Seconds + margin,
            CycleAreaMarginSec = margin,
        });
    }
}
