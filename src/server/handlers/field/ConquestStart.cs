/*
 * Checks that the conquest and the dress are the player's, then writes the unit and its time of
 * return into the entry.
 */
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Sends a unit out for some minutes. A running conquest begins anew, unless its reward waits.</summary>
sealed class ConquestStart() : RequestHandler(URL_CONQUER_QUEST_START)
{
    public override void Answer(Exchange exchange)
    {
        var player = exchange.Player;
        var order = exchange.Ask<T_OPE_CONQUER_QUEST_START, (int QuestId, int UnitDressId, int TimeId)>();
        var now = exchange.Time.Text;
        // The same conquest is refused only while a finished reward waits there. Another one is
        // refused if the same unit is out on it, even in a different dress.
        if (!player.Conquests.Has(order.QuestId) || !player.Dresses.Has(order.UnitDressId)
            || player.Conquests.Any(conquest => conquest.ConquerQuestId == order.QuestId
                ? conquest.UnitDressId != 0 && string.CompareOrdinal(conquest.ConquerCleartime, now) <= 0
                : conquest.UnitDressId != 0 && UnitOf(conquest.UnitDressId) == UnitOf(order.UnitDressId)))
            throw Refusal.NotNow;
        var end = exchange.Time.Japan.AddMinutes(exchange.Rules.Get<ConquerTimeMst>(order.TimeId).Row.NEED_TIME);
        // Overwrites a conquest that still runs, so its elapsed time is lost.
        ref var own = ref player.Conquests[order.QuestId];
        own.UnitDressId = order.UnitDressId;
        own.ConquerTimeId = order.TimeId;
        own.ConquerCleartime = GameTime.Write(end);

        int UnitOf(int dressId) => exchange.Rules.Get<UnitDressMst>(dressId).Row.UNIT_ID;
    }
}
