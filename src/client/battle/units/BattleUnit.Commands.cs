/*
 * Turns the player's taps into decisions and checks what a unit may do next. Each Touch method
 * tests life, state, cost and disabling effects, then CreateTouchActionLog applies CanAction,
 * confirms the target and writes the decision; the skill isn't started here. In a break, taps
 * shorten the break instead. A replay writes no decisions: ApplyLogSkill puts the recorded skill
 * in place and enters its state. CanActionBySkillType answers the same kind of question for
 * scripts, reason by reason, and the last methods hand the player's control from one unit to
 * another.
 */
using Tessary.Battle.Log;

namespace Tessary.Battle.Unit;

// The player's taps. One that is accepted writes a decision into the log, so that a replay acts at the same step.
public abstract partial class BattleUnit
{
    /// <summary>What each tap takes off a break.</summary>
    const int EscapeFrames = 20;

    public bool TouchAttackBtn()
    {
        if (!Status.IsAlive) return false;
        if (nowState == UnitState.Sandbag) EscapeFromBreak();
        // The last condition belongs to Access and Move alone: a unit on its way to an attack
        // doesn't take another attack tap, one on its way to a skill does.
        var free = nowState is UnitState.Idle or UnitState.Wait or UnitState.Guard or UnitState.Operation
            || nowState is UnitState.Access or UnitState.Move && !ActiveSkill.IsAttack;
        if (!free || IsActionDisabled || Status.NormalAttack == null) return false;
        Hud.FlashAttackBtn();
        CreateTouchActionLog(Status.NormalAttack);
        return true;
    }

    public bool TouchSkillBtn(int index)
    {
        // As an unsigned number a negative index becomes huge, so one comparison refuses both
        // ends.
        if (!Status.IsAlive || (uint)index >= Status.SkillList.Count) return false;
        var skill = Status.SkillList[index];
        // The order counts, as StrugglesInBreak shortens the break: a tap on a skill whose cost
        // can't be paid doesn't help the unit out.
        if (!skill.CheckCost() || StrugglesInBreak() || IsActionDisabled || Status.IsDisabledSkill()) return false;
        var accepted = nowState switch
        {
            UnitState.Idle or UnitState.Wait or UnitState.Guard => true,
            UnitState.Access or UnitState.Move => ActiveSkill.IsValid,
            UnitState.Main => Performance.SkyCancelReceptionTime >= 0 && skill.SkyReStartFrame >= 0
                || Performance.GroundCancelReceptionTime >= 0 && skill.GroundReStartFrame >= 0,
            _ => false,
        };
        if (accepted) CreateTouchActionLog(skill);
        return accepted;
    }

    public bool TouchSpecial()
    {
        if (!Status.IsAlive || Status.SpecialSkill == null) return false;
        // Ether is tested first, so without full ether, or the debug flag, the tap doesn't shorten
        // a break.
        if (!IsEtherMax() && !BattleDebug.IsSet(BattleDebug.DebugFlg.SkillCostIgnore) || StrugglesInBreak()
            || IsActionDisabled)
            return false;
        if (nowState is not (UnitState.Idle or UnitState.Wait or UnitState.Operation)) return false;
        CreateTouchActionLog(Status.SpecialSkill);
        return true;
    }

    public void OnStrokeStick()
    {
        if (nowState == UnitState.Sandbag) EscapeFromBreak();
    }

    /// <summary>
    /// Answers true for any unit in a break, but shortens it only for the players' side.
    /// </summary>
    bool StrugglesInBreak()
    {
        if (!Status.IsInBreak) return false;
        if (IsPlayers) EscapeFromBreak();
        return true;
    }

    void EscapeFromBreak() => Status.ShortenBreak(EscapeFrames);

    void CreateTouchActionLog(BattleSkill skill)
    {
        // The Touch methods answer true even when this writes nothing, as they judge the tap and
        // not the target.
        if (manager.IsPlayback || !CanAction(skill) || !Aim.ConfirmSkillTarget(skill)) return;
        manager.LogMng.CreateActionDecisionLog(this, subUnitId, Direction, Aim.TargetOfTap(skill.Mst), skill.RUID,
            manager.TimeLineMng.GetNewPUID(), false);
    }

    /// <summary>Whether the skill may follow what it is doing.</summary>
    public bool CanAction(BattleSkill skill)
    {
        var next = (SkillType)skill.Mst.SkillType;
        var summons = next == SkillType.SkillTypeSummon;
        // The first row that fits decides. During a normal skill a special passes and an attack
        // doesn't; during an attack everything but another attack passes; during a special only a
        // summon does.
        return !ActiveSkill.IsValid || (nowState, ActiveSkill.SkillType) switch
        {
            (UnitState.Standby, _) => summons,
            (UnitState.Main or UnitState.Access, SkillType.SkillTypeSummon) => false,
            (UnitState.Main or UnitState.Access, SkillType.SkillTypeSpecial) => summons,
            (UnitState.Main, SkillType.SkillTypeMagic or SkillType.SkillTypeCast) => summons,
            (UnitState.Main, SkillType.SkillTypeNorm) =>
                next is not (SkillType.SkillTypeAttack or SkillType.SkillTypeMagic or SkillType.SkillTypeCast),
            (UnitState.Main, SkillType.SkillTypeAttack) => next != SkillType.SkillTypeAttack,
            _ => true,
        };
    }

