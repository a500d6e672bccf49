/*
 * Runs a boss's break from the blow that empties its vitality to the sum of its damage. EnterBreak
 * creates bossBreak and reserves StateType.Break, whose Enter plays the shattering show. When the
 * controller reports StartBreak the battle goes back to Main, and leaving the Break state starts
 * the helpless time. OnEndBreak ends that time by timeout, death or the check in UpdateBreak, and
 * reserves StateType.BreakEnd, which shows the sum and then forgets the break. Units that don't
 * get this show break on the spot in OnEmptyVit.
 */
using static Ovrane.StateMachineDelegator;
using static Tessary.Data.BattleInfo;

namespace Tessary.Battle;

/// <summary>
/// A boss whose vitality is spent breaks: the screen shatters, the boss stands helpless for a while, and the damage
/// that it has taken meanwhile is summed up. Other units break by themselves.
/// </summary>
public sealed partial class BattleManager
{
    /// <summary>From the blow that brings it until its sum has been shown, or until something else ends it.</summary>
    sealed class BossBreak(BattleManager manager, BattleUnit target, BattleUnit? attacker, int skillPuid, bool isTest)
        : Span
    {
        public readonly BattleUnit Target = target;
        public readonly BattleUnit? Attacker = attacker;
        public readonly int SkillPuid = skillPuid;
        /// <summary>
        /// Counts from the moment the break is reserved, so hits that land before the show are in
        /// the sum too.
        /// </summary>
        public int Damage;

        /// <summary>During a part of its show.</summary>
        public bool HoldsUnits;

        /// <summary>
        /// Tells OnEnd whether the boss has been released already, so that ExitBreak doesn't run
        /// twice on it.
        /// </summary>
        bool hasLeft;

        /// <summary>The boss stands helpless.</summary>
        public bool IsRunning { get; private set; }

        /// <summary>In steps.</summary>
        public int Duration => isTest ? TestBreakTime : Target.GetBreakTime();

        /// <summary>
        /// From here on IsInBreak holds; until then OnEndBreak and UpdateBreak do nothing.
        /// </summary>
        public void Start()
        {
            IsRunning = true;
            Target.StartBreak();
        }

        /// <summary>The boss is itself again.</summary>
        public void Leave()
        {
            (IsRunning, hasLeft) = (false, true);
            if (Target != null) Target.ExitBreak();
        }

        /// <summary>
        /// A break that is dropped midway must still release its boss. After a regular end only the
        /// background is left to clear.
        /// </summary>
        protected override void OnEnd()
        {
            if (!hasLeft) Leave();
            manager.BgMng.ClearBreak();
        }
    }

    const int TestBreakTime = 60;

    /// <summary>
    /// Set from EnterBreak until ForgetBreak, which is longer than IsInBreak: the show before and
    /// the sum after are included. While it is set, no second boss break can begin.
    /// </summary>
    BossBreak? bossBreak;

    public BattleUnit? BreakAttacker => bossBreak?.Attacker;
    public BattleUnit? BreakTarget => bossBreak?.Target;

    /// <summary>From the end of the show to the end of the break.</summary>
    public bool IsInBreak => bossBreak is { IsRunning: true };

    /// <summary>
    /// The first boss gets the full show. Another boss that is emptied meanwhile falls through to
    /// the small break, like any common unit.
    /// </summary>
    public void OnEmptyVit(BattleUnit unit, BattleUnit? attacker, int skillPuid)
    {
        if (unit.IsBoss() && bossBreak is null)
        {
            EnterBreak(unit, attacker, skillPuid, testMode: false);
            return;
        }
        // The boss of the current break may be emptied again before the break is forgotten; that
        // mustn't start a small break on top.
        if (unit == BreakTarget) return;
        unit.EnterBreak();
        unit.StartBreak();
        unit.DrawMiniBreak();
    }

    public void EnterBreak(BattleUnit boss, BattleUnit? attacker, int skillPuid, bool testMode)
    {
        // The state change is only reserved here, but bossBreak is set at once, so damage is
        // counted before the state is entered.
        if (bossBreak is not null || IsBattleJudged()) return;
        bossBreak = new(this, boss, attacker, skillPuid, testMode);
        ReserveNextState(StateType.Break);
    }

    /// <summary>
    /// Only the breaking boss is ever held, and only during the show and the sum. In the helpless
    /// time between them the state is Main, and this returns true.
    /// </summary>
    public bool CanDecrementVit(BattleUnit unit) =>
        unit != BreakTarget || stateType is not (StateType.Break or StateType.BreakEnd);

    public void AddDamageInBreak(BattleUnit unit, int value)
    {
        // Damage to any boss is added, not just to the one that broke: 300 on the target and 200
        // on a second boss make 500.
        if (bossBreak is not null && (unit.IsBoss() || unit == BreakTarget)) bossBreak.Damage += value;
    }

    public void OnTimeoutBreak(BattleUnit unit)
    {
        if (unit == BreakTarget) OnEndBreak();
        else unit.ExitBreak();
    }

    /// <summary>
    /// A dead boss ends its break but still gets its sum. Kills are kept by the side of the fallen,
    /// index 1 for the player's party and 0 for others, and a replay counts none.
    /// </summary>
    public void OnDeadUnit(BattleUnit unit)
    {
        if (unit == BreakTarget) OnEndBreak();
        if (!IsPlayback) Progress.NumKills[unit.Party == PlayerParty ? 1 : 0]++;
    }

    /// <summary>Its sum is still shown.</summary>
    public void OnEndBreak()
    {
        // Several paths can report the same end. Leave clears IsRunning, so the second call stops
        // here, while bossBreak stays for its Damage.
        if (!IsInBreak) return;
        bossBreak!.Leave();
        BgMng.ExitBreak();
        Hud.EndBossBreak();
        ReserveNextState(StateType.BreakEnd);
    }

