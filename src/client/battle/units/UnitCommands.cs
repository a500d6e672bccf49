/*
 * Turns the player's taps into recorded decisions and judges which skill may follow what a unit is
 * doing. Each Touch method for a skill checks life, cost and state, then CreateTouchActionLog asks
 * CanAction, confirms a target and writes the decision; the skill isn't started here. CanAction
 * also answers for scripts and for the record, with different rules for each asker. A tap or stick
 * stroke during a break is refused as an action but shortens the break.
 */
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle.Unit;

/// <summary>Who wants a unit to use a skill: the player, its script, or the record of a decision of either.</summary>
public enum SkillAsker { Tap, Script, Record }

/// <summary>
/// What the player tells a unit. A tap that is accepted writes a decision into the log, so that a replay acts at the
/// same step.
/// </summary>
public sealed class UnitCommands(BattleUnit unit)
{
    /// <summary>What each tap takes off a break.</summary>
    const int EscapeFrames = 20;

    BattleUnitStatus Status => unit.Status;

    public bool TouchAttackBtn()
    {
        if (!Status.IsAlive) return false;
        // Sandbag isn't among the free states below, so this tap shortens the break and still
        // returns false.
        if (unit.nowState == UnitState.Sandbag) EscapeFromBreak();
        // Access and Move count as free only while the current skill isn't an attack, so tapping
        // again doesn't order the same attack twice.
        var free = unit.nowState is UnitState.Idle or UnitState.Wait or UnitState.Guard or UnitState.Operation
            || unit.nowState is UnitState.Access or UnitState.Move && !unit.Intent.Skill.IsAttack;
        if (!free || unit.IsActionDisabled || Status.NormalAttack == null) return false;
        // Flashes before the decision is tried, so the button also answers a tap that then finds
        // no target.
        unit.Hud.FlashAttackBtn();
        return CreateTouchActionLog(Status.NormalAttack);
    }

    public bool TouchSkillBtn(int index)
    {
        // The cast turns a negative index into a huge one, so a single comparison covers both
        // ends: −1 becomes 4294967295.
        if (!Status.IsAlive || (uint)index >= Status.SkillList.Count) return false;
        var skill = Status.SkillList[index];
        // The order matters, since StrugglesInBreak shortens the break as it answers: a tap on a
        // skill that can't be paid for never gets that far.
        if (!skill.CheckCost() || StrugglesInBreak() || unit.IsActionDisabled || Status.IsDisabledSkill()) return false;
        // During Main a skill may cut in only where both sides allow it in the same place, sky
        // with sky or ground with ground; a negative number means no. An open sky window doesn't
        // help a skill that has only a ground restart frame.
        var accepted = unit.nowState switch
        {
            UnitState.Idle or UnitState.Wait or UnitState.Guard => true,
            UnitState.Access or UnitState.Move => unit.Intent.Skill.IsValid,
            UnitState.Main => unit.Performance.SkyCancelReceptionTime >= 0 && skill.SkyReStartFrame >= 0
                || unit.Performance.GroundCancelReceptionTime >= 0 && skill.GroundReStartFrame >= 0,
            _ => false,
        };
        return accepted && CreateTouchActionLog(skill);
    }

    public bool TouchSpecial()
    {
        if (!Status.IsAlive || Status.SpecialSkill == null) return false;
        // A special needs full ether unless the debug flag lifts that. Without it the tap ends
        // here and doesn't shorten a break.
        if (!unit.IsEtherMax() && !BattleDebug.IsSet(BattleDebug.DebugFlg.SkillCostIgnore) || StrugglesInBreak()
            || unit.IsActionDisabled)
            return false;
        return unit.nowState is UnitState.Idle or UnitState.Wait or UnitState.Operation
            && CreateTouchActionLog(Status.SpecialSkill);
    }

    public void OnStrokeStick()
    {
        if (unit.nowState == UnitState.Sandbag) EscapeFromBreak();
    }

    /// <summary>
    /// Not a mere question: each call during a break takes EscapeFrames off it when the unit is the
    /// player's. It returns true for other units as well, so the caller refuses the skill either
    /// way.
    /// </summary>
    bool StrugglesInBreak()
    {
        if (!Status.IsInBreak) return false;
        if (unit.IsPlayers) EscapeFromBreak();
        return true;
    }

    void EscapeFromBreak() => Status.ShortenBreak(EscapeFrames);

