/*
 * Checks that the quest is open, takes its orbs, rolls its enemies and notes it as running, then
 * takes the arks' souls and tells the client. What is stored here is what QuestEnd, QuestContinue
 * and QuestRestart rely on later.
 */
using Vantrel.Server.Field;
using Vantrel.Server.Quests;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>Sends the party off. The souls that its arks take are due now.</summary>
sealed class QuestStart() : RequestHandler(URL_S_QUEST_START)
{
    const int WholePrice = 100;

    public override void Answer(Exchange exchange)
    {
        var player = exchange.Player;
        var rules = exchange.Rules;
        var departure = exchange.Ask<T_OPE_QUEST, OpeQuest>();
        var (quest, texts) = rules.Get<QuestMst>(Numbers.Parse(departure.QuestId));
        // A world that opens every quest skips both the switches and the event's admission, but
        // not the price.
        if (!exchange.World.OpensEveryQuest)
        {
            exchange.Progress.Need(quest.SWITCH_NEEDValue(texts));
            EventDungeons.Admit(exchange, quest.DUNGEON_ID);
        }
        if (quest.USE_ORB_COUNT > 0 && rules.Get<DungeonMst>(quest.DUNGEON_ID).Row.USE_ORB_ID is > 0 and var orb)
            new Orbs(player, rules, exchange.Time).Spend(orb, quest.USE_ORB_COUNT);

        // A fresh run also sets the continues back to 0.
        player.QuestRun.Value = new QuestRun { SupportFriendId = Numbers.Parse(departure.ReinFriendId) };
        // Emptied first, as AddRange would otherwise add to an earlier quest's enemies.
        player.Enemies.All.Clear();
        var spirit = Spirits.TypeIn(exchange, quest.QUEST_ID);
        player.Enemies.All.AddRange(
            Encounters.Roll(quest, rules, exchange.World.Dice)
                .Select(enemy => enemy with { EncountSpilitType = spirit }));
        // It only tells this start from others.
        var startTime = unchecked((int)exchange.Time.Seconds);
        // QuestEnd turns this number back into a time through uint, so the two casts belong
        // together.
        player.Running.Value = (new QuestResumeInfo { QuestId = quest.QUEST_ID }, startTime);
        Party.PaySouls(exchange, Party.OnQuest(exchange), WholePrice, departure.AdditionDia == "1");
        exchange.Tell<T_USER_QUEST_START_INFO, UserQuestStartInfo>(
            new UserQuestStartInfo { QuestStartTime = startTime });
        Encounters.Tell(exchange, quest);
    }
}
