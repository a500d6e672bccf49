/*
 * Plays pointer events into an InputAdapter and checks how it reads them as taps, double taps,
 * drags and pinches, and how switching it off or blocking the user interface hides them. The
 * adapter must be initialised once and then updated after each engine step, since it reads the
 * input of the frame that has just begun.
 */
using Ovrane;

namespace Vantrel.Tests.Framework;

public class InputAdapterTests : GameTest
{
    static readonly Vector2 start = new(360, 640);

    readonly InputAdapter input = new();

    public InputAdapterTests() => input.Init();

    void Frame(float seconds = 1 / 64f)
    {
        Step(seconds: seconds);
        input.OnUpdate();
    }

    /// <summary>
    /// The release is queued without a frame of its own, so the caller sees the adapter as it was
    /// on the press and the next Frame takes the finger up.
    /// </summary>
    void Tap(Vector2 position)
    {
        Input.PointerDown(0, position);
        Frame();
        Input.PointerUp(0, position);
    }

    [Fact]
    public void TapsNearTheFirstOneAreDouble()
    {
        Tap(start);
        Assert.Equal((true, false), (input.IsTap(), input.IsDubleTap()));
        Assert.Equal([start], input.GetTapPoints()!);
        Frame();
        Assert.Null(input.GetTapPoints());

        // 60 pixels are too far from the first tap for a double tap, while 50 pixels in the later
        // try are accepted.
        Tap(start + new Vector2(60, 0));
        Assert.False(input.IsDubleTap());
        Frame();
        Tap(start + new Vector2(50, 0));
        Assert.True(input.IsDubleTap());
        Frame(0.1f);
        Frame(0.1f);
        Frame(0.1f);
        Tap(start);
        Assert.False(input.IsDubleTap());
    }

    [Fact]
    public void ASecondFingerIsNoDoubleTap()
    {
        Input.PointerDown(0, start);
        Frame(0.05f);
        // Near and soon enough for a double tap, but the first finger is still down.
        Input.PointerDown(1, start + new Vector2(40, 0));
        Frame(0.05f);
        Assert.Equal((true, false), (input.IsTap(), input.IsDubleTap()));
    }

    [Fact]
    public void ADragWaitsForItsDelay()
    {
        input.dragDelayTime = 0.1f;
        Input.PointerDown(0, start);
        Frame(0.05f);
        Frame(0.05f);
        // The raw drag is there before the delay is over; IsDrag follows one frame later.
        Assert.Equal((false, true), (input.IsDrag(), input.IsDragRaw()));
        Frame(0.05f);
        Assert.True(input.IsDrag());

        Input.PointerMove(0, start + new Vector2(40, 0));
        Frame();
        Assert.Equal(new Vector2(11, 0), input.GetTouchPointDelta());
        Input.PointerDown(1, start + new Vector2(140, 0));
        Frame();
        Assert.Equal((false, true), (input.IsDrag(), input.IsPinch()));
        // The fingers stand 100 pixels apart and move to 200, and this growth is reported as 0.15.
        Input.PointerMove(1, start + new Vector2(240, 0));
        Frame();
        Assert.Equal(0.15f, input.GetPinchDistanceDelta(), 1e-6f);
    }

    [Fact]
    public void SwitchedOffItOnlyFollowsTheFingers()
    {
        input.EnableTouch = false;
        Tap(start);
        Assert.Equal((false, false, 0), (input.IsTap(), input.IsTouch(), input.TouchCount()));
        // The switch silences the public tap and touch queries, while IsTapImpl and IsDrag go on
        // following the finger.
        Assert.Equal((true, true), (input.IsTapImpl(), input.IsDrag()));
        input.Destory();
        Frame();
        Assert.Equal((false, false), (input.IsTapImpl(), input.IsDrag()));
        Assert.Equal(Vector2.Zero, input.GetTouchPointImpl());
    }

    [Fact]
    public void BlockingTakesTouchesOverTheUserInterface()
    {
        new SceneObject("events").Add<EventSystem>();
        var camera = new SceneObject("camera").Add<Camera>();
        camera.Orthographic = true;
        var canvas = new SceneObject("canvas", rect: true);
        canvas.Add<Canvas>().Camera = camera;
        var button = new SceneObject("button", canvas, rect: true);
        button.Add<Image>();
        Frame();

        input.SetBlockingUI(true, InputBlockingFlags.Tutorial);
        Tap(start);
        Assert.False(input.IsTap());
        Tap(start + new Vector2(200, 0));
        // The release of the previous tap was still queued when this press came, so the press
        // needs one more frame to show.
        Frame();
        Assert.True(input.IsTap());

        // The button is passed as an exception, which lets a tap on it through although the
        // Tutorial block remains.
        input.SetBlockingUI(true, InputBlockingFlags.Purchase, [button]);
        Tap(start);
        Frame();
        Assert.True(input.IsTap());
        input.SetBlockingUI(false, InputBlockingFlags.Purchase);
        // Blocks are kept by flag, so ending Purchase leaves Tutorial in force. No frame passes
        // here: the same tap is judged again when asked, now without the exception.
        Assert.True(input.IsBlockingUI());
        Assert.False(input.IsTap());
    }
}
