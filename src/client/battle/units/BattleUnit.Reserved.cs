namespace Tessary.Battle.Unit;

// What waits until the unit is free: a magic, or a counter.
public abstract partial class BattleUnit
{
    /// <summary>A magic that waits until the unit is free to cast it.</summary>
    public ActiveSkill ReserveMagic;

    public BattleUnit? MagicTarget;

    /// <summary>What it is on its way to, holds ready or casts.</summary>
    public BattleSkill? ComingSkill => MagicTarget != null ? ReserveMagic.skill
        : nowState != UnitState.Main ? ActiveSkill.skill
        : null;

    /// <summary>The player has picked a magic and is yet to pick its target.</summary>
    public void PrepareReserveMagic(BattleSkill magic)
    {
        ReserveMagic.skill = magic;
        ReserveMagic.puid = 0;
        MagicTarget = null;
    }

    public void LogApplyReserveMagic(BattleUnit? target, BattleSkill magic, int puid, int randSeed)
    {
        if (!Status.IsAlive) return;
        ReserveMagic.Set(magic, puid, randSeed);
        MagicTarget = target;
    }

    /// <summary>A magic waits to be cast, or is being cast.</summary>
    public bool IsReservedMagic() => ComingSkill is { } skill && skill.IsMagic();

    void DropMagic()
    {
        ReserveMagic.Clear();
        MagicTarget = null;
        manager.CancelSkillMain(this);
    }

    bool MagicActionStart()
    {
        if (!ReserveMagic.IsValid || MagicTarget == null) return false;
        ActiveSkill = ReserveMagic;
        Aim.SetTargetUnit(MagicTarget);
        DropMagic();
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
            DropMagic();
            if (ActiveSkill.IsMagic) ResetActiveSkill(true);
        }
        if (IsOperationUnit) ReleaseCamera();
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
            Hud.BreakCast();
            DrawCancel();
            CancelAction(UnitState.None);
        }
        DropMagic();
    }

    /// <summary>A blow ends what it is at. A magic isn't lost without a word.</summary>
    void InterruptAction()
    {
        if (Status.IsAlive && IsReservedMagic()) DrawCancel();
        CancelAction(UnitState.None);
    }

    public void CancelSkill()
    {
        if (ReserveMagic.IsValid || ActiveSkill.IsValid && nowState != UnitState.Main) DrawCancel();
        Hud.BreakCast();
        DropMagic();
        ResetActiveSkill(true);
    }

    bool CounterActionStart()
    {
        if (!Counter.Take(out var skill, out var target)) return false;
        ActiveSkill.Set(skill, manager.TimeLineMng.GetNewPUID(), (int)manager.LogMng.MakeRand());
        Aim.SetTargetUnit(target);
        IgnoreSkillCost = true;
        ChangeSkillMotion(true);
        return true;
    }
}
