using System.Globalization;
using Tessary.Connect;
using Tessary.Data;
using Tessary.Master;
using Vantrel.Server.Protocol;

namespace Vantrel.Server.Quests;

/// <summary>Events in which quests earn points.</summary>
static class LimitedEvents
{
    public static void Record(Exchange exchange, int questId)
    {
        foreach (var quest in exchange.Rules.All<LimitedEventQuestMst>().Where(quest => quest.QUEST_ID == questId))
        {
            if (!exchange.World.Rows<T_LIMITED_EVENT_SCHEDULE_MST, LimitedEventScheduleMst>().Any(schedule =>
                schedule.EventId == quest.EVENT_ID
                && exchange.Time.IsWithin(Seconds(schedule.EventStartdate), Seconds(schedule.EventEnddate))))
                continue;
            exchange.Player.LimitedEvents[quest.EVENT_ID].EventPoint += quest.REWARD_EVENT_POINT;
            exchange.Player.LimitedEvents[quest.EVENT_ID].RankingPoint += quest.REWARD_RANKING_POINT;
            exchange.Tell<T_LIMITED_EVENT_QUEST_RESULT, LimitedEventQuestResult>(new LimitedEventQuestResult
            {
                AddEventPoint = quest.REWARD_EVENT_POINT,
                BoostUnitDressInfo = "",
                EventId = quest.EVENT_ID,
            });
        }
    }

    static long Seconds(string text) =>
        long.TryParse(text, CultureInfo.InvariantCulture, out var seconds) ? seconds : 0;
}
