/*
 * Feeds raw pointer and key events into Input and checks what each following step shows. Events
 * wait for a step, and a press and its release that arrive together are spread over two steps so
 * that neither is lost.
 */
namespace Vantrel.Tests;

public class InputTests : EngineTest
{
    static readonly Vector2 here = new(100, 200), there = new(130, 200);

    [Fact]
    public void ATapWithinOneFrameIsSeenLandingMovingAndLifting()
    {
        Input.PointerDown(0, here);
        Input.PointerMove(0, there);
        Input.PointerUp(0, there);
        Step();
        // The first step shows only the landing; the move of (30, 0) is reported together with the
        // lift in the second.
        Assert.Equal([new Touch(0, here, Vector2.Zero, TouchPhase.Began)], Input.Touches.ToArray());
        Assert.True(Input.WasButtonPressed(0));
        Step();
        Assert.Equal([new Touch(0, there, there - here, TouchPhase.Ended)], Input.Touches.ToArray());
        Assert.True(Input.WasButtonReleased(0));
        Step();
        Assert.Equal(0, Input.Touches.Length);
    }

    [Fact]
    public void HoveringMovesOnlyThePointer()
    {
        Input.PointerMove(0, there);
        Step();
        Assert.Equal(there, Input.PointerPosition);
        Assert.Equal(0, Input.Touches.Length);
    }

    [Fact]
    public void LosingTheFocusEndsEverythingHeld()
    {
        Input.PointerDown(0, here);
        Input.PointerDown(1, there);
        Input.KeyDown(Key.LeftShift);
        Input.FocusLost();
        Step();
        // The press is still seen for one step, though focus was lost before it.
        Assert.True(Input.IsHeld(Key.LeftShift));
        Step();
        Assert.False(Input.IsHeld(Key.LeftShift));
        Assert.Equal([TouchPhase.Cancelled, TouchPhase.Cancelled],
            Input.Touches.ToArray().Select(touch => touch.Phase));
    }
}
