using Vantrel.Server.Shops;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Fills up the stocks whose time has come.</summary>
sealed class ShopStock() : RequestHandler(URL_UPDATE_SHOP_STOCK)
{
    public override void Answer(Exchange exchange) => ShopList.RenewStocks(exchange);
}