    /// <summary>
    /// Tells its script what forbids a kind of skill: its state, a bad status, a process or an option.
    /// </summary>
    public void CanActionBySkillType(SkillType type, out bool byStatus, out bool byBadStatus, out bool byProcess,
        out bool byOption)
    {
        var isNormal = type == SkillType.SkillTypeNorm;
        var isSpecial = type == SkillType.SkillTypeSpecial;
        // A special counts as magic, so silence and a process that forbids magic stop it as well,
        // while a curse doesn't.
        var isMagic = isSpecial || type is SkillType.SkillTypeMagic or SkillType.SkillTypeCast;
        byStatus = !StateAllows(type);
        byBadStatus = Status.IsBadStatus(BadStatusType.Paralysis)
            || (isNormal || isMagic) && Status.IsBadStatus(BadStatusType.Seal)
            || isNormal && Status.IsBadStatus(BadStatusType.Curse)
            || isMagic && Status.IsBadStatus(BadStatusType.Silence);
        byProcess = isNormal && Status.Disabled.HasFlag(BattleUnitStatus.DisableFlag.SkillByProcess)
            || isMagic && Status.Disabled.HasFlag(BattleUnitStatus.DisableFlag.MagicByProcess);
        // For the led unit, outside auto battle, the automatic attack option forbids all but
        // attacks. For others on the players' side, a special needs the option that lets the AI
        // use it.
        byOption = IsOperationUnit
            ? type != SkillType.SkillTypeAttack && !manager.Steering.IsAutoBattle(false)
                && BattleManager.GetBattleConfigValue(ConfigBattleType.AutoNormalAttack) != 0
            : isSpecial && IsPlayers && BattleManager.GetBattleConfigValue(ConfigBattleType.UseSpecialByAI) == 0;
    }

    /// <summary>
    /// Unlike CanAction, this refuses the states it doesn't name, such as Wait, and also Access,
    /// Standby and Main when there is no active skill. The last row covers a special on its way or
    /// running, and magic or a cast that is running.
    /// </summary>
    bool StateAllows(SkillType next) => (nowState, ActiveSkill.SkillType) switch
    {
        (UnitState.Idle or UnitState.Move or UnitState.Guard or UnitState.Operation, _) => true,
        (not (UnitState.Access or UnitState.Standby or UnitState.Main), _) or (_, 0) => false,
        (UnitState.Standby, _) => next == SkillType.SkillTypeSummon,
        (_, SkillType.SkillTypeSummon) => false,
        (UnitState.Access, not SkillType.SkillTypeSpecial) => true,
        (UnitState.Main, SkillType.SkillTypeAttack) => next != SkillType.SkillTypeAttack,
        (UnitState.Main, SkillType.SkillTypeNorm) => next is SkillType.SkillTypeSummon or SkillType.SkillTypeSpecial,
        _ => next == SkillType.SkillTypeSummon,
    };

    public void TouchChangeOperation()
    {
        if (!IsOperationUnit && Operatable && Status.IsAlive && manager.IsNowState(BattleManager.StateType.Main))
            manager.RequestChangeOperation(this);
    }

    public void OnChangeOperationUnit(bool active)
    {
        // Set first, since ApplyBadStatusToPanel returns early for a unit that isn't led.
        IsOperationUnit = active;
        OnChangeOperationUnitForPlayback();
        if (active) ApplyBadStatusToPanel(false);
    }

    public void OnChangeOperationUnitForPlayback()
    {
        // Drops what the unit is still preparing when control changes. A skill in Main, or a
        // counter under way, goes on.
        if (!Counter.IsRunning && nowState is UnitState.Access or UnitState.Move or UnitState.Standby)
            CancelAction(UnitState.Idle);
    }

    public void ProcLogTargetChange(BattleUnit? target) => Aim.ChooseTarget(target);

    /// <summary>A replay starts a skill where and when the battle did.</summary>
    public void ApplyLogSkill(BattleSkill skill, bool isMain, BattleUnit? target, in BattleLog log)
    {
        Aim.SetTargetUnit(target);
        // The puid and the random seed are the recorded ones; BeginCast relies on this and makes
        // none in a replay.
        ActiveSkill.Set(skill, log.SkillPuid, log.ActionRandSeed);
        ActiveSkill.skipFrame = log.SkillSkipFrame;
        ActiveSkill.pauseFrame = log.SkillPauseFrame;
        // Entered at once through ChangeState, so that the skill starts in the same step as its
        // record.
        nextState = !isMain ? UnitState.Standby
            : skill.Mst.MovieResourceID != 0 ? UnitState.MainWithMovie : UnitState.Main;
        ChangeState();
    }
}
