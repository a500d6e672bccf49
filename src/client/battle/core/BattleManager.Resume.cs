using Tessary.Battle.Log;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle;

/// <summary>Going on with a battle that the last run has left.</summary>
public sealed partial class BattleManager
{
    /// <summary>Where the battle was saved.</summary>
    public enum ResumeType
    {
        /// <summary>Between two phases.</summary>
        Normal,
        InWave,
        /// <summary>At the question whether to continue.</summary>
        Continue,
        /// <summary>After the continue was paid.</summary>
        Resurrect,
        ArenaEnd,
    }

    /// <summary>The counters that a resumed battle goes on with.</summary>
    public sealed class SaveParam
    {
        public int NewActionID, NewUnitUniqueID;

        /// <summary>−1 before the first terrain is loaded.</summary>
        public int CurrentTerrainEffID = -1;

        public int[] Save() => [NewActionID, CurrentTerrainEffID, NewUnitUniqueID, Progress.AutoBattle ? 1 : 0];

        /// <summary>Reads as many as there are.</summary>
        public void Load(int[]? ints)
        {
            if (ints is [var action, ..]) NewActionID = action;
            if (ints is [_, var terrain, ..]) CurrentTerrainEffID = terrain;
            if (ints is [_, _, var unit, ..]) NewUnitUniqueID = unit;
            if (ints is [_, _, _, var auto, ..]) Progress.AutoBattle = (auto & 1) != 0;
        }
    }

    const float Millisecond = 0.001f;

    ResumeType resumeType;

    /// <summary>Until the units act again.</summary>
    public bool resumeMode { get; private set; }

    public SaveParam saveParam { get; } = new();

    public bool IsResumeForContinue() => resumeMode && resumeType is ResumeType.Continue or ResumeType.Resurrect;

    /// <summary>What the making of units and the loading of the terrain must know.</summary>
    void PreloadBattleData()
    {
        if (BattleSave.Instance is not { } save) return;
        saveParam.Load(save.vars);
        (resumeMode, resumeType) = (true, (ResumeType)save.GetSituation());
        if (resumeType == ResumeType.Continue && save.IsContinuePaid) resumeType = ResumeType.Resurrect;
        if (resumeType != ResumeType.Normal) WaveCount = save.WaveCount();
        if (FindUnit(save.GetInts(BattleSave.IntIdx.OperationUnit, 0)) is PlayerUnit operated) OperationUnit = operated;
        battleTimer.End();
        battleTimer.WaveElapsedTime = save.GetInts(BattleSave.IntIdx.WaveElapsed, 0) * Millisecond;
        battleTimer.LimitTime = save.GetInts(BattleSave.IntIdx.WaveLimit, 0) * Millisecond;
        battleTimer.TotalElapsedTime = save.GetInts(BattleSave.IntIdx.PlayTime, 0) * Millisecond;
    }

    bool LoadBattleData()
    {
        if (BattleSave.Instance is null && BattleSave.LoadFromFile() != BattleSave.Result.Ok) return false;
        var save = BattleSave.Instance!;
        // The loading has moved these on, and the save may be older than the first battle.
        var (terrain, units) = (saveParam.CurrentTerrainEffID, saveParam.NewUnitUniqueID);
        var met = Progress.WaveBattleInfo.EncountMonsterIds.ToArray();
        try
        {
            if (!save.dat.Load()) return false;
            foreach (var monster in met) Progress.WaveBattleInfo.AddEncountMonsterId(monster);
            foreach (var (saved, party) in (save.pty ?? []).Zip(PartyList))
                if (!saved.Load(party)) return false;
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            Vantrel.Log.Error("Restoring the saved battle", fault);
            return false;
        }
        PreloadBattleData();
        saveParam.CurrentTerrainEffID = terrain;
        saveParam.NewUnitUniqueID = Math.Max(saveParam.NewUnitUniqueID, units);
        return true;
    }

    /// <summary>Back to the defeat at which the battle was saved.</summary>
    void StartResumeContinue()
    {
        CommonInitForResume();
        LeaveFor(StateType.ContinueSetup);
    }

    void CommonInitForResume()
    {
        foreach (var unit in AllUnits) unit.OnResumeContinue();
        Hud.SetupPlayerUI();
        Hud.ShowUI();
        Hud.HideCinesco();
        ShowUnitAura(EnemyParty, true);
        CameraMng.ResetCamera(0);
        BattleUtils.PlaySe2(BattleSoundIDs.Resume);
        GameSound.FadeOutBgm(1.5f);
    }

    void BattleStateContinueSetup(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                if (saveParam.CurrentTerrainEffID > 0) Terrain.SetUpDisplay();
                break;
            case Signal.Execute:
                if (Terrain.IsLoading(++stateTimer * BattleConstants.Fps)) break;
                Terrain.BeginTimeLimit();
                ReserveNextState(StateType.Lose);
                break;
            case Signal.Exit:
                Common.FadeOut(0, null);
                Hud.FadeOut(0);
                Hud.FadeIn(0.4f);
                break;
        }
    }
}
