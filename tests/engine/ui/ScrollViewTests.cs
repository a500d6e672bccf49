/*
 * Checks how a scroll view moves its content by finger, wheel, scroll bar, code and its own
 * momentum. The constructor builds one vertical view for all tests; Offset says how far the
 * content has been moved up, and told collects what ValueChanged reports. Time passes only in
 * steps, so a test moves the finger or sets a value, steps some frames and reads Offset. Settle is
 * the common ending: it waits until the content rests and then demands silence.
 */
namespace Vantrel.Tests;

public class ScrollViewTests : PressTest
{
    readonly ScrollView view;
    readonly UIRect content;
    readonly List<Vector2> told = [];

    /// <summary>A window 400 x 600 over content 400 x 3000 that hangs from its top.</summary>
    public ScrollViewTests()
    {
        view = PutImage<ScrollView>("view", Canvas, 0, 0, 400, 600);
        view.Horizontal = false;
        content = new SceneObject("content", view.Owner, rect: true).Rect;
        content.AnchorMin = content.AnchorMax = content.Pivot = new Vector2(0.5f, 1);
        content.SizeDelta = new Vector2(400, 3000);
        view.Content = content;
        view.ValueChanged.Add(told.Add);
        Step();
        // Whatever the first step reports about the fresh view is dropped, so tests start with an
        // empty list.
        told.Clear();
    }

    /// <summary>
    /// Anchor and pivot sit at the top, so 0 shows the start of the content and 3000 - 600 = 2400
    /// its end. Negative values mean it is pulled down beyond its top.
    /// </summary>
    float Offset => content.AnchoredPosition.Y;

    void Settle()
    {
        // 300 frames are time enough for a glide or a spring to end. The one step after the
        // clearing then shows that a resting view reports nothing.
        Step(300);
        told.Clear();
        Step();
        Assert.Empty(told);
    }

    [Fact]
    public void PositionsRunFromTheBottomToTheTopAndBeyond()
    {
        Assert.Equal(1, view.VerticalPosition);
        view.VerticalPosition = 0;
        // The offset is (1 - position) * 2400: position 0 gives 2400, 0.5 gives 1200, and -2 gives
        // 7200 where no end holds it.
        Assert.Equal(2400, Offset);
        view.VerticalPosition = 0.25f;
        view.VerticalPosition = 0.5f;
        Assert.Equal(1200, Offset);
        // Setting a position moves the content at once but reports only with a step, and then once
        // with the last value, not for the 0 and 0.25 before it.
        Assert.Empty(told);
        Step(5);
        Assert.Equal([new Vector2(0, 0.5f)], told);

        view.Movement = ScrollMovement.Unrestricted;
        view.VerticalPosition = -2;
        Step(5);
        Assert.Equal(2400 * 3, Offset);
        Assert.Equal(2, told.Count);
    }

    [Fact]
    public void TheContentFollowsTheFinger()
    {
        Player.Land(Middle);
        Player.Move(Middle, Middle + new Vector2(50, 200), 10);
        Assert.Equal(new Vector2(0, 200), content.AnchoredPosition);
        Assert.True(view.IsDragging);
        // Resting before the lift lets the speed of the move die down; lifted at once, the content
        // would glide on from 200.
        Step(30);
        Player.Lift(Middle + new Vector2(50, 200));
        Assert.Equal(200, Offset);
        Settle();
        Assert.Equal(200, Offset, 0.5);
    }

    [Fact]
    public void AWheelTurnDuringADragStays()
    {
        var held = Middle;
        Player.Land(held);
        Drag(100);
        Turn(-2);
        // A wheel step is 80 units here: 100 + 2 * 80 = 260. The drag back by 60 then counts from
        // there and not from where the finger landed.
        Assert.Equal(260, Offset);
        Drag(-60);
        Assert.Equal(200, Offset, 0.01);
        // Pulled beyond the top, it comes back there, and the finger goes on from there.
        Drag(-280);
        Assert.InRange(Offset, -80, -20);
        Turn(1);
        Assert.Equal(0, Offset, 0.01);
        Drag(10);
        Assert.Equal(10, Offset, 0.01);
        // The finger has rested: it doesn't throw what the wheel has moved.
        Step(60);
        Turn(-1);
        Player.Lift(held);
        Settle();
        Assert.Equal(90, Offset, 0.5);

        // held remembers where the finger is, so that one drag starts where the last ended,
        // without a jump.
        void Drag(float way)
        {
            var from = held;
            held.Y += way;
            Player.Move(from, held, 10);
        }

        void Turn(float steps)
        {
            Input.Wheel(steps);
            Step();
        }
    }

