/*
 * Drives a UIIconGrid of 600 by 500 units with simulated fingers and checks where its items and
 * its content come to lie. The constructor builds grid, item template and content for each test;
 * the test then sets the layout fields and calls Show, which creates the items and lets two frames
 * pass. Drags move the content through the input system, and positions are read back through
 * SampleGrid, which opens the renderers and the order list to the tests.
 */
namespace Vantrel.Tests;

public class IconGridTests : ScreenTest
{
    sealed class SampleGrid : UIIconGrid
    {
        public List<int> Places => Orders;

        public UIRect Item(int index) => ((Component)Renderers[index]).Owner.Rect;

        public Vector2 PlaceOf(int index) => Item(index).AnchoredPosition;

        protected override void SetupItem(int index, IntVector3 cell, IGridRenderer renderer, object? data) =>
            renderer.UserData = data;
    }

    readonly SampleGrid grid;

    public IconGridTests()
    {
        grid = Put<SampleGrid>("grid", Canvas.Owner, 0, 0, 600, 500);
        grid.ItemRenderer = Put<UIItemRenderer>("item", grid.Owner).Owner;
        grid.ItemRenderer.Active = false;
        grid.Viewport = grid.Owner.Rect;
        grid.Content = Put<CanvasGroup>("content", grid.Owner).Owner.Rect;
    }

    float ContentY => grid.Content!.AnchoredPosition.Y;

    void Show(int count)
    {
        grid.CreateItems(Enumerable.Range(0, count).Cast<object?>().ToArray());
        Play.Step(2);
    }

    [Fact]
    public void ListsFollowTheFingerAndGlide()
    {
        grid.MaxColumns = 3;
        grid.GapX = 10;
        grid.GapY = 20;
        Show(30);
        Assert.Equal((new Vector2(110, 0), new Vector2(0, -120)),
            (grid.PlaceOf(1) - grid.PlaceOf(0), grid.PlaceOf(3) - grid.PlaceOf(0)));
        var top = ContentY;
        // Ten units are too short to count as a drag, so the content must not move at all.
        Play.Drag(Middle, Middle + new Vector2(0, 10), 5);
        Assert.Equal(top, ContentY);
        Play.Drag(Middle, Middle + new Vector2(0, 100), 40);
        Play.Step(30);
        Assert.Equal(top + 100, ContentY, 1);
        Play.Drag(Middle, Middle + new Vector2(0, 100), 5);
        Play.Step(10);
        // The two drags alone reach top + 200, so the lower bound demands at least 100 units of
        // gliding. The upper bound is the end of the list: 10 lines of 120, less the last gap of
        // 20 and the 500 of the viewport, which is 680.
        Assert.InRange(ContentY, top + 300, top + 10 * 120 - 20 - 500);
        Play.Drag(Middle, Middle - new Vector2(0, 600), 5);
        Play.Step(60);
        Assert.Equal(top, ContentY);
        Events.Enabled = false;
        Play.Drag(Middle, Middle + new Vector2(0, 300), 20);
        Assert.Equal(top, ContentY);
    }

    /// <summary>
    /// The way is in widths of 720: 0.15 is 108 units, which turns the page within 4 frames but not
    /// within 40. To the right of the first page there is nothing, so the last case stays at 0.
    /// </summary>
    [Theory]
    [InlineData(-0.5f, 40, 1)]
    [InlineData(-0.15f, 4, 1)]
    [InlineData(-0.15f, 40, 0)]
    [InlineData(0.5f, 40, 0)]
    public void PagesTurn(float way, int frames, int page)
    {
        grid.layoutType = UIIconGrid.LayoutType.HorzPagenate;
        grid.MaxColumns = 4;
        grid.MaxRows = 2;
        Show(20);
        // Twenty items at 4 by 2 to a page need three pages, the last one with four items.
        Assert.Equal(3, grid.NumPages);
        Play.Drag(Middle, Middle + new Vector2(way * 720, 0), frames);
        Play.Step(40);
        Assert.Equal(page, grid.CurrentPage);
        // One page further is 4 * 100 + 3 * 4 + 64 = 476 units to the left.
        Assert.Equal(grid.TotalItemWidth / 2 - page * (4 * 100 + 3 * 4 + 64), grid.Content!.AnchoredPosition.X);
    }

    [Fact]
    public void ItemsAreUsedAgain()
    {
        Show(8);
        Show(3);
        Show(8);
        // The five items that the list of 3 left over are taken up again, so there are 8 children
        // and not 11 or more.
        Assert.Equal(8, grid.Content!.ChildCount);
        grid.Places.RemoveRange(1, 7);
        grid.LayoutItems();
        Assert.Equal((true, false), (grid.Item(0).Owner.Active, grid.Item(1).Owner.Active));
    }
}
