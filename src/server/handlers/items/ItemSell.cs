using Tessary.Constants.Game;
using Tessary.Master;
using Vantrel.Server.Protocol;
using Vantrel.Server.Rules;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Buys materials from the player.</summary>
sealed class ItemSell() : RequestHandler(URL_ITEM_SELL)
{
    public override void Answer(Exchange exchange)
    {
        foreach (var item in Numbers.Lists(exchange.Text(P_ITEM_MATERIAL_INFO), ',', ':')
            .Where(static item => item.Length == 2))
        {
            exchange.Goods.Pay(CmnItemType.CmnItemTypeItemMaterial, item[0], item[1]);
            exchange.Goods.Grant(
                CmnItemType.CmnItemTypeZel, 0, exchange.Rules.Get<ItemMaterialMst>(item[0]).Row.ZEL_SELL * item[1]);
        }
    }
}
