using Tessary.Battle.Common;
using Tessary.Battle.Constants;
using Tessary.Battle.Log;
using Tessary.Common.Rindle;
using Tessary.Data;
using Tessary.Sound;
using Vantrel;
using static Ovrane.StateMachineDelegator;

namespace Tessary.Battle.Unit;

// Falling, lying dead, and getting up again. Monsters have a death of their own.
public abstract partial class BattleUnit
{
    public enum DieState
    {
        None,

        /// <summary>Its death has been counted.</summary>
        Active,

        /// <summary>It was knocked out of its dying and will come back to it.</summary>
        Pending,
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

    enum RisePhase
    {
        Heal,
        Pause,
        FadeIn,
    }

    /// <summary>Of <see cref="subUnitDieBehaviour"/>: the sub-unit vanishes with its main unit.</summary>
    public const int HidesWithMainUnit = 1;

    const int LoseSe = 100280;
    const int DeathFadeFrames = 50;
    const int ContinuePauseFrames = 50, ContinueFadeFrames = 30;
    const int WaitFrameAfterResurrect = 30;

    /// <summary>Its death ends the wave.</summary>
    public bool LastDieUnit;

    public bool ReservedResurrect;

    /// <summary>The heal that will raise it; pending while its value is above 0.</summary>
    public BattleLog ResurrectLog;

    public BattleUnit? AttackerWhoKilledMe;
    public DieState dieState;
    public DirectionType dieDir;
    public int dieSkillGuid;

    /// <summary>When it died, in seconds of the battle's steps.</summary>
    public float dieTimeStamp;

    /// <summary>The timelines that ran when it fell, which may go on hitting it.</summary>
    public List<int>? activeTimelines;

    DiePhase diePhase;
    RisePhase risePhase;
    int dieTime;

    /// <summary>Its dying is over.</summary>
    public bool IsDead { get; set; }

    /// <summary>It is so far gone that nothing hits it.</summary>
    public bool disableDieToDamage { get; set; }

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
        IsGravity = true;
        if (!IsDead && !Owner.Active) Rindle.UpdateDeathAlpha(true);
        if (!UpdateDiePhase()) return;
        diePhase++;
        dieTime = 0;
    }

    void BeginDeath()
    {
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
            disableDieToDamage = false;
            RemoveAllAction();
            ShowSceneObject(false);
        }
        else
        {
            if (dieState == DieState.None)
            {
                OnDead();
                Statistics.IncrementCounter(BattleInfo.CounterID.NumDeaths);
                dieState = DieState.Active;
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
                disableDieToDamage = true;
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
                if (activeTimelines != null && manager.TimeLineMng.IsAnyActive(activeTimelines)) return false;
                Rindle.SetDeathAlpha(0, DeathFadeFrames);
                return true;
            case DiePhase.Defeat when dieTime >= 20:
                manager.OnStartFadeByDeadPlayerUnit(this);
                if (manager.IsPlayerUnitLastDie()) IsDead = true;
                return true;
            case DiePhase.HandOver when dieTime >= 20:
                var next = IsOperationUnit ? Party.GetNextAliveUnit(this, true) : null;
                if (next != null) manager.RequestChangeOperation(next);
                return true;
            case DiePhase.Hide when !Rindle.IsBusyDeathAlpha():
                ShowSceneObject(false);
                return true;
            case DiePhase.Rest when dieTime >= 20:
                disableDieToDamage = false;
                IsDead = true;
                RemoveAllAction();
                if (!manager.IsBattleJudgedRaw()) SetPosition(Party.GetInitialPosition(DeckIndex));
                return true;
            default:
                return false;
        }
    }

