/*
 * Feeds simulated pointers to a Touchpane and checks the touches, drags and pinches it reports.
 * Frame first advances the input and then the pane, by the same time, so a pointer call shows up
 * in the pane with the next Frame. Pointer n is reported as finger n + 1.
 */
using Ovrane;
using static Ovrane.Touchpane;

namespace Vantrel.Tests.Framework;

public class TouchpaneTests : GameTest
{
    readonly Touchpane pane = new();

    public TouchpaneTests() => pane.Init(new Rect(0, 0, 720, 1280));

    void Frame(float seconds = 0.25f)
    {
        Step(seconds: seconds);
        pane.UpdateLogic(seconds);
    }

    [Fact]
    public void AFingerIsFollowedFromDownToUp()
    {
        Input.PointerDown(0, new Vector2(10, 20));
        Frame();
        Assert.True(pane.IsTouchTrigger(Finger.ID1));
        Input.PointerMove(0, new Vector2(13, 24));
        Frame();
        // A trigger lasts for one frame, while TouchOn keeps naming the finger as long as it is
        // down.
        Assert.Equal((Finger.ID1, (Finger)0), (pane.TouchOn, pane.TouchTrigger));
        Assert.Equal(new Vector2(3, 4), pane.GetTouchPointDelta());
        Frame();
        // Three frames of 0.25 s are not yet a long press; the fourth is.
        Assert.False(pane.IsTouchLongpress(Finger.ID1));
        Frame();
        Assert.True(pane.IsTouchLongpress(Finger.ID1));
        // The four frames are counted in one print, although the finger moved 5 units in the
        // second.
        Assert.Equal(4, pane.GetFingerPrints(Finger.ID1)![0].count);

        Input.PointerUp(0, new Vector2(13, 24));
        Frame();
        // In the frame of the release no finger counts as down, but the last point and the whole
        // drag can still be read.
        Assert.Equal((Finger.ID1, 0), (pane.TouchRelease, pane.TouchCount));
        Assert.Equal(new Vector2(3, 4), pane.GetDragVector());
        Assert.Equal(new Vector2(13, 24), pane.GetTouchPoint(Occasion.Current));
        Input.PointerDown(0, new Vector2(13, 24));
        Frame();
        Assert.True(pane.IsTouchTrigger(Finger.ID1));
    }

    [Fact]
    public void APinchMeasuresFromItsStart()
    {
        Input.PointerDown(0, new Vector2(100, 100));
        Frame();
        Input.PointerDown(1, new Vector2(130, 140));
        Frame();
        // The fingers are (30, 40) apart, which makes 50. The delta is 0 because the pinch has
        // only begun.
        Assert.Equal((50, 0), (pane.GetPinchDistance(Occasion.Current), pane.GetPinchDistanceDelta()));
        // The middle jumps from (100, 100) to (115, 120) when the second finger lands, but that is
        // no movement.
        Assert.Equal(Vector2.Zero, pane.GetTouchPointDelta());
        Assert.Equal(new Rect(100, 100, 30, 40), pane.GetBoundaryRect(Occasion.Current));

        Input.PointerMove(1, new Vector2(160, 180));
        Frame();
        // The distance grows from 50 to 100, as (60, 80) is 100 long.
        Assert.Equal((50, 50), (pane.GetPinchDistanceDelta(), pane.GetPinchDistanceStride()));
        // One of two fingers moved by (30, 40), so their middle moved by half of that.
        Assert.Equal(new Vector2(15, 20), pane.GetTouchPointDelta());

        Input.PointerDown(2, new Vector2(0, 0));
        Frame();
        // A pinch takes exactly two fingers; with three the distance reads 0.
        Assert.Equal((0, 3), (pane.GetPinchDistance(Occasion.Current), pane.TouchCount));
    }

    [Fact]
    public void AThirdFingerIsNoPinch()
    {
        Input.PointerDown(0, new Vector2(100, 100));
        Input.PointerDown(1, new Vector2(600, 100));
        Frame();
        Input.PointerDown(2, new Vector2(300, 700));
        Frame();
        Assert.Equal(0, pane.GetPinchDistanceDelta());
        Input.PointerUp(2, new Vector2(300, 700));
        Frame();
        // Back at two fingers the pinch starts afresh: its delta is 0, not the 500 between this
        // distance and the 0 before.
        Assert.Equal((500, 0), (pane.GetPinchDistance(Occasion.Current), pane.GetPinchDistanceDelta()));
    }

    [Fact]
    public void AFingerThatTakesOverIsANewOne()
    {
        Input.PointerDown(0, new Vector2(100, 100));
        Frame();
        Input.PointerUp(0, new Vector2(100, 100));
        Input.PointerDown(1, new Vector2(110, 600));
        Frame();
        // One finger lifts and another lands within the same frame. The pane reports both, and the
        // jump of (10, 500) counts neither as movement nor as drag.
        Assert.Equal((Finger.ID1, Finger.ID2), (pane.TouchRelease, pane.TouchTrigger));
        Assert.Equal((Vector2.Zero, Vector2.Zero), (pane.GetTouchPointDelta(), pane.GetDragVector()));

        // Together with pointer 1 this makes seven pointers, and the count reads MaxFingers.
        for (var i = 2; i < 8; i++) Input.PointerDown(i, new Vector2(i * 50, 900));
        Frame();
        Assert.Equal(MaxFingers, pane.TouchCount);
    }
}
