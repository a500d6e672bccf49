/*
 * Tests the battle panel as a player meets it: skill buttons, attack stick, unit panels, cast bar,
 * life gauge and boss bar. After Stand has set up the battle, a test either touches the screen
 * through Play or changes a unit directly, lets frames pass with Rig.Step or Rig.Until, and then
 * reads the state of the widgets. Where something may last only a few frames, Rig.AfterFrame
 * watches it frame by frame.
 */
using Tessary.Battle.Log;
using Tessary.Battle.UI;

namespace Vantrel.Tests;

public sealed class PanelTests : DisplayTest
{
    /// <summary>
    /// Looked up at every use, so it follows an exchange of the led unit; a test that needs the
    /// same unit throughout must keep it in a local.
    /// </summary>
    static BattleUnit Operated => Battle.OperationUnit!;

    [Fact]
    public void ASkillAnswersOnlyOnceItIsCharged()
    {
        Stand();
        var button = Panel.skillBtnList[0];
        var skill = Operated.Status.SkillList[0];
        // The skill is emptied first, so that the button is seen both refusing and, after
        // RecoveryFull, accepting. A frame must pass after either change before the button shows
        // it.
        skill.EditSp(0, -1);
        Rig.Step();
        Assert.False(button.button.IsInteractable);

        skill.RecoveryFull();
        Rig.Step();
        Assert.Equal(skill.Sp.MaxStack, button.spGauge!.spStack.ImageIndex);
        Play.Tap(button.Owner);
        Rig.Until(() => Operated.Intent.Skill.skill == skill, seconds: 5);
        Rig.Until(() => !Operated.Intent.Skill.IsValid && button.button.IsInteractable);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(11, false)]
    [InlineData(60, true)]
    public void TheAttackButtonIsAStickOnlyBeyondItsDeadZone(float drag, bool moves)
    {
        Stand();
        var unit = Operated;
        var from = Aim.CenterOf(Panel.attackBtn.Owner);
        var to = from + new Vector2(drag, 0);
        Play.Land(from);
        Play.Move(from, to, 5);
        Assert.Equal(moves, Battle.InputMng.IsMove);
        // The knob stops at 40 however far the finger goes, so a drag of 60 still reads 40; the
        // extra 0.01 allows for rounding.
        Assert.InRange(Panel.attackBtn.moveRoot.LocalPosition.X, 0, 40.01f);

        Play.Lift(to);
        Assert.False(Battle.InputMng.IsMove);
        var attacked = false;
        // The intent to attack may be over long before the four seconds are, so it is collected
        // after every frame. A touch within the dead zone ends as an attack, one beyond it must
        // not.
        Rig.AfterFrame = () => attacked |= unit.Intent.Skill.IsAttack;
        Rig.Step(4 * Second);
        Assert.Equal(!moves, attacked);
    }

    [Fact]
    public void AStickWhoseTouchIsBrokenOffLetsGo()
    {
        Stand();
        var from = Aim.CenterOf(Panel.attackBtn.Owner);
        Play.Land(from);
        Play.Move(from, from + new Vector2(50, 0), 5);
        // The touch ends without a Lift, so the stick has to be released and centred by the loss
        // of focus alone.
        Input.FocusLost();
        Rig.Step(2);
        Assert.False(Battle.InputMng.IsMove);
        Assert.Equal(Vector3.Zero, Panel.attackBtn.moveRoot.LocalPosition);
    }

    [Fact]
    public void ATapOnAPanelRaisesItAndBringsItsSkills()
    {
        Stand();
        var before = Panel.skillBtnList[0].skillImage.sprite;
        Play.Tap(Panel.unitUiList[1].Owner);
        Rig.Step(Second);
        Assert.Same(Allies[1], Operated);
        // The tapped panel stands 24 higher, and the one that led before is back at 0.
        Assert.Equal([0f, 24], Panel.unitUiList.Take(2).Select(panel => panel.root.AnchoredPosition.Y));
        Assert.NotSame(before, Panel.skillBtnList[0].skillImage.sprite);
        Assert.False(Panel.unitUiList[2].Owner.Active);
    }

    [Fact]
    public void APanelThatIsHiddenDuringAHitComesBackAtRest()
    {
        Stand();
        var panel = Panel.unitUiList[1];
        panel.PanelDamage();
        // Hiding follows the hit with no frame in between, so the panel's reaction is cut off
        // while it is still under way.
        Display.HideUI();
        Rig.Step();
        Display.ShowUI();
        Rig.Step(Second);
        Assert.Equal(BattleUiUnit.PanelState.Normal, panel.panelState);
    }

