/*
 * Checks UIItemGrid, the scrolling list that keeps only a few item objects and fills them anew
 * while it moves. PutGrid builds a list with its scroll view, Show gives it numbered data and lets
 * two frames pass, and the tests then scroll, tap or turn pages and compare the numbers on show.
 * Taps end up in clicked through the grid's TouchEvent. Since each item's data is its own index,
 * Shown and clicked can be compared directly with places in the list.
 */
namespace Vantrel.Tests;

public class ItemGridTests : ScreenTest
{
    const float ItemHeight = 100;

    readonly List<object?> clicked = [];

    /// <summary>
    /// A list of 700 by 1000 units over the middle of the screen, with items of 100 units and no gaps.
    /// </summary>
    UIItemGrid PutGrid(Action<UIItemGrid>? change = null)
    {
        var view = Put<Image>("list", Canvas.Owner, 0, 0, 700, 1000).Owner;
        view.Add<RectMask>();
        var content = Put<CanvasGroup>("content", view, 0, 0, 700, 1000).Owner.Rect;
        var grid = Put<UIItemGrid>("grid", Canvas.Owner);
        grid.ScrollRect = view.Add<UIScrollRectEx>();
        grid.Recycle = true;
        grid.itemSize = new Vector2(700, ItemHeight);
        grid.gap = Vector2.Zero;
        change?.Invoke(grid);
        // Content hangs from the left edge when it runs sideways and from the top edge otherwise,
        // so position zero is the start of the list. This reads what change has set, and therefore
        // has to come after it.
        var lead = grid.Pagenate || grid.VertArrange ? new Vector2(0, 0.5f) : new Vector2(0.5f, 1);
        content.AnchorMin = content.AnchorMax = content.Pivot = lead;
        content.AnchoredPosition = Vector2.Zero;
        grid.ScrollRect.Content = content;
        grid.TouchEvent = new TouchEventDelegator(null);
        grid.TouchEvent.Handler += (_, e) => clicked.Add(e.item.UserData);
        return grid;
    }

    /// <summary>
    /// The view reaches 500 units above the middle and items are 100 high, so 450 is the centre of
    /// the first item of an unscrolled list.
    /// </summary>
    static Vector2 AtTop => Middle + new Vector2(0, 450);

    static object?[] Numbers(int count) => Enumerable.Range(0, count).Cast<object?>().ToArray();

    UIItemGrid Show(UIItemGrid grid, int count)
    {
        grid.CreateItems(Numbers(count));
        Play.Step(2);
        return grid;
    }

    /// <summary>
    /// Reused items come in no particular order, so the numbers are sorted before they are
    /// compared.
    /// </summary>
    static int[] Shown(UIItemGrid grid) =>
        grid.GetItemRenderersEnumerator().Select(item => (int)item.UserData!).Order().ToArray();

    static int MadeItems(UIItemGrid grid) => grid.ScrollRect.Content!.ChildCount;

    /// <summary>
    /// The view holds 1000 / 100 = 10 lines, so 3 items leave 7 free. An empty list shows no
    /// vacancies, and neither does one that fills the view or runs beyond it.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(3, 7)]
    [InlineData(10, 0)]
    [InlineData(50, 0)]
    public void VacanciesFillWhatTheItemsLeaveOfTheView(int items, int free)
    {
        var grid = PutGrid(grid => grid.Vacancy = Put<CanvasGroup>("vacancy", Canvas.Owner));
        // The list is first shown with one item, so the vacancies of that round must be gone or
        // moved when the real count arrives.
        Show(Show(grid, 1), items);
        Assert.Equal(
            Enumerable.Range(items, free).Select(grid.GetLinePosition),
            grid.ScrollRect.Content!.Owner.GetAllBelow<CanvasGroup>()
                .Where(static group => group.Name.StartsWith("vacancy", StringComparison.Ordinal))
                .Select(static group => group.Owner.Rect.AnchoredPosition));
    }

