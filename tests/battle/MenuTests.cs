/*
 * Works the battle's menus by touches at names, texts and screen points, and checks the state they
 * leave. Begin opens a battle without automatic control or unit scripts, so the state changes
 * through the test's touches. Tap waits until its target can be touched and then lets a second
 * pass, which gives windows time to open before the next check.
 */
using Tessary.Battle.UI;
using State = Tessary.Battle.BattleManager.StateType;

namespace Vantrel.Tests;

public sealed class MenuTests : BattleTest
{
    const int Ember = 20101, Moment = 60;

    static void Begin()
    {
        Rig.Begin(new()
        {
            Party = [new(Hina, 30, Magic: [Ember]), new(Ren, 30)], Waves = [[Scarecrow, Kettle]], Auto = false,
        });
        foreach (var unit in Battle.AllUnits) unit.Mind.Script = null;
        Rig.Step(3 * Moment);
    }

    /// <summary>
    /// The wait of 5 seconds makes a missing or covered target fail here, at the touch, and not in
    /// a later check.
    /// </summary>
    static void Tap(string target)
    {
        Rig.Until(() => Rig.Play.CanTap(target), 5);
        Rig.Play.Tap(target);
        Rig.Step(Moment);
    }

    [Fact]
    public void ASwipeStepsOnAndATapDecidesWhoIsOperated()
    {
        Begin();
        Battle.OnTouchUnit();
        Rig.Step(Moment);
        Assert.True(Battle.CameraMng.MainCameras[^1].Owner.Active);
        // A swipe only moves the choice on and stays in UnitSelect; the tap that follows, at the
        // point where the swipe began, confirms the second ally and returns to Main.
        Rig.Play.Drag(new Vector2(100, 520), new(500, 520), frames: 6);
        Rig.Step(Moment);
        Assert.True(Battle.IsNowState(State.UnitSelect));
        Rig.Play.Tap(100, 520);
        Rig.Step(Moment);
        Assert.True(Battle.IsNowState(State.Main));
        Assert.Same(Allies[1], Battle.OperationUnit);
    }

    [Fact]
    public void AChoiceBorrowsTheClockAndTellsThatNoEffectIsAtWork()
    {
        const int Flood = 2;
        Rig.Begin(new() { Party = [new(Hina), new(Ren)], Waves = [[Scarecrow]], Terrains = [Flood], Auto = false });
        Rig.Step(3 * Moment);
        // The choice moves the timer's parent object, not the timer itself, so that object's
        // parent, place and scale are what must be restored.
        var clock = ((Tessary.Battle.UI.BattleUIManager)Battle.Hud).timerUI!.GetParent();
        var parent = clock.Parent;
        var place = clock.LocalPosition;

        Battle.OnTouchUnit();
        Rig.Step(Moment);
        Assert.NotSame(parent, clock.Parent);
        // The text says that there is no change in condition.
        Assert.True(Rig.Play.Sees("状態に変化なし"));
        Rig.Play.Tap(100, 520);
        Rig.Step(Moment);
        Assert.Same(parent, clock.Parent);
        Assert.Equal((place, Vector3.One), (clock.LocalPosition, clock.LocalScale));
    }

    [Fact]
    public void AChoiceTellsWhatAilsAFoe()
    {
        Begin();
        // The reverse of the check above: with a poisoned foe the text for no change must be gone.
        Enemies[0].SetBadStatus(BadStatusType.Poison, 6000);
        Battle.OnTouchTarget();
        Rig.Step(Moment);
        Assert.False(Rig.Play.Sees("状態に変化なし"));
    }

    [Fact]
    public void InTheArenaTheAutomaticBattleIsAChoice()
    {
        Rig.Begin(new() { Party = [new(Ren)], Rivals = [new(Gou)], Auto = false });
        Battle.OnTouchMenu();
        Tap("オプション");
        var choices = Battle.Owner.GetAllBelow<BtlSettingChoice>();
        Assert.False(choices.Single(row => row.setting.Key is ConfigBattleType.AutoControl).isLocked);
    }

    [Fact]
    public void AMagicIsCastOnlyWhenItsTargetIsConfirmed()
    {
        Begin();
        // Picking the magic must not yet leave the choice; MP is compared with this value only
        // after the confirming tap.
        var mp = Allies[0].Status.GetMp();
        Battle.OnTouchMagicBtn();
        Tap("ヒダネ");
        Assert.False(Battle.IsNowState(State.Main));
        Tap("決定");
        Assert.True(Battle.IsNowState(State.Main));
        Rig.Until(() => Allies[0].Status.GetMp() < mp, 15);
    }

    [Fact]
    public void TheMagicButtonCanBeHeldOffAndAWayBackLeavesTheMenuOpen()
    {
        Begin();
        var panel = ((BattleUIManager)Battle.Hud).MainPanel!;
        panel.SelectableMagicButton(false);
        Rig.Step(Moment);
        Assert.False(panel.magicBtn.selectable);
        panel.SelectableMagicButton(true);
        Tap("magic");
        // Starts inactive, so that finding it active at the end shows that going back opened it.
        // The index is likewise set to 0 first, to make the reset to -1 visible.
        var window = new SceneObject("back", panel.Owner, rect: true) { Active = false };
        var menu = SceneObject.FindComponent<BtlMagicMenuPanel>()!.Fill(("selectWindow", window.Rect));
        menu.SelectedIndex = 0;
        menu.OnClickBack();
        Assert.Equal((true, -1, true), (window.Active, menu.SelectedIndex, Rig.Play.CanTap("ヒダネ")));
    }

    [Fact]
    public void EveryWindowOfThePauseMenuLeadsBackAndOnlyAYesRetires()
    {
        Begin();
        Battle.OnTouchMenu();
        Tap("オプション");
        Assert.True(Rig.Play.Sees("カメラの揺れ"));
        // Escape leaves the options window only, as the menu's next button must still be there to
        // tap. A second Escape, after the question about retiring is declined, closes the menu
        // itself.
        Rig.Play.Press(Key.Escape);
        Tap("ひきかえす");
        Tap("つづける");
        Rig.Play.Press(Key.Escape);
        Rig.Until(() => Battle.IsNowState(State.Main), 5);

        Rig.Step(Moment);
        Battle.OnTouchMenu();
        Tap("ひきかえす");
        Tap("window/yes");
        Assert.Equal(TrialBattle.Ending.Lost, Rig.Finish(30));
    }
}
