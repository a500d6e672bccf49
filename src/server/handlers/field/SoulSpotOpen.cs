/*
 * Gives the player a soul spot at level 1 if the needed switch allows it, then turns on its own
 * switch.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Makes a soul spot the player's own.</summary>
sealed class SoulSpotOpen() : RequestHandler(URL_SOUL_SPOT_OPEN)
{
    public override void Answer(Exchange exchange)
    {
        var (spot, texts) = exchange.Rules.Get<SoulSpotMst>(exchange.Number(P_SOUL_SPOT_ID));
        exchange.Progress.Need(spot.SWITCH_NEEDValue(texts));
        ref var own = ref exchange.Player.SoulSpots.Acquire(spot.SOUL_SPOT_ID);
        own.Lv = 1;
        // SoulSpotHarvest counts from this time, so gathering starts at the opening.
        own.LastRetrieveTime = exchange.Time.Instant;
        exchange.Progress.TurnOn(spot.SWITCH_COMPValue(texts));
    }
}
