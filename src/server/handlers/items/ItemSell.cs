/*
 * Takes listed materials from the player and grants zel for them, one entry after another.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Buys materials from the player.</summary>
sealed class ItemSell() : RequestHandler(URL_ITEM_SELL)
{
    public override void Answer(Exchange exchange)
    {
        var items = Numbers.Lists(exchange.Text(P_ITEM_MATERIAL_INFO), ',', ':').ToList();
        if (items.Count == 0) throw Refusal.Unknown;
        foreach (var item in items)
        {
            // An entry is "id:amount" with an amount above 0: "7:3" takes three of material 7 and
            // grants three times its ZEL_SELL. SELL_TYPE 0 marks what can't be sold.
            if (item is not [var id, > 0 and var amount]) throw Refusal.Unknown;
            var material = exchange.Rules.Get<ItemMaterialMst>(id).Row;
            if (material.SELL_TYPE == 0) throw Refusal.NotNow;
            exchange.Goods.Pay(CmnItemType.CmnItemTypeItemMaterial, id, amount);
            exchange.Goods.Grant(CmnItemType.CmnItemTypeZel, 0, material.ZEL_SELL * amount);
        }
    }
}
