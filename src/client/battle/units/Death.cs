using Tessary.Battle.Log;
using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>
/// From the blow that kills a unit until it stands again: by a resurrection, by a continue, or to cheer.
/// </summary>
public class Death(BattleUnit unit)
{
    /// <summary>A living unit that does anything but rise has risen.</summary>
    protected sealed class Fall
    {
        /// <summary>Those that ran when it died, and may go on hitting it.</summary>
        public List<int>? Timelines;

        public bool IsCounted, IsUntouchable, IsDone, EndsWave;
    }

    const int LoseSe = 100280;
    const int FadeFrames = 50, ContinuePauseFrames = 50, ContinueFadeFrames = 30, WaitAfterRising = 30;

    /// <summary>Dying, or rising again; it goes on only in that state.</summary>
    protected readonly MiniStateMachine passage = new();

    /// <summary>Null while it stands.</summary>
    protected Fall? fall;

    /// <summary>The heal that will raise it; pending while its value is above 0.</summary>
    BattleLog heal;

    int skillPuid;

    /// <summary>Its dying is over.</summary>
    public bool IsOver => fall is { IsDone: true };

    /// <summary>It is so far gone that nothing hits it.</summary>
    public bool IsUntouchable => fall is { IsUntouchable: true };

    /// <summary>It ends the wave.</summary>
    public bool EndsWave { get => fall is { EndsWave: true }; set => fall?.EndsWave = value; }

    /// <summary>Of the monsters' alone.</summary>
    public BattleUnit? Killer { get; private set; }

    /// <summary>From where the blow came.</summary>
    public DirectionType Direction { get; set; }

    /// <summary>In seconds of the battle's steps.</summary>
    public float Time { get; private set; }

    /// <summary>A monster has given its booty.</summary>
    public bool HasGivenBooty { get; set; }

    /// <summary>It is promised that it will rise.</summary>
    public bool IsTemporary { get; set; }

    public bool WillRise => heal.Value > 0 || IsTemporary;

    protected BattleManager Battle => unit.manager;
    protected bool IsStillHit => fall?.Timelines is { } running && Battle.TimeLineMng.IsAnyActive(running);

    public bool IsBySkill(int skillPuid, float time) => !unit.Status.IsAlive && skillPuid == this.skillPuid
        && time - Time <= BattleConstants.LastAttackDiedElapsed;

    /// <summary>A dying unit is still hit by the timelines that ran when it fell.</summary>
    public bool CanBeHitBy(int puid) => !EndsWave && (fall?.Timelines == null || fall.Timelines.Contains(puid));

    /// <param name="reelTime">The steps that it reels before it falls.</param>
    public void Begin(BattleUnit? attacker, int skillPuid, int reelTime)
    {
        fall = new();
        unit.Intent.BreakMagic();
        unit.Recoil.ReelTime = reelTime;
        (this.skillPuid, Time) = (skillPuid, Battle.BattleElapsedFrame * Fps);
        if (!unit.IsPlayers) Killer = attacker;
        Battle.Verdict.OnFall(unit, attacker, skillPuid);
    }

    public void Restore(bool isDead) => fall = isDead ? new() { IsCounted = true, IsDone = true } : null;

    /// <summary>A replay goes back to its beginning.</summary>
    public void Forget()
    {
        fall = null;
        passage.Stop();
    }

    /// <summary>The battle can wait no longer.</summary>
    public void Finish()
    {
        passage.Stop();
        Restore(isDead: true);
        unit.Visibility.ShowFigure(false);
        unit.state.Transition(null);
    }

    /// <summary>The unit's state of that name.</summary>
    public virtual void Dead(Signal signal)
    {
        if (signal == Signal.Enter) Enter();
        if (signal != Signal.Execute) return;
        unit.Rindle.UpdateMe();
        if (unit.nextState == UnitState.Damage)
        {
            unit.ChangeState();
            return;
        }
        // It lasts as long for one who is hidden, whom the party passes over.
        if (!unit.Owner.Active) unit.Rindle.UpdateDeathAlpha();
        if (passage.active) passage.Update(Fps);
    }

