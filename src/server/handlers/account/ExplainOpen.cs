using Tessary.Master;
using Vantrel.Server.Protocol;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Rewards an episode about an outfit or an ark, read for the first time.</summary>
sealed class ExplainOpen() : RequestHandler(URL_EXPLAIN_OPEN)
{
    public override void Answer(Exchange exchange)
    {
        var (dressId, arkId, episode) =
            (exchange.Number(P_UNIT_DRESS_ID), exchange.Number(P_ARK_ID), exchange.Number(P_DISPORDER));
        if (dressId != 0 && exchange.Player.Dresses.Has(dressId))
        {
            var (row, texts) = exchange.Rules.Get<UnitDressExplainMst>(dressId, episode);
            exchange.Claim(null, $"{row.SWITCH_ID}", row.EXPLAIN_OPEN_REWARDValue(texts));
        }
        else if (arkId != 0 && exchange.Player.Arks.Has(arkId))
        {
            var (row, texts) = exchange.Rules.Get<ArkExplainMst>(arkId, episode);
            exchange.Claim(null, $"{row.SWITCH_ID}", row.EXPLAIN_OPEN_REWARDValue(texts));
        }
        else
        {
            throw Refusal.Unknown;
        }
    }
}