    [Fact]
    public void LongListsKeepTheirFewItems()
    {
        var grid = Show(PutGrid(), 5000);
        // Ten lines fill the view, and an eleventh is kept because a list that stands between two
        // lines shows parts of eleven.
        Assert.Equal(Enumerable.Range(0, 11), Shown(grid));
        var made = MadeItems(grid);
        // The step of 3950 stops on whole and half lines in turn and jumps far beyond the view, so
        // no item can simply stay where it was. At 3950 the first line is 39 and the items are 39
        // to 49. The limit of 499,000 is the end of the list: 5000 * 100 less the view of 1000.
        for (var offset = 0f; offset <= 499_000; offset += 3950)
        {
            grid.ScrollRect.Content!.AnchoredPosition = new Vector2(0, offset);
            Play.Step();
            var first = (int)(offset / ItemHeight);
            Assert.Equal(Enumerable.Range(first, Math.Min(11, 5000 - first)), Shown(grid));
        }
        // Scrolling through the whole list and laying it out again must reuse the item objects and
        // make no new ones.
        Assert.Equal(made, MadeItems(grid));
        grid.LayoutItems();
        Assert.Equal(made, MadeItems(grid));
    }

    [Fact]
    public void AListThatAFilterShortensShowsItsItemsAtOnce()
    {
        var grid = Show(PutGrid(), 200);
        grid.ScrollRect.VerticalPosition = 0;
        Play.Step();
        grid.Orders.RemoveRange(3, 197);
        // No frame passes between the layout and the check: the scroll position still comes from
        // 200 items, and the three that remain have to be visible at once.
        grid.LayoutItems();
        Assert.Equal([0, 1, 2], Shown(grid));
    }

    [Fact]
    public void NewDataEndsATurnOfPages()
    {
        var grid = Show(PutGrid(static grid => grid.Pagenate = grid.PagenateCyclic = true), 5);
        grid.OnPushPageArrow(1);
        // The new data arrives while the page is still turning. If the turn went on, it would end
        // on a page chosen for the old list of five.
        Show(grid, 2);
        Play.Step(60);
        Assert.True(grid.SelectedIndex < 1 && grid.CurrentPage == 0);
    }

    [Fact]
    public void FlicksScrollAndTapsPress()
    {
        var grid = Show(PutGrid(), 100);
        var content = grid.ScrollRect.Content!;
        Play.Tap(AtTop);
        Assert.Equal([0], clicked);
        // Pulled beyond its top it comes back; flicked it goes on by itself.
        Play.Drag(Middle, Middle - new Vector2(0, 300), 5);
        // The finger went 300 units but the content must lag behind it by now, or be on its way
        // back; it has to be at least 50 beyond the top.
        Assert.InRange(content.AnchoredPosition.Y, -300, -50);
        Play.Step(60);
        Assert.Equal(0, content.AnchoredPosition.Y, 1);
        Play.Drag(Middle, Middle + new Vector2(0, 300), 5);
        Play.Step(10);
        // The finger accounts for 300 units, so at least 100 more must come from gliding on.
        Assert.InRange(content.AnchoredPosition.Y, 400, 3000);
        // A tap catches it, and chooses nothing.
        Play.Tap(Middle);
        var caught = content.AnchoredPosition.Y;
        Play.Step(10);
        // The position must hold still for ten frames, and the count is still the 1 from the first
        // tap. Only the next tap, on a list at rest, presses an item.
        Assert.Equal((caught, 1), (content.AnchoredPosition.Y, clicked.Count));
        Play.Tap(Middle);
        Assert.Equal(2, clicked.Count);
    }

