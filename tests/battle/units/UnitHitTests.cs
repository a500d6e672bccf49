/*
 * Applies blows and heals to units and follows HP, state, movement and counters from there through
 * guard, break, death and resurrection. A test hands a log to the unit, often made with `Blow`,
 * `Kill` or `Fell`, and then steps the battle. `StepsTo` tells how many steps a state took to
 * come, `Course` which states were passed through. `Progress` keeps the counters that some tests
 * compare in the end.
 */
using Tessary.Battle.Log;
using static Tessary.Battle.Unit.BattleUnit;

namespace Vantrel.Tests;

/// <summary>
/// Logs go straight to `ProcLogDamage`, so their flags hold as given and no attack has to land
/// first.
/// </summary>
public sealed class UnitHitTests : UnitTest
{
    /// <summary>
    /// HP and movement are decided apart. A blow without `DirectHit`, or against super armour,
    /// takes its 10 HP but leaves the unit idle; one with `NoDamage` takes nothing but still makes
    /// it reel, unless it is also resisted.
    /// </summary>
    [Theory]
    [InlineData(LogFlag.DirectHit, ForcedMoveType.Normal, 10, UnitState.Damage)]
    [InlineData(LogFlag.None, ForcedMoveType.Normal, 10, UnitState.Idle)]
    [InlineData(LogFlag.DirectHit | LogFlag.Guarded, ForcedMoveType.Normal, 10, UnitState.Guard)]
    [InlineData(LogFlag.DirectHit | LogFlag.Miss, ForcedMoveType.Normal, 0, UnitState.Idle)]
    [InlineData(LogFlag.DirectHit | LogFlag.NoDamage, ForcedMoveType.Normal, 0, UnitState.Damage)]
    [InlineData(LogFlag.DirectHit | LogFlag.NoDamage | LogFlag.Resisted, ForcedMoveType.Normal, 0, UnitState.Idle)]
    [InlineData(LogFlag.DirectHit, ForcedMoveType.FullSuperArmor, 10, UnitState.Idle)]
    [InlineData(LogFlag.DirectHit, ForcedMoveType.HalfSuperArmor, 10, UnitState.Idle)]
    public void AHitTakesHpAndMovesAsItsFlagsSay(LogFlag flags, ForcedMoveType armor, int lost, UnitState state)
    {
        var hp = Foe.Status.GetHp();
        Foe.ForcedMove = armor;
        Foe.Blows.ProcLogDamage(Blow(10, flags) with { KnockBack = new(-6000, 0, 0) }, Hero, false);
        Rig.Step(2);
        Assert.Equal((lost, state), (hp - Foe.Status.GetHp(), Foe.nowState));
        // The knockback points to the left, and only a unit that leaves `Idle` is moved by it. A
        // guarding one is pushed too.
        Assert.Equal(state != UnitState.Idle, Foe.GetPosition().x < -3000);
        Assert.Equal(lost, Progress.TotalDamages[0]);
    }

    [Fact]
    public void AThrownUnitReelsUntilItLandsAndThenStaysDown()
    {
        // The damage time of 3 is far shorter than the flight, so the 25 to 35 steps show that
        // landing ends the reeling.
        Foe.Blows.ProcLogDamage(Blow(1) with { KnockBack = new(-2000, 15000, 0), DamageTime = 3 }, Hero, false);
        Rig.Step(2);
        Assert.InRange(StepsTo(Foe, UnitState.Idle), 25, 35);
        // Checked after each of the next 30 steps, so a second bounce would be noticed.
        Rig.AfterFrame = () => Assert.False(Foe.IsFly);
        Rig.Step(30);
    }

    [Fact]
    public void ItsFigureShakesThroughTheHitStopAndComesToRest()
    {
        Foe.Blows.ProcLogDamage(Blow(1) with { HitStop = 6 }, Hero, false);
        var step = Battle.BattleElapsedFrame;
        var rest = Foe.Rindle.Body.LocalPosition;
        Rig.Step(3);
        // The battle's own clock stands still during the hit stop while the figure goes on moving.
        Assert.Equal(step, Battle.BattleElapsedFrame);
        Assert.NotEqual(rest, Foe.Rindle.Body.LocalPosition);
        StepsTo(Foe, UnitState.Idle);
        Assert.Equal(rest, Foe.Rindle.Body.LocalPosition);
    }