    [Theory]
    [InlineData(0.135f)]
    [InlineData(0.5f)]
    public void AFlickGlidesAndKeepsItsShareOfSpeed(float rate)
    {
        view.DecelerationRate = rate;
        // Long enough that the glide reaches no end, which would change the speed.
        content.SizeDelta = new Vector2(400, 300000);
        Player.Drag(Middle - new Vector2(0, 100), Middle + new Vector2(0, 100), 5);
        var speed = view.Velocity.Y;
        // 200 units in 5 frames are 40 a frame, or 2400 a second at 60 frames a second. After the
        // 60 steps below, one second later, the share named by the rate must be left.
        Assert.Equal(2400, speed, 100.0);
        Step(60);
        Assert.Equal(rate, view.Velocity.Y / speed, 0.01);
        // Caught by a touch, without moving.
        Player.Land(Middle);
        var offset = Offset;
        Step(10);
        Assert.Equal(offset, Offset);
    }

    [Fact]
    public void ItGlidesWhileTheGameStands()
    {
        Time.Scale = 0;
        view.Velocity = new Vector2(0, 600);
        Step(10);
        // Ten frames at 600 units a second make 100 at most; slowing down keeps it a little below.
        Assert.InRange(Offset, 50, 100);
    }

    [Theory]
    [InlineData(ScrollMovement.Elastic)]
    [InlineData(ScrollMovement.Clamped)]
    [InlineData(ScrollMovement.Unrestricted)]
    public void TheEndsGiveWayStopOrAreNotThere(ScrollMovement movement)
    {
        view.Movement = movement;
        Player.Land(Middle);
        Player.Move(Middle, Middle - new Vector2(0, 300), 10);
        var pulled = Offset;
        Step(60);
        Player.Lift(Middle - new Vector2(0, 300));
        if (movement == ScrollMovement.Unrestricted) Assert.Equal(-300, pulled);
        else if (movement == ScrollMovement.Clamped) Assert.Equal(0, pulled);
        else Assert.InRange(pulled, -200, -50);
        Step(6);
        // pulled is negative here, so 0.7 of it is the lower bound: pulled to -100, the content
        // must be between -70 and -10 after six frames.
        if (movement == ScrollMovement.Elastic) Assert.InRange(Offset, pulled * 0.7f, pulled * 0.1f);
        Settle();
        Assert.Equal(movement == ScrollMovement.Unrestricted ? -300 : 0, Offset, 0.01);
    }

    [Fact]
    public void ContentCaughtOnItsWayBackDoesNotJump()
    {
        content.AnchoredPosition = new Vector2(0, -200);
        Step(3);
        var offset = Offset;
        Player.Land(Middle);
        var caught = Offset;
        Player.Move(Middle, Middle - new Vector2(0, 11), 1);
        // The catch may leave the content anywhere between where it was and its rest, but the 11
        // units the finger moves may then shift it by no more than 11.
        Assert.InRange(caught, offset, 0);
        Assert.InRange(Offset, caught - 11, caught);
    }

    [Fact]
    public void ShortContentRestsByItsPivot()
    {
        content.SizeDelta = new Vector2(400, 200);
        Settle();
        Assert.Equal(0, Offset);
        content.Pivot = new Vector2(0.5f);
        Settle();
        // The anchor stays at the top of the view while the pivot is now the content's middle.
        // -300 therefore puts that middle at the middle of the 600 high view.
        Assert.Equal(-300, Offset, 0.1);
    }

