/*
 * Drives CommonUIManager through touch locks, fades, indicators, header and footer, tap ripples,
 * experience effects and the purchase of souls. Tests call the manager, play steps for its
 * animations, and read the outcome from its state, from objects found by their path, or from
 * App.Calls, which notes requests such as "back". Many checks hold only at a certain step of an
 * animation, so changing a duration can call for other step counts here.
 */
using static Tessary.UI.CommonUIManager;

namespace Vantrel.Tests;

public class CommonUITests : SharedUITest
{
    const int Slide = 20;

    string TextOf(string path) => UI.FindRootComponent<TextGraphic>(path)!.Text;

    /// <summary>
    /// Asks for the whole chain of parents, so an active object under a hidden one counts as not
    /// shown.
    /// </summary>
    bool IsShown(string path) => UI.FindRoot($"Cover/WaitingCanvas/{path}")!.ActiveInHierarchy;

    [Fact]
    public void TouchesWaitForEveryOwner()
    {
        var presses = PutSceneButton();
        // Two owners lock the touches together. When Purchase lets go, Tutorial still holds the
        // lock, so the back key does nothing.
        UI.SetTouchEnable(false, TouchFlags.Purchase | TouchFlags.Tutorial);
        UI.SetTouchEnable(true, TouchFlags.Purchase);
        Play.Press(Key.Escape);
        Assert.False(UI.InputAdapter.EnableTouch);
        UI.SetTouchEnable(true, TouchFlags.Tutorial);
        Play.Tap("scene button");
        UI.EnableBlocker(true);
        Play.Step();
        // A tap on a named object throws when something covers it, which is how the blocker is
        // noticed.
        Assert.Throws<PlayException>(() => Play.Tap("scene button"));
        Play.Press(Key.Escape);
        UI.EnableBlocker(false);
        App.IsRunningTutorial = true;
        Play.Press(Key.Escape);
        // Only the tap after both locks were released has counted; the back keys so far were
        // swallowed by the lock, the blocker and the running tutorial.
        Assert.Equal((1, 0), (presses(), App.Calls.Count));
        App.IsRunningTutorial = false;
        UI.FadeIn(1, null, null, false);
        Play.Press(Key.Escape);
        Assert.Empty(App.Calls);
        // The fade is still the same; with the Adv scene current, the back key gets through it.
        App.CurrentSceneType = SceneTypes.Adv;
        Play.Press(Key.Escape);
        Assert.Equal(["back"], App.Calls);
    }

    [Fact]
    public void ACoveredScreenTakesNoTouchesAndTellsThatItLoads()
    {
        var presses = PutSceneButton();
        // Taken before the cover comes, because tapping a place doesn't throw when the button
        // can't be reached.
        var at = Aim.At(Aim.Find("scene button"));
        UI.FadeIn(0.5f, null, null, true);
        Play.Step(10);
        Play.Tap(at);
        Play.Press(Key.Escape);
        Play.Step(60);
        // After 70 steps the fader is up without its loading sign, and after 120 the sign is
        // there, so it comes with a delay.
        Assert.Equal((false, true), (IsShown("panel/Loading"), UI.IsShowFader()));
        Play.Step(50);
        Assert.True(IsShown("panel/Loading"));
        // A message still reaches the player.
        UI.GetMessageBox().EnterModal(null, new() { title = "failed", cbutton = "OK", layer = LayerTypes.Top });
        Play.Step(25);
        Play.Tap("OK");
        Play.Step(25);

        UI.FadeOut(0.5f, null);
        // No step is played in between: the sign has to go as soon as the fade out begins.
        Assert.False(IsShown("panel/Loading"));
        Play.Step(35);
        Assert.Equal((0, 0), (presses(), App.Calls.Count));
        Play.Tap(at);
        Assert.Equal(1, presses());
    }

    [Fact]
    public void WhatTheEndOfAFadeStartsHasTheLastWord()
    {
        // The fade in ends at once and its callback starts a fade out. The 200 steps reach past
        // the delay of the loading sign, which must not turn up late.
        UI.FadeIn(0, () => UI.FadeOut(0, null), null, true);
        Play.Step(200);
        Assert.False(IsShown("panel/Loading"));
    }

    [Fact]
    public void IndicatorsTellWhatIsGoingOn()
    {
        UI.ShowConnecting(true, true);
        Assert.Equal((true, false), (IsShown("panel/Connecting"), IsShown("mask/ConnectingMask")));
        UI.ShowConnecting(true, false);
        // One hide ends two shows, so the calls aren't counted against each other.
        UI.ShowConnecting(false, false);
        Assert.Equal((false, false), (IsShown("panel/Connecting"), IsShown("mask/ConnectingMask")));
        UI.ShowProgress(true);
        // A megabyte is a million bytes here: 10000000 gives "10MB", where 1048576 to the megabyte
        // would give 9.5.
        UI.SetProgress(0.5f, 1234567, 10000000);
        Assert.Equal(("50.00%", "1.2MB/10MB"),
            (TextOf("Cover/WaitingCanvas/panel/text"), TextOf("Cover/WaitingCanvas/panel/byteText")));
    }

