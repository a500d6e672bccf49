/*
 * Grants a reward for event points, as long as the event is still listed.
 */
using Vantrel.Server.Quests;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Rewards points of an event.</summary>
sealed class LimitedEventReward() : RequestHandler(URL_LIMITED_EVENT_RECEIVE_REWARD)
{
    public override void Answer(Exchange exchange)
    {
        var (reward, texts) = exchange.Rules.Get<LimitedEventCumurativeRewardMst>(exchange.Number(P_EVENT_REWARD_ID));
        if (!LimitedEvents.IsListed(exchange, reward.EVENT_ID)) throw Refusal.Over;
        // Settled before the mark is tried, so that the reward is judged on settled points.
        LimitedEvents.Settle(exchange);
        // The mark must succeed first; otherwise nothing is granted.
        if (!LimitedEvents.TryMark(exchange.Player, reward)) throw Refusal.NotNow;
        exchange.Goods.Grant(reward.REWARD_INFOValue(texts));
    }
}
