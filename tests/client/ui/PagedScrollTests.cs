/*
 * Tests how UIPagedInfiniteScroll turns pages by finger, wheel and direct calls. A test first
 * calls Show, which builds a window 600 wide, fills the shared fields scroll and cells, and
 * attaches a Stepper that drives UpdateLogic. The test then sends input through Drag, Turn or Play
 * and compares the page number with the page Seen finds in the window. On an infinite scroll the
 * number runs on past the ends, so with three pages -1 shows page 2 and 3 shows page 0.
 */
namespace Vantrel.Tests;

public class PagedScrollTests : ScreenTest
{
    const float Width = 600;

    UIPagedInfiniteScroll scroll = null!;
    UIRect[,] cells = new UIRect[1, 0];
    /// <summary>
    /// Page changes reported since Show registered its callback, which happens after the first
    /// placement.
    /// </summary>
    int turns;

    /// <summary>Pages in the middle of the screen, stepped every frame.</summary>
    void Show(int count, bool isFinite = false)
    {
        var view = Put<Image>("view", Canvas.Owner, 0, 0, Width, 400).Owner;
        scroll = isFinite ? view.Add<FiniteScroll>() : view.Add<UIPagedInfiniteScroll>();
        scroll.Vertical = false;
        scroll.Inertia = false;
        scroll.Movement = ScrollMovement.Unrestricted;
        var content = new SceneObject("content", view, rect: true).Rect;
        // With anchors and pivot on the left edge, page i lies at 600 * i, and a content X of -600
        // brings page 1 into the window.
        content.AnchorMin = content.AnchorMax = content.Pivot = new Vector2(0, 0.5f);
        content.AnchoredPosition = Vector2.Zero;
        content.SizeDelta = new Vector2(Width * count, 400);
        scroll.Content = content;
        cells = new UIRect[1, count];
        for (var i = 0; i < count; i++)
        {
            var cell = Put<Image>($"page {i}", content.Owner, 0, 0, Width, 400).Owner.Rect;
            cell.AnchorMin = cell.AnchorMax = cell.Pivot = new Vector2(0, 0.5f);
            cell.AnchoredPosition = new Vector2(Width * i, 0);
            cells[0, i] = cell;
        }
        scroll.IndextInit();
        scroll.SetPageNum(count, 1, cells);
        scroll.ToStartIndex(0, 0);
        scroll.SetPageChangeCallback(() => turns++);
        // The scroll is assigned before the first frame runs, because OnUpdate uses it without a
        // null check.
        view.Add<Stepper>().scroll = scroll;
        Play.Step(2);
    }

    /// <summary>
    /// Drags by a share of the page width, centred on the middle of the screen. Drag(-0.5f) goes
    /// from 150 right of the middle to 150 left of it, towards higher pages.
    /// </summary>
    void Drag(float pages, int frames = 8) =>
        Play.Drag(Middle - new Vector2(pages * Width / 2, 0), Middle + new Vector2(pages * Width / 2, 0), frames);

    /// <summary>The page that fills the window.</summary>
    string Seen()
    {
        Play.Step(90);
        // A cell's position is its left edge, which must lie half a width left of the window's
        // centre. A page still moving after the 90 frames matches nothing.
        foreach (var cell in cells)
            if (MathF.Abs(cell.Position.X - scroll.Owner.Rect.Position.X + Width / 2) < 1) return cell.Name;
        return "none";
    }

    [Theory]
    [InlineData(0, -0.5f, 1)]
    [InlineData(2, -0.05f, 2)]
    [InlineData(2, -0.15f, 3)]
    [InlineData(2, 0.05f, 1)]
    [InlineData(0, 0.05f, 0)]
    [InlineData(0, 0.15f, -1)]
    public void PagesTurnBySmallDragsAndGoRound(int from, float way, int expected)
    {
        Show(3);
        scroll.ToStartIndex(from, 0);
        Drag(way);
        Assert.Equal(expected, scroll.GetHPageNum());
        // Adding 3 keeps the remainder from going negative: -1 gives page 2.
        Assert.Equal($"page {(expected + 3) % 3}", Seen());
    }

    [Fact]
    public void TheNextPageIsSeenWhileThePageIsDragged()
    {
        Show(3);
        scroll.ToStartIndex(2, 0);
        var start = Middle + new Vector2(100, 0);
        Play.Land(start);
        Play.Move(start, start - new Vector2(40, 0), 5);
        // Page 2 lies at 1200, so the cell of page 0 must have moved on to 1800 while the finger
        // is still down.
        Assert.Equal(3 * Width, cells[0, 0].AnchoredPosition.X);
        Play.Lift(start - new Vector2(40, 0));
    }

    [Fact]
    public void AFlickWithinAFrameTurnsThePage()
    {
        Show(3);
        Play.Land(Middle);
        Play.Lift(Middle - new Vector2(150, 0));
        Assert.Equal("page 1", Seen());
        Assert.Equal(1, turns);
    }

    [Fact]
    public void PagesWithAnEndStopThere()
    {
        Show(3, isFinite: true);
        Drag(0.4f);
        Assert.Equal("page 0", Seen());
        scroll.ToIndex(3, 0);
        scroll.ToIndex(2, 0);
        Assert.Equal("page 2", Seen());
        Drag(-0.4f);
        Assert.Equal("page 2", Seen());
        Assert.Equal(2, scroll.GetHIndex());
    }

