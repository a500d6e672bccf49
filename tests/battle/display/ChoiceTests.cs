/*
 * Plays the target and unit choices by touch and checks what is led or aimed at afterwards. Begin
 * starts a fight in which the units act and are healed after each frame; Stand, from the base
 * class, is used where nobody should act. Open waits until the led unit may choose, taps the
 * button and lets the choice settle, after which a test steps through it with Choice or with raw
 * touches. A finished choice shows as a return to the Main state.
 */
using Tessary.Battle.UI;
using static Tessary.Battle.BattleManager;

namespace Vantrel.Tests;

/// <summary>The choice of a target, or of whom to lead, by hand.</summary>
public sealed class ChoiceTests : DisplayTest
{
    /// <summary>
    /// Looked up at each use, so it follows a change of lead; a test that needs the earlier unit
    /// keeps it in a local.
    /// </summary>
    static BattleUnit Led => Battle.OperationUnit!;
    static BtlUnitSelect Choice => Display.targetGroup!.UnitSelect;

    static void Begin(int seed = 1)
    {
        Rig.Begin(new()
        {
            Party = [new(Gou, 5, Magic: [Ember]), new(Ren, 5), new(Hina, 5)], Waves = [[Brolly, Scarecrow, Brolly]],
            Seed = seed, Auto = false,
        });
        // Healing after each frame lets the fight run as long as a test needs without anyone
        // wearing down.
        Rig.AfterFrame = static () =>
        {
            foreach (var unit in Battle.AllUnits) unit.AddHp(short.MaxValue);
        };
        Rig.Step(2 * Second);
    }

    static void Tap(StateType choice) =>
        Play.Tap(choice == StateType.TargetSelect ? Panel.targetSelectBtn.Owner : Panel.unitSelectBtn.Owner);

