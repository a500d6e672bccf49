/*
 * Repeats what QuestStart told, from the stored state alone: start time, continues so far, the
 * support and the enemies. Nothing is rolled or paid again, so a resumed quest is the one that was
 * left.
 */
using Vantrel.Server.Quests;
using Vantrel.Server.Social;
using static Tessary.ActionkeyConst;
using static Tessary.ConnectkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Tells once more what a quest was started with, after the game was closed in its midst.</summary>
sealed class QuestRestart() : RequestHandler(URL_S_QUEST_RESTART)
{
    public override void Answer(Exchange exchange)
    {
        var running = exchange.Player.Running.Value;
        var run = exchange.Player.QuestRun.Value;
        // The id is 0 once a quest has ended or been given up.
        if (running.Quest.QuestId == 0) throw Refusal.NotNow;
        exchange.Tell<T_USER_QUEST_START_INFO, UserQuestStartInfo>(
            new UserQuestStartInfo { QuestStartTime = running.StartTime, ContinueCnt = run.ContinueCnt });
        var people = new People(exchange);
        // Narrowed to the one support that was noted at the start.
        people.Tell(T_FRIEND_LEAD_UNIT_INFO_RESUME, people.All.Where(face => face.FriendID == run.SupportFriendId));
        Encounters.Tell(exchange, exchange.Rules.Get<QuestMst>(running.Quest.QuestId).Row);
    }
}
