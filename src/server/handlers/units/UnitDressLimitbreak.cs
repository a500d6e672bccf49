/*
 * Takes an owned outfit from its limit break level to the next, using the rule row for the present
 * level. Needed switch, materials and zel come before the new level is stored and the completion
 * switch turned on.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Raises the highest level that an outfit can reach.</summary>
sealed class UnitDressLimitbreak() : RequestHandler(URL_UNIT_DRESS_LIMITBREAK)
{
    public override void Answer(Exchange exchange)
    {
        var dressId = exchange.Number(P_UNIT_DRESS_ID);
        var (limit, texts) =
            exchange.Rules.Get<UnitDressLimitbreakMst>(dressId, exchange.Player.Dresses.Owned(dressId).LimitbreakLv);
        // The last row leads no higher, so at level 4 a next level of 4 ends the climb.
        if (limit.NEXT_LV <= limit.LIMITBREAK_LV) throw Refusal.NotNow;
        exchange.Progress.Need(limit.SWITCH_NEEDValue(texts));
        exchange.Goods.Pay(limit.CATALYSTValue(texts));
        exchange.Goods.Pay(CmnItemType.CmnItemTypeZel, 0, limit.ZEL);
        exchange.Player.Dresses[dressId].LimitbreakLv = limit.NEXT_LV;
        exchange.Progress.TurnOn(limit.SWITCH_COMPValue(texts));
    }
}
