/*
 * Sells an outfit that the player does not have yet: it takes the price, grants the outfit and
 * turns on its switch.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Frees an outfit for souls of its unit.</summary>
sealed class UnitDressLiberation() : RequestHandler(URL_UNIT_DRESS_LIBERATION)
{
    public override void Answer(Exchange exchange)
    {
        var dressId = exchange.Number(P_UNIT_DRESS_ID);
        var (dress, texts) = exchange.Rules.Get<UnitDressMst>(dressId);
        var price = dress.LIBERATE_INFOValue(texts);
        // An outfit that is not listed or has no price cannot be bought here. Without the test for
        // a price, it would be given away for nothing.
        if (exchange.Player.Dresses.Has(dressId) || dress.LIST_DISP == 0 || !Goods.Read(price).Any())
            throw Refusal.NotNow;
        exchange.Goods.Pay(price);
        exchange.Goods.Grant(CmnItemType.CmnItemTypeUnitDress, dressId, 1);
        exchange.Progress.TurnOn(dress.SWITCH_INFOValue(texts));
    }
}