    void Enter()
    {
        fall ??= new();
        passage.Stop();
        if (unit.subUnitId > 0)
        {
            HideSubUnit();
        }
        else if (IsOver)
        {
            unit.Rindle.PlayAnime(AnimationType.DEAD, false);
            foreach (var sub in unit.SubUnits) sub.Visibility.ShowFigure(false);
            fall.IsUntouchable = false;
            DropPlans();
            unit.Visibility.ShowFigure(false);
        }
        else
        {
            if (!fall.IsCounted)
            {
                Count();
                DataManager.Instance.BattleDataInfo.WaveBattleInfo.IncrementCounter(BattleInfo.CounterID.NumDeaths);
            }
            passage.Run(Die(fall, unit.IsFly));
        }
    }

    IEnumerator Die(Fall fall, bool fromAir)
    {
        const int TouchDown = 5, VoiceDelay = 50, KnellDelay = 2, LastHits = 8, Pause = 20;
        while (fromAir && unit.IsFly) yield return null;
        if (fromAir) yield return null;
        yield return Flows.Steps(TouchDown - 1);
        unit.Rindle.PlayAnime(AnimationType.DEAD, false);
        fall.IsUntouchable = true;
        if (Battle.Defeat.IsSerious)
        {
            var dust = unit.Effects.Play(BattleConstants.SandSmokeEffectID4, unit.Trans.Position, 1);
            if (dust != null) dust.BehindUnit = true;
        }

        yield return Flows.Steps(VoiceDelay);
        Battle.Sounds.PlayVoiceWithPosition(unit, VoiceTag.dead, unit.position, 1);
        yield return Flows.Steps(KnellDelay);
        var hasLost = Battle.Defeat.IsSerious && (!Battle.IsArena || Battle.Replay.IsOwnerLose());
        if (hasLost) BattleUtils.PlaySe(LoseSe);

        yield return Flows.Steps(LastHits);
        if (Battle.IsArena && !unit.IsPlayers) unit.Hud.OnKillEnemy();
        while (IsStillHit) yield return null;
        unit.Rindle.SetDeathAlpha(0, FadeFrames);

        yield return Flows.Steps(Pause);
        Battle.Defeat.ShowLoss(unit);
        fall.IsDone |= Battle.Defeat.IsSerious;
        yield return Flows.Steps(Pause);
        if (unit.IsOperationUnit && unit.Party.GetNextAliveUnit(unit, true) is { } next)
            Battle.Leadership.Request(next);

        do yield return null;
        while (unit.Rindle.IsBusyDeathAlpha());
        unit.Visibility.ShowFigure(false);
        yield return Flows.Steps(Pause);
        (fall.IsUntouchable, fall.IsDone) = (false, true);
        DropPlans();
        if (!Battle.IsBattleJudgedRaw()) unit.SetPosition(unit.Party.GetInitialPosition(unit.DeckIndex));
    }

    /// <summary>Once for each death.</summary>
    protected void Count()
    {
        fall!.IsCounted = true;
        unit.Aura.End();
        unit.StatusMarks.Clear();
        Battle.TimeLineMng.GetActiveTimelineMagicNumbers(fall.Timelines = [], 1);
        unit.MoveClear();
        Battle.OnDeadUnit(unit);
        unit.Status.OnDead();
        unit.Break.Exit();
        unit.PassToSubUnits(UnitState.Dead);
    }

    protected void HideSubUnit()
    {
        if (!unit.Visibility.IsWanted || !unit.Owner.Active) unit.ReserveNextState(UnitState.Idle);
        else if (unit.Mind.Script == null) unit.Visibility.ShowFigure(false);
    }

    protected void DropPlans()
    {
        unit.Counter.Cancel();
        unit.Counter.Drop();
        Battle.LogMng.RemoveLogForUnit(unit);
    }

    /// <summary>Its picture has dissolved.</summary>
    public virtual void OnDissolved() { }

    /// <summary>It rises once it has finished dying. It counts the record down, so that must be its own.</summary>
    public void ProcLogResurrect(in BattleLog log) => heal = log with { intv = (int[]?)log.intv?.Clone() };

    /// <summary>Whatever its death had reserved is over.</summary>
    public void ContinueWith(int hp)
    {
        heal = default;
        heal.InitForHeal(0);
        heal.Value = hp;
        heal.SetEffect(BattleConstants.ResurrectForContinueEffectID, 0);
    }