    /// <summary>
    /// The wait comes first because the led unit doesn't allow a choice in all its states. The
    /// second at the end lets the opening finish before a test touches anything.
    /// </summary>
    static void Open(StateType choice = StateType.TargetSelect)
    {
        Rig.Until(static () => Led.IsTargetSelectState(), seconds: 5);
        Tap(choice);
        Rig.Until(() => Battle.IsNowState(choice), seconds: 1);
        Rig.Step(Second);
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, false)]
    [InlineData(1, true)]
    [InlineData(2, true)]
    [InlineData(3, true)]
    public void AUnitKeepsTheTargetThatThePlayerChose(int seed, bool whileAnotherIsLed)
    {
        Begin(seed);
        var unit = Led;
        // A foe other than the present target, so that keeping it can't be mistaken for never
        // having changed.
        var chosen = Enemies.Last(static foe => foe != Led.Aim.GetOpponentTargetUnit());
        Open();
        while (Choice.GetCurrentUnit() != chosen) Choice.SelectNext();
        Choice.SelectCurrent();
        Rig.Until(static () => Battle.IsNowState(StateType.Main));
        if (whileAnotherIsLed)
        {
            // Hands the lead to another ally, after which the unit must still hold the target that
            // was chosen for it.
            Battle.Leadership.Request(Allies.First(ally => ally != unit));
            Rig.Until(() => Led != unit, seconds: 1);
        }
        // Compared after the 20 seconds: a unit that used no skill would have kept its target
        // without being tested.
        var used = unit.Performance.NumSkillUsed;
        for (var i = 0; i < 20 * Second; i++)
        {
            Rig.Step();
            Assert.Same(chosen, unit.Aim.GetOpponentTargetUnit());
        }
        Assert.NotEqual(used, unit.Performance.NumSkillUsed);

        // With the healing hook still in place the foe would get its HP back after the next frame.
        Rig.AfterFrame = null;
        chosen.DecHp(chosen.Status.GetHp(), saveLife: false);
        // Whoever isn't led chooses when it has its turn.
        Rig.Until(() => unit.Aim.GetOpponentTargetUnit() is { Exists: true } next && next != chosen, seconds: 15);
    }

    [Theory]
    [InlineData(StateType.TargetSelect)]
    [InlineData(StateType.UnitSelect)]
    public void AChoiceOpensWhenTheLedUnitHasReeled(StateType choice)
    {
        Begin();
        // The tap comes while the unit reels, so the request has to be remembered until the choice
        // can open.
        Led.ReserveNextState(BattleUnit.UnitState.Damage);
        Rig.Until(static () => Led.nowState == BattleUnit.UnitState.Damage, seconds: 1);
        Tap(choice);
        Rig.Until(() => Battle.IsNowState(choice), seconds: 5);
        Rig.Step(Second);
        Choice.SelectCurrent();
        Rig.Step(Second);
        Assert.True(Battle.IsNowState(StateType.Main));
    }

    [Fact]
    public void WhoIsLedByAPortraitNeedsNoChoiceAnyMore()
    {
        Stand();
        var stick = Aim.CenterOf(Panel.attackBtn.Owner);
        // The first finger holds the stick throughout, while the second asks for the choice and
        // then picks a portrait before it opens.
        Play.Land(stick);
        Play.Move(stick, stick + new Vector2(50, 0), 5);
        Play.Tap(Aim.At(Panel.unitSelectBtn.Owner), finger: 1);
        Play.Tap(Aim.At(Panel.unitUiList[1].Owner), finger: 1);
        Play.Lift(stick);
        // Checked in each frame of the following second, since a choice that opened late and
        // closed again would escape a single look at the end.
        Rig.AfterFrame = static () => Assert.True(Battle.IsNowState(StateType.Main));
        Rig.Step(Second);
        Assert.Same(Allies[1], Led);
    }

    /// <summary>
    /// The same 15 % of the width counts within 3 frames but not spread over 12, while 40 % counts
    /// even over 60. A second of rest before the movement must not make it slow.
    /// </summary>
    [Theory]
    [InlineData(0.15f, 3, true)]
    [InlineData(0.15f, 1, true)]
    [InlineData(0.15f, 12, false)]
    [InlineData(0.15f, 3, true, Second)]
    [InlineData(-0.3f, 6, true)]
    [InlineData(0.4f, 60, true)]
    public void ASwipeCountsFromWhereTheFingerLandedAndWhenItMoved(float way, int frames, bool steps, int rest = 0)
    {
        Begin();
        Open();
        var before = Choice.GetCurrentUnit();
        var from = new Vector2(360, 900);
        var to = from + new Vector2(way * Screen.Width, 0);
        Play.Land(from);
        Rig.Step(rest);
        // The lift takes the last frame. With a single frame there is no move at all, and the
        // finger goes straight from landing to lifting at the far end.
        if (frames > 1) Play.Move(from, to, frames - 1);
        Play.Lift(to);
        Assert.Equal(steps, Choice.GetCurrentUnit() != before);
    }

    /// <summary>Just over the commands, and on the line that says where to tap.</summary>
    [Theory]
    [InlineData(420)]
    [InlineData(1237)]
    public void ATapOnAnArrowStepsAndOneOnTheFieldDecides(float height)
    {
        Begin();
        Open();
        var before = Choice.GetCurrentUnit();
        Play.Tap(Aim.CenterOf(Aim.Find("select/after")));
        var next = Choice.GetCurrentUnit();
        Assert.NotSame(before, next);
        // Leaves time between the two taps, so that the next one meets a display at rest.
        Rig.Step(Second);
        Play.Tap(new Vector2(360, height));
        Rig.Until(static () => Battle.IsNowState(StateType.Main), seconds: 1);
        Assert.Same(next, Led.Aim.GetOpponentTargetUnit());
    }

    [Fact]
    public void ATapOnAnArrowChoosesTheOnlyFoe()
    {
        Stand(Scarecrow);
        Open();
        // With one foe there is nothing to step to, so the arrow has to confirm him instead of
        // doing nothing.
        Play.Tap(Aim.CenterOf(Aim.Find("select/after")));
        Rig.Until(static () => Battle.IsNowState(StateType.Main), seconds: 1);
    }

    [Fact]
    public void ATapOnAnArrowLooksForAMagicsTargetAndCastsNothing()
    {
        Begin();
        // Full MP, so that the magic can be paid for.
        Led.AddMp(Led.GetMaxStatus(StatusType.Mp, true));
        Rig.Until(static () => Play.CanTap("magic"));
        Play.Tap("magic");
        Rig.Until(static () => Play.CanTap("ヒダネ"), seconds: 10);
        Play.Tap("ヒダネ");
        Rig.Until(static () => Play.CanTap("決定"), seconds: 1);
        Rig.Step(Second);
        var before = Choice.GetCurrentUnit();
        Play.Tap(Aim.CenterOf(Aim.Find("select/after")));
        Rig.Step(Second);
        Assert.NotSame(before, Choice.GetCurrentUnit());
        // Still in the Magic state: the tap moved the choice on but didn't confirm it.
        Assert.True(Battle.IsNowState(StateType.Magic));
    }

    [Fact]
    public void WhatOneHandOpensAnswersItWhileTheOtherHoldsTheStick()
    {
        Begin();
        Led.AddMp(Led.GetMaxStatus(StatusType.Mp, true));
        Rig.Until(static () => Play.CanTap("magic"));
        var stick = Aim.CenterOf(Panel.attackBtn.Owner);
        // Finger 0 stays down until the end, so all that opens in between has to answer to finger
        // 1.
        Play.Land(stick);
        Play.Move(stick, stick + new Vector2(50, 0), 5);
        Play.Tap(Aim.At(Panel.magicBtn.Owner), finger: 1);
        Rig.Until(static () => Play.CanTap("ヒダネ"), seconds: 10);
        Play.Tap(Aim.At(Aim.Find("ヒダネ")), finger: 1);
        Rig.Until(static () => Play.CanTap("決定"), seconds: 1);
        Play.Lift(stick);
    }

    [Fact]
    public void WhoCanOnlyLeadHimselfIsTheWholeChoice()
    {
        Begin();
        // Leaves the led unit as the sole candidate: stepping must report false, and confirming
        // must close the choice with the lead unchanged.
        foreach (var other in Allies) other.Operatable = other == Led;
        var led = Led;
        Open(StateType.UnitSelect);
        Assert.False(Choice.SelectNext());
        Choice.SelectCurrent();
        Rig.Until(static () => Battle.IsNowState(StateType.Main), seconds: 1);
        Assert.Same(led, Led);
    }
}
