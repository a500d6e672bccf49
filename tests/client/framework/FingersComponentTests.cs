/*
 * Feeds pointer events to a FingersComponent on a square pad in the middle of the screen and reads
 * back drag and pinch. Events are queued first and take effect with the next Step. DragDist and
 * PinchDist hold the change of the latest frame, so they return to zero when a frame brings no
 * movement.
 */
using Ovrane;

namespace Vantrel.Tests.Framework;

public class FingersComponentTests : GameTest
{
    readonly FingersComponent fingers;

    /// <summary>One unit of the world is one pixel; the rectangle covers the middle 200 x 200 of the screen.</summary>
    public FingersComponentTests()
    {
        var camera = new SceneObject("camera") { Tag = "MainCamera" }.Add<Camera>();
        camera.Orthographic = true;
        camera.OrthographicSize = Screen.Height / 2f;
        var pad = new SceneObject("pad", rect: true);
        pad.Rect.SizeDelta = new Vector2(200, 200);
        pad.Transform.Position = new Vector3(0, 0, 10);
        fingers = pad.Add<FingersComponent>();
    }

    /// <summary>
    /// Turns an offset from the middle of the screen into a screen position; up to 100 either way
    /// is on the pad.
    /// </summary>
    static Vector2 At(float x, float y) => new(Screen.Width / 2f + x, Screen.Height / 2f + y);

    [Fact]
    public void ADragMustBeginInside()
    {
        // This press starts 50 pixels outside the pad, so moving inside later does not make it a
        // drag.
        Input.PointerDown(0, At(150, 0));
        Step();
        Input.PointerMove(0, At(0, 0));
        Step();
        Assert.False(fingers.IsDrag);
        Input.PointerUp(0, At(0, 0));
        Step(2);

        Input.PointerDown(0, At(90, 0));
        Step();
        // The pointer may leave the pad once the drag runs. It moved by 50 and 100 pixels, which
        // are reported as 0.5 and 1.
        Input.PointerMove(0, At(140, 100));
        Step();
        Assert.Equal((true, new Vector2(0.5f, 1)), (fingers.IsDrag, fingers.DragDist));
        Step();
        Assert.Equal(Vector2.Zero, fingers.DragDist);
    }

    [Theory]
    [InlineData(80, true, 0.6f)]
    [InlineData(120, false, 0)]
    public void APinchMeasuresFromItsOwnStart(float x, bool isPinch, float change)
    {
        Input.PointerDown(0, At(0, 0));
        Input.PointerDown(1, At(x, 0));
        Step();
        Assert.Equal(0, fingers.PinchDist);
        Input.PointerMove(0, At(-10, 0));
        // The gap grows from x to x + 60, reported as 0.6. With x = 120 the second finger starts
        // outside and there is no pinch.
        Input.PointerMove(1, At(x + 50, 0));
        Step();
        Assert.Equal((isPinch, change), (fingers.IsPinch, fingers.PinchDist));
        Step();
        Assert.Equal(0, fingers.PinchDist);
    }
}
