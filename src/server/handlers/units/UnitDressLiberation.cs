using Tessary.Constants.Game;
using Tessary.Master;
using Vantrel.Server.Protocol;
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
        if (exchange.Player.Dresses.Has(dressId)) throw Refusal.NotNow;
        exchange.Goods.Pay(dress.LIBERATE_INFOValue(texts));
        exchange.Goods.Grant(CmnItemType.CmnItemTypeUnitDress, dressId, 1);
    }
}
