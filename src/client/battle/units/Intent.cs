using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>
/// What a unit is about: its active skill, from the decision in the log to the state that carries it out, or until it
/// is given up.
/// </summary>
public sealed class Intent(BattleUnit unit)
{
    public ActiveSkill Skill;

    int lastActionID;

    /// <summary>Its skill follows another that was cut short for it.</summary>
    public bool IsChained { get; set; }

    public SkillMst Mst => Skill.skill!.Mst;

    /// <summary>What it is on its way to, holds ready or casts.</summary>
    public BattleSkill? Coming =>
        unit.ReservedMagic.Coming ?? (unit.nowState != UnitState.Main ? Skill.skill : null);

    /// <summary>A magic waits to be cast, or is being cast.</summary>
    public bool IsMagicComing => Coming is { } skill && skill.IsMagic();

    BattleManager Battle => unit.manager;
    bool StartsInPlace => (AccessType)Mst.AccessType == AccessType.Stay || Skill.IsSpecial;

    public void LogApplyActionDecision(BattleUnit? target, BattleSkill skill, int puid, int randSeed, bool ignoreCost)
    {
        if (!unit.Status.IsAlive) return;
        var type = (SkillType)skill.Mst.SkillType;
        if (type == SkillType.SkillTypeMagic)
        {
            unit.ReservedMagic.ProcLog(target, skill, puid, randSeed);
            return;
        }
        // It may have been frozen since. A tap is tried again.
        if (unit.Status.IsDisabledAction(ignoreBreak: true)) return;

        if (!unit.Commands.CanAction(type, SkillAsker.Record)) return;
        var running = unit.nowState == UnitState.Main;
        var forced = type == SkillType.SkillTypeSummon || Skill.IsAttack && type == SkillType.SkillTypeSpecial;

        unit.Aim.SetTargetUnit(target);
        Skill.Set(skill, puid, randSeed);
        unit.Costs.AreWaived = ignoreCost;
        FlashButton(skill);
        if (running) Chain(skill, forced);
        else Begin(isCounter: false);

        if (!IsChained) lastActionID = Battle.GetNewActionID();
        Skill.actionID = lastActionID;
    }

    void FlashButton(BattleSkill skill)
    {
        if (!unit.IsOperationUnit) return;
        if (skill.IsAttack()) unit.Hud.FlashAttackBtn();
        else if (skill.IsNormal()) unit.Hud.FlashSkill(skill.Index);
        else if (skill.IsSpecial()) unit.Hud.FlashSkill(SpecialButton);
    }

    /// <summary>Cuts the running skill short for the next, when a window is open or the next needs none.</summary>
    void Chain(BattleSkill skill, bool forced)
    {
        var inSky = (forced || unit.Performance.SkyCancelReceptionTime >= 0) && skill.SkyReStartFrame >= 0;
        var onGround = (forced || unit.Performance.GroundCancelReceptionTime >= 0) && skill.GroundReStartFrame >= 0;
        if (!inSky && !onGround) return;
        Skill.skipFrame = inSky ? skill.SkyReStartFrame : skill.GroundReStartFrame;
        IsChained = true;
        unit.Performance.Stop();
        if (inSky || StartsInPlace) StartMain();
        else unit.RequestState(UnitState.Access);
    }

    /// <summary>Sets about the active skill.</summary>
    void Begin(bool isCounter)
    {
        if (!unit.Status.IsAlive) return;
        unit.Counter.IsRunning = isCounter;
        Skill.skipFrame = 0;
        IsChained = false;
        unit.Status.UnitTriggers.ForceChangeStatus = false;
        if (!StartsInPlace && !isCounter && !unit.isAttached) unit.RequestState(UnitState.Access);
        else if (!Mst.Standby.IsValid()) StartMain();
        else if (!Battle.IsPlayback) unit.RequestState(UnitState.Standby);
    }

    public void StartMain()
    {
        if (Battle.IsPlayback) return;
        if (Battle.IsBattleJudged()) GiveUp();
        else unit.RequestState(UnitState.Main);
    }

