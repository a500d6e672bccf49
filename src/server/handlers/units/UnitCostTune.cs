using Tessary.Master;
using Vantrel.Server.Protocol;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Raises how much magic or how many skills an outfit can take along.</summary>
sealed class UnitCostTune() : RequestHandler(URL_UNIT_COST_TUNE)
{
    const int Magic = 1;

    public override void Answer(Exchange exchange)
    {
        var (dressId, kind, count) = (exchange.Number(P_UNIT_DRESS_ID),
            exchange.Number(P_COST_GROWTH_TYPE), exchange.Number(P_COST_GROWTH_CNT));
        if (!exchange.Player.Dresses.Has(dressId) || count < 1) throw Refusal.Unknown;
        var (rule, texts) = exchange.Rules.Get<UnitDressMst>(dressId);
        exchange.Goods.Pay(rule.COST_UP_INFOValue(texts), count);
        ref var dress = ref exchange.Player.Dresses[dressId];
        if (kind == Magic) dress.CostGrowthMagic += count;
        else dress.CostGrowthSkill += count;
    }
}
