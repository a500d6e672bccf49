/*
 * Interrupts cut-ins, casts, target choices and the clock, then checks that the player can still
 * act. Most tests end in AssertAnswers, which waits for a battle at rest and demands that a tap on
 * the attack button becomes an attack. Stand provides a fight in which nobody acts unasked, so
 * what happens comes from the test. The last test uses reflection to list the interface methods
 * that a display class leaves to their default bodies.
 */
using Tessary.Battle.UI;
using static Tessary.Battle.BattleManager;

namespace Vantrel.Tests;

/// <summary>Whatever comes between, the buttons answer afterwards.</summary>
public sealed class InterruptionTests : DisplayTest
{
    static void AssertAnswers()
    {
        // No skill may be pending before the tap; otherwise an older attack could pass for the
        // answer to it.
        Rig.Until(() => Battle.IsNowState(StateType.Main) && Battle.OperationUnit!.IsAlive()
            && !Battle.OperationUnit.Intent.Skill.IsValid && Panel.menuBtn.button.IsInteractable
            && Play.CanTap("attack"), 20);
        Play.Tap("attack");
        Rig.Until(() => Battle.OperationUnit!.Intent.Skill.IsAttack, seconds: 8);
    }

    /// <summary>
    /// Returns right after the key, while the menu may still be closing, so the caller has to wait
    /// for what it needs next.
    /// </summary>
    static void OpenAndCloseMenu()
    {
        Play.Tap(Panel.menuBtn.Owner);
        Rig.Until(() => Battle.IsNowState(StateType.Menu), seconds: 1);
        Rig.Step(Second);
        Play.Press(Key.Escape);
    }

    [Fact]
    public void APauseInTheMiddleOfACutIn()
    {
        Stand(GreatClock);
        Battle.OperationUnit!.EditEther(0, 1, 0);
        Rig.Step();
        Play.Tap(Panel.specialBtn.Owner);
        Rig.Until(Display.IsPlayCutIn, seconds: 8);
        Rig.Step(10);
        // The menu button and Escape are both pressed during the cut-in, and the app is paused on
        // top, so three interruptions overlap.
        Play.Tap(Aim.CenterOf(Panel.menuBtn.Owner));
        Play.Press(Key.Escape);
        Battle.OnAppPause(true);
        Rig.Step(Second);
        Battle.OnAppPause(false);
        AssertAnswers();
    }

    [Fact]
    public void TheMenuWhileAMagicIsCast()
    {
        Stand(GreatClock);
        var caster = Battle.OperationUnit!;
        Battle.ReserveMagic(caster, caster.Status.MagicList[0], Enemies[0]);
        // The active cast group shows that the cast has begun, so the menu opens in the middle of
        // it.
        Rig.Until(() => Panel.castGroup.Owner.Active, seconds: 5);
        OpenAndCloseMenu();
        Rig.Until(() => !Panel.castGroup.Owner.Active, seconds: 15);
        AssertAnswers();
    }

    [Fact]
    public void ACastThatIsCalledOff()
    {
        Stand(GreatClock);
        var caster = Battle.OperationUnit!;
        Battle.ReserveMagic(caster, caster.Status.MagicList[0], Enemies[0]);
        Rig.Until(() => Play.CanTap("cancel"), seconds: 5);
        // The other hand is still on the screen.
        var field = new Vector2(360, 900);
        // Finger 0 rests on the field while finger 1 cancels, so the button must not depend on
        // being the only touch.
        Play.Land(field);
        Play.Tap(Aim.At(Aim.Find("cancel")), finger: 1);
        Play.Lift(field);
        Rig.Until(() => !Panel.castGroup.Owner.Active, seconds: 0.5f);
        AssertAnswers();
    }

