/*
 * Follows message boxes through opening, answering, suspending and closing, and checks who gets
 * touches and the back key meanwhile. Ask opens a yes-no box on a chosen layer, and the answers
 * are collected in lists so that a missing or doubled one shows. Windows need Opening steps to
 * come in or go out, and several tests act within that time on purpose. Scene buttons and
 * App.Calls show what reaches the game behind the windows.
 */
namespace Vantrel.Tests;

public class WindowTests : SharedUITest
{
    const int Opening = 25;

    UISimpleDialog Ask(string title, Action<UISimpleDialog.Result>? answered = null, LayerTypes layer = LayerTypes.High)
    {
        var dialog = UI.GetMessageBox();
        dialog.EnterModalYN(answered,
            new() { title = title, content = "?", rbutton = "yes", lbutton = "no", layer = layer });
        return dialog;
    }

    [Fact]
    public void TheBackKeyClosesTheTopmostWindowAndThenGoesToTheScene()
    {
        var answers = new List<string>();
        Ask("first", result => answers.Add($"first {result}"));
        Play.Step(Opening);
        Ask("second", result => answers.Add($"second {result}"), LayerTypes.Top);
        // The second window is still coming in, so the key is swallowed and does not reach the
        // first either.
        Play.Press(Key.Escape);
        Assert.Empty(answers);
        Play.Step(Opening);

        Play.Press(Key.Escape);
        Assert.Equal(["second No"], answers);
        // Now the second window is going out and swallows the key again; otherwise the first would
        // close with the same burst of presses.
        Play.Press(Key.Escape);
        Play.Step(Opening);
        Assert.Equal((1, false, true), (answers.Count, Play.Sees("second"), Play.Sees("first")));
        Play.Press(Key.Escape);
        Play.Step(Opening);
        // With both windows gone, the key reaches the application, and this is the one "back" in
        // its calls.
        Play.Press(Key.Escape);
        Assert.Equal(["second No", "first No"], answers);
        Assert.Equal(["back"], App.Calls);
    }

    [Fact]
    public void AWindowTakesTouchesOnceItStands()
    {
        var presses = PutSceneButton();
        var answers = new List<UISimpleDialog.Result>();
        Play.Tap("scene button");
        Ask("question", answers.Add);
        // The place is remembered because the button must also be tapped while it cannot take
        // touches yet.
        var yes = Aim.CenterOf(Aim.Find("yes"));
        Play.Tap(yes);
        Play.Step(5);
        Play.Tap(yes);
        Assert.Empty(answers);
        Play.Step(Opening);
        // The window covers the scene button, and the player refuses to tap what a finger could
        // not reach.
        Assert.Throws<PlayException>(() => Play.Tap("scene button"));
        Play.Tap("yes");
        // A second tap in the same place must not answer twice.
        Play.Tap(yes);
        Play.Step(Opening);
        Assert.Equal([UISimpleDialog.Result.Yes], answers);
        Assert.False(Play.Sees("question"));
        Play.Tap("scene button");
        Assert.Equal(2, presses());
    }

    [Fact]
    public void AFingerThatHeldAButtonWhenAWindowCameLeavesItUsable()
    {
        var presses = PutSceneButton();
        var at = Aim.At(Aim.Find("scene button"));
        Play.Land(at);
        Ask("question");
        Play.Step(Opening);
        // The finger landed before the window came, so letting go is not a press, but the button
        // must not stay stuck either.
        Play.Lift(at);
        Play.Press(Key.Escape);
        Play.Step(Opening);
        Assert.Equal(0, presses());
        Play.Tap("scene button");
        Assert.Equal(1, presses());
    }

    [Fact]
    public void NobodyWaitsForWindowsThatGoWithTheirScene()
    {
        var presses = PutSceneButton();
        var place = new SceneObject("scene", rect: true);
        UI.GetMessageBox().EnterModal(null, new() { title = "open", parent = place.Transform });
        Play.Step(Opening);
        var last = UI.GetMessageBox();
        last.EnterModal(null, new() { title = "opening", parent = place.Transform });
        Play.Step(3);
        Assert.False(UI.IsEnableTouch());

        // One window stands and the other is half-way in when their parent goes. Touch must come
        // back, and ExitModal on the lost window must do no harm.
        EngineObject.Destroy(place);
        Play.Step(2);
        last.ExitModal();
        Assert.Equal((true, false), (UI.IsEnableTouch(), UI.WindowManager.IsRegistered()));
        Play.Press(Key.Escape);
        Play.Tap("scene button");
        Assert.Equal((1, 1), (App.Calls.Count, presses()));
    }

    [Fact]
    public void SuspendedWindowsPassTheBackKeyOn()
    {
        var answers = new List<string>();
        var first = Ask("first", _ => answers.Add("first"));
        Play.Step(Opening);
        var second = Ask("second", _ => answers.Add("second"));
        Play.Step(5);
        second.Suspend();
        // Even half-way in.
        Assert.True(UI.IsEnableTouch());
        // Both are suspended and then resumed in the order second, first. The window resumed last
        // is on top, so the first one answers first.
        first.Suspend();
        second.Resume();
        first.Resume();
        Play.Step(Opening);
        Play.Press(Key.Escape);
        Play.Step(Opening);
        Play.Press(Key.Escape);
        Assert.Equal(["first", "second"], answers);
    }

    [Fact]
    public void WindowsOutOfSightKeepNobodyWaiting()
    {
        var answers = new List<string>();
        Ask("hidden", _ => answers.Add("hidden"));
        // A window that is opening blocks touch only while its layer is shown; shown again, it
        // opens and can be answered.
        UI.ShowCommonUILayer(false);
        Assert.True(UI.IsEnableTouch());
        UI.ShowCommonUILayer(true);
        Play.Step(Opening);
        Play.Tap("yes");
        Play.Step(Opening);
        Assert.Equal(["hidden"], answers);

        var suspended = Ask("suspended");
        Play.Step(Opening);
        suspended.Suspend();
        suspended.ExitModal();
        // A suspended window has no way out to play: it is gone right after ExitModal, without a
        // step.
        Assert.Equal((true, true), (suspended == null, UI.IsEnableTouch()));
    }

    [Fact]
    public void WindowsOpenWhileTheGameStands()
    {
        // With the scale at zero, game time stands still, so the opening must not depend on it.
        Time.Scale = 0;
        Ask("pause");
        Play.Step(Opening);
        Assert.True(UI.IsEnableTouch());
    }

    [Fact]
    public void ABoxThatMustStayAnswersEveryPress()
    {
        var presses = 0;
        UI.GetMessageBox().EnterModal(() => presses++,
            new() { title = "maintenance", cbutton = "OK", noClose = true, layer = LayerTypes.Top });
        Play.Step(Opening);
        Play.Tap("OK");
        // The key counts as a press on the only button; with noClose both presses are answered and
        // the box stays.
        Play.Press(Key.Escape);
        Play.Step(Opening);
        Assert.Equal((2, true), (presses, Play.Sees("maintenance")));
    }
}
