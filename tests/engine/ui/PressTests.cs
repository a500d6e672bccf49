/*
 * Checks which objects hear a press, in what order, and what ends it. Listeners put on the canvas
 * write their calls into the one static list in PressListener; Player plays the fingers, and Heard
 * returns the calls and empties the list, so an expectation covers only what came since the last
 * Heard. Handlers set in Then run inside a call, which lets a test destroy, fail or switch off in
 * the middle of a press. Raycasts and the faults that Player throws are checked as well.
 */
using System.Collections;

namespace Vantrel.Tests;

public class PressTests : PressTest
{
    [Fact]
    public void ATapGoesInAndOut()
    {
        var button = PutImage<PressListener>("button", Canvas);
        Put<Image>("face", button);
        Player.Tap(Middle);
        Assert.Equal("button enter, button down, button up, button click, button exit", Heard());
        // This tap lands 200 units beside the middle, where nothing lies, and the move that
        // follows belongs to a finger already lifted. Neither may send an enter.
        Player.Tap(Middle + new Vector2(200, 0));
        Input.PointerMove(0, Middle);
        Step(2);
        Assert.Equal("", Heard());
    }

    [Fact]
    public void WhatIsDestroyedAfterTheDrawingCatchesNoTap()
    {
        PutImage<PressListener>("below", Canvas);
        var window = PutImage<PressListener>("window", Canvas);
        // The window goes only at the end of a frame, when what was drawn may still count it in.
        // The tap has to reach the object below all the same.
        Events.StartRoutine(Close());
        Step(2);
        Player.Tap(Middle);
        Assert.Contains("below click", Heard());

        IEnumerator Close()
        {
            yield return Wait.EndOfFrame;
            EngineObject.Destroy(window.Owner);
            // With any new canvas, graphics look for theirs again.
            new SceneObject("other", rect: true).Add<Canvas>();
        }
    }

    [Fact]
    public void SlidingOffAndBackStillClicks()
    {
        PutImage<PressListener>("a", Canvas);
        PutImage<PressListener>("b", Canvas, 200);
        var there = Middle + new Vector2(200, 0);
        Player.Land(Middle);
        // The press stays with a while the finger is over b. Lifting there gives a its up but no
        // click, and a second exit as the press ends; b gets only enter and exit.
        Player.Move(Middle, there, 1);
        Assert.Equal("a enter, a down, a exit, b enter", Heard());
        Player.Lift(there);
        Assert.Equal("a up, a exit, b exit", Heard());
        Player.Land(Middle);
        Player.Move(Middle, there, 1);
        Player.Lift(Middle);
        // Player.Lift brings the finger back over a before letting go, so the click counts
        // although the finger was away in between.
        Assert.EndsWith("b exit, a enter, a up, a click, a exit", Heard());
    }

    [Theory]
    [InlineData("component off", "button exit")]
    [InlineData("object off", "button exit")]
    [InlineData("page off", "button exit")]
    [InlineData("destroyed", "button exit")]
    [InlineData("system off", "button exit")]
    [InlineData("focus lost", "button exit")]
    public void WhateverEndsAPressSendsTheExitAtOnceAndNoClick(string way, string expected)
    {
        var page = Put<Image>("page", Canvas);
        var button = PutImage<PressListener>("button", page);
        Player.Land(Middle);
        // Drops the enter and the down, so that only what the ending itself sends is compared.
        Heard();
        switch (way)
        {
            case "component off": button.Enabled = false; break;
            case "object off": button.Owner.Active = false; break;
            case "page off": page.Owner.Active = false; break;
            case "destroyed": EngineObject.Destroy(button.Owner); break;
            case "system off": Events.Enabled = false; break;
            case "focus lost": Input.FocusLost(); break;
        }
        Step();
        Assert.Equal(expected, Heard());
        // Needed for the "system off" case: the lift has to meet a running system to show that the
        // old press isn't taken up again.
        Events.Enabled = true;
        Player.Lift(Middle);
        Assert.DoesNotContain("click", Heard());
    }

    [Fact]
    public void AClickMaySwitchTheSystemOff()
    {
        var button = PutImage<PressListener>("button", Canvas);
        // The system goes off while it is still handing out the click. The exit must follow
        // nevertheless, and after switching on again a tap must work as before, with nothing left
        // from the broken one.
        button.Then["click"] = () => Events.Enabled = false;
        Player.Tap(Middle);
        Assert.EndsWith("button click, button exit", Heard());
        Player.Tap(Middle);
        Assert.Equal("", Heard());
        Events.Enabled = true;
        Player.Tap(Middle);
        Assert.EndsWith("button click, button exit", Heard());
    }

    [Fact]
    public void HandlersMayDestroyThemselvesAndFail()
    {
        var button = PutImage<PressListener>("button", Canvas);
        var below = PutImage<PressListener>("other", Canvas, 200);
        // The object dies inside its own down: the exit still arrives, but neither up nor click.
        button.Then["down"] = () => EngineObject.Destroy(button.Owner);
        Player.Tap(Middle);
        Assert.Equal("button enter, button down, button exit", Heard());

        // Note writes the call down before it runs the action, so "other up" is in the list
        // although the handler throws. The click and the exit must still come, and the error is
        // reported once, with the component and its path.
        below.Then["up"] = () => throw new InvalidOperationException("oops");
        Player.Tap(below.Owner);
        Assert.Equal("other enter, other down, other up, other click, other exit", Heard());
        Assert.Contains("PressListener on canvas/other", Assert.Single(Errors));
        Errors.Clear();
    }

