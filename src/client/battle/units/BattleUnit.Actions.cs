using Ovrane.Timeline;
using Tessary.Battle.Common;
using Tessary.Battle.Constants;
using Tessary.Battle.Data;
using Tessary.Constants.Game;

namespace Tessary.Battle.Unit;

/// <summary>A skill under way or reserved, with what makes its timeline play the same in a replay.</summary>
public struct ActiveSkill
{
    public BattleSkill? skill;

    /// <summary>The play id of its timeline.</summary>
    public int puid;

    public int randSeed;
    public int skipFrame;
    public int pauseFrame;
    public int actionID;
    public bool succeededChain;

    public readonly bool IsValid => skill != null;

    /// <summary>0 without a skill.</summary>
    public readonly SkillType SkillType => (SkillType)(skill?.Mst.SkillType ?? 0);

    public readonly bool IsSpecial => SkillType == SkillType.SkillTypeSpecial;
    public readonly bool IsAttack => SkillType == SkillType.SkillTypeAttack;
    public readonly bool IsMagic => SkillType is SkillType.SkillTypeMagic or SkillType.SkillTypeCast;

    public void Set(BattleSkill? skill, int puid, int randSeed) =>
        this = new ActiveSkill { skill = skill, puid = puid, randSeed = randSeed, succeededChain = succeededChain };

    public void Clear() => (skill, puid, randSeed, succeededChain) = (null, 0, 0, false);
}

// From a decision in the log to the state that carries it out; reserved magic and counters; cancelling.
public abstract partial class BattleUnit
{
    const int Closed = -1;
    const int NoButton = -1;
    const int SpecialButton = 3;

    public ActiveSkill ActiveSkill;
    public bool IgnoreSkillCost;

    /// <summary>A magic that waits until the unit is free to cast it.</summary>
    public ActiveSkill ReserveMagic;

    public BattleUnit? MagicTarget;

    /// <summary>Steps left in which the running skill can be cancelled into another; −1 while it can't.</summary>
    public int GroundCancelReceptionTime = Closed, SkyCancelReceptionTime = Closed;

    public bool succeededChain;
    int lastActionID;

    public bool IsCounter;
    public bool IsReservedCounter;
    public BattleSkill? CounterSkill;
    public BattleUnit? CounterTarget;
    public int CounterAtk;
    BattleUnit? ReservedCounterTargUnit;
    ProcPassiveInfo ReservedCounterPassiveInfo;
    int ReservedCounterAtk;

    SkillMst ActiveMst => ActiveSkill.skill!.Mst;

    public void LogApplyActionDecision(BattleUnit? target, BattleSkill skill, int puid, int randSeed, bool ignoreCost)
    {
        if (!Status.IsAlive) return;
        var type = (SkillType)skill.Mst.SkillType;
        if (type == SkillType.SkillTypeMagic)
        {
            LogApplyReserveMagic(target, skill, puid, randSeed);
            return;
        }

        var running = nowState == UnitState.Main;
        var isSummon = type == SkillType.SkillTypeSummon;
        if (type == SkillType.SkillTypeAttack && (running || nowState == UnitState.Standby)) return;
        if (running && (isSummon ? manager.IsPlayTimeStopSkill() : ActiveSkill.IsSpecial)) return;
        var forced = isSummon || ActiveSkill.IsAttack && type == SkillType.SkillTypeSpecial;

        SetTargetUnit(target);
        ActiveSkill.Set(skill, puid, randSeed);
        IgnoreSkillCost = ignoreCost;
        FlashSkill(skill);
        if (running) Chain(skill, forced);
        else ChangeSkillMotion(false);

        if (!succeededChain) lastActionID = manager.GetNewActionID();
        ActiveSkill.succeededChain = succeededChain;
        ActiveSkill.actionID = lastActionID;
    }

    /// <summary>Cuts the running skill short for the next, when a window is open or the next needs none.</summary>
    void Chain(BattleSkill skill, bool forced)
    {
        var inSky = (forced || SkyCancelReceptionTime >= 0) && skill.SkyReStartFrame >= 0;
        var onGround = (forced || GroundCancelReceptionTime >= 0) && skill.GroundReStartFrame >= 0;
        if (!inSky && !onGround) return;
        ActiveSkill.skipFrame = inSky ? skill.SkyReStartFrame : skill.GroundReStartFrame;
        succeededChain = true;
        DeleteBullet();
        StopTimeLinePlayer();
        if (inSky || StartsInPlace) StartSkillMain();
        else RequestState(UnitState.Access);
    }

