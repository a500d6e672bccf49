/*
 * Pays out what a mine has gathered since the last harvest, then raises its level if it may.
 */
using Vantrel.Server.Field;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>
/// Collects a gold mine's money. Switches that the player has reached meanwhile make the mine better.
/// </summary>
sealed class GoldMineHarvest() : RequestHandler(URL_GOLD_MINE_HARVEST)
{
    public override void Answer(Exchange exchange)
    {
        var id = exchange.Number(P_GOLD_MINE_ID);
        ref var mine = ref exchange.Player.GoldMines.Owned(id);
        var (level, texts) = exchange.Rules.Get<GoldMineLvMst>(id, mine.Lv);
        var amount =
            new Source(level.ACCUMULATE, level.ACCUMU_SEC, level.CAPACITY).Yield(mine.LastRetrieveTime, exchange.Time);
        exchange.Goods.Grant(CmnItemType.CmnItemTypeZel, 0, amount);
        // Set only after the yield is worked out from the old time.
        mine.LastRetrieveTime = exchange.Time.Instant;
        // Needs a named switch that is on and a row for the next level. One harvest adds at most
        // one level, and its money is still counted at the old one.
        if (!string.IsNullOrEmpty(level.SWITCH_TUNEValue(texts))
            && exchange.Progress.IsOn(level.SWITCH_TUNEValue(texts))
            && exchange.Rules.TryGet<GoldMineLvMst>(id, mine.Lv + 1, out _))
            mine.Lv++;
    }
}
