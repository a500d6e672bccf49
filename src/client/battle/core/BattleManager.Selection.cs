using static Ovrane.StateMachineDelegator;
using static Tessary.Data.BattleInfo;

namespace Tessary.Battle;

/// <summary>The unit that the player steers, the markers on it and its target, and the choice of either.</summary>
public sealed partial class BattleManager
{
    /// <summary>Seconds until a fallen leader hands over even if its fall isn't over.</summary>
    const float LongestFall = 2;

    bool isChoiceOpen;

    /// <summary>In a replay the one that is watched.</summary>
    public PlayerUnit? OperationUnit { get; set; }

    public ILuaUnit? GetLuaOperationUnit() => OperationUnit;

    /// <summary>The change comes with the log.</summary>
    public void RequestChangeOperation(BattleUnit unit)
    {
        if (!IsFighting) return;
        if (IsPlayback)
        {
            Replay.SelectWatchingUnit(unit, isFirst: false);
            return;
        }
        LogMng.CreateChangeUnit(unit, zoomMode: 1);
        if (!unit.Party.IsRival) Progress.WaveBattleInfo.IncrementCounter(CounterID.NumChangeOperations);
    }

    /// <summary>
    /// Whoever falls asks for a successor; that may have been while nobody could take over, and the specials of others
    /// hold its fall. Their show isn't disturbed. Whoever leaves is followed at once.
    /// </summary>
    void ReplaceLeader()
    {
        var leader = OperationUnit;
        if (IsBattleJudged() || leader is { Exists: true, Stands: true }) return;
        if (leader != null && !leader.IsAlive() && !leader.IsDead)
        {
            var fallTime = BattleElapsedFrame * BattleConstants.Fps - leader.Death.Time;
            if (Specials.IsPlaying || fallTime < LongestFall) return;
        }
        var party = leader != null ? leader.Party : PlayerParty;
        if (party.GetNextAliveUnit(leader, true) is { } next) RequestChangeOperation(next);
    }

    /// <summary>One who stands; in a replay the leader, of the viewer's own side if they fought.</summary>
    void ChooseOperationUnit()
    {
        var next = IsPlayback ? (Replay.OwnerParty ?? PlayerParty).UnitList.FirstOrDefault()
            : OperationUnit is { Exists: true, Stands: true } ? null
            : PlayerParty.GetNextAliveUnit(OperationUnit, true);
        if (next is not PlayerUnit unit || unit == OperationUnit) return;
        if (OperationUnit != null) OperationUnit.OnChangeOperationUnit(false);
        OperationUnit = unit;
        unit.OnChangeOperationUnit(true);
        Hud.ResetAttackButton();
        Hud.UpdateUnitUI(unit);
    }

    /// <param name="noFocus">The camera stays, and the unit may be dead or operated already.</param>
    public void ChangeOperationUnit(BattleUnit? next, bool zoomMode, bool noFocus)
    {
        if (next is not PlayerUnit unit || unit == null) return;
        if (!noFocus && (!unit.IsAlive() || (!IsPlayback && unit == OperationUnit))) return;
        if (IsPlayback)
        {
            foreach (var each in AllUnits) each.OnChangeOperationUnitForPlayback();
            return;
        }
        foreach (var other in PlayerParty.UnitList)
            if (other != unit && other.IsOperationUnit) other.OnChangeOperationUnit(false);
        OperationUnit = unit;
        unit.OnChangeOperationUnit(true);
        Hud.UpdateUnitUI(unit);
        if (!noFocus)
        {
            ChangeOperationUnitCamera(unit, zoomMode);
            Hud.ResetAttackButton();
        }
        Terrain.Display?.ChangeOperationUnit(unit);
    }

    void ChangeOperationUnitCamera(BattleUnit unit, bool zoomMode)
    {
        if (unit.TargetUnit != null) unit.TargetUnit.Hud.DrawCombo(unit.TargetUnit.HitCounts.Combo);
        if (unit.IsUnitState(BattleUnit.UnitState.Access)) unit.Movement.SetAccessCamera();
        else CameraMng.ChangeOperationUnit(unit, unit.Intent.Skill.puid, zoomMode);
    }

    public void OnResurrectUnit(BattleUnit unit)
    {
        if (unit == OperationUnit && unit.IsPlayers) Hud.UpdateUnitUI(unit);
    }

    void BattleStateTargetSelect(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                isChoiceOpen = HasCandidates(stateType)
                    && (stateType == StateType.TargetSelect ? Hud.ShowTargetSelectPanel() : Hud.ShowUnitSelectPanel());
                if (isChoiceOpen) HoldForMenu(true, TimeStopCause.Target, ChoiceDuck);
                else ReserveNextState(StateType.Main);
                break;
            case Signal.Execute:
                UpdateChoice();
                break;
            case Signal.Exit when isChoiceOpen:
                Spotlight.DimOffUnits();
                HoldForMenu(false, TimeStopCause.Target, ChoiceDuck);
                CameraMng.ResetCamera();
                break;
        }
    }

    void UpdateChoice()
    {
        Spotlight.Step();
        ProcessBattleLog(paused: true);
        Effects.UpdateMe();
    }
}
