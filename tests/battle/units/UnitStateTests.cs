/*
 * Drives units of a small battle through orders, taps, blows and entrances, and checks which
 * states they pass through and what that costs them. A tap or order is issued first, then the rig
 * steps the battle until the unit reaches a state, because little happens before a step is taken.
 * StepsTo waits for one state, while Course collects the whole sequence up to the next Idle. The
 * units come from the UnitTest constructor, which leaves them idle, placed, and with Hero aiming
 * at Foe.
 */
using Tessary.Battle.Log;
using static Tessary.Battle.Unit.BattleUnit;

namespace Vantrel.Tests;

public sealed class UnitStateTests : UnitTest
{
    /// <summary>
    /// Guard does not displace a reserved Wait, Damage does, and Sandbag withstands Damage. What
    /// holds the unit can also replace the outcome: a broken unit gets Sandbag instead of Wait, and
    /// a pull turns that into Constraint, yet a reserved Damage gets past a pull.
    /// </summary>
    [Theory]
    [InlineData(UnitState.Wait, UnitState.Guard, "", UnitState.Wait)]
    [InlineData(UnitState.Wait, UnitState.Damage, "", UnitState.Damage)]
    [InlineData(UnitState.Sandbag, UnitState.Damage, "", UnitState.Sandbag)]
    [InlineData(UnitState.Main, UnitState.None, "", UnitState.Idle)]
    [InlineData(UnitState.Wait, UnitState.None, "broken", UnitState.Sandbag)]
    [InlineData(UnitState.Wait, UnitState.None, "broken, pulled", UnitState.Constraint)]
    [InlineData(UnitState.Damage, UnitState.None, "pulled", UnitState.Damage)]
    public void OfTwoReservationsOneIsEntered(UnitState first, UnitState second, string holds, UnitState entered)
    {
        // The conditions are matched as substrings, so "broken, pulled" sets up both.
        if (holds.Contains("broken")) Foe.Break.Enter();
        if (holds.Contains("pulled")) Foe.Holds.ProcLogAttract(2, Hero, new() { len = 9 }, null, default);
        // Empties the slot, so that nothing reserved by the setup above competes with the two
        // reservations below.
        Foe.nextState = UnitState.None;
        Foe.ReserveNextState(first);
        Foe.ReserveNextState(second);
        // Resolves the reservation directly instead of stepping the rig, so nothing else in the
        // battle can alter the result.
        Foe.ChangeState();
        Assert.Equal(entered, Foe.nowState);
    }

    [Fact]
    public void ATapIsAnsweredInTheNextStepAndEndsInAHit()
    {
        var hp = Foe.Status.GetHp();
        Assert.True(Hero.Commands.TouchAttackBtn());
        Rig.Step();
        // One step turns the tap into a reservation; nowState follows later, which is why Course
        // can still record Access as its first entry.
        Assert.Equal(UnitState.Access, Hero.nextState);
        Assert.Equal([UnitState.Access, UnitState.Main, UnitState.Wait, UnitState.Idle], Course(Hero));
        Assert.True(Foe.Status.GetHp() < hp);
    }

    [Fact]
    public void ItHoldsThePoseOfItsBlowForAMoment()
    {
        Hero.Commands.TouchAttackBtn();
        Course(Hero);
        // Course returns at the first Idle, so these steps are counted from there: after 10 the
        // attack pose is still up, after 70 it has given way.
        Rig.Step(10);
        Assert.Equal("atk", Hero.Rindle.Rindle.GetCurrentAnimName());
        Rig.Step(60);
        Assert.Equal("idle_left", Hero.Rindle.Rindle.GetCurrentAnimName());
    }

    [Fact]
    public void ASkillTappedInTheOpenWindowChainsAndIsPaidOnce()
    {
        var first = Hero.Status.SkillList[0];
        var second = Hero.Status.SkillList[1];
        // Both skills are filled first, so neither refusal below can be due to missing charges.
        first.RecoveryFull();
        second.RecoveryFull();
        var charges = second.Sp.ValueNormalized;
        Hero.Commands.TouchSkillBtn(0);
        StepsTo(Hero, UnitState.Main);
        // The first skill is already in Main here, but its window is not open, so skill and attack
        // taps are both turned down.
        Assert.False(Hero.Commands.TouchSkillBtn(1));
        Assert.False(Hero.Commands.TouchAttackBtn());

        // GroundCancelReceptionTime reaches zero or more once the window is open.
        Rig.Until(() => Hero.Performance.GroundCancelReceptionTime >= 0);
        Assert.True(Hero.Commands.TouchSkillBtn(1));
        // Main alone would prove nothing, since the first skill is in Main too; the active skill
        // and the count of two tell them apart.
        Rig.Until(() => Hero.nowState == UnitState.Main && Hero.GetActiveSkill() == second
            && Hero.Performance.NumSkillUsed == 2);
        // Two skills in a row make one link, hence 1 and not 2.
        Assert.Equal(1, Hero.Status.MaxChainCount);
        // The tolerance of 0.01 is far below one charge, so paying twice or not at all would fail.
        Assert.Equal(charges - 1, second.Sp.ValueNormalized, 0.01f);
    }

