namespace Tessary.Battle.Unit;

public abstract partial class BattleUnit
{
    /// <summary>Where the target's body was when the skill began.</summary>
    public struct CacheTarget
    {
        public Vector3 Top;
        public Vector3 Center;
        public Vector3 Bottom;
    }

    /// <summary>A steered unit that gets further from its target takes the nearest one instead.</summary>
    const int TargetKeepDistance = 5000;

    /// <summary>Chosen while a skill runs, and taken when it ends.</summary>
    public BattleUnit? NextTargetUnit;

    /// <summary>The opponent that its script knows as "targetUnit".</summary>
    public BattleUnit? LockedTarget;

    public CacheTarget TargetCache;

    BattleUnit? chosenTarget;

    public BattleUnit? TargetUnit { get; private set; }
    public BattleUnit? LastOpponentTargetUnit { get; set; }
    public BattleUnit? LastAllyTargetUnit { get; set; }

    /// <summary>
    /// Whom the player has told it to fight: after each skill it turns to that one again, until it falls or leaves, or
    /// another is chosen.
    /// </summary>
    public BattleUnit? ChosenTarget => chosenTarget != null && chosenTarget.Stands ? chosenTarget : null;

    public BattleUnit TargetOrSelf => TargetUnit != null ? TargetUnit : this;

    public CacheTarget GetTargetCache() => TargetCache;
    public BattleUnit? GetOpponentTargetUnit() => NextTargetUnit != null ? NextTargetUnit : LastOpponentTargetUnit;

    /// <summary>Aiming at an ally keeps the lock on the last opponent.</summary>
    public virtual void SetTargetUnit(BattleUnit? unit, bool noChangeAI = false)
    {
        NextTargetUnit = null;
        if (unit == null)
        {
            if (TargetUnit == LastOpponentTargetUnit) LastOpponentTargetUnit = null;
        }
        else if (unit.PartyType == PartyType)
        {
            LastAllyTargetUnit = unit;
        }
        else
        {
            LastOpponentTargetUnit = unit;
        }
        TargetUnit = unit;
        if (LockedTarget != LastOpponentTargetUnit) SetLockedTarget(LastOpponentTargetUnit, noChangeAI);
    }

    /// <summary>A running skill keeps its target.</summary>
    public virtual void SetNextTargetUnit(BattleUnit? unit)
    {
        if (nowState != UnitState.Main)
        {
            SetTargetUnit(unit);
            return;
        }
        NextTargetUnit = unit;
        if (unit != null && unit.PartyType != PartyType && unit != LockedTarget) SetLockedTarget(unit, false);
    }

    public void ChooseTarget(BattleUnit? unit)
    {
        chosenTarget = unit;
        if (luaExecuter != null) luaExecuter.SetValue("chosenUnit", unit != null ? unit.GetUniqueID() : 0);
        SetNextTargetUnit(unit);
    }

    public void SetLockedTarget(BattleUnit? unit, bool noChangeAI)
    {
        LockedTarget = unit;
        if (!noChangeAI && luaExecuter != null)
            luaExecuter.SetValue("targetUnit", unit != null ? unit.GetUniqueID() : 0);
    }

    public void SetDefaultTarget() => ReselectTarget(TargetSide.Opponent, TargetCond.Alives);

    /// <summary>Takes the chosen opponent, or the nearest unit that fits; without one it has no target.</summary>
    public bool ReselectTarget(TargetSide side, TargetCond cond)
    {
        var party = side == TargetSide.Opponent ? GetOpponentParty() : Party;
        var chosen = side == TargetSide.Opponent && cond == TargetCond.Alives ? ChosenTarget : null;
        SetTargetUnit(chosen != null
            ? chosen
            : BattleUtils.GetNearUnit(this, cond, true, party.UnitList) as BattleUnit);
        return TargetUnit != null;
    }

    /// <summary>Somebody is there whom the skill is for.</summary>
    public bool HasTargetFor(BattleSkill skill)
    {
        var party = (TargetSide)skill.Mst.TargetSide == TargetSide.Opponent ? GetOpponentParty() : Party;
        return BattleUtils.GetNearUnit(this, (TargetCond)skill.Mst.TargetCond, true, party.UnitList) != null;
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
    BattleUnit? TargetOfTap(SkillMst skill)
    {
        var target = NextTargetUnit != null ? NextTargetUnit : TargetUnit;
        if ((TargetCond)skill.TargetCond != TargetCond.Alives) return target;
        return (TargetSide)skill.TargetSide switch
        {
            TargetSide.Own => this,
            TargetSide.Ally => Party.UnitList.Where(static unit => unit.Stands)
                .MinBy(static unit => unit.Status.GetStatusRatio(StatusType.Hp)),
            _ when target != null && target.PartyType == PartyType =>
                BattleUtils.GetNearUnit(this, TargetCond.Alives, false, GetOpponentParty().UnitList),
            _ => target,
        };
    }

    /// <summary>After a skill on an ally, it turns to its last opponent again.</summary>
    void CorrectSkillTarget()
    {
        if (ChosenTarget is { Exists: true } chosen) SetTargetUnit(chosen);
        else if (TargetUnit != null && TargetUnit.PartyType == PartyType) SetTargetUnit(LastOpponentTargetUnit);
    }

    void CheckNearTarget()
    {
        if (TargetUnit != null && TargetUnit.IsAlive() && TargetUnit != ChosenTarget
            && (TargetUnit.position - position).magnitude > TargetKeepDistance)
            SetDefaultTarget();
    }
}
