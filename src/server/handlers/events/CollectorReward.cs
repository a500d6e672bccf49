/*
 * Grants a collector's reward once the monster book counts enough of the wished kind.
 */
using Vantrel.Server.Quests;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Rewards enough beaten monsters of a kind.</summary>
sealed class CollectorReward() : RequestHandler(URL_MONS_COLLECTOR_REWARD)
{
    public override void Answer(Exchange exchange)
    {
        // A wish is found by two keys, the collector and the index within it.
        var (wish, texts) = exchange.Rules.Get<MonsterCollectorDetailMst>(
            exchange.Number(P_MONSTER_COLLECTOR_ID), exchange.Number(P_INDEX));
        // Reaching the count exactly is enough.
        if (MonsterBook.Count(exchange, wish.MONSTER_DICT_ID) < wish.ACHIEVED_CNT) throw Refusal.NotNow;
        exchange.Claim(wish.SWITCH_NEEDValue(texts), wish.SWITCH_COMPValue(texts), wish.REWARDValue(texts));
    }
}