    [Fact]
    public void ASkillThatNobodyNeedsIsRefusedAndHoldsNobodyUp()
    {
        var skill = Hero.Status.SkillList[0];
        // The changes go to a clone, so other holders of the same master data keep their values.
        skill.Mst = skill.Mst.Clone();
        skill.Mst.TargetSide = (int)TargetSide.Ally;
        // Both allies are alive, so a skill meant for dead allies finds nobody to act on.
        skill.Mst.TargetCond = (int)TargetCond.Deads;
        skill.RecoveryFull();
        Battle.OnTouchSkill(0);
        Rig.Step(5);
        Assert.Equal(Foe, Hero.TargetUnit);
        // The attack has to run its full course; a refused skill that was still pending would hold
        // it up or change it.
        Battle.OnTouchAttack();
        Assert.Equal([UnitState.Access, UnitState.Main, UnitState.Wait, UnitState.Idle], Course(Hero));
    }

    [Theory]
    [InlineData(BadStatusType.Freeze, 0)]
    [InlineData(BadStatusType.Paralysis, 0)]
    [InlineData(BadStatusType.Freeze, SpecialButton)]
    public void ATapWaitsUntilItsUnitCanActAgain(BadStatusType status, int button)
    {
        Hero.Status.SkillList[0].RecoveryFull();
        // Half of the maximum is ample and leaves room for adding to an existing amount without
        // overflowing an int.
        Hero.AddEther(int.MaxValue / 2, 0);
        Foe.Status.AddHp(10000);
        Battle.OnTouchAttack();
        StepsTo(Hero, UnitState.Main);
        // Three steps into Main the attack is still running, so the tap cannot be carried out at
        // once and has to be kept.
        Rig.Step(3);
        if (button == SpecialButton) Battle.OnTouchSpecialBtn();
        else Battle.OnTouchSkill(button);
        // The status is set after the tap, so it catches a command that is already waiting.
        Hero.SetBadStatus(status, 200);
        var used = Hero.Performance.NumSkillUsed;
        Rig.Until(() =>
        {
            // Checked at each poll: the count of used skills may rise only when the status is
            // gone, and that rise also ends the wait.
            Assert.True(Hero.Performance.NumSkillUsed == used || !Hero.Status.IsBadStatus(status));
            return Hero.Performance.NumSkillUsed > used;
        });
    }

    [Fact]
    public void AFreeSkillCostsNothing()
    {
        var skill = Hero.Status.SkillList[0];
        skill.RecoveryFull();
        var charges = skill.Sp.ValueNormalized;
        Order(Hero, skill, Foe, free: true);
        StepsTo(Hero, UnitState.Main);
        // Compared in Main, the state in which a paid skill has already been charged, and without
        // any tolerance.
        Assert.Equal(charges, skill.Sp.ValueNormalized);
    }

    [Fact]
    public void ATargetChosenDuringASkillIsTakenWhenItEnds()
    {
        Hero.Commands.TouchAttackBtn();
        StepsTo(Hero, UnitState.Main);
        // During Main the choice is merely stored; TargetUnit switches by the time the unit is
        // idle again.
        Hero.Aim.SetNextTargetUnit(OtherFoe);
        Assert.Same(Foe, Hero.TargetUnit);
        StepsTo(Hero, UnitState.Idle);
        Assert.Same(OtherFoe, Hero.TargetUnit);
    }

    [Fact]
    public void AMagicIsCastThenPaidAndTurnsBackToTheOpponent()
    {
        var magic = Friend.Status.MagicList[0];
        var mp = Friend.Status.GetMp();
        Order(Friend, magic, Foe);
        StepsTo(Friend, UnitState.Standby);
        // Standby is the cast itself, and nothing has been paid yet; the cost is gone once Main is
        // reached.
        Assert.Equal(mp, Friend.Status.GetMp());
        // StepsTo returns the number of steps waited, so this bounds the length of the cast.
        Assert.InRange(StepsTo(Friend, UnitState.Main), 30, 200);
        Assert.Equal(mp - magic.CurrentCost, Friend.Status.GetMp());
    }

