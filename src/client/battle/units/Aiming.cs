namespace Tessary.Battle.Unit;

/// <summary>Whom a unit aims at, and whom it will turn to next.</summary>
public sealed class Aiming(BattleUnit unit)
{
    /// <summary>A steered unit that gets further from its target takes the nearest one instead.</summary>
    const int TargetKeepDistance = 5000;

    /// <summary>Chosen while a skill runs, and taken when it ends.</summary>
    public BattleUnit? NextTargetUnit { get; private set; }

    /// <summary>The opponent that its script knows as "targetUnit".</summary>
    public BattleUnit? LockedTarget { get; private set; }

    BattleUnit? chosenTarget;

    public BattleUnit? TargetUnit { get; private set; }
    public BattleUnit? LastOpponentTargetUnit { get; private set; }
    public BattleUnit? LastAllyTargetUnit { get; private set; }

    /// <summary>
    /// Whom the player has told it to fight: after each skill it turns to that one again, until it falls or leaves, or
    /// another is chosen.
    /// </summary>
    public BattleUnit? ChosenTarget => chosenTarget != null && chosenTarget.Stands ? chosenTarget : null;

    /// <summary>The phase is over.</summary>
    public void Forget() => LockedTarget = LastOpponentTargetUnit = LastAllyTargetUnit = null;

    /// <summary>It and its sub-units aim at nobody.</summary>
    public void Clear()
    {
        ChooseTarget(null);
        SetTargetUnit(null);
        foreach (var sub in unit.SubUnits) sub.Aim.Clear();
    }

    public BattleUnit? GetOpponentTargetUnit() => NextTargetUnit != null ? NextTargetUnit : LastOpponentTargetUnit;

    /// <summary>Aiming at an ally keeps the lock on the last opponent.</summary>
    public void SetTargetUnit(BattleUnit? target)
    {
        NextTargetUnit = null;
        if (target == null)
        {
            if (TargetUnit == LastOpponentTargetUnit) LastOpponentTargetUnit = null;
        }
        else if (target.PartyType == unit.PartyType)
        {
            LastAllyTargetUnit = target;
        }
        else
        {
            LastOpponentTargetUnit = target;
        }
        TargetUnit = target;
        if (LockedTarget != LastOpponentTargetUnit) SetLockedTarget(LastOpponentTargetUnit);
    }

    /// <summary>A running skill keeps its target.</summary>
    public void SetNextTargetUnit(BattleUnit? target)
    {
        if (unit.nowState != BattleUnit.UnitState.Main)
        {
            SetTargetUnit(target);
            return;
        }
        NextTargetUnit = target;
        if (target != null && target.PartyType != unit.PartyType && target != LockedTarget) SetLockedTarget(target);
    }

    public void ChooseTarget(BattleUnit? target)
    {
        chosenTarget = target;
        unit.Mind.Tell("chosenUnit", target);
        SetNextTargetUnit(target);
    }

    public void SetLockedTarget(BattleUnit? target)
    {
        LockedTarget = target;
        unit.Mind.Tell("targetUnit", target);
    }

    public void SetDefaultTarget() => ReselectTarget(TargetSide.Opponent, TargetCond.Alives);

    /// <summary>Takes the chosen opponent, or the nearest unit that fits; without one it has no target.</summary>
    public bool ReselectTarget(TargetSide side, TargetCond cond)
    {
        var party = side == TargetSide.Opponent ? unit.GetOpponentParty() : unit.Party;
        var chosen = side == TargetSide.Opponent && cond == TargetCond.Alives ? ChosenTarget : null;
        SetTargetUnit(chosen != null
            ? chosen
            : BattleUtils.GetNearUnit(unit, cond, true, party.UnitList) as BattleUnit);
        return TargetUnit != null;
    }

    /// <summary>Somebody is there whom the skill is for.</summary>
    public bool HasTargetFor(BattleSkill skill)
    {
        var party = (TargetSide)skill.Mst.TargetSide == TargetSide.Opponent ? unit.GetOpponentParty() : unit.Party;
        return BattleUtils.GetNearUnit(unit, (TargetCond)skill.Mst.TargetCond, true, party.UnitList) != null;
    }

    /// <summary>
    /// Keeps a target that is alive or dead as the skill wants it, whatever its side; else finds one.
    /// </summary>
    public bool ConfirmSkillTarget(BattleSkill? skill)
    {
        if (skill == null) return false;
        var cond = (TargetCond)skill.Mst.TargetCond;
        if (TargetUnit != null && TargetUnit.Presence.IsOnField
            && (cond == TargetCond.Both || TargetUnit.IsAlive() == (cond == TargetCond.Alives)))
            return true;
        return ReselectTarget((TargetSide)skill.Mst.TargetSide, cond);
    }

    /// <summary>
    /// A tap names nobody: help goes to whoever of the own side has the least of its HP, all else to the opponent.
    /// </summary>
    public BattleUnit? TargetOfTap(SkillMst skill)
    {
        var target = NextTargetUnit != null ? NextTargetUnit : TargetUnit;
        if ((TargetCond)skill.TargetCond != TargetCond.Alives) return target;
        return (TargetSide)skill.TargetSide switch
        {
            TargetSide.Own => unit,
            TargetSide.Ally => unit.Party.UnitList.Where(static ally => ally.Stands)
                .MinBy(static ally => ally.Status.GetStatusRatio(StatusType.Hp)),
            _ when target != null && target.PartyType == unit.PartyType =>
                BattleUtils.GetNearUnit(unit, TargetCond.Alives, false, unit.GetOpponentParty().UnitList),
            _ => target,
        };
    }

    /// <summary>After a skill on an ally, it turns to its last opponent again.</summary>
    public void CorrectSkillTarget()
    {
        if (ChosenTarget is { Exists: true } chosen) SetTargetUnit(chosen);
        else if (TargetUnit != null && TargetUnit.PartyType == unit.PartyType) SetTargetUnit(LastOpponentTargetUnit);
    }

    public void CheckNearTarget()
    {
        if (TargetUnit != null && TargetUnit.IsAlive() && TargetUnit != ChosenTarget
            && (TargetUnit.position - unit.position).magnitude > TargetKeepDistance)
            SetDefaultTarget();
    }
}
