namespace Tessary.Battle.Unit;

// What waits until the unit is free: a magic, or a counter.
public abstract partial class BattleUnit
{
    /// <summary>What it is on its way to, holds ready or casts.</summary>
    public BattleSkill? ComingSkill => ReservedMagic.Coming ?? (nowState != UnitState.Main ? ActiveSkill.skill : null);

    /// <summary>A magic waits to be cast, or is being cast.</summary>
    public bool IsReservedMagic() => ComingSkill is { } skill && skill.IsMagic();

    bool MagicActionStart()
    {
        if (!ReservedMagic.Take(out var magic, out var target)) return false;
        ActiveSkill = magic;
        Aim.SetTargetUnit(target);
        ChangeSkillMotion(false);
        return true;
    }

    /// <summary>The player takes a magic back.</summary>
    public void CancelMagic()
    {
        if (IsReservedMagic())
        {
            var puid = ReservedMagic.IsOn ? ReservedMagic.Puid : ActiveSkill.puid;
            if (manager.IsRecording) manager.LogMng.CreateCancelMagicLog(this, subUnitId, puid);
            CancelAction(UnitState.Idle);
            ReservedMagic.Drop();
            if (ActiveSkill.IsMagic) ResetActiveSkill(true);
        }
        if (IsOperationUnit) Movement.ReleaseCamera();
    }

    public void LogApplyCancelCast(int puid)
    {
        if (IsReservedMagic() && puid == ReservedMagic.Puid || ActiveSkill.IsMagic) CancelMagic();
    }

    /// <summary>A blow knocks a reserved magic out of its hands.</summary>
    public void BreakMagic()
    {
        if (ReservedMagic.IsOn)
        {
            Hud.BreakCast();
            DrawCancel();
            CancelAction(UnitState.None);
        }
        ReservedMagic.Drop();
    }

    public void CancelSkill()
    {
        if (ReservedMagic.IsOn || ActiveSkill.IsValid && nowState != UnitState.Main) DrawCancel();
        Hud.BreakCast();
        ReservedMagic.Drop();
        ResetActiveSkill(true);
    }

    internal bool CounterActionStart()
    {
        if (!Counter.Take(out var skill, out var target)) return false;
        ActiveSkill.Set(skill, manager.TimeLineMng.GetNewPUID(), (int)manager.LogMng.MakeRand());
        Aim.SetTargetUnit(target);
        Costs.AreWaived = true;
        ChangeSkillMotion(true);
        return true;
    }
}
