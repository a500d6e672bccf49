/*
 * Answers every battle call at once, so that a quest can be walked through without battles. The
 * script never counts as running, loading a save reports None, and the coroutines end on their
 * first step.
 */
using System.Collections;
using Tessary.Battle.Log;
using Vantrel.Rendering;
using Vantrel.UI;

namespace Tessary;

/// <summary>Stands in until there are battles: nothing is kept, and nothing has to be loaded.</summary>
sealed class NoBattles : IBattles
{
    public bool IsScriptRunning => false;

    public BattleSave.Result LoadSave(out SavedBattle save)
    {
        save = default;
        return BattleSave.Result.None;
    }

    /// <summary>
    /// With 0, a resumed quest begins at phase 1, because NextQuestPhase raises the number to at
    /// least 1.
    /// </summary>
    public int Restore() => 0;

    public void DiscardSave() { }
    public void ExpireSave() { }
    public void Save(BattleSave.Status status, bool stampsStart) { }
    public void Begin(int questId) { }
    public void End() { }
    public void EvaluateMissions() { }
    public void UpdateScript() { }
    public void TellScript(int phaseNo, int phaseType) { }
    /// <summary>
    /// Must call back itself, as EncountEffect hides the story's background only in that callback.
    /// </summary>
    public void PlayEncounter(IReadOnlyList<Camera> cameras, Canvas over, Action covered) => covered();
    public void HideEncounter() { }
    public void ShowBackground(Vantrel.Scene scene, bool show) { }

    public IEnumerator FinishArena() => Nothing();
    public IEnumerator LoadScript(string assetName) => Nothing();
    public IEnumerator LoadEncounter() => Nothing();

    static IEnumerator Nothing()
    {
        yield break;
    }
}