    bool StartsInPlace => (AccessType)ActiveMst.AccessType == AccessType.Stay || ActiveSkill.IsSpecial;

    /// <summary>Sets about the active skill.</summary>
    public void ChangeSkillMotion(bool counter)
    {
        if (!Status.IsAlive) return;
        IsCounter = counter;
        ActiveSkill.skipFrame = 0;
        succeededChain = false;
        Status.UnitTriggers.ForceChangeStatus = false;
        if (!StartsInPlace && !counter && !isAttached) RequestState(UnitState.Access);
        else if (ActiveMst.Standby.IsValid()) StartSkillStandby();
        else StartSkillMain();
    }

    void StartSkillMain()
    {
        if (manager.IsPlayback) return;
        if (manager.IsBattleJudged()) GiveUpSkill();
        else RequestState(UnitState.Main);
    }

    void StartSkillStandby()
    {
        if (!manager.IsPlayback) RequestState(UnitState.Standby);
    }

    /// <summary>The battle is decided: no skill begins any more.</summary>
    void GiveUpSkill()
    {
        skillPaused = false;
        CancelAction(Status.IsAlive ? UnitState.Idle : UnitState.None);
    }

    void FlashSkill(BattleSkill skill)
    {
        if (!IsOperationUnit) return;
        switch ((SkillType)skill.Mst.SkillType)
        {
            case SkillType.SkillTypeAttack:
                Hud.FlashAttackBtn();
                break;
            case SkillType.SkillTypeNorm or SkillType.SkillTypeSpecial:
                var button = ActiveSkill.IsSpecial ? SpecialButton : skill.Index;
                Hud.FlashSkill(button);
                Hud.CastSkill(button);
                Hud.CastMagic(false, 0);
                break;
            default:
                Hud.CastMagic(ActiveSkill.IsMagic, ActiveSkill.IsMagic ? FindSegment(skill, false)?.len ?? 0 : 0);
                Hud.CastSkill(NoButton);
                break;
        }
    }

    public void SetSkillCancelReceptionTime(SkillCancelType type, int time)
    {
        if (!IsOperationUnit || time < 0) return;
        if (type == SkillCancelType.Sky) SkyCancelReceptionTime = time;
        else GroundCancelReceptionTime = time;
    }

    public bool CanUseMagic() => !(SharesDisables && Status.IsDisabledMagic()) && !ActiveSkill.IsSpecial;

    public bool CanUseSkill(BattleSkill? skill) =>
        !(SharesDisables && Status.IsDisabledSkill()) && !ActiveSkill.IsSpecial && skill is not { IsDisabled: true };

    bool SharesDisables => subUnitId == 0 || !independentState;

    /// <summary>The player has picked a magic and is yet to pick its target.</summary>
    public void PrepareReserveMagic(BattleSkill magic)
    {
        ReserveMagic.skill = magic;
        ReserveMagic.puid = 0;
        MagicTarget = null;
        ShowCastToPanel(true, false);
    }

    public void LogApplyReserveMagic(BattleUnit? target, BattleSkill magic, int puid, int randSeed)
    {
        if (!Status.IsAlive) return;
        ReserveMagic.Set(magic, puid, randSeed);
        MagicTarget = target;
        ShowCastToPanel(true, false);
    }

    /// <summary>A magic waits to be cast, or is being cast.</summary>
    public bool IsReservedMagic() =>
        ReserveMagic.IsValid && MagicTarget != null || nowState == UnitState.Standby && ActiveSkill.IsMagic;

    public void ResetMagic(bool isBroken, bool hideCast)
    {
        ReserveMagic.Clear();
        MagicTarget = null;
        if (hideCast) HideCast(isBroken);
        manager.CancelSkillMain(this);
    }

    void HideCast(bool broken)
    {
        ShowCastToPanel(false, broken);
        if (IsOperationUnit) Hud.HideCastGroup(broken);
    }

    bool MagicActionStart()
    {
        if (!ReserveMagic.IsValid || MagicTarget == null) return false;
        ActiveSkill = ReserveMagic;
        SetTargetUnit(MagicTarget);
        ResetMagic(false, false);
        ChangeSkillMotion(false);
        return true;
    }