    [Fact]
    public void ItemsAnswerAfterEveryDrag()
    {
        var grid = Show(PutGrid(), 100);
        var below = Middle - new Vector2(0, 60);
        // The list is locked while a finger drags it, and freed after the finger has gone.
        Play.Land(Middle);
        Play.Move(Middle, below, 3);
        Assert.True(grid.IsDragging);
        grid.selectable = false;
        // The finger leaves while the list is not selectable, so the end of the drag comes at a
        // time when the list takes no touches. The drag must be over all the same, or the tap
        // below would choose nothing.
        Play.Lift(below);
        grid.selectable = true;
        Play.Step(60);
        Play.Tap(AtTop);
        Assert.Equal([0], clicked);
        // New data comes while a finger drags.
        Play.Land(Middle);
        Play.Move(Middle, below, 3);
        // The items under the finger are filled anew in the middle of the drag; both taps and
        // drags have to work after it.
        Show(grid, 50);
        Play.Lift(below);
        Play.Step(60);
        Play.Tap(AtTop);
        Assert.Equal([0, 0], clicked);
        Play.Drag(Middle, Middle + new Vector2(0, 200), 5);
        Assert.NotEqual(0, grid.ScrollRect.Content!.AnchoredPosition.Y);
    }

    [Fact]
    public void ColumnsFillLines()
    {
        var grid = PutGrid(static grid =>
        {
            grid.itemSize = new(200, 100);
            grid.MaxColumns = 3;
            grid.gap = new(20);
            grid.topMargin = 30;
        });
        Show(grid, 7);
        // Seven items in three columns need three lines: 30 of margin, 3 * 100 of items and 2 * 20
        // of gaps make 370.
        Assert.Equal(30 + 3 * 100 + 2 * 20, grid.ScrollRect.Content!.Height);
        var places = Enumerable.Range(0, 7).Select(i => grid.GetRendererByOrder(i)!.Owner.Rect.AnchoredPosition)
            .ToArray();
        Assert.Equal(new Vector2(220, 0), places[1] - places[0]);
        Assert.Equal(new Vector2(0, -120), places[3] - places[0]);
        // The middle column of three lies on the centre line of the content.
        Assert.Equal(0, places[1].X);
        // Places are measured from the centre of the content. The first item's centre is 30 of
        // margin and 50 of half an item below the top edge, so its Y is 185 - 80 = 105.
        Assert.Equal(-30 - 50, places[0].Y - grid.ScrollRect.Content.Height / 2);
        // Orders decides what is shown, so the data with odd numbers disappears without the items
        // being created again.
        grid.Orders.RemoveAll(i => i % 2 == 1);
        grid.LayoutItems();
        Assert.Equal([0, 2, 4, 6], Shown(grid));
    }

    [Fact]
    public void SidewaysListsScrollSideways()
    {
        var grid = PutGrid(static grid =>
        {
            grid.VertArrange = true;
            grid.MaxRows = 2;
            grid.itemSize = new(100, 300);
        });
        Show(grid, 100);
        // The view takes 700 / 100 = 7 columns and one more for a partly hidden one, which makes 8
        // columns of 2 rows.
        Assert.Equal(Enumerable.Range(0, 16), Shown(grid));
        // A drag of 250 units to the left pushes two whole columns out of view. They held items 0
        // to 3, so 4 is now the first.
        Play.Drag(Middle, Middle - new Vector2(250, 0), 30);
        Assert.Equal(4, Shown(grid)[0]);
    }

    /// <summary>
    /// Each page is a single item as large as the view, without gaps, so page n lies at -700 * n.
    /// </summary>
    UIItemGrid PutPages(int count, bool cyclic = false)
    {
        var grid = PutGrid(grid =>
        {
            grid.Pagenate = true;
            grid.PagenateCyclic = cyclic;
            grid.itemSize = new(700, 1000);
            grid.MaxRows = 1;
            grid.PageGap = 0;
        });
        return Show(grid, count);
    }

    /// <param name="way">In widths of the screen.</param>
    void Swipe(float way, int frames)
    {
        // The way is laid evenly around the middle: -0.6 starts 0.3 widths to the right of it and
        // ends 0.3 to the left. The 60 frames afterwards let the page snap into place.
        var from = Middle - new Vector2(way / 2 * Screen.Width, 0);
        Play.Drag(from, from + new Vector2(way * Screen.Width, 0), frames);
        Play.Step(60);
    }