    /// <summary>A counter comes first, then a magic, a tap that had to wait, and the stick.</summary>
    public bool StartReserved()
    {
        if (StartCounter() || StartMagic() || unit.IsOperationUnit && Battle.Wishes.FollowSkill()) return true;
        if (!unit.IsMoveOperation()) return false;
        unit.RequestState(UnitState.Operation);
        return true;
    }

    public bool StartCounter()
    {
        if (!unit.Counter.Take(out var skill, out var target)) return false;
        Skill.Set(skill, Battle.TimeLineMng.GetNewPUID(), (int)Battle.LogMng.MakeRand());
        unit.Aim.SetTargetUnit(target);
        unit.Costs.AreWaived = true;
        Begin(isCounter: true);
        return true;
    }

    bool StartMagic()
    {
        if (!unit.ReservedMagic.Take(out var magic, out var target)) return false;
        Skill = magic;
        unit.Aim.SetTargetUnit(target);
        Begin(isCounter: false);
        return true;
    }

    /// <summary>The battle is decided: no skill begins any more.</summary>
    public void GiveUp() => Cancel(unit.Status.IsAlive ? UnitState.Idle : UnitState.None);

    /// <summary>Whatever it is at, but for a skill whose timeline is yet to begin.</summary>
    public void Cancel(UnitState next)
    {
        switch (unit.nowState)
        {
            case UnitState.Access:
                unit.Performance.End(keepSkill: false);
                unit.Movement.End(next);
                unit.ReplayedWalk.Stop();
                break;
            case UnitState.Move or UnitState.Standby:
                // A magic isn't lost without a word.
                if (Skill.IsMagic && unit.Status.IsAlive) unit.DrawCancel();
                unit.Performance.Stop();
                unit.ReservedMagic.Drop();
                Forget();
                unit.Aim.CorrectSkillTarget();
                if (unit.nowState == UnitState.Move) unit.Movement.End(next);
                else unit.ReserveNextState(next);
                unit.MoveClear();
                unit.ReplayedWalk.Stop();
                break;
            case UnitState.Main:
                if (unit.Performance.IsPlaying) unit.Performance.Stop();
                break;
            default:
                if (unit.ReservedMagic.IsOn) CancelSkill();
                break;
        }
    }

    /// <summary>Whatever it was about to do, it stands ready.</summary>
    public void DropAll()
    {
        Cancel(UnitState.None);
        if (!unit.Status.IsAlive) return;
        unit.nextState = UnitState.None;
        unit.ReserveNextState(UnitState.Idle);
    }

    public void CancelSkill()
    {
        if (unit.ReservedMagic.IsOn || Skill.IsValid && unit.nowState != UnitState.Main) unit.DrawCancel();
        unit.Hud.BreakCast();
        unit.ReservedMagic.Drop();
        Forget();
    }

    /// <summary>A blow knocks a reserved magic out of its hands.</summary>
    public void BreakMagic()
    {
        if (unit.ReservedMagic.IsOn)
        {
            unit.Hud.BreakCast();
            unit.DrawCancel();
            Cancel(UnitState.None);
        }
        unit.ReservedMagic.Drop();
    }

    /// <summary>The player takes a magic back.</summary>
    public void CancelMagic()
    {
        if (IsMagicComing)
        {
            var puid = unit.ReservedMagic.IsOn ? unit.ReservedMagic.Puid : Skill.puid;
            if (Battle.IsRecording) Battle.LogMng.CreateCancelMagicLog(unit, unit.subUnitId, puid);
            Cancel(UnitState.Idle);
            unit.ReservedMagic.Drop();
            if (Skill.IsMagic) Forget();
        }
        if (unit.IsOperationUnit) unit.Movement.ReleaseCamera();
    }

    public void LogApplyCancelCast(int puid)
    {
        if (IsMagicComing && puid == unit.ReservedMagic.Puid || Skill.IsMagic) CancelMagic();
    }

    public void Forget()
    {
        if (Skill.IsSpecial) Battle.Specials.End(unit);
        Skill.Clear();
    }
}