    /// <summary>Once for each death.</summary>
    public void OnDead()
    {
        EndAura();
        RemoveAllAttachedEffects();
        if (activeTimelines == null) manager.TimeLineMng.GetActiveTimelineMagicNumbers(activeTimelines = [], 1);
        MoveClear();
        manager.OnDeadUnit(this);
        Status.OnDead();
        ExitBreak();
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
        if (Status.IsAlive)
        {
            EnterIdleNow();
        }
        else if (!IsDead)
        {
            msm?.StopSM("die");
            disableDieToDamage = false;
            IsDead = true;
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

    void CheckToResurrect()
    {
        if (!IsDead || nowState != UnitState.Dead || nextState != UnitState.None) return;
        if (IsValidResurrectLog())
        {
            Rindle.SetDeathAlpha(0, 0);
            ReserveNextState(UnitState.Resurrect);
        }
        else if (ReservedResurrect && !manager.LogMng.IsContains(this, BtlLogType.Resurrect))
        {
            Vantrel.Log.Warn($"The resurrection of unit {GetUniqueID()} never came.");
            ReservedResurrect = false;
            manager.CheckLastAttack(this, null, dieSkillGuid);
            if (manager.IsBattleJudged()) manager.ReserveNextState(BattleManager.StateType.LastAttack, false);
        }
    }

    void UnitStateResurrect(Signal signal)
    {
        if (signal == Signal.Execute) UpdateResurrect(forContinue: false);
        if (signal != Signal.Enter) return;
        DoResurrect(forContinue: false);
        if (ResurrectLog.BuffUID == 0 || Status.Buff.GetBuffByUID(ResurrectLog.BuffUID) is not { } buff) return;
        if (ResurrectLog.GetFlag(LogFlag.CountDown)) buff.ReduceAmount(1, false);
        AddPassiveId(buff, 0);
    }

    void UnitStateContinue(Signal signal)
    {
        if (signal == Signal.Enter) DoResurrect(forContinue: true);
        else if (signal == Signal.Execute) UpdateResurrect(forContinue: true);
    }

    /// <summary>Puts it back in its place in the formation, unseen as yet.</summary>
    void DoResurrect(bool forContinue)
    {
        activeTimelines = null;
        SetPosition(Party.GetInitialPosition(DeckIndex));
        if (!forContinue) disableDieToDamage = false;
        (dieTime, risePhase, dieState, LastDieUnit) = (0, RisePhase.Heal, DieState.None, false);
        Rindle.SetDeathAlpha(0, 0);
        Rindle.ApplyColor();
        Status.AddVit(Status.GetMaxStatus(StatusType.Vit, true));
        Layer = 0;
        ApplyShow();
        foreach (var sub in SubUnits)
            sub.OnResurrectSubUnit();
    }

    void UpdateResurrect(bool forContinue)
    {
        switch (risePhase)
        {
            case RisePhase.Heal when ResurrectLog.Interval > 0:
                ResurrectLog.Interval--;
                break;
            case RisePhase.Heal:
                ProcLogRecovery(ResurrectLog, null, true);
                ResurrectLog.Value = 0;
                ReservedResurrect = false;
                if (!forContinue) OnResurrected();
                risePhase = RisePhase.Pause;
                break;
            case RisePhase.Pause when !forContinue || ++dieTime >= ContinuePauseFrames:
                PlayIdleMotion();
                dieTime = forContinue ? ContinueFadeFrames : Math.Max(ResurrectLog.FadeTime, 0);
                Rindle.SetDeathAlpha(1, dieTime);
                risePhase = RisePhase.FadeIn;
                break;
            case RisePhase.FadeIn:
                Rindle.UpdateColor();
                if (dieTime-- > 1) break;
                if (forContinue) OnResurrected();
                else manager.OnResurrectUnit(this);
                SetWaitState(WaitFrameAfterResurrect);
                StartAura();
                IsDead = disableDieToDamage = false;
                break;
        }
    }

    void OnResurrectSubUnit()
    {
        Layer = 0;
        ReserveNextState(UnitState.Idle);
        HideFlg = (showFlag & ShowFlag.Default) == 0;
        ApplyShow();
    }

    /// <summary>The fallen get up to cheer with the others.</summary>
    public void ResurrectForWinPose()
    {
        dieState = DieState.None;
        disableDieToDamage = false;
        if (subUnitId > 0)
        {
            OnResurrectSubUnit();
        }
        else
        {
            Status.AddHp(1);
            Rindle.SetDeathAlpha(1, 0);
            ApplyShow();
        }
        EnterIdleNow();
        PlayIdleMotion();
        if (subUnitId == 0) StartAura();
        foreach (var sub in SubUnits)
            sub.ResurrectForWinPose();
    }

    protected virtual void OnResurrected() => manager.OnResurrectUnit(this);
}
