using static Ovrane.StateMachineDelegator;
using static Tessary.Data.BattleInfo;

namespace Tessary.Battle;

/// <summary>
/// A boss whose vitality is spent breaks: the screen shatters, the boss stands helpless for a while, and the damage
/// that it has taken meanwhile is summed up. Other units break by themselves.
/// </summary>
public sealed partial class BattleManager
{
    /// <summary>In steps.</summary>
    const int TestBreakTime = 60;

    int BreakSkillPuid;
    bool PauseUnit, breakTestMode;

    public BattleUnit? BreakAttacker { get; private set; }
    public BattleUnit? BreakTarget { get; private set; }

    /// <summary>From the end of the show to the end of the break.</summary>
    public bool IsInBreak { get; private set; }

    public int TotalDamageInBreak { get; private set; }

    public void OnEmptyVit(BattleUnit unit, BattleUnit? attacker, int skillPuid)
    {
        if (unit.IsBoss() && BreakTarget == null)
        {
            EnterBreak(unit, attacker, skillPuid, testMode: false);
            return;
        }
        if (unit == BreakTarget) return;
        unit.EnterBreak();
        unit.StartBreak();
        unit.DrawMiniBreak();
    }

    public void EnterBreak(BattleUnit boss, BattleUnit? attacker, int skillPuid, bool testMode)
    {
        if (IsSetFlg(StateFlg.Break) || stateType == StateType.Break || IsBattleJudged()) return;
        (BreakTarget, BreakAttacker, BreakSkillPuid, breakTestMode) = (boss, attacker, skillPuid, testMode);
        ReserveNextState(StateType.Break);
    }

    public bool CanDecrementVit(BattleUnit unit) =>
        unit != BreakTarget || stateType is not (StateType.Break or StateType.BreakEnd);

    public void AddDamageInBreak(BattleUnit unit, int value)
    {
        if (unit.IsBoss() || unit == BreakTarget) TotalDamageInBreak += value;
    }

    public void OnTimeoutBreak(BattleUnit unit)
    {
        if (unit == BreakTarget) OnEndBreak();
        else LeaveBreak(unit);
    }

    public void OnDeadUnit(BattleUnit unit)
    {
        if (unit == BreakTarget) OnEndBreak();
        if (!IsPlayback) Progress.NumKills[unit.Party == PlayerParty ? 1 : 0]++;
        unit.StopCast();
    }

    public void OnEndBreak()
    {
        if (BreakTarget == null || !IsInBreak) return;
        IsInBreak = false;
        BreakTarget.ExitBreak();
        BgMng.ExitBreak();
        Hud.EndBossBreak();
        ReserveNextState(StateType.BreakEnd);
    }

    static void LeaveBreak(BattleUnit unit)
    {
        unit.ExitBreak();
        unit.Status.EnableVitDamage();
    }

    void UpdateBreak()
    {
        if (PauseByTimeline || BreakTarget == null) return;
        if (!BreakTarget.IsAlive() || BreakTarget.disableDieToDamage || !BreakTarget.Status.IsInBreak) OnEndBreak();
    }

    /// <summary>The boss's break ends with its next count, so that its sum is still shown.</summary>
    void RemoveBreak(BaseBattleParty party)
    {
        foreach (var unit in party.UnitList)
        {
            if (!unit.Status.IsInBreak) continue;
            if (unit == BreakTarget) unit.Status.CutDownBreakTime();
            else LeaveBreak(unit);
        }
    }

    /// <summary>Drops a break wherever it stands, without a word.</summary>
    void ClearBreak()
    {
        if (BreakTarget != null && BreakTarget.IsAlive()) LeaveBreak(BreakTarget);
        ForgetBreak();
        Hud.ClearBossBreak();
        Hud.ShowBossGauge(false);
    }

    void ForgetBreak()
    {
        (BreakAttacker, BreakTarget, IsInBreak) = (null, null, false);
        BgMng.ClearBreak();
    }

    void ExitBreak()
    {
        if (BreakTarget != null)
        {
            BreakTarget.Status.EndBreak();
            BreakTarget.Status.EnableVitDamage();
        }
        ForgetBreak();
        ResetFlg(StateFlg.Paused | StateFlg.Break | StateFlg.BreakEnd);
        ReserveNextState(StateType.Main);
    }

