/*
 * Pays out a finished conquest and empties its entry, which stays the player's for the next start.
 */
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Brings a unit home with souls of its own.</summary>
sealed class ConquestReward() : RequestHandler(URL_CONQUER_QUEST_REWARD_RECEIVE)
{
    public override void Answer(Exchange exchange)
    {
        var id = exchange.Number(P_CONQUER_QUEST_ID);
        ref var own = ref exchange.Player.Conquests.Owned(id);
        // Dress 0 means that nobody is out. Times are compared as text, and the exact end counts
        // as finished.
        if (own.UnitDressId == 0 || string.CompareOrdinal(own.ConquerCleartime, exchange.Time.Text) > 0)
            throw Refusal.NotNow;
        var (dress, texts) = exchange.Rules.Get<UnitDressMst>(own.UnitDressId);
        var count = exchange.Rules.Get<ConquerTimeMst>(own.ConquerTimeId).Row.REWARD_UNIT_SOUL_NUM;
        // The dress decides what is granted, the chosen time how much.
        if (Numbers.List(dress.CONQUER_QUEST_REWARD_INFOValue(texts), ':') is [var kind, var item, ..])
            exchange.Goods.Grant((CmnItemType)kind, item, count);
        // Emptied so that the reward can't be taken again and the unit is free.
        own.UnitDressId = 0;
        own.ConquerTimeId = 0;
        own.ConquerCleartime = "";
    }
}
