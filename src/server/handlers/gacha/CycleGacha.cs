/*
 * Tells the client the server's time and when to ask again: at second 1000 with a margin of 60,
 * the next cycle is at 1060.
 */
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

sealed class CycleGacha() : RequestHandler(URL_CYCLE_GACHA_UPDATE)
{
    public override void Answer(Exchange exchange)
    {
        var margin = exchange.Rules.Margin(DefineMstConst.DEFINE_CYCLE_GACHA_MARGIN_SEC);
        exchange.Tell<T_OPE_CYCLE_GACHA_UPDATE, OpeCycleGachaUpdate>(new OpeCycleGachaUpdate
        {
            ServerTime = exchange.Time.Seconds,
            NextCycleTime = exchange.Time.Seconds + margin,
            CycleGachaMarginSec = margin,
        });
    }
}