    [Theory]
    [InlineData(BattleUnit.UnitState.Damage), InlineData(BattleUnit.UnitState.Sandbag)]
    public void ACastThatABlowEndsIsSaidToBeLost(BattleUnit.UnitState state)
    {
        Stand(GreatClock);
        var caster = Battle.OperationUnit!;
        Battle.ReserveMagic(caster, caster.Status.MagicList[0], Enemies[0]);
        Rig.Until(() => caster.IsUnitState(BattleUnit.UnitState.Standby), seconds: 5);
        // The word must be absent before the blow, or finding it later would prove nothing.
        Assert.False(Play.Sees("cancelled"));
        Crowd(caster);
        // The two cases lose the cast by different ways: a reserved reaction, or entering the
        // break directly.
        if (state == BattleUnit.UnitState.Damage) caster.ReserveNextState(state);
        else caster.Break.Enter();
        // Just 0.1 s, about six frames, so the word has to come with the blow.
        Rig.Until(IsToldOfLoss, seconds: 0.1f);
        // Takes the unit out of its break again, as it has to attack next.
        if (state == BattleUnit.UnitState.Sandbag) caster.Break.Exit();
        AssertAnswers();
    }

    /// <summary>What finds no room waits beside the picture.</summary>
    static bool IsToldOfLoss() => Aim.Search("cancelled") is { } word
        && Camera.Main!.WorldToScreen(word.Transform.Position).X < Screen.Width;

    /// <summary>So many figures and numbers that there is no room for a word.</summary>
    static void Crowd(BattleUnit unit)
    {
        // Puts all units on one spot and piles twelve numbers on it, so the word has to find its
        // place in a crowd.
        foreach (var other in Battle.AllUnits) other.SetPosition(unit.position);
        for (var i = 0; i < 12; i++) unit.Hud.DrawRecovery(100, 0, unit.GetTransPosition(), 0, null);
    }

    [Fact]
    public void TheOperatedUnitFallsWhileItsTargetIsChosen()
    {
        Stand();
        var fallen = Battle.OperationUnit!;
        Play.Tap(Panel.targetSelectBtn.Owner);
        Rig.Until(() => Battle.IsNowState(StateType.TargetSelect), seconds: 1);
        // Takes all HP at once while the choice is still open, so the battle has to cope with a
        // chooser who is gone.
        fallen.DecHp(fallen.Status.GetHp(), saveLife: false);
        Rig.Step(Second);
        Play.Tap(360, 700);
        Rig.Until(() => Battle.IsNowState(StateType.Main), seconds: 2);
        Rig.Step(Second);
        // If the lead is still with the fallen unit, the player passes it on by tapping the other
        // portrait.
        if (Battle.OperationUnit == fallen) Play.Tap(Panel.unitUiList[1].Owner);
        AssertAnswers();
    }

    [Fact]
    public void TheTimeStandsInTheMenuAndRunsOutAfterIt()
    {
        Stand();
        // Less than 0.3 s is left, and the menu stays open for a second: a clock that ran on in
        // there would expire before the menu closed.
        Rig.Until(() => Battle.GetWaveRemainTime() < 0.3f, seconds: 400);
        OpenAndCloseMenu();
        Rig.Until(() => Battle.IsNowState(StateType.TimeUp), seconds: 5);
        // The clock has to show zero at the end, give or take 0.05 s, and running out of time
        // counts as a loss.
        Assert.Equal(0, Display.timerUI!.elapsed, 0.05);
        Assert.Equal(TrialBattle.Ending.Lost, Rig.Finish(seconds: 30));
    }

    /// <summary>
    /// The interfaces are quiet by default, so a member that is spelt differently would go unnoticed.
    /// </summary>
    [Theory]
    [InlineData(typeof(BattleUIManager), typeof(IBattleHud), "")]
    [InlineData(typeof(UnitHud), typeof(IUnitHud), "DrawChain")]
    public void TheDisplayHearsAllThatTheBattleTellsIt(Type display, Type seam, string unheard) => Assert.Equal(unheard,
        string.Join(' ', display.GetInterfaceMap(seam).TargetMethods.Where(method => method.DeclaringType == seam)
            .Select(static method => method.Name).Order()));
}