    [Fact]
    public void TheFallenAreNoLongerOfferedAndHaveNoSpecial()
    {
        Stand();
        var unit = Allies[1];
        var panel = Panel.unitUiList[1];
        // The special group has to be seen active first, or its absence after death would prove
        // nothing.
        unit.EditEther(0, 1, 0);
        Assert.True(panel.specialGroup!.Owner.Active);
        // The blow takes all the life there is, and saveLife is false so that the unit really
        // falls.
        unit.DecHp(unit.Status.GetHp(), saveLife: false);
        Rig.Step(Second);
        Assert.Equal(BattleUiUnit.PanelState.Dead, panel.panelState);
        Assert.False(panel.specialGroup.Owner.Active);
        Assert.False(panel.Get<UI.Button>()!.IsInteractable);
    }

    [Fact]
    public void WhoRisesAgainIsHailedOnce()
    {
        Stand();
        var unit = Allies[1];
        var panel = Panel.unitUiList[1];
        unit.Blows.ProcLogDead(null, 0, 0);
        Rig.Until(() => unit.IsDead);
        var rise = new BattleLog();
        rise.InitForHeal(0);
        rise.Value = 100;
        rise.FadeTime = 2 * Second;
        unit.Revival.ProcLogResurrect(rise);
        var hails = 0;
        var before = panel.panelState;
        Rig.AfterFrame = () =>
        {
            // Counts entries into Heal, not frames spent in it: Dead, Heal, Heal, Normal gives one
            // hail, while Heal, Normal, Heal would give two.
            if (panel.panelState == BattleUiUnit.PanelState.Heal && before != panel.panelState) hails++;
            before = panel.panelState;
        };
        Rig.Step(4 * Second);
        Assert.Equal((1, BattleUiUnit.PanelState.Normal), (hails, before));
    }

    [Fact]
    public void TheCastBarTakesTheNameOfTheNextMagic()
    {
        Stand();
        Panel.ShowCastGroup("first", false);
        Panel.ShowCastGroup("second", true);
        Assert.Equal("second", Panel.castMagicName.Text);
    }

    [Fact]
    public void AUnitThatCannotActCanStillBeExchanged()
    {
        Stand();
        Operated.SetBadStatus(BadStatusType.Freeze, Second);
        Rig.Step();
        // Only the attack is barred while the unit is frozen; the button for exchanging it must
        // stay open, and the attack must return by itself.
        Assert.False(Play.CanTap("attack"));
        Assert.True(Play.CanTap("unit"));
        Rig.Until(() => Play.CanTap("attack"), seconds: 5);
    }

    [Fact]
    public void LostLifeLingersAndThenDrains()
    {
        Stand();
        var gauge = Panel.unitUiList[0].hpGauge;
        var lag = (UI.Image)gauge.subGauge;
        gauge.UpdateGauge(0.5f, true);
        // The gauge is updated by hand to count exactly: these 19 updates leave the lagging bar at
        // 1 while the main bar is already at 0.5.
        for (var step = 1; step < 20; step++) gauge.UpdateMe();
        Assert.Equal((0.5f, 1f), (gauge.GetAmount(), lag.FillAmount));
        gauge.UpdateMe();
        // The 20th update is the first to drain, by a fifteenth of the lost half: 1 - 0.0333 =
        // 0.9667.
        Assert.Equal(1 - 0.5f / 15, lag.FillAmount, 4);
        for (var step = 0; step < 2 * Second; step++) gauge.UpdateMe();
        Assert.False(lag.Owner.Active);

        gauge.UpdateGauge(0, 0, false);
        Assert.Equal(0, gauge.GetAmount());
    }

    [Fact]
    public void TheBossBarBurnsDownWithTheBreakAndGrowsBack()
    {
        Stand(GreatClock);
        var boss = Enemies[0];
        var bar = Panel.bossUI;
        // Emptying the value does not by itself stand for the break here; the next line reports it
        // to Breaks explicitly.
        boss.Status.AddVit(-boss.Status.GetVit());
        Battle.Breaks.OnEmptyVit(boss, 0);
        // Waits for a bar that is partly burnt but not empty, so that a pause which failed to hold
        // it would show as a change.
        Rig.Until(() => bar.inBreak && bar.breakGaugeBurn.fillAmount is > 0 and < 0.5f);
        Assert.False(bar.breakGauge.Owner.Active);
        var left = bar.breakGaugeBurn.fillAmount;
        Display.PauseBossBreak(true);
        Rig.Step(10);
        Assert.Equal(left, bar.breakGaugeBurn.fillAmount);
        Display.PauseBossBreak(false);
        // The break is over only when the normal gauge is full again and the player can attack.
        Rig.Until(() => !bar.inBreak && bar.breakGauge.FillAmount == 1 && Play.CanTap("attack"));
    }
}
