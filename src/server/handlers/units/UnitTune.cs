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
        var experience = exchange.Goods.PayMaterials(exchange.Text(P_MATERIAL_INFO));
        new Growth(exchange.Player, exchange.Rules).AddExperience(dressId, experience);
    }
}
