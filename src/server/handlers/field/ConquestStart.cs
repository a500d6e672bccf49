using System.Globalization;
using Tessary.Connect;
using Tessary.Constants;
using Tessary.Master;
using Vantrel.Server.Protocol;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Sends a unit out for some minutes.</summary>
sealed class ConquestStart() : RequestHandler(URL_CONQUER_QUEST_START)
{
    public override void Answer(Exchange exchange)
    {
        var (player, order) =
            (exchange.Player, exchange.Ask<T_OPE_CONQUER_QUEST_START, (int QuestId, int UnitDressId, int TimeId)>());
        if (!player.Conquests.Has(order.QuestId) || player.Conquests[order.QuestId].UnitDressId != 0
            || !player.Dresses.Has(order.UnitDressId)
            || player.Conquests.Any(conquest => conquest.UnitDressId == order.UnitDressId))
            throw Refusal.NotNow;
        var end = exchange.Time.Japan.AddMinutes(exchange.Rules.Get<ConquerTimeMst>(order.TimeId).Row.NEED_TIME);
        ref var own = ref player.Conquests[order.QuestId];
        (own.UnitDressId, own.ConquerTimeId, own.ConquerCleartime) =
            (order.UnitDressId, order.TimeId, end.ToString(UtilityConst.DateTimeFormat, CultureInfo.InvariantCulture));
    }
}
