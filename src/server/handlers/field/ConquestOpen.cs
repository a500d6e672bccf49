/*
 * Takes the price of a conquest and adds it to the player's own.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Sells the right to send units out on a conquest.</summary>
sealed class ConquestOpen() : RequestHandler(URL_CONQUER_QUEST_OPEN)
{
    public override void Answer(Exchange exchange)
    {
        var (conquest, texts) = exchange.Rules.Get<ConquerQuestMst>(exchange.Number(P_CONQUER_QUEST_ID));
        // Checked before paying, so nobody pays twice.
        if (exchange.Player.Conquests.Has(conquest.CONQUER_QUEST_ID)) throw Refusal.NotNow;
        exchange.Goods.Pay(conquest.COST_INFOValue(texts));
        // The lookup alone creates the entry, which ConquestStart asks for.
        _ = exchange.Player.Conquests[conquest.CONQUER_QUEST_ID];
    }
}
