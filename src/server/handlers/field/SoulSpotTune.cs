/*
 * Takes the catalysts of the present level and moves the spot on to the next.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Raises a soul spot's level.</summary>
sealed class SoulSpotTune() : RequestHandler(URL_SOUL_SPOT_TUNE)
{
    public override void Answer(Exchange exchange)
    {
        var id = exchange.Number(P_SOUL_SPOT_ID);
        var (level, texts) = exchange.Rules.Get<SoulSpotLvMst>(id, exchange.Player.SoulSpots.Owned(id).Lv);
        // A next level of 0 marks the last one, refused before paying.
        if (level.NEXT_LV == 0) throw Refusal.NotNow;
        exchange.Goods.Pay(level.CATALYSTValue(texts), withDiamonds: exchange.Number(P_ADDITION_DIA) == 1);
        exchange.Player.SoulSpots[id].Lv = level.NEXT_LV;
    }
}
