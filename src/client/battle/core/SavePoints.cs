using Tessary.Battle.Log;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.BattleManager;

namespace Tessary.Battle;

/// <summary>Where a battle was saved.</summary>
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

    static BattleDataInfo Progress => DataManager.Instance.BattleDataInfo;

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

/// <summary>
/// A battle is saved between two phases and at a defeat. The player's units go on from there, in the next phase or
/// after the next log-in.
/// </summary>
public sealed class SavePoints(BattleManager battle)
{
    ResumeType type;

    /// <summary>In the current state.</summary>
    int steps;

    /// <summary>The battle goes on from its save, until the units act again.</summary>
    public bool IsResuming { get; private set; }

    public bool IsResumingPhase => IsResuming && type == ResumeType.Normal;
    public bool IsResumingDefeat => IsResuming && type is ResumeType.Continue or ResumeType.Resurrect;
    public bool IsContinuePaid => IsResuming && type == ResumeType.Resurrect;

    static BattleDataInfo Progress => DataManager.Instance.BattleDataInfo;

    public void Save(ResumeType situation)
    {
        var party = battle.PlayerParty;
        var points = party.SummonPoint;
        // A save holds whole points, and this battle is to go on as a resumed one would.
        points.DropFraction();
        foreach (var unit in battle.AllUnits)
            foreach (var skill in unit.Status.SkillList) skill.Sp.DropFraction();
        Progress.LastSummonPoint = points.Now;
        Progress.SavedUnits = party.UnitList.ConvertAll(static unit => unit.Status.SaveInfo());
        // Around a continue the wave goes on, with all that its scripts share.
        if (situation != ResumeType.Normal) Progress.GlobalParam = LuaGlobal.CreateInstance().CopyAIGlobalParam();
        if (battle.IsArena || battle.BattleInfo.IsDebugView) return;
        BattleSave.CreateInstance()
            .SaveBattle(battle, BattleSave.Status.QuestNext, situation, isFull: situation != ResumeType.Normal);
    }

    /// <summary>Gives new units the gauges that theirs had in the phase before.</summary>
    public void TakeOverUnits()
    {
        if (Progress.SavedUnits is not { } saved) return;
        Progress.SavedUnits = null;
        battle.PlayerParty.SummonPoint.Now = Progress.LastSummonPoint;
        foreach (var unit in battle.PlayerParty.UnitList)
        {
            // A friend may lend the unit that the player has, too.
            var index = saved.FindIndex(info => info.UnitID == unit.Status.UnitID);
            if (index < 0) continue;
            unit.Status.RestoreInfo(saved[index]);
            saved.RemoveAt(index);
        }
    }

    /// <summary>What the making of units and the loading of the terrain must know.</summary>
    public void Preload()
    {
        if (BattleSave.Instance is not { } save) return;
        battle.saveParam.Load(save.vars);
        IsResuming = true;
        type = (ResumeType)save.GetSituation();
        if (type == ResumeType.Continue && save.IsContinuePaid) type = ResumeType.Resurrect;
        if (type != ResumeType.Normal) battle.WaveCount = save.WaveCount();
        if (battle.FindUnit(save.GetInts(BattleSave.IntIdx.OperationUnit, 0)) is PlayerUnit operated)
            battle.Leadership.Unit = operated;
        var clock = battle.battleTimer;
        clock.End();
        clock.WaveElapsedTime = save.GetInts(BattleSave.IntIdx.WaveElapsed, 0) * Millisecond;
        clock.LimitTime = save.GetInts(BattleSave.IntIdx.WaveLimit, 0) * Millisecond;
        clock.TotalElapsedTime = save.GetInts(BattleSave.IntIdx.PlayTime, 0) * Millisecond;
    }

    /// <returns>False when a part of it can't be restored.</returns>
    public bool Load()
    {
        if (BattleSave.Instance is null && BattleSave.LoadFromFile() != BattleSave.Result.Ok) return false;
        var save = BattleSave.Instance!;
        // The loading has moved these on, and the save may be older than the first battle.
        var counters = battle.saveParam;
        var terrain = counters.CurrentTerrainEffID;
        var units = counters.NewUnitUniqueID;
        var met = Progress.WaveBattleInfo.EncountMonsterIds.ToArray();
        try
        {
            if (!save.dat.Load()) return false;
            foreach (var monster in met) Progress.WaveBattleInfo.AddEncountMonsterId(monster);
            foreach (var (saved, party) in (save.pty ?? []).Zip(battle.PartyList))
                if (!saved.Load(party)) return false;
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            Vantrel.Log.Error("Restoring the saved battle", fault);
            return false;
        }
        Preload();
        counters.CurrentTerrainEffID = terrain;
        counters.NewUnitUniqueID = Math.Max(counters.NewUnitUniqueID, units);
        return true;
    }

    /// <summary>From here on the battle is like any other.</summary>
    public void EndResuming() => IsResuming = false;

    /// <summary>Back to the defeat at which the battle was saved.</summary>
    public void ReturnToDefeat()
    {
        foreach (var unit in battle.AllUnits) unit.OnResumeContinue();
        battle.Hud.SetupPlayerUI();
        battle.Hud.ShowUI();
        battle.Hud.HideCinesco();
        ShowUnitAura(battle.EnemyParty, true);
        battle.CameraMng.ResetCamera(0);
        BattleUtils.PlaySe2(BattleSoundIDs.Resume);
        GameSound.FadeOutBgm(1.5f);
        battle.LeaveFor(StateType.ContinueSetup);
    }

    /// <summary>From the return to a saved defeat until the terrain is loaded; then comes Lose.</summary>
    public void ContinueSetup(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                steps = 0;
                if (battle.saveParam.CurrentTerrainEffID > 0) battle.Terrain.SetUpDisplay();
                break;
            case Signal.Execute:
                if (battle.Terrain.IsLoading(++steps * BattleConstants.Fps)) break;
                battle.Terrain.BeginTimeLimit();
                battle.ReserveNextState(StateType.Lose);
                break;
            case Signal.Exit:
                CommonUIManager.Instance.FadeOut(0, null);
                battle.Hud.FadeOut(0);
                battle.Hud.FadeIn(0.4f);
                break;
        }
    }
}