    [Fact]
    public void ASecondFingerDoesNotPullAtTheSameContent()
    {
        Player.Land(Middle);
        Player.Move(Middle, Middle + new Vector2(0, 100), 5);
        var offset = Offset;
        Player.Land(Middle, finger: 1);
        Player.Move(Middle, Middle + new Vector2(0, 200), 5, finger: 1);
        Player.Lift(Middle + new Vector2(0, 200), finger: 1);
        Assert.Equal(offset, Offset);
        Assert.True(view.IsDragging);
    }

    [Fact]
    public void TheBarShowsAndLeads()
    {
        var bar = PutImage<ScrollBar>("bar", Canvas, 300, 0, 20, 600);
        var handle = Put<Image>("handle", bar).Owner.Rect;
        handle.SizeDelta = new Vector2(20, 0);
        bar.Handle = handle;
        view.VerticalBar = bar;
        view.VerticalPosition = 0.5f;
        Step();
        // The bar's size is the visible share, 600 / 3000 = 0.2, which makes the handle 120 of 600
        // high.
        Assert.Equal((0.5f, 0.2f), (bar.Value, bar.Size));
        Assert.Equal(120, handle.Height, 0.01);

        var at = Middle + new Vector2(300, 30);
        // The touch lies 30 above the middle, still on the handle. The handle has 600 - 120 = 480
        // to travel, so 120 units are a quarter: 0.5 becomes 0.75.
        Player.Drag(at, at + new Vector2(0, 120), 4);
        Assert.Equal(0.75f, view.VerticalPosition, 0.01);
        // Pulled beyond its top the handle shrinks.
        view.VerticalPosition = 1.1f;
        view.Movement = ScrollMovement.Unrestricted;
        Step();
        // Position 1.1 is 240 units beyond the top, so 360 of the window still show content: 360 /
        // 3000 = 0.12. Unrestricted movement keeps the step from pulling it back first.
        Assert.Equal((1, 0.12f), (bar.Value, MathF.Round(bar.Size, 3)));
    }

    [Fact]
    public void ScrollingAllocatesNothing()
    {
        var rows = Enumerable.Range(0, 20).Select(i => Put<Image>("row", content.Owner.Add<Marker>(), 0, -50 - i * 100))
            .ToArray();
        content.SizeDelta = new Vector2(400, 100 * 5000);
        // Without any slowing the content keeps moving through all the measured frames.
        view.DecelerationRate = 1;
        // Takes out told.Add, whose growing list would be counted as well.
        view.ValueChanged.Clear();
        view.ValueChanged.Add(_ =>
        {
            var first = (int)(Offset / 100);
            // Twenty rows serve the whole content: eight rows in a series never share a remainder
            // of 20, so no row is wanted in two places.
            for (var i = first; i < first + 8; i++)
                rows[i % rows.Length].Owner.Rect.AnchoredPosition = new Vector2(0, -50 - i * 100);
        });
        long Measure(int frames, bool drag)
        {
            var allocated = 0L;
            for (var i = 0; i < frames; i++)
            {
                if (drag) Input.PointerMove(0, Middle - new Vector2(0, i));
                // Only input, events and scrolling are counted. Refreshing the canvases comes
                // after the sum is taken and before the next frame's count begins.
                var before = GC.GetAllocatedBytesForCurrentThread();
                Input.Step();
                EventSystem.Step();
                ScrollView.StepAll();
                allocated += GC.GetAllocatedBytesForCurrentThread() - before;
                Canvas.RefreshAll();
            }
            return allocated;
        }
        Player.Drag(Middle - new Vector2(0, 100), Middle + new Vector2(0, 100), 5);
        // A first round uncounted, so that what is set up once or grows to its size doesn't spoil
        // the measured one.
        Measure(50, drag: false);
        Assert.Equal(0, Measure(100, drag: false));
        Player.Land(Middle);
        Measure(50, drag: true);
        Assert.Equal(0, Measure(100, drag: true));
        // Shows that there really was scrolling to measure.
        Assert.True(Offset > 3000);
    }

    sealed class Marker : Component;
}