    [Fact]
    public void EachFingerHasItsOwnPress()
    {
        PutImage<PressListener>("a", Canvas);
        PutImage<PressListener>("b", Canvas, 200);
        Player.Land(Middle);
        // The second finger's whole tap falls between the down and the up of the first, and
        // neither disturbs the other.
        Player.Tap(Middle + new Vector2(200, 0), finger: 1);
        Player.Lift(Middle);
        Assert.Equal("a enter, a down, b enter, b down, b up, b click, b exit, a up, a click, a exit", Heard());
    }

    [Fact]
    public void WhenAFingerIsLetGoTheNextIsTheFirst()
    {
        PutImage<PressListener>("a", Canvas);
        var button = PutImage<Button>("button", Canvas, 200);
        var clicks = 0;
        button.Clicked.Add(() => clicks++);
        Player.Land(Middle);
        Player.Tap(Middle + new Vector2(200, 0), finger: 1);
        // The button doesn't count a tap by a second finger while the first one is held.
        Assert.Equal(0, clicks);
        EventSystem.Current!.LetGo(0);
        Player.Tap(Middle + new Vector2(200, 0), finger: 1);
        Assert.Equal(1, clicks);
        Player.Lift(Middle);
        // After LetGo the real lift of finger 0 brings neither up nor click, only the one exit.
        Assert.Equal("a enter, a down, a exit", Heard());
    }

    [Fact]
    public void TheTopmostCatchesUnlessMaskedOrLetThrough()
    {
        var below = PutImage<PressListener>("below", Canvas);
        // The mask covers x from 50 to 150 and "above" runs from -150 to 150 through it. The
        // middle therefore lies on "above" but outside the mask, and the tap falls through to
        // "below"; at 60 it is inside.
        var mask = Put<RectMask>("mask", Canvas, 100, 0, 100, 100);
        var above = PutImage<PressListener>("above", mask, -100, 0, 300, 100);
        var group = above.Owner.Add<CanvasGroup>();
        Player.Tap(Middle);
        Assert.StartsWith("below enter", Heard());
        Player.Tap(Middle + new Vector2(60, 0));
        Assert.StartsWith("above enter", Heard());

        mask.Enabled = false;
        Player.Tap(Middle);
        Assert.StartsWith("above enter", Heard());
        group.BlocksRaycasts = false;
        Player.Tap(Middle);
        Assert.StartsWith("below enter", Heard());
        group.BlocksRaycasts = true;
        // Squeezed to no width, the upper image has no area left to hit.
        above.Transform.LocalScale = new Vector3(0, 1, 1);
        Player.Tap(Middle);
        Assert.StartsWith("below enter", Heard());
        below.Owner.Get<Image>()!.RaycastTarget = false;
        Player.Tap(Middle);
        Assert.Equal("", Heard());
    }

    [Fact]
    public void CanvasOrderDecidesBeforeTheTree()
    {
        var inner = Put<Canvas>("inner", Canvas);
        PutImage<PressListener>("inner button", inner);
        PutImage<PressListener>("outer button", Canvas);
        var world = Put<Canvas>("world", null);
        world.Space = CanvasSpace.World;
        world.Camera = Camera;
        world.Transform.Position = new Vector3(0, 0, 200);
        PutImage<PressListener>("far button", world);
        var hits = new List<UIHit>();
        string Order()
        {
            // The same list serves all three questions, so Raycast has to start it afresh;
            // otherwise the second answer would hold six names.
            Events.Raycast(Middle, hits);
            return string.Join(", ", hits.Select(hit => hit.Object.Name));
        }
        // With equal sorting orders the later sibling is on top, so the outer button comes before
        // the nested canvas. The world canvas comes last until its order is raised above the
        // others.
        Assert.Equal("outer button, inner button, far button", Order());
        inner.OverrideSorting = true;
        inner.SortingOrder = 1;
        Assert.Equal("inner button, outer button, far button", Order());
        world.SortingOrder = 2;
        Assert.Equal("far button, inner button, outer button", Order());
    }

    [Fact]
    public void FaultsSayWhatStandsInTheWay()
    {
        var page = Put<Image>("page", Canvas);
        var button = PutImage<PressListener>("button", page);
        var blocker = Put<Image>("blocker", Canvas, 0, 0, 720, 1280);
        string Fault() => Assert.Throws<PlayException>(() => Player.Tap("button")).Message;
        Assert.Contains("canvas/blocker lies over it", Fault());
        blocker.Owner.Active = false;
        Player.Tap("button");
        Assert.Contains("button click", Heard());
        // The screen ends 360 units right of the middle and the button now starts at 850.
        button.Owner.Rect.AnchoredPosition = new Vector2(900, 0);
        Assert.Contains("off the screen", Fault());
        page.Owner.Active = false;
        // A search by name doesn't find a button on a page that is off, so the fault can only
        // repeat the name. Given the object itself, it can point to the parent that is off.
        Assert.Contains("named \"button\"", Fault());
        Assert.Contains("canvas/page is switched off",
            Assert.Throws<PlayException>(() => Player.Tap(button.Owner)).Message);
    }
}