    /// <summary>The player takes a magic back.</summary>
    public void CancelMagic()
    {
        if (IsReservedMagic())
        {
            var puid = ReserveMagic.IsValid ? ReserveMagic.puid : ActiveSkill.puid;
            if (manager.IsRecording) manager.LogMng.CreateCancelMagicLog(this, subUnitId, puid);
            CancelAction(UnitState.Idle);
            ReserveMagic.Clear();
        }
        HideCast(false);
        if (!IsOperationUnit) return;
        manager.CancelSkillMain(this);
        ReleaseCamera();
    }

    public void LogApplyCancelCast(int puid)
    {
        if (IsReservedMagic() && puid == ReserveMagic.puid || ActiveSkill.IsMagic) CancelMagic();
    }

    /// <summary>A blow knocks a reserved magic out of its hands.</summary>
    public void BreakMagic()
    {
        if (ReserveMagic.IsValid)
        {
            CancelAction(UnitState.None);
            HideCast(true);
        }
        manager.CancelSkillMain(this);
    }

    public void CancelSkill()
    {
        if (ReserveMagic.IsValid || ActiveSkill.IsValid && nowState != UnitState.Main) DrawCancel();
        StopCast();
        ResetMagic(true, true);
        ResetActiveSkill(true);
    }

    public void StopCast()
    {
        if (!IsOperationUnit) return;
        Hud.CastSkill(NoButton);
        Hud.CastMagic(false, 0);
    }

    public void ReserveCounter(BattleUnit? target, int counterAtk, in ProcPassiveInfo passiveInfo)
    {
        ReservedCounterTargUnit = target;
        ReservedCounterAtk = counterAtk;
        ReservedCounterPassiveInfo = passiveInfo;
        CheckInvokeCounter();
    }

    public void CancelCounter()
    {
        ReservedCounterTargUnit = null;
        IsReservedCounter = false;
    }

    /// <summary>In the air it keeps the counter until it lands.</summary>
    void CheckInvokeCounter()
    {
        if (ReservedCounterTargUnit == null || IsFly) return;
        manager.LogMng.CreateCounterLog(this, ReservedCounterTargUnit, ReservedCounterAtk);
        AddPassiveIds(ReservedCounterPassiveInfo);
        ReservedCounterTargUnit = null;
        IsReservedCounter = true;
    }

    public void LogApplyCounter(BattleUnit? target, BattleSkill? skill, int atk) =>
        (CounterTarget, CounterSkill, CounterAtk) = (target, skill, atk);

    public bool IsReserveCounter() => CounterSkill != null && CounterTarget != null;

    bool CounterActionStart()
    {
        if (!IsReserveCounter()) return false;
        ActiveSkill.Set(CounterSkill, manager.TimeLineMng.GetNewPUID(), (int)manager.LogMng.MakeRand());
        SetTargetUnit(CounterTarget);
        IgnoreSkillCost = true;
        DropCounterSkill();
        ChangeSkillMotion(true);
        return true;
    }

    void DropCounterSkill() => (CounterSkill, CounterTarget) = (null, null);

    public void CancelAction(UnitState next)
    {
        switch (nowState)
        {
            case UnitState.Access:
                CommonExitMain(false);
                EndMove(next);
                logMovePhase = LogMove.None;
                break;
            case UnitState.Move:
                CommonCancelStandby();
                ResetActiveSkill(true);
                EndMove(next);
                logMovePhase = LogMove.None;
                break;
            case UnitState.Standby:
                DeleteBullet();
                StopTimeLinePlayer();
                CommonCancelStandby();
                MoveClear();
                logMovePhase = LogMove.None;
                ReserveNextState(next);
                break;
            case UnitState.Main:
                DeleteBullet();
                StopTimeLinePlayer();
                break;
            default:
                OnCancelActionOther();
                break;
        }
    }

    public void ResetActiveSkill(bool clearSkill)
    {
        if (ActiveSkill.IsSpecial) manager.OnExitUnitMain(this);
        if (!clearSkill) return;
        ActiveSkill.Clear();
        if (IsOperationUnit) Hud.CastSkill(NoButton);
    }

    protected virtual void OnCancelActionOther() { }

    public virtual void ShowCastToPanel(bool show, bool broken) { }
}
