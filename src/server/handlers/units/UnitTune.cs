using Tessary.Master;
using Vantrel.Server.Players;
using Vantrel.Server.Protocol;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Turns materials into experience.</summary>
sealed class UnitTune() : RequestHandler(URL_UNIT_TUNE)
{
    public override void Answer(Exchange exchange)
    {
        var dressId = exchange.Number(P_UNIT_DRESS_ID);
        if (!exchange.Player.Dresses.Has(dressId)) throw Refusal.Unknown;
        var materials = exchange.Text(P_MATERIAL_INFO);
        exchange.Goods.Pay(materials);
        var experience = Goods.Read(materials).Sum(item => exchange.Rules.Get<ItemMaterialMst>(item.itemID).Row.PARAM * item.amount);
        new Growth(exchange.Player, exchange.Rules).AddExperience(dressId, experience);
    }
}
