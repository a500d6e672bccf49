/*
 * Gives the player a mine at level 1 if the needed switch allows it, then turns on its own switch.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Makes a gold mine the player's own.</summary>
sealed class GoldMineOpen() : RequestHandler(URL_GOLD_MINE_OPEN)
{
    public override void Answer(Exchange exchange)
    {
        var (mine, texts) = exchange.Rules.Get<GoldMineMst>(exchange.Number(P_GOLD_MINE_ID));
        exchange.Progress.Need(mine.SWITCH_NEEDValue(texts));
        ref var own = ref exchange.Player.GoldMines.Acquire(mine.GOLD_MINE_ID);
        own.Lv = 1;
        // GoldMineHarvest counts from this time, so gathering starts at the opening.
        own.LastRetrieveTime = exchange.Time.Instant;
        exchange.Progress.TurnOn(mine.SWITCH_COMPValue(texts));
    }
}
