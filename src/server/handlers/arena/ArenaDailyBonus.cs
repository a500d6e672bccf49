/*
 * Grants the reward of a daily arena bonus if the player's record for it is due.
 */
using Vantrel.Server.Arena;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Rewards enough wins in a day.</summary>
sealed class ArenaDailyBonus() : RequestHandler(URL_ARENA_DAILY_BONUS_RECEIVE)
{
    public override void Answer(Exchange exchange)
    {
        var id = exchange.Number(P_ARENA_DAILY_BONUS_ID);
        var (bonus, texts) = exchange.Rules.Get<ArenaDailyBonusMst>(id);
        // Comes before the record is fetched and judged, so that the check sees the current day.
        ArenaDay.Begin(exchange);
        ref var today = ref exchange.Player.ArenaBonuses[id];
        if (!ArenaDay.IsDue(today)) throw Refusal.NotNow;
        // Written through the reference, straight into the player's record.
        today.ArenaDailyBonusAchieved = 1;
        exchange.Goods.Grant(bonus.ARENA_DAILY_BONUS_REWARDValue(texts));
    }
}
