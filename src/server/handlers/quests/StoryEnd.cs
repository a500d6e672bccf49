/*
 * Records a quest without battles as cleared and sends the request back with FirstClear filled in.
 */
using Vantrel.Server.Quests;
using static Tessary.ActionkeyConst;

namespace Vantrel.Server.Handlers;

/// <summary>A quest that is a story alone has been watched.</summary>
sealed class StoryEnd() : RequestHandler(URL_QUEST_ADV)
{
    public override void Answer(Exchange exchange)
    {
        var story = exchange.Ask<T_OPE_QUEST, OpeQuest>();
        var (quest, texts) = exchange.Rules.Get<QuestMst>(Numbers.Parse(story.QuestId));
        // A quest with any battle phase has to go through QuestStart and QuestEnd.
        if (Encounters.PhasesOf(quest, exchange.Rules)
            .Any(static phase => phase.PHASE_TYPE == (int)QuestPhaseType.Battle))
            throw Refusal.NotNow;
        exchange.Progress.Need(quest.SWITCH_NEEDValue(texts));
        // Admission is only asked for if LimitedEvents doesn't remember the dungeon.
        if (!LimitedEvents.Remembers(exchange, quest.DUNGEON_ID)) EventDungeons.Admit(exchange, quest.DUNGEON_ID);
        story.FirstClear = QuestClear.Record(exchange, quest) is null ? "0" : "1";
        exchange.Tell<T_OPE_QUEST, OpeQuest>(story);
    }
}
