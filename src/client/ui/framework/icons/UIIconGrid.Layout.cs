/*
 * Measures the grid and places its items, either in pages side by side or in one scrolling block.
 * LayoutItems first lets PrepareRenderers catch up with changed data, then CalcPageLayout or
 * CalcScrollLayout works out the sizes, the scroll limits and the first item's place, and
 * PlaceItems sets the renderers from there. The totals, the page width and the limits stay in
 * fields, and dragging and page moves calculate with them, so a layout has to come first.
 */
namespace Tessary.UI.Base;

public abstract partial class UIIconGrid
{
    /// <summary>Where the content rests, how large an item is, and where the first one stands.</summary>
    readonly record struct LayoutWork(Vector2 ofs, Vector2 itemSize, Vector2 first);

    const int DefaultColumns = 10;

    /// <summary>Where the content rests.</summary>
    protected Vector2 contentPos;

    protected int pageWidth, pageHeight;

    /// <summary>How far the content may go, from its lowest to its highest place.</summary>
    protected Vector2 ScrollVertClip, ScrollHorzClip;

    /// <summary>The clip rectangle's ends, from the top of the window.</summary>
    protected int ClipTop, ClipBottom;

    public int TotalItemWidth { get; private set; }
    public int TotalItemHeight { get; private set; }

    public virtual void LayoutItems()
    {
        layoutDirty = false;
        if (dataDirty) PrepareRenderers();
        // When Orders leaves some items out, all are hidden first and PlaceItems shows the listed
        // ones again. With 5 renderers and 3 orders, 2 stay hidden.
        if (Orders.Count < Renderers.Count)
            foreach (var renderer in Renderers) renderer.Activate(false);
        if (Orders.Count == 0) return;
        if (Pagenate) LayoutPage();
        else LayoutScroll();
    }

    /// <summary>
    /// A fixed side below 1 means that it is measured on the first renderer, cut to whole units.
    /// The other side keeps its fixed value.
    /// </summary>
    Vector2 GetItemSize()
    {
        var size = new Vector2(FixedItemWidth, FixedItemHeight);
        if ((FixedItemWidth >= 1 && FixedItemHeight >= 1) || Renderers.Count == 0) return size;
        var measured = ((Component)Renderers[0]).Owner.Rect.Size;
        if (FixedItemWidth < 1) size.X = (int)measured.X;
        if (FixedItemHeight < 1) size.Y = (int)measured.Y;
        return size;
    }

    /// <summary>
    /// Gaps lie between the items, not around them: 3 items of 100 with a gap of 10 span 320.
    /// </summary>
    static int Span(float size, int count, int gap) => (int)MathF.Floor(size * count + gap * (count - 1));

    /// <summary>
    /// At least 1, because the page count is divided by it.
    /// </summary>
    int numItemsPerPage => Math.Max(MaxColumns * MaxRows, 1);

    int numCols => MaxColumns > 0 ? MaxColumns : DefaultColumns;

    LayoutWork CalcPageLayout()
    {
        var size = GetItemSize();
        // Rounds up: 13 items at 6 to a page make 3 pages.
        NumPages = (Orders.Count + numItemsPerPage - 1) / numItemsPerPage;
        pageWidth = Span(size.X, MaxColumns, GapX) + LeftMargin + RightMargin;
        pageHeight = TotalItemHeight = Span(size.Y, MaxRows, GapY) + TopMargin + BottomMargin;
        TotalItemWidth = Span(pageWidth, NumPages, PageGap);
        Content.IfExists?.SizeDelta = new Vector2(TotalItemWidth, TotalItemHeight);
        // The limits are the resting places of the last and the first page. With 3 pages of 600
        // and a gap of 20 the total is 1840, so the content moves between -320 and 920.
        ScrollHorzClip = new Vector2(pageWidth - TotalItemWidth / 2, TotalItemWidth / 2);
        return new(new Vector2(PlaceOfPage(CurrentPage), -(TotalItemHeight / 2)), size,
            new Vector2(LeftMargin + (int)(size.X - TotalItemWidth) / 2, -TopMargin));
    }

