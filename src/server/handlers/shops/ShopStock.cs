using Vantrel.Server.Protocol;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Stocks fill up by themselves when it is time: there is nothing left to do.</summary>
sealed class ShopStock() : RequestHandler(URL_UPDATE_SHOP_STOCK)
{
    public override void Answer(Exchange exchange) { }
}
