namespace Tessary.Battle;

/// <summary>Before a wave the statuses of its units settle, and their scripts get ready.</summary>
public sealed class Preparation(BattleManager battle)
{
    /// <summary>Passive skills may depend on each other; so many passes settle them.</summary>
    public const int StatusPasses = 4;

    const float ScriptTime = 0.1f;

    /// <summary>The scripts that hold the start of the wave until they have done what they do then.</summary>
    readonly List<int> holders = [];

    SavePoints SavePoints => battle.SavePoints;

    public void Hold(int uid, bool hold)
    {
        holders.Remove(uid);
        if (hold) holders.Add(uid);
    }

    public IEnumerator Run()
    {
        battle.SeedWave();
        battle.LogMng.SetPlayback(false);
        // A replay queues records, too, but never runs them.
        if (battle.IsPlayback) battle.LogMng.Clear();
        if (SavePoints.IsResumingPhase && battle.WaveCount == 1) SavePoints.EndResuming();
        if (!SavePoints.IsResuming || SavePoints.IsResumingPhase) SettleStatuses();
        if (!battle.IsPlayback) yield return WakeScripts();
        if (battle.EnemyParty is EnemyParty monsters) monsters.SetCameraParam();
    }

    /// <summary>The units of a resumed party were saved with their status.</summary>
    void SettleStatuses()
    {
        for (var pass = 0; pass < StatusPasses; pass++)
            foreach (var unit in battle.AllUnits)
                if (!SavePoints.IsResuming || unit.Initializing || unit.Party != battle.PlayerParty)
                    unit.UpdateStatusBeforeWaveStart();
        foreach (var unit in battle.AllUnits) unit.Initializing = false;
    }

    IEnumerator WakeScripts()
    {
        foreach (var unit in battle.AllUnits) unit.Mind.BeginWave();
        yield return Wait.Seconds(ScriptTime);
        for (var waited = 0f; holders.Count > 0 && !BattleManager.IsOverdue(waited, "an AI's start");
            waited += Time.Delta)
        {
            battle.LogMng.ProcLog();
            foreach (var unit in battle.AllUnits) unit.Mind.PrepareForWave();
            yield return null;
        }
        holders.Clear();
    }
}