    [Fact]
    public void HeaderAndFooterSlideAndTheBackButtonFollowsThem()
    {
        UI.ShowCommonUI(false, ShowMode.All);
        UI.ShowBackButton(true, false);
        Play.Step(5);
        // The back button was asked for but waits while the footer is still sliding.
        Assert.Equal((true, false), (UI.IsAnimateFooter(), UI.GetBackButtonActive()));
        Play.Step(Slide * 2);
        var presses = 0;
        UI.SetBackButtonClickCallback(() => presses++);
        Play.Tap("もどる");
        Assert.Equal((1, true), (presses, UI.IsShowFooter()));

        UI.HideCommonUI(true, ShowMode.FooterOnly);
        // The mode changes with the call, before the slide has been played.
        Assert.Equal((ShowMode.HeaderOnly, false), (UI.DisplayMode, UI.IsShowFooter()));
        Play.Step(20);
        // The header alone stays, and the back button can still be reached.
        Play.Tap("もどる");
        Assert.Equal(2, presses);
        UI.ApplyCommonUI(false, true, false);
        // Hidden and shown again without a step between, while the bars move; the later call must
        // win.
        UI.ShowBackButton(false, false);
        UI.ShowBackButton(true, false);
        Play.Step(Slide * 2);
        Assert.Equal((ShowMode.FooterOnly, true), (UI.DisplayMode, UI.GetBackButtonActive()));
    }

    [Fact]
    public void FooterButtonsTellTheirPresses()
    {
        var told = new List<bool>();
        UI.ShowCommonUI(true, ShowMode.All);
        UI.AddFooterButtonCallback(FooterButton.Gacha, told.Add);
        Play.Step();
        Play.Tap("お届け");
        // Calling the button from code tells the same as a tap, false in both cases.
        UI.ExecFooterButtonCallback(FooterButton.Gacha);
        Assert.Equal([false, false], told);
        UI.ClearFooterButtonCallback(FooterButton.Gacha);
        Play.Step(5);
        Play.Tap("お届け");
        Assert.Equal(2, told.Count);

        // The result is the button that was lit before: -1 at first as there was none, then Gacha
        // once Home takes over.
        Assert.Equal(-1, UI.ApplyFooterButton(FooterButton.Gacha, false));
        Assert.Equal((int)FooterButton.Gacha, UI.ApplyFooterButton(FooterButton.Home, false));
        var lit = UI.CommonCanvas.Owner.GetAllBelow<UIFooterButton>()
            .Where(static button => button.scaleTargetButton!.Owner.FindBelow("bg_online")!.Active)
            .Select(static button => button.Name);
        // Exactly one button may be lit, so lighting Home must have put out Gacha.
        Assert.Equal(["footer_bt_01_off"], lit);
    }

    [Fact]
    public void TheOldestRippleGivesWayToTheEleventh()
    {
        UI.ShowTapEffect(true);
        for (var i = 0; i < 11; i++) UI.ShowTapEffect(new Vector2(i * 10, 100));
        var root = UI.FindRoot("Cover/DialogCanvas/TapRoot")!;
        Assert.Equal(10, root.Transform.Children.Count(static effect => effect.Owner.Active));
        // The eleventh ripple, at x = 100, has taken over the first child, which stood at 0.
        // Positions count from the middle of a screen 720 wide, so 100 becomes -260.
        Assert.Equal(100 - 360, root.Transform.Children[0].LocalPosition.X);
        Play.Step(60);
        Assert.All(root.Transform.Children, static effect => Assert.False(effect.Owner.Active));
    }

    [Fact]
    public void DigitsAndGradientsAreShared()
    {
        var digits = UI.GetUIBitmapNumberData()!;
        Assert.Same(digits, UIBitmapNumberData.GetInstance());
        // Goes through all letter types with thirteen signs, so a font that lacks one is named in
        // the failure.
        foreach (var type in Enum.GetValues<UIBitmapNumberData.Type>())
            foreach (var letter in "0123456789+-/")
                Assert.True(digits.GetExtent(type, letter.ToString(), 0, 0).X > 0, $"{type} lacks {letter}");
        foreach (var index in Enum.GetValues<TextColorGradientManager.ColorGradientIndex>())
            Assert.NotEqual(Color.White, UI.TextColorGradientManager.GetColorGradient(index).BottomLeft);
    }