    public void RiseIfDue()
    {
        if (!IsOver || unit.nowState != UnitState.Dead || unit.nextState != UnitState.None) return;
        if (heal.Value > 0)
        {
            unit.Rindle.SetDeathAlpha(0, 0);
            unit.ReserveNextState(UnitState.Resurrect);
        }
        else if (IsTemporary && !Battle.LogMng.IsContains(unit, BtlLogType.Resurrect))
        {
            Vantrel.Log.Warn($"The resurrection of unit {unit.GetUniqueID()} never came.");
            IsTemporary = false;
            Battle.Verdict.OnFall(unit, null, skillPuid);
        }
    }

    /// <summary>The unit's state of that name.</summary>
    public void Resurrect(Signal signal)
    {
        if (signal == Signal.Execute) passage.Update(Fps);
        if (signal != Signal.Enter) return;
        BeginToRise(forContinue: false);
        if (heal.BuffUID == 0 || unit.Status.Buff.GetBuffByUID(heal.BuffUID) is not { } buff) return;
        if (heal.GetFlag(LogFlag.CountDown)) buff.ReduceAmount(1, false);
        unit.FiredPassives.Add(buff, 0);
    }

    /// <summary>The unit's state of that name.</summary>
    public void Continue(Signal signal)
    {
        if (signal == Signal.Enter) BeginToRise(forContinue: true);
        else if (signal == Signal.Execute) passage.Update(Fps);
    }

    /// <summary>Puts it back in its place in the formation, unseen as yet.</summary>
    void BeginToRise(bool forContinue)
    {
        unit.SetPosition(unit.Party.GetInitialPosition(unit.DeckIndex));
        passage.Run(Rise(forContinue));
        unit.Rindle.SetDeathAlpha(0, 0);
        unit.Rindle.ApplyColor();
        unit.Status.AddVit(unit.Status.GetMaxStatus(StatusType.Vit, true));
        unit.Layer = 0;
        unit.Visibility.Apply();
    }

    IEnumerator Rise(bool forContinue)
    {
        for (; heal.Interval > 0; heal.Interval--) yield return null;
        unit.ProcLogRecovery(heal, null, true);
        heal.Value = 0;
        IsTemporary = false;
        if (!forContinue) unit.OnResurrected();
        yield return Flows.Steps(forContinue ? ContinuePauseFrames : 1);

        unit.PlayIdleMotion();
        var fadeTime = forContinue ? ContinueFadeFrames : Math.Max(heal.FadeTime, 0);
        unit.Rindle.SetDeathAlpha(1, fadeTime);
        foreach (var sub in unit.SubUnits) sub.Death.RiseAsSubUnit();
        for (var left = Math.Max(fadeTime, 1); left > 0; left--)
        {
            yield return null;
            unit.Rindle.UpdateColor();
        }
        End();
        unit.SetWaitState(WaitAfterRising);
    }

    void RiseAsSubUnit()
    {
        unit.Layer = 0;
        unit.ReserveNextState(UnitState.Idle);
        unit.Presence.IsAway = !unit.Visibility.IsForGood;
        unit.Visibility.Apply();
    }

    /// <summary>It has got new life in the middle of its fall.</summary>
    public void TakeBack()
    {
        DieManager.Instance.Forget(unit);
        (unit.nextState, IsTemporary, heal, unit.Layer) = (UnitState.None, false, default, 0);
        unit.SetLayer(BattleLayers.Unit);
        unit.EnterIdleNow();
        unit.PlayIdleMotion();
    }

    /// <summary>It stands.</summary>
    public void End()
    {
        if (fall == null) return;
        fall = null;
        unit.Rindle.SetDeathAlpha(1, 0);
        unit.Visibility.Apply();
        unit.Aura.Start();
        if (unit.subUnitId == 0) unit.OnResurrected();
    }

    /// <summary>The fallen get up to cheer with the others.</summary>
    public void RiseToCheer()
    {
        if (unit.subUnitId > 0) RiseAsSubUnit();
        else unit.Status.AddHp(1);
        unit.EnterIdleNow();
        unit.PlayIdleMotion();
        foreach (var sub in unit.SubUnits) sub.Death.RiseToCheer();
    }
}
