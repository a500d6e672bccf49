using System.Diagnostics.CodeAnalysis;

namespace Tessary.Battle.Unit;

/// <summary>
/// A unit's answer to a blow. It is written into the log as soon as the unit stands on the ground, and what comes back
/// from there begins when the unit is free.
/// </summary>
public sealed class CounterBlow(BattleUnit unit)
{
    ProcPassiveInfo passives;
    BattleUnit? owedTo, target;
    BattleSkill? skill;
    int owedAtk, actionID;

    /// <summary>It has been written, and isn't over.</summary>
    public bool IsReserved { get; private set; }

    /// <summary>The active skill is one.</summary>
    public bool IsRunning { get; set; }

    public int Atk { get; private set; }

    /// <param name="passives">Shown when the counter begins.</param>
    /// <param name="actionID">What it answers.</param>
    public void Reserve(BattleUnit? target, int atk, in ProcPassiveInfo passives, int actionID = 0)
    {
        owedTo = target;
        owedAtk = atk;
        this.actionID = actionID;
        this.passives.CopyFrom(passives);
        Step();
    }

    /// <summary>In the air the unit keeps it until it lands.</summary>
    public void Step()
    {
        if (owedTo == null || unit.IsFly) return;
        unit.manager.LogMng.CreateCounterLog(unit, owedTo, owedAtk);
        owedTo = null;
        IsReserved = true;
    }

    public void ProcLog(BattleUnit? target, BattleSkill? skill, int atk)
    {
        this.target = target;
        this.skill = skill;
        Atk = atk;
    }

    /// <summary>Hands over the one that can begin.</summary>
    public bool Take([NotNullWhen(true)] out BattleSkill? skill, [NotNullWhen(true)] out BattleUnit? target)
    {
        skill = this.skill;
        target = this.target;
        if (skill is null || target == null) return false;
        unit.FiredPassives.Add(passives.Ids, actionID);
        Drop();
        return true;
    }

    public void Cancel()
    {
        owedTo = null;
        IsReserved = false;
    }

    /// <summary>Forgets the one that came from the log.</summary>
    public void Drop()
    {
        skill = null;
        target = null;
    }

    public void End()
    {
        IsReserved = IsRunning = false;
        Drop();
    }
}