    protected virtual void LayoutPage()
    {
        (contentPos, var size, var first) = CalcPageLayout();
        PlaceContent(contentPos);
        for (var page = 0; page < NumPages; page++)
        {
            var from = first + new Vector2(page * (pageWidth + PageGap), 0);
            // PlaceItems counts columns and rows from the page's first item, so each page starts
            // again at its top left.
            PlaceItems(from, size, MaxColumns, page * numItemsPerPage,
                Math.Min((page + 1) * numItemsPerPage, Orders.Count));
        }
    }

    /// <summary>
    /// Higher pages lie further right, so the content moves left to show them. In a total of 1840
    /// with pages of 600 and a gap of 20, page 0 rests at 920 and page 1 at 300.
    /// </summary>
    float PlaceOfPage(int page) => TotalItemWidth / 2 - page * (pageWidth + PageGap);

    LayoutWork CalcScrollLayout()
    {
        var size = GetItemSize();
        var columns = numCols;
        TotalItemWidth = Span(size.X, columns, GapX) + LeftMargin + RightMargin;
        TotalItemHeight = Span(size.Y, (Orders.Count + columns - 1) / columns, GapY) + TopMargin + BottomMargin;
        Content.IfExists?.SizeDelta = new Vector2(TotalItemWidth, TotalItemHeight);
        var ofs = new Vector2(TotalItemWidth / 2, -(TotalItemHeight / 2));
        var first = new Vector2(LeftMargin, TotalItemHeight / 2 - TopMargin - (int)size.Y / 2);
        if (Viewport != null)
        {
            // Needs TotalItemHeight from above, and sets the ScrollVertClip whose lower end is the
            // resting place below.
            MeasureScroll(Viewport);
            ofs = new Vector2((int)Viewport.Width / 2, ScrollVertClip.X);
            first.X -= RightMargin + (int)(TotalItemWidth - (size.X + GapX) * (columns - 1)) / 2;
        }
        // Replaces the X found so far. Without margins or a viewport, 3 columns of 100 with a gap
        // of 10 start at -110, so the middle one stands at 0.
        if (AutoCenterX && MaxColumns > 0)
            first.X = LeftMargin + ((int)size.X - TotalItemWidth) / 2 - (Viewport != null ? RightMargin : 0);
        return new(ofs, size, first);
    }

    protected virtual void LayoutScroll()
    {
        (contentPos, var size, var first) = CalcScrollLayout();
        PlaceContent(contentPos);
        ShowInScrollBar(contentPos.Y);
        PlaceItems(first, size, numCols, 0, Orders.Count);
    }

    void MeasureScroll(UIRect viewport)
    {
        var height = (int)viewport.Height;
        ClipTop = 0;
        ClipBottom = height;
        var visible = (float)height;
        if (ClipRect != null)
        {
            // Both rectangles are turned into the grid's units, since they may have different
            // parents. In a viewport 400 high, a clip that starts 20 lower and ends 30 higher
            // gives 20 and 370.
            var (top, bottom) = EndsOf(viewport);
            var (clipTop, clipBottom) = EndsOf(ClipRect);
            ClipTop = (int)(top - clipTop);
            ClipBottom = (int)(bottom - clipBottom) + height;
            visible = ClipRect.Height;
        }
        // Without a clip rectangle, content of 1000 in a viewport of 400 moves from -500 to 100,
        // which is the 600 that don't fit. Content that fits gets the same value for both ends and
        // stays put.
        var lowest = -(TotalItemHeight / 2) - ClipTop;
        var highest = TotalItemHeight / 2 - ClipBottom;
        ScrollVertClip = new Vector2(lowest, visible < TotalItemHeight ? highest : lowest);
    }

    /// <summary>Top and bottom, in the grid's own units.</summary>
    (float Top, float Bottom) EndsOf(UIRect rect)
    {
        return (HeightOf(rect.Rect.Max), HeightOf(rect.Rect.Min));

        float HeightOf(Vector2 corner) => Transform.ToLocal(rect.ToWorld(new Vector3(corner, 0))).Y;
    }

    void PlaceItems(Vector2 first, Vector2 size, int columns, int from, int to)
    {
        for (var i = from; i < to; i++)
        {
            var column = (i - from) % columns;
            var row = (i - from) / columns;
            // Orders holds indices into Renderers, so sorting changes the places without touching
            // the renderers.
            var renderer = Renderers[Orders[i]];
            renderer.SetPosition(first + new Vector2(column * (size.X + GapX), -row * (size.Y + GapY)));
            renderer.Activate(true);
        }
    }
}
