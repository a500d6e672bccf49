using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.BattleManager;
using static Tessary.Data.BattleInfo;

namespace Tessary.Battle;

/// <summary>
/// A boss whose vitality is spent breaks: the screen shatters, the boss stands helpless for a while, and the damage
/// that it has taken meanwhile is summed up. Other units break by themselves.
/// </summary>
public sealed class Breaks(BattleManager battle)
{
    /// <summary>From the blow that brings it until its sum has been shown, or until something else ends it.</summary>
    sealed class BossBreak(BattleManager battle, BattleUnit target, int skillPuid) : Span
    {
        public readonly BattleUnit Target = target;
        public readonly int SkillPuid = skillPuid;
        public int Damage;

        /// <summary>During a part of its show.</summary>
        public bool HoldsUnits;

        bool hasLeft;

        /// <summary>The boss stands helpless.</summary>
        public bool IsRunning { get; private set; }

        public void Start()
        {
            IsRunning = true;
            Target.Break.Start();
        }

        /// <summary>The boss is itself again.</summary>
        public void Leave()
        {
            (IsRunning, hasLeft) = (false, true);
            Target.IfExists?.Break.Exit();
        }

        protected override void OnEnd()
        {
            if (!hasLeft) Leave();
            battle.BgMng.ClearBreak();
        }
    }

    BossBreak? bossBreak;

    /// <summary>Of the current state.</summary>
    int steps;

    public BattleUnit? BreakTarget => bossBreak?.Target;

    /// <summary>From the end of the show to the end of the break.</summary>
    public bool IsInBreak => bossBreak is { IsRunning: true };

    /// <param name="skillPuid">What has spent it.</param>
    public void OnEmptyVit(BattleUnit unit, int skillPuid)
    {
        if (unit.IsBoss() && bossBreak is null)
        {
            if (battle.IsBattleJudged()) return;
            bossBreak = new(battle, unit, skillPuid);
            battle.ReserveNextState(StateType.Break);
            return;
        }
        if (unit == BreakTarget) return;
        unit.Break.Enter();
        unit.Break.Start();
        unit.Break.Flash();
    }

    public bool CanDecrementVit(BattleUnit unit) =>
        unit != BreakTarget || battle.GetNowState() is not (StateType.Break or StateType.BreakEnd);

    public void AddDamageInBreak(BattleUnit unit, int value)
    {
        if (bossBreak is not null && (unit.IsBoss() || unit == BreakTarget)) bossBreak.Damage += value;
    }

    public void OnTimeoutBreak(BattleUnit unit)
    {
        if (unit == BreakTarget) OnEndBreak();
        else unit.Break.Exit();
    }

    /// <summary>Its sum is still shown.</summary>
    public void OnEndBreak()
    {
        if (!IsInBreak) return;
        bossBreak!.Leave();
        battle.BgMng.ExitBreak();
        battle.Hud.EndBossBreak();
        battle.ReserveNextState(StateType.BreakEnd);
    }

    public void Watch()
    {
        if (battle.TimeStops.IsByPlay || !IsInBreak) return;
        // A script may have taken it off the stage.
        var boss = BreakTarget;
        if (boss == null || !boss.IsAlive() || boss.Death.IsUntouchable || !boss.Status.IsInBreak) OnEndBreak();
    }

    /// <summary>The boss's break ends with its next count, so that its sum is still shown.</summary>
    public void CutShort(BaseBattleParty party)
    {
        foreach (var unit in party.UnitList)
        {
            if (!unit.Status.IsInBreak) continue;
            if (unit == BreakTarget) unit.Status.CutDownBreakTime();
            else unit.Break.Exit();
        }
    }

    /// <summary>Drops a break wherever it stands, without a word.</summary>
    public void Clear()
    {
        Forget();
        battle.Hud.ClearBossBreak();
        battle.Hud.ShowBossGauge(false);
    }

    /// <summary>The deciding blow has come: a break that is yet to be shown comes too late.</summary>
    public void ForgetUnlessShown()
    {
        if (!IsInBreak && !battle.IsSetFlg(StateFlg.BreakEnd)) Forget();
    }