    [Fact]
    public void ACounterIsFreeAndCutsTheGuardShort()
    {
        Place(Hero, -1500, 0);
        Hero.Blows.ProcLogDamage(Blow(1, LogFlag.DirectHit | LogFlag.Guarded), Foe, false);
        StepsTo(Hero, UnitState.Guard);
        Hero.Counter.Reserve(Foe, 10000, default);
        // The counter has to start before the guard would have ended by itself, and the action
        // count of 0 shows that it isn't charged as an action.
        Assert.InRange(StepsTo(Hero, UnitState.Main), 1, 12);
        Assert.Equal((true, 0), (Hero.Counter.IsRunning, Hero.Performance.ActionCount));
    }

    [Fact]
    public void AnEmptyGaugeBreaksItForItsTimeWhichTapsShorten()
    {
        Hero.Blows.ProcLogDamage(Blow(1) with { VitDamage = 9999 }, Foe, false);
        StepsTo(Hero, UnitState.Sandbag);
        var remain = Hero.Status.BreakRemain;
        // The tap is refused as an attack but takes 20 steps off the break. The wait is therefore
        // measured against the remainder read before the tap, with a few steps to spare.
        Assert.False(Hero.Commands.TouchAttackBtn());
        Assert.Equal(remain - 20, Hero.Status.BreakRemain);
        Assert.InRange(StepsTo(Hero, UnitState.Idle, 30), remain - 22, remain - 17);
        Assert.True(Hero.Status.IsMax(StatusType.Vit));
    }

    [Fact]
    public void AllEtherThatAnEnemyDropsIsTakenUp()
    {
        int Ether() => Allies.Sum(unit => unit.GetNowStatus(StatusType.Ether, true));
        var before = Ether();
        // Ether is stored in thousandths, so 10 dropped are 10000 gained by the party as a whole,
        // with a share for the friend who didn't strike.
        Foe.Blows.ProcLogDamage(Blow(1) with { Ether = 10, ActionRandSeed = 0x400000 }, Hero, false);
        Assert.Equal(before + 10000, Ether());
        Assert.True(Friend.GetNowStatus(StatusType.Ether, true) > 0);
    }

    [Fact]
    public void WhenTheOperatedUnitFallsTheNextTakesOverAndItsDeathCountsOnce()
    {
        Kill(Hero, Foe);
        StepsTo(Hero, UnitState.Dead);
        // A blow on a unit that is already dying must not count its death again.
        Hero.Blows.ProcLogDamage(Blow(5), Foe, false);
        Rig.Until(() => Hero.IsDead, 4);
        Assert.Same(Friend, Battle.OperationUnit);
        Assert.False(Hero.Owner.Active);
        Assert.Equal(1, Progress.WaveBattleInfo.GetCounter(Tessary.Data.BattleInfo.CounterID.NumDeaths));
    }

    /// <summary>It will get up again with 50 HP, in a fade of 10 steps.</summary>
    static BattleLog Fell(BattleUnit unit, BattleUnit by)
    {
        var rise = new BattleLog();
        rise.InitForHeal(0);
        rise.Value = 50;
        rise.FadeTime = 10;
        // The flag keeps the fall from being final, and the log handed over next brings the unit
        // back. One without the other isn't enough: with the flag alone the battle is lost in the
        // end.
        Kill(unit, by, LogFlag.DirectHit | LogFlag.Resurrect);
        unit.Revival.ProcLogResurrect(rise);
        return rise;
    }

    [Fact]
    public void WhoIsSentOffWhileItRisesIsSeenAndCanBeHit()
    {
        Fell(Hero, Foe);
        StepsTo(Hero, UnitState.Resurrect);
        // Half of the fade of 10 steps has passed, so the unit is still partly transparent when
        // the move takes it out of `Resurrect`.
        Rig.Step(5);
        Hero.Movement.ScriptMove(6000, 0, -1);
        Rig.Step(2);
        Assert.Equal((UnitState.Move, true, true), (Hero.nowState, Hero.Owner.Active, Hero.CanHitBullet(2, false)));
        Assert.True(Hero.Rindle.Rindle.Opacity > 0);
    }