    void BattleStateBreak(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter when BreakTarget != null && BreakTarget.IsAlive() && BreakTarget.GetBreakTime() >= 1:
                ShowBreak(BreakTarget);
                break;
            case Signal.Enter:
                if (BreakTarget != null && BreakTarget.IsAlive())
                {
                    BreakTarget.Status.StartBreak();
                    BreakTarget.ExitBreak();
                }
                ExitBreak();
                break;
            case Signal.Execute:
                UpdateAroundBreak(movesUnits: !PauseUnit);
                if (IsOverdue(++stateTimer * BattleConstants.Fps, "the break's show"))
                    OnBreakEvent(BreakController.BreakEvent.StartBreak);
                break;
            case Signal.Exit:
                DisableSort = false;
                TimeResume(TimeStopCause.Break);
                if (BreakTarget != null) StartBreakTime(BreakTarget);
                break;
        }
    }

    void ShowBreak(BattleUnit boss)
    {
        // A special waits in its queue until the show is over.
        ResetFlg(StateFlg.CutIn);
        SetFlg(StateFlg.Paused);
        Hud.EnterBossBreak();
        Progress.WaveBattleInfo.IncrementCounter(CounterID.NumBreaks);
        boss.EnterBreak();
        CancelActionToAllEnemyUnits();
        TimeStop(TimeStopCause.Break);
        DisableSort = PauseUnit = true;
        TotalDamageInBreak = stateTimer = 0;
        var view = CameraMng.SetBreakCamera(boss, IsSpecialSkillTimeline(BreakSkillPuid));
        BreakController.Setup(boss, CameraMng.GetBgCamera(), view, Hud.GetCanvas(), OnBreakEvent);
        BreakController.PlayBreak();
    }

    void CancelActionToAllEnemyUnits()
    {
        foreach (var unit in EnemyParty.UnitList)
            if (unit != BreakTarget) unit.CancelAction(BattleUnit.UnitState.None);
    }

    void OnBreakEvent(BreakController.BreakEvent ev)
    {
        if (stateType != StateType.Break) return;
        if (ev == BreakController.BreakEvent.RenderStop)
        {
            PauseUnit = true;
            BgMng.EnterBreak();
            CameraMng.EndBreakCamera();
        }
        else if (ev == BreakController.BreakEvent.StartBreak)
        {
            PauseUnit = false;
            ResetFlg(StateFlg.Paused | StateFlg.Break);
            ReserveNextState(StateType.Main);
        }
    }

    void StartBreakTime(BattleUnit boss)
    {
        ResetFlg(StateFlg.Break);
        IsInBreak = true;
        CameraMng.ResetCamera(0);
        CameraMng.GetBgCamera().Enabled = true;
        boss.StartBreak();
        Hud.StartBossBreak(breakTestMode ? TestBreakTime : boss.GetBreakTime());
        if (IsActiveTutorial(TutorialPlace.BreakStarted)) EnterTutorial(TutorialPlace.BreakStarted, 1);
    }

    void BattleStateBreakEnd(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter:
                stateTimer = 0;
                SetFlg(StateFlg.Paused);
                Hud.ShowBreakDamage(TotalDamageInBreak);
                break;
            case Signal.Execute:
                CheckChangeState();
                UpdateAroundBreak(movesUnits: true);
                if (battleState == BattleStateType.Lose && BreakTarget != null) BreakTarget.Status.CutDownBreakTime();
                if (Hud.IsFinishedShowBreakDamage() || IsOverdue(++stateTimer * BattleConstants.Fps, "the break's sum"))
                    ExitBreak();
                break;
        }
    }

    void UpdateAroundBreak(bool movesUnits)
    {
        Hud.UpdateMe();
        if (movesUnits)
        {
            UpdateUnitState();
            TimeLineMng.UpdateMe();
            Bullets.UpdateMe();
        }
        ProcessBattleLog(paused: false);
        LateUpdateUnit();
        Effects.UpdateMe();
    }
}
