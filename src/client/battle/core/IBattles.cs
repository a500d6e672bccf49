using Tessary.Battle.Log;

namespace Tessary;

/// <summary>What quests and the login ask of the battles, beside the battle scene itself.</summary>
public interface IBattles
{
    /// <summary>Reads the battle that the last run left; None without a file.</summary>
    BattleSave.Result LoadSave(out SavedBattle save);

    /// <summary>Forgets what was read; the file stays.</summary>
    void DiscardSave();

    /// <summary>The file counts no more.</summary>
    void ExpireSave();

    /// <summary>Notes how far the player has come, to go on from there after a crash.</summary>
    /// <param name="stampsStart">The run begins now.</param>
    void Save(BattleSave.Status status, bool stampsStart);

    /// <summary>Puts the loaded battle back into the player's data.</summary>
    /// <returns>The phase that it is in.</returns>
    int Restore();

    /// <summary>
    /// Reports the arena battle that the device has kept; once the server has it, the file counts no more.
    /// </summary>
    IEnumerator FinishArena();

    /// <summary>Gets assets, missions and scripts ready for a run. Quest 0 stands for the arena.</summary>
    void Begin(int questId);

    /// <summary>Lets go of them.</summary>
    void End();

    /// <summary>Settles the missions of a quest that was cleared.</summary>
    void EvaluateMissions();

    /// <summary>Loads a quest's own script. From then on the script asks for the first phase.</summary>
    IEnumerator LoadScript(string assetName);

    /// <summary>The quest's script has something to do before the next phase may begin.</summary>
    bool IsScriptRunning { get; }

    /// <summary>Every frame.</summary>
    void UpdateScript();

    void TellScript(int phaseNo, int phaseType);

    /// <summary>The effect that leads from a story into a battle.</summary>
    IEnumerator LoadEncounter();

    /// <param name="covered">The effect hides what lies behind it.</param>
    void PlayEncounter(IReadOnlyList<Camera> cameras, Canvas over, Action covered);

    void HideEncounter();

    /// <summary>Shows or hides the background that belongs to a scene.</summary>
    void ShowBackground(Vantrel.Scene scene, bool show);
}
