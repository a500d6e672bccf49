/*
 * Checks the level of a dress or an ark against what the episode asks, then claims the episode's
 * reward. A dress that the player has goes first and an ark is looked at only otherwise; with
 * neither, the request is refused as Unknown.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Rewards an episode about an outfit or an ark, read for the first time.</summary>
sealed class ExplainOpen() : RequestHandler(URL_EXPLAIN_OPEN)
{
    public override void Answer(Exchange exchange)
    {
        var dressId = exchange.Number(P_UNIT_DRESS_ID);
        var arkId = exchange.Number(P_ARK_ID);
        var episode = exchange.Number(P_DISPORDER);
        // A dress that the player lacks doesn't end the request, which goes on to the ark.
        if (dressId != 0 && exchange.Player.Dresses.Has(dressId))
        {
            var (row, texts) = exchange.Rules.Get<UnitDressExplainMst>(dressId, episode);
            // Need throws unless both type and level fit, so it has to stand before Claim.
            Need(row.EXPLAIN_OPEN_TYPE == (int)ExplainOpenType.ExplainOpenTypeUnitLv
                && exchange.Player.Dresses[dressId].Lv >= row.EXPLAIN_OPEN_PARAM);
            exchange.Claim(null, $"{row.SWITCH_ID}", row.EXPLAIN_OPEN_REWARDValue(texts));
        }
        else if (arkId != 0 && exchange.Player.Arks.Has(arkId))
        {
            var (row, texts) = exchange.Rules.Get<ArkExplainMst>(arkId, episode);
            Need(row.EXPLAIN_OPEN_TYPE == (int)ExplainOpenType.ExplainOpenTypeArkLv
                && exchange.Player.Arks[arkId].Lv >= row.EXPLAIN_OPEN_PARAM);
            exchange.Claim(null, $"{row.SWITCH_ID}", row.EXPLAIN_OPEN_REWARDValue(texts));
        }
        else
        {
            throw Refusal.Unknown;
        }
    }

    static void Need(bool isEarned)
    {
        if (!isEarned) throw Refusal.NotNow;
    }
}
