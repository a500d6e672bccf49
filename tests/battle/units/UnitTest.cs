/*
 * Sets up a battle of two allies against two enemies, and supplies the helpers with which unit
 * tests give orders, deal blows and wait. The constructor starts the sparring, lets everybody
 * become idle, and then puts the units at fixed positions that expected values rely on. Hero,
 * Friend, Foe and OtherFoe are looked up by index on each use, so they can mean another unit after
 * one has been removed.
 */
using Tessary.Battle.Data;
using Tessary.Battle.Log;
using static Tessary.Battle.Unit.BattleUnit;

namespace Vantrel.Tests;

/// <summary>Ren, who is operated, and Hina face two kettles. Nobody acts unless told to.</summary>
public abstract class UnitTest : BattleTest
{
    protected UnitTest()
    {
        Spar([new(Ren), new(Hina, Magic: [Ember])], Kettle, Kettle);
        // Positions are set after everyone is idle, so that an entrance still running cannot
        // overwrite them.
        Rig.Until(() => Allies.Concat(Enemies).All(unit => unit.nowState == UnitState.Idle));
        Place(Hero, 3000, 0);
        Place(Friend, 8000, 3000);
        Place(Foe, -3000, 0);
        Place(OtherFoe, -8000, 3000);
        Hero.Aim.SetTargetUnit(Foe);
    }

    protected const int Ember = 20101;

    protected static BattleUnit Hero => Allies[0];
    protected static BattleUnit Friend => Allies[1];
    protected static BattleUnit Foe => Enemies[0];
    protected static BattleUnit OtherFoe => Enemies[1];

    protected static void Place(BattleUnit unit, int x, int z) => unit.SetPosition(new IntVector(x, 0, z));

    /// <summary>A hit that makes its victim reel for 20 steps.</summary>
    protected static BattleLog Blow(int damage, LogFlag flags = LogFlag.DirectHit)
    {
        var log = new BattleLog { flag = flags };
        log.InitForDamage(1, 1);
        log.Value = damage;
        log.DamageTime = 20;
        return log;
    }

    /// <summary>
    /// The damage equals the hit points left at this moment, so the blow is just enough.
    /// </summary>
    protected static void Kill(BattleUnit victim, BattleUnit by, LogFlag flags = LogFlag.DirectHit) =>
        victim.Blows.ProcLogDamage(Blow(victim.Status.GetHp(), flags), by, false);

    protected static void Order(BattleUnit unit, BattleSkill skill, BattleUnit target, bool free = false) =>
        unit.Intent.LogApplyActionDecision(target, skill, Battle.TimeLineMng.GetNewPUID(), 1, free);

    /// <summary>The steps until it is in that state.</summary>
    protected static int StepsTo(BattleUnit unit, UnitState state, float seconds = 10)
    {
        // Starts at -1 because the condition counts before it compares: a unit already in the
        // state at the first check gives 0.
        var steps = -1;
        Rig.Until(() => ++steps >= 0 && unit.nowState == state, seconds);
        return steps;
    }

    /// <summary>The states that it goes through until it is idle again.</summary>
    protected static List<UnitState> Course(BattleUnit unit, Action? eachStep = null)
    {
        List<UnitState> states = [];
        Rig.Until(() =>
        {
            eachStep?.Invoke();
            // An empty list counts as Idle, so the idle time before the first change is not
            // recorded: Idle, Access, Access, Idle gives [Access, Idle].
            if (unit.nowState != states.LastOrDefault(UnitState.Idle)) states.Add(unit.nowState);
            return states is [.., UnitState.Idle];
        }, 30);
        return states;
    }
}
