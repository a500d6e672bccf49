/*
 * Lets login and menus run without quests: no save is reported, the arena report ends at once, and
 * starting a quest only logs an error and changes no scene.
 */
using System.Collections;
using Tessary.Battle.Log;
using Vantrel;

namespace Tessary;

/// <summary>Stands in until there are battles.</summary>
sealed class NoQuests : IQuestFlow
{
    public BattleSave.Result LoadSave(out SavedBattle save)
    {
        save = default;
        return BattleSave.Result.None;
    }

    public void DiscardSave() { }
    public void ExpireSave() { }

    public IEnumerator FinishArena()
    {
        yield break;
    }

    public void SendArenaRetire() { }

    public void SetupAndStartQuest(int questId, bool forResume) => Log.Error($"Quest {questId} can't be played yet.");
}