    /// <returns>It has been decided.</returns>
    bool CreateTouchActionLog(BattleSkill skill)
    {
        // A replay takes its decisions from the log, so taps must not add any. The target is
        // confirmed last, only once the skill is otherwise allowed.
        if (unit.manager.IsPlayback || !CanAction((SkillType)skill.Mst.SkillType, SkillAsker.Tap)
            || !unit.Aim.ConfirmSkillTarget(skill))
            return false;
        unit.manager.LogMng.CreateActionDecisionLog(unit, unit.subUnitId, unit.Direction,
            unit.Aim.TargetOfTap(skill.Mst), skill.RUID, unit.manager.TimeLineMng.GetNewPUID(), false);
        return true;
    }

    /// <summary>Whether such a skill may follow what the unit is doing.</summary>
    public bool CanAction(SkillType next, SkillAsker asker)
    {
        var state = unit.nowState;
        var current = unit.Intent.Skill.SkillType;
        var summons = next == SkillType.SkillTypeSummon;
        var isTap = asker == SkillAsker.Tap;
        // The record is bound least. An attack is barred in Main and Standby; other skills only in
        // Main, where a summon waits for a time-stop skill and the rest for a special.
        if (asker == SkillAsker.Record)
            return next == SkillType.SkillTypeAttack ? state is not (UnitState.Main or UnitState.Standby)
                : state != UnitState.Main
                || (summons ? !unit.manager.IsPlayTimeStopSkill() : current != SkillType.SkillTypeSpecial);
        // The first matching arm wins, so their order is part of the rule. Past the Access arm,
        // what remains is Main, or Access with a special. Example: in Main with a normal skill
        // running, another normal one is allowed for a tap and refused for a script, while a
        // special is allowed for both.
        return (state, current) switch
        {
            (UnitState.Idle or UnitState.Move or UnitState.Guard or UnitState.Operation, _) => true,
            (not (UnitState.Access or UnitState.Standby or UnitState.Main), _) or (_, 0) => isTap,
            (UnitState.Standby, _) => summons,
            (_, SkillType.SkillTypeSummon) => false,
            (UnitState.Access, not SkillType.SkillTypeSpecial) => true,
            (_, SkillType.SkillTypeAttack) => next != SkillType.SkillTypeAttack,
            (_, SkillType.SkillTypeNorm) =>
                summons || next == SkillType.SkillTypeSpecial || isTap && next == SkillType.SkillTypeNorm,
            (_, SkillType.SkillTypeMagic or SkillType.SkillTypeCast or SkillType.SkillTypeSpecial) => summons,
            _ => isTap,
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
        // A special counts as magic, so Seal, Silence and MagicByProcess stop it too. A plain
        // attack is stopped by Paralysis alone among the bad statuses.
        var isMagic = isSpecial || type is SkillType.SkillTypeMagic or SkillType.SkillTypeCast;
        byStatus = !CanAction(type, SkillAsker.Script);
        byBadStatus = Status.IsBadStatus(BadStatusType.Paralysis)
            || (isNormal || isMagic) && Status.IsBadStatus(BadStatusType.Seal)
            || isNormal && Status.IsBadStatus(BadStatusType.Curse)
            || isMagic && Status.IsBadStatus(BadStatusType.Silence);
        byProcess = isNormal && Status.Disabled.HasFlag(BattleUnitStatus.DisableFlag.SkillByProcess)
            || isMagic && Status.Disabled.HasFlag(BattleUnitStatus.DisableFlag.MagicByProcess);
        // The operated unit keeps its plain attack in every case and loses other skills when auto
        // battle is off but automatic attacks are on. For the player's other units, only the
        // special depends on an option.
        byOption = unit.IsOperationUnit
            ? type != SkillType.SkillTypeAttack && !unit.manager.Steering.IsAutoBattle(false)
                && BattleManager.GetBattleConfigValue(ConfigBattleType.AutoNormalAttack) != 0
            : isSpecial && unit.IsPlayers && BattleManager.GetBattleConfigValue(ConfigBattleType.UseSpecialByAI) == 0;
    }

    /// <summary>
    /// Only asks for the change; Leadership carries it out. The unit must be alive, operatable and
    /// not yet operated, with the battle in its Main state.
    /// </summary>
    public void TouchChangeOperation()
    {
        if (!unit.IsOperationUnit && unit.Operatable && Status.IsAlive
            && unit.manager.IsNowState(BattleManager.StateType.Main))
            unit.manager.Leadership.Request(unit);
    }
}
