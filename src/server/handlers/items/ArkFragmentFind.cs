/*
 * Pays out a fragment's reward for an ark that the player owns. The row is found by ark and
 * fragment number together, and Claim gets its needed switch, completion switch and reward.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Rewards a find in an ark's picture.</summary>
sealed class ArkFragmentFind() : RequestHandler(URL_ARK_FRAGMENT_FIND)
{
    public override void Answer(Exchange exchange)
    {
        if (!exchange.Player.Arks.Has(exchange.Number(P_ARK_ID))) throw Refusal.Unknown;
        var (fragment, texts) =
            exchange.Rules.Get<ArkFragmentMst>(exchange.Number(P_ARK_ID), exchange.Number(P_FRAGMENT_NO));
        exchange.Claim(fragment.SWITCH_NEEDValue(texts), fragment.SWITCH_COMPValue(texts), fragment.REWARDValue(texts));
    }
}