    [Fact]
    public void TheLoadedPartCanBeDroppedAndLoadedAnew()
    {
        UI.ShowCommonUI(true, ShowMode.All);
        UI.StartGetExpEffect(0, 10, UiMsg.MSG_UI_CMN_30000300, true, 0);
        Play.Step(5);
        // The effect holds the touches while it plays. Dropping the interface halfway must release
        // them, or the player would stay locked out.
        Assert.False(UI.IsEnableTouch());
        App.IsTutorial = true;
        UI.DestroyCommonUI();
        Assert.True(UI.IsEnableTouch());
        // Asked for while the loaded part is gone; the newly loaded one starts hidden and doesn't
        // catch up on it.
        UI.ShowCommonUI(true, ShowMode.HeaderOnly);
        Play.Step(200);
        UI.CreateCommonUI();
        StepUntil(UI.IsDone);
        Assert.Equal(ShowMode.Hided, UI.DisplayMode);
        UI.ShowCommonUI(true, ShowMode.All);
        Play.Step();
        Assert.True(Play.Sees("ホーム"));
        // Windows that the tutorial lacks are passed over.
        var isOver = false;
        UI.StartRankUpEffect(1, () => isOver = true);
        // Nothing is played, so the callback must run within the call when there is no window to
        // show.
        Assert.True(isOver);
    }

    [Fact]
    public void ExperienceIsToldWithTheHeader()
    {
        Store.UserTeamInfo = new() { Lv = 3 };
        UI.ShowCommonUI(true, ShowMode.FooterOnly);
        UI.StartGetExpEffect(1, 50, UiMsg.MSG_UI_CMN_30000300, true, 0);
        // The effect needs the header, so it switches from the footer to the header and locks the
        // touches; at its end both are put back.
        Assert.Equal((ShowMode.HeaderOnly, false), (UI.DisplayMode, UI.IsEnableTouch()));
        Play.Until(() => SceneObject.Find("touchScreen") is { ActiveInHierarchy: true }, "the new rank");
        Play.Tap(Aim.Find("screenBtn"));
        Play.Step(30);
        Assert.Equal((ShowMode.FooterOnly, true), (UI.DisplayMode, UI.IsEnableTouch()));
    }

    [Fact]
    public void MissingSoulsAreOfferedForCrystals()
    {
        var answers = new List<string>();
        // The callbacks tell three outcomes apart: enough souls, whether crystals are used, and
        // the way to the shop.
        void Buy(int blue, int red) =>
            UI.OpenBuySoulByCrystalWindow(blue, red, () => answers.Add("enough"), use => answers.Add($"use {use}"),
                () => answers.Add("shop"));
        // One crystal buys 3 blue or 10 red souls.
        new MasterTables().Add(
            sheet => new Tessary.Master.DefineMst
            {
                DEFINE_KEY = sheet.Text("DEFINE_ADDITION_DIA_BLUE_SOUL"), DEFINE_VALUE = sheet.Text("3"),
            },
            sheet => new Tessary.Master.DefineMst { DEFINE_KEY =
                sheet.Text("DEFINE_ADDITION_DIA_RED_SOUL"), DEFINE_VALUE = sheet.Text("10") }).Add(
            sheet => new Tessary.Master.UiMsgMst
            {
                UI_MSG_ID = (int)UiMsg.MSG_UI_PURCHASE_30703020, PRIMARY = sheet.Text("{0} of {1}"),
            },
            sheet => new Tessary.Master.UiMsgMst { UI_MSG_ID = (int)UiMsg.MSG_UI_BUTTON_40000007, PRIMARY =
                sheet.Text("yes") }).Load();
        Store.UserItem.SoulInfo = new() { Blue = 10, Red = 10 };
        Store.UserDia.UserDiamondFreeInfoList = [new() { Free = 2 }];
        // The player owns 10 of both souls, so this is enough and is answered at once without a
        // window.
        Buy(10, 5);
        // Five blue souls are lacking, and 5 / 3 rounded up costs 2 crystals, just what the player
        // has.
        Buy(15, 0);
        Play.Step(25);
        Assert.True(Play.Sees("2 of 2"));
        Play.Tap("yes");
        Play.Step(25);
        Assert.Equal(["enough", "use True"], answers);

        answers.Clear();
        // Five blue cost 2 crystals and one red costs 1, rounded up separately. That makes 3
        // against 2 owned, so the first "yes" leads to a second question about the shop.
        Buy(15, 11);
        Play.Step(25);
        Play.Tap("yes");
        Play.Step(30);
        Play.Tap("yes");
        // The shop is told before the purchase is reported as not made.
        Assert.Equal(["shop", "use False"], answers);
        Assert.Equal(["open Diamond"], App.Calls);

        // Where there is no crystal shop, the player is only told.
        answers.Clear();
        UI.SetDiaPurchaseBtn(null);
        Play.Step(30);
        Buy(15, 11);
        Play.Step(25);
        Play.Tap("yes");
        Play.Step(30);
        Assert.False(Play.Sees("yes"));
        Play.Press(Key.Escape);
        Play.Step(30);
        // The message is closed with the back key, and the purchase still gets its one answer.
        Assert.Equal(["use False"], answers);
        Assert.Single(App.Calls);
    }
}