    [Fact]
    public void ADragDoesNotPressTheButtonItBeganOnAndASecondFingerChangesNothing()
    {
        Show(3);
        var told = new List<EventType>();
        PutButton(cells[0, 0].Owner, told);
        Play.Step();
        Play.Land(Middle);
        Play.Move(Middle, Middle - new Vector2(200, 0), 5);
        // Finger 1 moves 150 to the right after finger 0 has moved 200 to the left. IsOnTap must
        // outlast the release of finger 1, and the page must follow finger 0.
        Play.Land(Middle + new Vector2(100, 100), 1);
        Play.Move(Middle + new Vector2(100, 100), Middle + new Vector2(250, 100), 5, 1);
        Play.Lift(Middle + new Vector2(250, 100), 1);
        Assert.True(scroll.IsOnTap);
        Play.Lift(Middle - new Vector2(200, 0));
        Assert.Equal("page 1", Seen());
        Assert.DoesNotContain(EventType.Click, told);
    }

    /// <param name="steps">A frame each.</param>
    void Turn(params IEnumerable<float> steps)
    {
        foreach (var step in steps)
        {
            Input.PointerMove(0, Middle);
            Input.Wheel(step);
            Play.Step();
            AssertFilled();
        }
    }

    /// <summary>No strip of the window is empty.</summary>
    void AssertFilled()
    {
        // The content moves left as pages advance, so its negated X is the window's left edge in
        // content coordinates. At X = -900 the points 901 and 1499 must lie in cells such as those
        // at 600 and 1200.
        var edge = -scroll.Content!.AnchoredPosition.X;
        foreach (var x in new[] { edge + 1, edge + Width - 1 })
            Assert.Contains(cells.Cast<UIRect>(),
                cell => x >= cell.AnchoredPosition.X && x <= cell.AnchoredPosition.X + Width);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void EachNotchOfTheWheelTurnsAPage(int count)
    {
        Show(count);
        // The scroll is not reset between rows, so the pages run 0, 1, 0, -1, 2, 4, 0. A negative
        // step goes forward. The turns are 1 + 1 + 1 + 3 + 2 + 4 = 12.
        foreach (var (steps, page) in ((float[], int)[])
            [([-1], 1), ([1], 0), ([1], -1), ([-1, 0, 0, -1, 0, -1], 2), ([-2], 4), ([1, 0, 1, 1, 1], 0)])
        {
            Turn(steps);
            Turn(Enumerable.Repeat(0f, 60));
            Assert.Equal(($"page {(page + 2 * count) % count}", page), (Seen(), scroll.GetHPageNum()));
        }
        Assert.Equal(12, turns);
    }

    [Fact]
    public void PartsOfNotchesTurnOnePageASweep()
    {
        Show(3);
        Turn(-0.3f);
        Assert.Equal("page 0", Seen());
        // The long sweep of a touchpad.
        Turn(Enumerable.Repeat(-0.35f, 40));
        // Forty steps of -0.35 add up to -14 notches, yet without a pause they turn one page.
        Assert.Equal("page 1", Seen());
        // A fine wheel, notch by notch, and then as slowly as can be.
        for (var notch = 0; notch < 3; notch++)
        {
            // Eight parts of 0.125 make a whole notch, so three rounds lead from page 1 to page 4.
            Turn(Enumerable.Repeat(-0.125f, 8));
            Play.Step(12);
        }
        Assert.Equal(4, scroll.GetHPageNum());
        for (var part = 0; part < 8; part++)
        {
            Turn(0.125f);
            Play.Step(20);
        }
        Assert.Equal(3, scroll.GetHPageNum());
    }

    [Fact]
    public void TheWheelStopsAtTheEndsAndLeavesAFingerAlone()
    {
        Show(3, isFinite: true);
        Turn(1);
        Assert.Equal("page 0", Seen());
        Turn(-5);
        Assert.Equal("page 2", Seen());
        var left = Middle - new Vector2(100, 0);
        Play.Land(left);
        Play.Move(left, Middle, 5);
        // The finger already rests in the middle, where Turn puts the pointer, so these steps add
        // no drag. The 100 units dragged to the right are what turns page 2 back to 1.
        Turn(-1, -1);
        Play.Lift(Middle);
        Assert.Equal("page 1", Seen());
    }

    [Fact]
    public void ASinglePageStaysWhereItIs()
    {
        Show(1);
        scroll.SetEnabled(false);
        Drag(0.5f);
        scroll.ToHPageNum(1);
        Turn(-1);
        Assert.Equal("page 0", Seen());
    }

    class FiniteScroll : UIPagedInfiniteScroll
    {
        /// <summary>
        /// Set in the constructor so that it holds before Show calls IndextInit.
        /// </summary>
        public FiniteScroll() => isNotInfinite = true;
    }

    class Stepper : Component
    {
        public UIPagedInfiniteScroll scroll = null!;

        protected override void OnUpdate() => scroll.UpdateLogic();
    }
}
