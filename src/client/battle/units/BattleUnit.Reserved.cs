namespace Tessary.Battle.Unit;

// What waits until the unit is free: a magic, or a counter.
public abstract partial class BattleUnit
{
    /// <summary>A magic that waits until the unit is free to cast it.</summary>
    public ActiveSkill ReserveMagic;

    public BattleUnit? MagicTarget;

    public bool IsCounter;
    public bool IsReservedCounter;
    public BattleSkill? CounterSkill;
    public BattleUnit? CounterTarget;
    public int CounterAtk;
    BattleUnit? ReservedCounterTargUnit;
    ProcPassiveInfo counterPassives;
    int ReservedCounterAtk, counterActionID;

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
            manager.CancelSkillMain(this);
        }
        HideCast(false);
        if (IsOperationUnit) ReleaseCamera();
    }

    public void LogApplyCancelCast(int puid)
    {
        if (IsReservedMagic() && puid == ReserveMagic.puid || ActiveSkill.IsMagic) CancelMagic();
    }

    /// <summary>A blow knocks a reserved magic out of its hands.</summary>
    public void BreakMagic()
    {
        if (!ReserveMagic.IsValid) manager.CancelSkillMain(this);
        else
        {
            CancelAction(UnitState.None);
            ResetMagic(isBroken: true, hideCast: true);
        }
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

    /// <param name="passives">Shown when the counter begins.</param>
    /// <param name="actionID">What it answers.</param>
    public void ReserveCounter(BattleUnit? target, int counterAtk, in ProcPassiveInfo passives, int actionID = 0)
    {
        ReservedCounterTargUnit = target;
        (ReservedCounterAtk, counterActionID) = (counterAtk, actionID);
        counterPassives.CopyFrom(passives);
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
        AddPassiveIds(counterPassives.Ids, counterActionID);
        DropCounterSkill();
        ChangeSkillMotion(true);
        return true;
    }

    void DropCounterSkill() => (CounterSkill, CounterTarget) = (null, null);
}
