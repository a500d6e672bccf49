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

    enum DiePhase
    {
        InAir,
        Fall,
        Voice,
        Knell,
        Fade,
        Defeat,
        HandOver,
        Hide,
        Rest,
        WaitResurrect,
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

    DiePhase diePhase;
    int dieTime;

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
        if (!Owner.Active) Rindle.UpdateDeathAlpha(true);
        if (!UpdateDiePhase()) return;
        diePhase++;
        dieTime = 0;
    }

    void BeginDeath()
    {
        fall ??= new();
        dieTime = 0;
        diePhase = DiePhase.WaitResurrect;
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
            diePhase = IsFly ? DiePhase.InAir : DiePhase.Fall;
        }
    }

    /// <summary>True when the phase is over.</summary>
    bool UpdateDiePhase()
    {
        dieTime++;
        switch (diePhase)
        {
            case DiePhase.InAir:
                return !IsFly;
            case DiePhase.Fall when dieTime >= 5:
                Rindle.PlayAnime(AnimationType.DEAD, false);
                fall!.IsUntouchable = true;
                if (!manager.IsPlayerUnitLastDie()) return true;
                var dust = PlayEffect(BattleConstants.SandSmokeEffectID4, Trans.Position, 1);
                if (dust != null) dust.BehindUnit = true;
                return true;
            case DiePhase.Voice when dieTime >= 50:
                manager.PlayVoiceWithPosition(this, VoiceTag.dead, position, false, 1);
                return true;
            case DiePhase.Knell when dieTime >= 2:
                if (manager.IsPlayerUnitLastDie() && (!manager.IsArena || manager.IsOwnerLose()))
                    BattleUtils.PlaySe(LoseSe);
                return true;
            case DiePhase.Fade when dieTime >= 8:
                if (dieTime == 8 && manager.IsArena && !IsPlayers) Hud.OnKillEnemy();
                if (IsStillHit) return false;
                Rindle.SetDeathAlpha(0, DeathFadeFrames);
                return true;
            case DiePhase.Defeat when dieTime >= 20:
                manager.OnStartFadeByDeadPlayerUnit(this);
                fall!.IsDone |= manager.IsPlayerUnitLastDie();
                return true;
            case DiePhase.HandOver when dieTime >= 20:
                var next = IsOperationUnit ? Party.GetNextAliveUnit(this, true) : null;
                if (next != null) manager.RequestChangeOperation(next);
                return true;
            case DiePhase.Hide when !Rindle.IsBusyDeathAlpha():
                ShowSceneObject(false);
                return true;
            case DiePhase.Rest when dieTime >= 20:
                (fall!.IsUntouchable, fall.IsDone) = (false, true);
                RemoveAllAction();
                if (!manager.IsBattleJudgedRaw()) SetPosition(Party.GetInitialPosition(DeckIndex));
                return true;
            default:
                return false;
        }
    }

    protected bool IsStillHit => fall?.Timelines is { } running && manager.TimeLineMng.IsAnyActive(running);

    /// <summary>Once for each death.</summary>
    protected void OnDead()
    {
        fall!.IsCounted = true;
        EndAura();
        RemoveAllAttachedEffects();
        manager.TimeLineMng.GetActiveTimelineMagicNumbers(fall.Timelines = [], 1);
        MoveClear();
        manager.OnDeadUnit(this);
        Status.OnDead();
        ExitBreak();
        PassToSubUnits(UnitState.Dead);
    }

    public virtual void OnStartDieEffect() { }

    public virtual void OnFinishDead() { }

    protected void OnDeadSubUnit()
    {
        if (showFlag == 0 || !Owner.Active) ReserveNextState(UnitState.Idle);
        else if (luaExecuter == null) ShowSceneObject(false);
    }

    public void HideUnitToDie()
    {
        ShowSceneObject(false);
        foreach (var sub in SubUnits)
            if (sub.subUnitDieBehaviour == HidesWithMainUnit) sub.ShowSceneObject(false);
    }

    public void RemoveAllAction()
    {
        CancelCounter();
        DropCounterSkill();
        manager.LogMng.RemoveLogForUnit(this);
    }

    /// <summary>The battle can wait no longer: it is idle now, or done dying.</summary>
    public void ForceReset()
    {
        stateLocked = HideFlg = false;
        EndHolds();
        if (Status.IsAlive)
        {
            EnterIdleNow();
        }
        else if (!IsDead)
        {
            msm?.StopSM("die");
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
        EndAura();
        Show(false, true, keepHideFlg: true);
    }
}