    /// <summary>
    /// Catches ends that nobody reports: the boss is gone, dead, kept from dying, or out of its
    /// break status. It waits while a skill has stopped time.
    /// </summary>
    void UpdateBreak()
    {
        if (TimeStops.IsByPlay || !IsInBreak) return;
        // A script may have taken it off the stage.
        var boss = BreakTarget;
        if (boss == null || !boss.IsAlive() || boss.disableDieToDamage || !boss.Status.IsInBreak) OnEndBreak();
    }

    /// <summary>The boss's break ends with its next count, so that its sum is still shown.</summary>
    void RemoveBreak(BaseBattleParty party)
    {
        foreach (var unit in party.UnitList)
        {
            if (!unit.Status.IsInBreak) continue;
            if (unit == BreakTarget) unit.Status.CutDownBreakTime();
            else unit.ExitBreak();
        }
    }

    /// <summary>Drops a break wherever it stands, without a word.</summary>
    void ClearBreak()
    {
        ForgetBreak();
        Hud.ClearBossBreak();
        Hud.ShowBossGauge(false);
    }

    /// <summary>
    /// Also does its work when there is no break, in which case just the flags are reset.
    /// </summary>
    void ForgetBreak()
    {
        bossBreak?.Dispose();
        bossBreak = null;
        ResetFlg(StateFlg.Break | StateFlg.BreakEnd);
    }

    void ExitBreak()
    {
        ForgetBreak();
        ResetFlg(StateFlg.Paused);
        ReserveNextState(StateType.Main);
    }

    void BattleStateBreak(Signal signal)
    {
        switch (signal)
        {
            // The boss may have died between the reservation and this step; then the next case
            // drops the break without a show.
            case Signal.Enter when BreakTarget != null && BreakTarget.IsAlive():
                if (bossBreak!.Duration > 0)
                {
                    ShowBreak(bossBreak);
                    break;
                }
                // With no duration the break starts and ends in one step. ExitBreak sets bossBreak
                // to null, so Signal.Exit below doesn't start it again.
                bossBreak.Start();
                ExitBreak();
                break;
            case Signal.Enter:
                ExitBreak();
                break;
            case Signal.Execute:
                UpdateAroundBreak(movesUnits: bossBreak is not { HoldsUnits: true });
                // Should the controller never report, the overdue timer stands in for its
                // StartBreak event, so the battle can't hang in the show.
                if (IsOverdue(++stateTimer * BattleConstants.Fps, "the break's show"))
                    OnBreakEvent(BreakController.BreakEvent.StartBreak);
                break;
            case Signal.Exit:
                DisableSort = false;
                TimeStops.End(TimeStopCause.Break);
                if (bossBreak is not null) StartBreakTime(bossBreak);
                break;
        }
    }

    void ShowBreak(BossBreak shown)
    {
        // A special waits in its queue until the show is over.
        ResetFlg(StateFlg.CutIn);
        SetFlg(StateFlg.Paused);
        Hud.EnterBossBreak();
        Progress.WaveBattleInfo.IncrementCounter(CounterID.NumBreaks);
        shown.Target.EnterBreak();
        foreach (var unit in EnemyParty.UnitList)
            if (unit != shown.Target) unit.CancelAction(BattleUnit.UnitState.None);
        TimeStops.Begin(TimeStopCause.Break);
        // Until the StartBreak event clears HoldsUnits, units, timelines and bullets get no
        // updates; log, effects and HUD go on.
        DisableSort = shown.HoldsUnits = true;
        var view = CameraMng.SetBreakCamera(shown.Target, Specials.IsOfSpecial(shown.SkillPuid));
        BreakController.Setup(shown.Target, CameraMng.GetBgCamera(), view, Hud.GetCanvas(), OnBreakEvent);
        BreakController.PlayBreak();
    }

    void OnBreakEvent(BreakController.BreakEvent ev)
    {
        // An event can arrive after the state has changed or the break was dropped, and must then
        // change nothing.
        if (stateType != StateType.Break || bossBreak is null) return;
        if (ev == BreakController.BreakEvent.RenderStop)
        {
            BgMng.EnterBreak();
            CameraMng.EndBreakCamera();
        }
        else if (ev == BreakController.BreakEvent.StartBreak)
        {
            bossBreak.HoldsUnits = false;
            ResetFlg(StateFlg.Paused | StateFlg.Break);
            ReserveNextState(StateType.Main);
        }
    }

    /// <summary>
    /// Called on leaving the state and not from the event, so the helpless time also starts when
    /// something else ends the show.
    /// </summary>
    void StartBreakTime(BossBreak shown)
    {
        ResetFlg(StateFlg.Break);
        CameraMng.ResetCamera(0);
        CameraMng.GetBgCamera().Enabled = true;
        shown.Start();
        Hud.StartBossBreak(shown.Duration);
        Lessons.Enter(TutorialPlace.BreakStarted, 1);
    }

    void BattleStateBreakEnd(Signal signal)
    {
        if (signal == Signal.Enter)
        {
            SetFlg(StateFlg.Paused);
            Hud.ShowBreakDamage(bossBreak?.Damage ?? 0);
        }
        if (signal != Signal.Execute) return;
        CheckChangeState();
        UpdateAroundBreak(movesUnits: true);
        // Ends when the HUD has finished, or by the timer if it doesn't.
        if (Hud.IsFinishedShowBreakDamage() || IsOverdue(++stateTimer * BattleConstants.Fps, "the break's sum"))
            ExitBreak();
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
