using Tessary.Master;
using Vantrel.Server.Protocol;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Makes an ark purer. The purest ones give something in return.</summary>
sealed class ArkTune() : RequestHandler(URL_ARK_TUNE)
{
    public override void Answer(Exchange exchange)
    {
        var arkId = exchange.Number(P_ARK_ID);
        var (rule, texts) = exchange.Rules.Get<ArkMst>(arkId);
        if (!exchange.Player.Arks.Has(arkId) || exchange.Player.Arks[arkId].Purity >= rule.MAX_PURITY)
            throw Refusal.NotNow;
        var gain = exchange.Goods.PayMaterials(exchange.Text(P_MATERIAL_INFO));
        var purity = exchange.Player.Arks[arkId].Purity =
            Math.Min(exchange.Player.Arks[arkId].Purity + gain, rule.MAX_PURITY);
        if (purity == rule.MAX_PURITY) exchange.Goods.Grant(rule.MAX_PURITY_GET_ITEMValue(texts));
    }
}