    [Theory]
    [InlineData("cancel")]
    [InlineData("blow")]
    [InlineData("paralysis")]
    public void ACastThatIsCutShortCostsNothingAndNeverComes(string by)
    {
        var mp = Friend.Status.GetMp();
        Order(Friend, Friend.Status.MagicList[0], Foe);
        StepsTo(Friend, UnitState.Standby);
        Rig.Step(5);
        // Three ways to break a cast: calling it off, a blow of 1 damage, and a paralysis.
        if (by == "cancel") Friend.Intent.CancelMagic();
        else if (by == "blow") Friend.Blows.ProcLogDamage(Blow(1), Foe, false);
        else Friend.SetBadStatus(BadStatusType.Paralysis, 10);
        // 240 steps exceed the 200 that a cast of this magic may take at most, so one that had
        // survived would show up in the count or the MP.
        Rig.Step(240);
        Assert.Equal((UnitState.Idle, 0, mp),
            (Friend.nowState, Friend.Performance.NumSkillUsed, Friend.Status.GetMp()));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMagicThatWaitsForItsTurnGoesWithABlow(bool kills)
    {
        Order(Friend, Friend.Status.NormalAttack!, Foe);
        StepsTo(Friend, UnitState.Main);
        // The attack is in Main, so the magic cannot start and stays reserved.
        Friend.ReservedMagic.ProcLog(Foe, Friend.Status.MagicList[0], Battle.TimeLineMng.GetNewPUID(), 1);
        if (kills) Kill(Friend, Foe);
        else Friend.Blows.ProcLogDamage(Blow(1), Foe, false);
        // No step is taken after the blow, so the reservation must be dropped while the blow is
        // being processed.
        Assert.False(Friend.Intent.IsMagicComing);
    }

    [Fact]
    public void WhatFollowsAMagicThatWasCalledOffIsShown()
    {
        Friend.Movement.ScriptMove(-6000, 0, -1);
        StepsTo(Friend, UnitState.Move);
        // The walk keeps the unit busy, so the magic is still waiting when Cancel calls it off.
        Friend.ReservedMagic.ProcLog(Foe, Friend.Status.MagicList[0], Battle.TimeLineMng.GetNewPUID(), 1);
        Friend.Intent.Cancel(UnitState.Idle);
        Order(Friend, Friend.Status.NormalAttack!, Foe);
        // Coming must name the new attack; a leftover of the cancelled magic would appear here
        // instead.
        Assert.Equal(Friend.Status.NormalAttack, Friend.Intent.Coming);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASpecialStrikesOnceWhetherItIsCastOrNot(bool isCast)
    {
        var special = Hero.Status.SpecialSkill!;
        special.Mst = special.Mst.Clone();
        // Borrowing the Standby of a magic gives the special a cast; otherwise it keeps its own
        // value.
        if (isCast) special.Mst.Standby = Friend.Status.MagicList[0].Mst.Standby;
        Hero.AddEther(int.MaxValue / 2, 0);
        Assert.True(Hero.Commands.TouchSpecial());
        StepsTo(Hero, UnitState.Main);
        var runs = new HashSet<int>();
        Rig.Until(() =>
        {
            // The set holds ids of timeline runs, so one run seen over many steps counts once and
            // a second run would make it two.
            if (Hero.Performance.Timeline is { } run) runs.Add(run.puid);
            return Hero.nowState == UnitState.Idle;
        }, 30);
        Assert.Equal((1, 1, false), (runs.Count, Hero.Performance.NumSkillUsed, Battle.Specials.IsPlaying));
    }

    [Fact]
    public void ASpecialThatOvertakesAMagicStrikes()
    {
        Hero.AddEther(int.MaxValue / 2, 0);
        Hero.ReservedMagic.ProcLog(Foe, Friend.Status.MagicList[0], Battle.TimeLineMng.GetNewPUID(), 1);
        // Stops when Standby is reserved but not yet entered, which is the moment at which the
        // special has to overtake the magic.
        Rig.Until(() => Hero.nextState == UnitState.Standby, 1);
        Order(Hero, Hero.Status.SpecialSkill!, Foe);
        StepsTo(Hero, UnitState.Main);
        StepsTo(Hero, UnitState.Idle, 30);
        Assert.Equal((1, false), (Hero.Performance.NumSkillUsed, Battle.Specials.IsPlaying));
    }

    [Fact]
    public void ASpecialIsNotTakenBackWithAMagic()
    {
        Hero.AddEther(int.MaxValue / 2, 0);
        Hero.Commands.TouchSpecial();
        StepsTo(Hero, UnitState.Main);
        // Cancelling a cast while the special is in Main must leave it alone, so it still counts
        // as used.
        Battle.OnTouchCancelCast();
        StepsTo(Hero, UnitState.Idle, 30);
        Assert.Equal(1, Hero.Performance.NumSkillUsed);
    }

    [Fact]
    public void ASkillWithoutATimelineLeavesItsUnitIdle()
    {
        var mst = Hero.Status.NormalAttack!.Mst.Clone();
        // No timeline exists for this id, so Main has nothing to play and leads to Idle without
        // the Wait of an ordinary attack.
        mst.SkillId = 99999;
        Order(Hero, new(mst, 1, 0), Foe);
        Assert.Equal([UnitState.Access, UnitState.Main, UnitState.Idle], Course(Hero));
    }

    [Fact]
    public void AUnitThatIsToldToLeaveInTheMiddleOfASkillStillLeaves()
    {
        Order(Friend, Friend.Status.NormalAttack!, Foe);
        // Friend looks the unit up by index on each use, so a local keeps hold of this unit after
        // it has left.
        var friend = Friend;
        var left = 0;
        friend.Entrance.Disappear(AppearType.Run, -120, _ => left++);
        Rig.Step(20);
        friend.Blows.ProcLogDamage(Blow(1), Foe, false);
        Rig.Step(300);
        // The callback must have run exactly once, although a blow landed during the exit.
        Assert.Equal((1, false, UnitState.None), (left, friend.IsExist, friend.nowState));
    }

    [Theory]
    [InlineData(AppearType.Quick, false)]
    [InlineData(AppearType.Fade, false)]
    [InlineData(AppearType.Run, false)]
    [InlineData(AppearType.Run, true)]
    [InlineData(AppearType.Jump, false)]
    [InlineData(AppearType.Jump, true)]
    [InlineData(AppearType.Enemy, true)]
    [InlineData(AppearType.Summon, false)]
    public void EveryEntranceEndsInItsPlaceAndSize(AppearType type, bool skipped)
    {
        // Taken before the entrance, which may move, scale or fade the unit on its way in.
        var place = Foe.GetPosition();
        var scale = Foe.Trans.LocalScale;
        Foe.Entrance.Appear(type, 40);
        // Skipping shortens the entrance but does not bypass its state: Course still has to see
        // Appear before Idle.
        if (skipped) Foe.Entrance.SkipToEnd();
        Assert.Equal([UnitState.Appear, UnitState.Idle], Course(Foe));
        Assert.Equal((place, scale), (Foe.GetPosition(), Foe.Trans.LocalScale));
        Assert.Equal(1, Foe.Rindle.Rindle.Opacity);
    }

    [Fact]
    public void BlowsTakenOnTheWayInStay()
    {
        var hp = Foe.Status.GetHp();
        Foe.Entrance.Appear(AppearType.Enemy, 0);
        Rig.Step(60);
        Foe.Blows.ProcLogDamage(Blow(10), Hero, false);
        StepsTo(Foe, UnitState.Idle);
        // Finishing the entrance must not restore the hit points from before it.
        Assert.Equal(hp - 10, Foe.Status.GetHp());
    }

    [Fact]
    public void TwoTimeStopsHoldAUnitUntilBothAreOver()
    {
        Foe.Movement.ScriptMove(-6000, 0, -1);
        Rig.Step(5);
        Foe.Holds.SetBlock(2, true);
        Foe.Holds.SetBlock(4, true);
        var place = Foe.GetPosition();
        // Blocks are kept by number, so releasing 2 leaves 4 in force: the unit stays put and
        // hidden, though it still exists.
        Foe.Holds.ResetBlock(2);
        Rig.Step(30);
        Assert.Equal((place, true, true), (Foe.GetPosition(), Foe.HideFlg, Foe.IsExist));
        Foe.Holds.ResetBlock(4);
        StepsTo(Foe, UnitState.Idle);
        Assert.True(Foe.Owner.Active);
        // The interrupted walk resumes and ends within 100 of its goal of -6000.
        Assert.InRange(Foe.GetPosition().x, -6100, -5900);
    }
}
