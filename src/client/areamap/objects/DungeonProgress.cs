/*
 * Sums up a dungeon's quests for its icon. The constructor filters the quests once and derives
 * every property from that list, so the result is a snapshot: after a quest or mission is cleared,
 * a new instance is needed to see it.
 */
using Tessary.Master;

namespace Tessary.Scene;

/// <summary>How far the player has got with a dungeon's open quests. The units' own stories don't count.</summary>
public sealed class DungeonProgress
{
    public enum IconStatus
    {
        /// <summary>
        /// At least one open quest isn't cleared yet, even if others are.
        /// </summary>
        New = 0,

        /// <summary>All quests are cleared.</summary>
        Clear = 1,

        /// <summary>And their missions, too.</summary>
        Comp = 2,
    }

    public DungeonProgress(int dungeonId, List<QuestMst> allQuests)
    {
        var quests = allQuests.FindAll(quest => quest.DUNGEON_ID == dungeonId
            && !Is(quest, QuestCategory.QuestCategoryUnit)
            && IsOn(quest.SWITCH_NEEDValue()));
        QuestIds = [.. quests.Select(static quest => quest.QUEST_ID)];
        // Missions are looked at only when all quests are cleared. With three quests, two cleared
        // gives New, three cleared with a mission left gives Clear. An empty list passes
        // TrueForAll and ends as Comp.
        Status = !quests.TrueForAll(IsCleared) ? IconStatus.New
            : quests.Exists(HasMissionLeft) ? IconStatus.Clear
            : IconStatus.Comp;
        HasMainStory = quests.Exists(
            static quest => Is(quest, QuestCategory.QuestCategoryStory) && quest.DIFFICULTY == 0 && !IsCleared(quest));
        // A cleared side quest still counts if CLEAR_AFTER_DISP is set.
        HasSideQuest = quests.Exists(static quest =>
            Is(quest, QuestCategory.QuestCategorySub) && (quest.CLEAR_AFTER_DISP != 0 || !IsCleared(quest)));
    }

    public int[] QuestIds { get; }

    public IconStatus Status { get; }

    /// <summary>The story goes on here.</summary>
    public bool HasMainStory { get; }

    public bool HasSideQuest { get; }

    static bool Is(QuestMst quest, QuestCategory category) => quest.QUEST_CATEGORY == (int)category;

    static bool IsCleared(QuestMst quest) => IsOn(quest.SWITCH_COMPValue());

    /// <summary>
    /// Only battle quests are asked for missions, so other types never hold back Comp.
    /// </summary>
    static bool HasMissionLeft(QuestMst quest) => quest.QUEST_TYPE == (int)QuestType.QuestTypeBattle
        && MasterUtil.GetQuestMissionMstList(quest.QUEST_ID)
            .Exists(static mission => !IsOn(mission.SWITCH_COMPValue()));

    static bool IsOn(string? switches) => DataManager.Instance.IsSwitch(switches, true);
}