    /// <summary>
    /// Both speed and distance decide. A quick 0.15 turns the page within 2 frames but not within
    /// 12; a slow drag over 60 frames falls back at 0.3 and turns at 0.4. Even 0.9 turns only one
    /// page, and to the right of the first page there is none.
    /// </summary>
    [Theory]
    [InlineData(-0.15f, 2, 1)]
    [InlineData(-0.15f, 12, 0)]
    [InlineData(-0.3f, 8, 1)]
    [InlineData(-0.3f, 60, 0)]
    [InlineData(-0.4f, 60, 1)]
    [InlineData(-0.6f, 60, 1)]
    [InlineData(-0.6f, 6, 1)]
    [InlineData(-0.9f, 60, 1)]
    [InlineData(0.6f, 6, 0)]
    public void PagesSnap(float way, int frames, int page)
    {
        var grid = PutPages(5);
        Swipe(way, frames);
        Assert.Equal((page, page), (grid.SelectedIndex, grid.CurrentPage));
        Assert.Equal(-page * 700f, grid.ScrollRect.Content!.AnchoredPosition.X, 1);
        Assert.Contains(page, Shown(grid));
        Play.Tap(Middle);
        Assert.Equal([page], clicked);
    }

    [Fact]
    public void ASinglePageReturnsGently()
    {
        var grid = PutPages(1);
        Play.Drag(Middle, Middle + new Vector2(300, 0), 20);
        Play.Step(2);
        // Two frames after the finger has gone the page must still be on its way: neither back at
        // 0 in one jump nor as far out as the finger's 300.
        Assert.InRange(grid.ScrollRect.Content!.AnchoredPosition.X, 20, 150);
        Play.Step(60);
        Assert.Equal(0, grid.ScrollRect.Content.AnchoredPosition.X, 1);
        Assert.Equal(0, grid.SelectedIndex);
    }

    [Fact]
    public void PagesGoRound()
    {
        var grid = PutPages(3, cyclic: true);
        // A swipe to the right leads from the first page round to the last one.
        Swipe(0.5f, 40);
        Assert.Equal(2, grid.SelectedIndex);
        // An arrow of -1 leads to the next higher page here, so from 2 the order is 0, 1, 2, 0, 1
        // and passes the seam twice. The tap each time proves that the page in the middle is also
        // the one that is selected.
        foreach (var page in new[] { 0, 1, 2, 0, 1 })
        {
            grid.OnPushPageArrow(-1);
            Play.Step(40);
            Assert.Equal(page, grid.SelectedIndex);
            Play.Tap(Middle);
            Assert.Equal(page, clicked[^1]);
        }
        // The page is already 1, so this sets the same page again, and the tap must still find it
        // after a single frame.
        grid.SetCurrentPage(1);
        Play.Step();
        Play.Tap(Middle);
        Assert.Equal(1, clicked[^1]);
        Assert.InRange(MadeItems(grid), 1, 3);
    }

    [Fact]
    public void TheWheelTurnsPagesByNotches()
    {
        var grid = PutPages(5);
        Input.PointerMove(0, Middle);
        // A whole notch turns one page, while a single 0.3 is not enough. Twenty frames of 0.3 add
        // up to 6 notches but turn just one page, since they come in one run. The last notch goes
        // beyond the first page and stays at 0.
        foreach (var (steps, frames, page) in ((float, int, int)[])
            [(-1, 1, 1), (-0.3f, 1, 1), (-0.3f, 20, 2), (1, 1, 1), (1, 1, 0), (1, 1, 0)])
        {
            for (var frame = 0; frame < frames; frame++)
            {
                Input.Wheel(steps);
                Play.Step();
            }
            Play.Step(60);
            Assert.Equal(page, grid.SelectedIndex);
        }
    }

    [Fact]
    public void EmptyListsShowTheirPlate()
    {
        var grid = PutGrid();
        grid.ListEmptyPlate = Put<UIListEmptyPlate>("plate", Canvas.Owner);
        // An empty list turns the plate on, and the first item turns it off again.
        Show(grid, 0);
        Assert.True(grid.ListEmptyPlate.Owner.Active);
        Show(grid, 1);
        Assert.False(grid.ListEmptyPlate.Owner.Active);
    }
}
