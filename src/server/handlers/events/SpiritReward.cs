/*
 * Grants a spirit's reward to a player who holds its item.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Rewards a spirit brought home.</summary>
sealed class SpiritReward() : RequestHandler(URL_SPIRIT_EVENT_REWARD_RECEIVE)
{
    public override void Answer(Exchange exchange)
    {
        var (spirit, texts) = exchange.Rules.Get<SpiritMst>(exchange.Number(P_SPIRIT_ID));
        if (!exchange.Player.Importants.Has(Numbers.Parse(spirit.ITEM_INFOValue(texts)))) throw Refusal.NotNow;
        // Holding the item is the condition, so no needed switch is passed; nor is a cost.
        exchange.Claim(null, spirit.SWITCH_COMPValue(texts), spirit.REWARDValue(texts));
    }
}