    void Forget()
    {
        bossBreak?.Dispose();
        bossBreak = null;
        battle.ResetFlg(StateFlg.Break | StateFlg.BreakEnd);
    }

    void GoOn()
    {
        Forget();
        battle.ResetFlg(StateFlg.Paused);
        battle.ReserveNextState(StateType.Main);
    }

    /// <summary>From the blow that breaks a boss until the show is over; then the break's time runs.</summary>
    public void Break(Signal signal)
    {
        switch (signal)
        {
            case Signal.Enter when BreakTarget != null && BreakTarget.IsAlive():
                steps = 0;
                if (BreakTarget.GetBreakTime() > 0)
                {
                    Show(bossBreak!);
                    break;
                }
                bossBreak!.Start();
                GoOn();
                break;
            case Signal.Enter:
                GoOn();
                break;
            case Signal.Execute:
                battle.UpdateAroundBreak(movesUnits: bossBreak is not { HoldsUnits: true });
                if (IsOverdue(++steps * BattleConstants.Fps, "the break's show"))
                    OnBreakEvent(BreakController.BreakEvent.StartBreak);
                break;
            case Signal.Exit:
                battle.DisableSort = false;
                battle.TimeStops.End(TimeStopCause.Break);
                if (bossBreak is not null) StartTime(bossBreak);
                break;
        }
    }

    void Show(BossBreak shown)
    {
        // A special waits in its queue until the show is over.
        battle.ResetFlg(StateFlg.CutIn);
        battle.SetFlg(StateFlg.Paused);
        battle.Hud.EnterBossBreak();
        DataManager.Instance.BattleDataInfo.WaveBattleInfo.IncrementCounter(CounterID.NumBreaks);
        shown.Target.Break.Enter();
        foreach (var unit in battle.EnemyParty.UnitList)
            if (unit != shown.Target) unit.Intent.Cancel(BattleUnit.UnitState.None);
        battle.TimeStops.Begin(TimeStopCause.Break);
        battle.DisableSort = shown.HoldsUnits = true;
        var cameras = battle.CameraMng;
        var view = cameras.SetBreakCamera(shown.Target, battle.Specials.IsOfSpecial(shown.SkillPuid));
        battle.BreakController.Setup(shown.Target, cameras.GetBgCamera(), view, battle.Hud.GetCanvas(), OnBreakEvent);
        battle.BreakController.PlayBreak();
    }

    void OnBreakEvent(BreakController.BreakEvent ev)
    {
        if (!battle.IsNowState(StateType.Break) || bossBreak is null) return;
        if (ev == BreakController.BreakEvent.RenderStop)
        {
            battle.BgMng.EnterBreak();
            battle.CameraMng.EndBreakCamera();
        }
        else if (ev == BreakController.BreakEvent.StartBreak)
        {
            bossBreak.HoldsUnits = false;
            battle.ResetFlg(StateFlg.Paused | StateFlg.Break);
            battle.ReserveNextState(StateType.Main);
        }
    }

    void StartTime(BossBreak shown)
    {
        battle.ResetFlg(StateFlg.Break);
        battle.CameraMng.ResetCamera(0);
        battle.CameraMng.GetBgCamera().Enabled = true;
        shown.Start();
        battle.Hud.StartBossBreak(shown.Target.GetBreakTime());
        battle.Lessons.Enter(TutorialPlace.BreakStarted, 1);
    }

    /// <summary>From the end of a boss's break until its sum has been shown.</summary>
    public void BreakEnd(Signal signal)
    {
        if (signal == Signal.Enter)
        {
            steps = 0;
            battle.SetFlg(StateFlg.Paused);
            battle.Hud.ShowBreakDamage(bossBreak?.Damage ?? 0);
        }
        if (signal != Signal.Execute) return;
        battle.CheckChangeState();
        battle.UpdateAroundBreak(movesUnits: true);
        if (battle.Hud.IsFinishedShowBreakDamage() || IsOverdue(++steps * BattleConstants.Fps, "the break's sum"))
            GoOn();
    }
}
