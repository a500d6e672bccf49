using Tessary.Common.Rindle;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Falling and lying dead. Monsters have a death of their own.
public abstract partial class BattleUnit
{
    /// <summary>
    /// From the blow that kills it until it stands again. A living unit that does anything but rise has risen.
    /// </summary>
    protected sealed class Fall
    {
        /// <summary>Those that ran when it died, and may go on hitting it.</summary>
        public List<int>? Timelines;

        public bool IsCounted, IsUntouchable, IsDone, EndsWave;
    }

    /// <summary>Of <see cref="subUnitDieBehaviour"/>: the sub-unit vanishes with its main unit.</summary>
    public const int HidesWithMainUnit = 1;

    const int LoseSe = 100280;
    const int DeathFadeFrames = 50;

    public BattleUnit? AttackerWhoKilledMe;
    public DirectionType dieDir;
    public int dieSkillGuid;

    /// <summary>When it died, in seconds of the battle's steps.</summary>
    public float dieTimeStamp;

    /// <summary>Null while it stands.</summary>
    protected Fall? fall;

    /// <summary>Dying, or rising again; it goes on only in that state.</summary>
    protected readonly MiniStateMachine passage = new();

    /// <summary>Its dying is over.</summary>
    public bool IsDead => fall is { IsDone: true };

    /// <summary>It is so far gone that nothing hits it.</summary>
    public bool disableDieToDamage => fall is { IsUntouchable: true };

    /// <summary>Its death ends the wave.</summary>
    public bool LastDieUnit
    {
        get => fall is { EndsWave: true };
        set => fall?.EndsWave = value;
    }

    public bool IsValidResurrectLog() => ResurrectLog.Value > 0;

    public bool IsDiedBySkill(int skillGuid, float time) =>
        !Status.IsAlive && skillGuid == dieSkillGuid && time - dieTimeStamp <= BattleConstants.LastAttackDiedElapsed;

    protected virtual void UnitStateDead(Signal signal)
    {
        if (signal == Signal.Enter) BeginDeath();
        if (signal != Signal.Execute) return;
        Rindle.UpdateMe();
        if (nextState == UnitState.Damage)
        {
            ChangeState();
            return;
        }
        // It lasts as long for one who is hidden, whom the party passes over.
        if (!Owner.Active) Rindle.UpdateDeathAlpha();
        if (passage.active) passage.Update(Fps);
    }

    void BeginDeath()
    {
        fall ??= new();
        passage.Stop();
        if (subUnitId > 0)
        {
            OnDeadSubUnit();
        }
        else if (IsDead)
        {
            Rindle.PlayAnime(AnimationType.DEAD, false);
            foreach (var sub in SubUnits)
                sub.ShowSceneObject(false);
            fall.IsUntouchable = false;
            RemoveAllAction();
            ShowSceneObject(false);
        }
        else
        {
            if (!fall.IsCounted)
            {
                OnDead();
                Statistics.IncrementCounter(BattleInfo.CounterID.NumDeaths);
            }
            passage.Run(Die(fall, IsFly));
        }
    }

    IEnumerator Die(Fall fall, bool fromAir)
    {
        const int TouchDown = 5, VoiceDelay = 50, KnellDelay = 2, LastHits = 8, Pause = 20;
        while (fromAir && IsFly) yield return null;
        if (fromAir) yield return null;
        yield return Flows.Steps(TouchDown - 1);
        Rindle.PlayAnime(AnimationType.DEAD, false);
        fall.IsUntouchable = true;
        if (manager.IsPlayerUnitLastDie())
        {
            var dust = Effects.Play(BattleConstants.SandSmokeEffectID4, Trans.Position, 1);
            if (dust != null) dust.BehindUnit = true;
        }

        yield return Flows.Steps(VoiceDelay);
        manager.Sounds.PlayVoiceWithPosition(this, VoiceTag.dead, position, 1);
        yield return Flows.Steps(KnellDelay);
        var hasLost = manager.IsPlayerUnitLastDie() && (!manager.IsArena || manager.Replay.IsOwnerLose());
        if (hasLost) BattleUtils.PlaySe(LoseSe);

        yield return Flows.Steps(LastHits);
        if (manager.IsArena && !IsPlayers) Hud.OnKillEnemy();
        while (IsStillHit) yield return null;
        Rindle.SetDeathAlpha(0, DeathFadeFrames);

        yield return Flows.Steps(Pause);
        manager.OnStartFadeByDeadPlayerUnit(this);
        fall.IsDone |= manager.IsPlayerUnitLastDie();
        yield return Flows.Steps(Pause);
        if (IsOperationUnit && Party.GetNextAliveUnit(this, true) is { } next) manager.RequestChangeOperation(next);

        do yield return null;
        while (Rindle.IsBusyDeathAlpha());
        ShowSceneObject(false);
        yield return Flows.Steps(Pause);
        (fall.IsUntouchable, fall.IsDone) = (false, true);
        RemoveAllAction();
        if (!manager.IsBattleJudgedRaw()) SetPosition(Party.GetInitialPosition(DeckIndex));
    }

    protected bool IsStillHit => fall?.Timelines is { } running && manager.TimeLineMng.IsAnyActive(running);

    /// <summary>Once for each death.</summary>
    protected void OnDead()
    {
        fall!.IsCounted = true;
        Aura.End();
        StatusMarks.Clear();
        manager.TimeLineMng.GetActiveTimelineMagicNumbers(fall.Timelines = [], 1);
        MoveClear();
        manager.OnDeadUnit(this);
        Status.OnDead();
        Break.Exit();
        PassToSubUnits(UnitState.Dead);
    }

    public virtual void OnFinishDead() { }

    protected void OnDeadSubUnit()
    {
        if (showFlag == 0 || !Owner.Active) ReserveNextState(UnitState.Idle);
        else if (Mind.Script == null) ShowSceneObject(false);
    }

    public void HideUnitToDie()
    {
        ShowSceneObject(false);
        foreach (var sub in SubUnits)
            if (sub.subUnitDieBehaviour == HidesWithMainUnit) sub.ShowSceneObject(false);
    }

    public void RemoveAllAction()
    {
        Counter.Cancel();
        Counter.Drop();
        manager.LogMng.RemoveLogForUnit(this);
    }

    /// <summary>The battle can wait no longer: it is idle now, or done dying.</summary>
    public void ForceReset()
    {
        stateLocked = false;
        if (Presence.IsAway) return;
        EndHolds();
        if (Status.IsAlive)
        {
            EnterIdleNow();
        }
        else if (!IsDead)
        {
            passage.Stop();
            fall = new() { IsCounted = true, IsDone = true };
            ShowSceneObject(false);
            state.Transition(null);
            (nowState, nextState) = (UnitState.Dead, UnitState.None);
        }
    }

    void EnterIdleNow()
    {
        ReserveNextState(UnitState.Idle);
        ChangeState();
    }

    public void ForceHide()
    {
        Aura.End();
        Show(false, true, keepHideFlg: true);
    }
}