    /// <summary>
    /// The fall comes in the middle of a break, which must be over after rising; otherwise the
    /// second blow couldn't start a new one.
    /// </summary>
    [Fact]
    public void WhoFallsInABreakCanBreakAgain()
    {
        var breaks = Blow(1) with { VitDamage = 9999 };
        Hero.Blows.ProcLogDamage(breaks, Foe, false);
        StepsTo(Hero, UnitState.Sandbag);
        Fell(Hero, Foe);
        Course(Hero);
        Hero.Blows.ProcLogDamage(breaks, Foe, false);
        StepsTo(Hero, UnitState.Sandbag);
    }

    [Fact]
    public void AnExtraBodyRisesWithItsMonster()
    {
        Foe.Party.LoadSubUnits(Foe, "903", new() { unitScale = 50 });
        // Extra bodies are loaded over several steps. They can be completed only when loading is
        // done, and looked up after that.
        Rig.Until(Foe.Party.IsCompCreateUnit);
        Foe.Party.CompletedCreateUnit(false, false);
        var body = Foe.GetSubUnit(1)!;
        body.Visibility.Show(true, forGood: true);
        Fell(Foe, Hero);
        Course(Foe);
        Assert.True(body.Owner.Active && body.CanHitBullet(2, false));
    }

    /// <summary>
    /// The blow may have pushed it, so the place is compared with the first one of the enemy
    /// formation.
    /// </summary>
    [Fact]
    public void AMonsterRisesOnItsOwnPlace()
    {
        Fell(Foe, Hero);
        StepsTo(Foe, UnitState.Resurrect);
        Rig.Step(2);
        Assert.Equal(new IntVector(AssetManager.Instance.GetEnemyFormationPosition(0)), Foe.GetPosition());
    }

    [Fact]
    public void TheGreatestDamageAndHealAreKeptByUnitWhateverItWears()
    {
        Foe.Blows.ProcLogDamage(Blow(9), Hero, false);
        var heal = new BattleLog();
        heal.InitForHeal(0);
        heal.Value = 5;
        // The heal is credited to the friend who gave it, not to the one who received it, and both
        // records use the unit's id as key.
        Hero.ProcLogRecovery(heal, Friend, force: false);
        var counted = Progress.WaveBattleInfo;
        Assert.Equal(new() { [Hero.Status.UnitID] = 9 }, counted.UnitMaxDamages);
        Assert.Equal(new() { [Friend.Status.UnitID] = 5 }, counted.UnitMaxHeals);
    }

    [Fact]
    public void WhoWalksOffInTheAirComesDown()
    {
        Foe.Blows.ProcLogDamage(Blow(1) with { KnockBack = new(0, 15000, 0) }, Hero, false);
        Rig.Until(() => Foe.IsFly);
        // Drops what was planned, so that the move begins while the unit is still in the air. Its
        // height must come down although the state is no longer that of a thrown unit.
        Foe.Intent.DropAll();
        Foe.Movement.ScriptMove(9000, 0, -1);
        StepsTo(Foe, UnitState.Idle);
        Rig.Until(() => !Foe.IsFly, 2);
    }

    [Fact]
    public void AResurrectionWaitsForTheEndOfDyingAndKeepsThePartyAlive()
    {
        // With the friend dead, nobody stands while the last one is down. The battle must still
        // not be judged, because a resurrection is pending.
        Kill(Friend, Foe);
        var rise = Fell(Hero, Foe);
        Assert.Equal([UnitState.Damage, UnitState.Dead, UnitState.Resurrect, UnitState.Wait, UnitState.Idle],
            Course(Hero));
        Assert.Equal((50, false, true), (Hero.Status.GetHp(), Battle.IsBattleJudged(), Hero.CanHitBullet(2, false)));
        Assert.Equal(50, rise.Value);
    }

    [Fact]
    public void AResurrectionThatNeverComesLosesTheBattle()
    {
        Kill(Friend, Foe);
        Kill(Hero, Foe, LogFlag.DirectHit | LogFlag.Resurrect);
        Rig.Until(() => Battle.IsNowState(BattleManager.StateType.Lose), 20);
    }

    [Fact]
    public void AKillerThatHasLeftTheFieldStruckFromWhereItsBlowLanded()
    {
        // There is no attacker to take a direction from. The blow landed at -4000, to the left of
        // the foe, so the foe turns and falls to that side.
        Foe.Blows.ProcLogDamage(Blow(9999) with { Position = new(-4000, 0, 0) }, null, false);
        Assert.Equal((DirectionType.Left, DirectionType.Left), (Foe.Death.Direction, Foe.Direction));
        Rig.Until(() => Foe.IsDead, 6);
    }
}
