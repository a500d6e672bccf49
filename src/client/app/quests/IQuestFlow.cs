using System.Collections;
using Tessary.Battle.Log;

namespace Tessary;

/// <summary>What login and menus ask of the quests.</summary>
public interface IQuestFlow
{
    /// <summary>Reads the battle that the last run left; None without a file.</summary>
    BattleSave.Result LoadSave(out SavedBattle save);

    /// <summary>Forgets what was read; the file stays.</summary>
    void DiscardSave();

    /// <summary>The file counts no more.</summary>
    void ExpireSave();

    /// <summary>Reports the arena battle that the device has kept.</summary>
    IEnumerator FinishArena();

    void SendArenaRetire();

    void SetupAndStartQuest(int questId, bool forResume);
}
