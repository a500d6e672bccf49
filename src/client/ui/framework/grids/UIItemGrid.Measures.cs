/*
 * Works out how many items fit, how large the content is and how many renderers are needed.
 * PrepareRenderers runs the steps in an order that matters: the counts come first and also set the
 * scroll direction, which the margins depend on; then come the total size, the content and its
 * scrollbar, and last the pool. The results stay in fields that the layout, paging and scrollbar
 * code read, so they hold only until items or sizes change.
 */
namespace Tessary.UI.Base;

public partial class UIItemGrid
{
    public struct IntVector2(int x, int y)
    {
        public static IntVector2 zero => default;

        public int x = x, y = y;
    }

    /// <summary>Widgets beyond those of the lines in sight.</summary>
    const int SpareLines = 2;

    int numColumnsInPage, numRowsInPage, requireMinimumItems;
    Vector2 viewSize;
    IntVector2 totalItemSize;
    /// <summary>
    /// For lines, numColumns and numRows cover the whole list along the way it scrolls, whereas the
    /// counts "InPage" cover one view. For pages the two are the same.
    /// </summary>
    int maxColumns, maxRows, numColumns, numRows, numItemsInPage, pageWidth, pageHeight;
    int clippedLeftMargin, clippedRightMargin, clippedTopMargin, clippedBottomMargin;

    public int NumPages { get; set; }

    /// <summary>Items to a line across the way that the list scrolls.</summary>
    int ItemsPerLine => VertArrange ? numRowsInPage : numColumnsInPage;

    /// <summary>Measures the list and makes the items that it needs.</summary>
    protected virtual void PrepareRenderers()
    {
        var view = ScrollRect.Owner.Rect.Size;
        viewSize = new Vector2(MathF.Round(view.X), MathF.Round(view.Y));
        if (ItemRenderer == null) ItemRenderer = GetDefaultRenderer();
        // If either side is missing, both are taken from the renderer's own rect.
        if (itemSize.X == 0 || itemSize.Y == 0) itemSize = ItemRenderer.Owner.Rect.Size;
        // At least 1, because Math.Clamp throws when its upper bound is below its lower one.
        maxColumns = Math.Max(MaxColumns, 1);
        maxRows = Math.Max(MaxRows, 1);
        if (Pagenate) MeasurePages();
        else MeasureLines();
        MeasureMargins();
        MeasureItems();
        FitContent();
        // A recycling list needs no more than its view and the spare lines can show; any other
        // needs one renderer per item.
        var wanted = Recycle ? Math.Min(requireMinimumItems, NumItems) : NumItems;
        while (Pool.Count < wanted) Pool.Push(CreateRenderer(NumItems));
    }

    void MeasurePages()
    {
        // Items have one gap fewer than their number, so one is added to the view before dividing:
        // 500 wide with items of 100 and gaps of 20 gives 520 / 120, or 4 whole columns.
        var fitting = (viewSize + gap) / (gap + itemSize);
        numColumnsInPage = numColumns = Math.Clamp((int)fitting.X, 1, maxColumns);
        numRowsInPage = numRows = Math.Clamp((int)fitting.Y, 1, maxRows);
        numItemsInPage = numRowsInPage * numColumnsInPage;
        // Enough for two pages, the one that leaves and the one that comes.
        requireMinimumItems = 2 * numItemsInPage;
        NumPages = DivideUp(NumItems, numItemsInPage);
        // VertArrange stacks pages downwards, but makes lines scroll sideways, so MeasureLines
        // passes the opposite.
        Scroll(VertArrange);
        ScrollRect.Movement = IsPagenateCyclic ? ScrollMovement.Unrestricted : ScrollMovement.Elastic;
    }

    void MeasureLines()
    {
        var fitting = (viewSize + gap) / (gap + itemSize);
        if (VertArrange)
        {
            numColumnsInPage = (int)MathF.Ceiling(fitting.X);
            numRows = numRowsInPage = Math.Clamp((int)fitting.Y, 1, maxRows);
            requireMinimumItems = numRowsInPage * (numColumnsInPage + SpareLines);
            numColumns = DivideUp(NumItems, numRowsInPage);
        }
        else
        {
            // Rounded up along the way of scrolling, since a line partly in sight needs items too:
            // 4.33 gives 5, and 7 with the spare lines.
            numRowsInPage = (int)MathF.Ceiling(fitting.Y);
            numColumns = numColumnsInPage = Math.Clamp((int)fitting.X, 1, maxColumns);
            requireMinimumItems = numColumnsInPage * (numRowsInPage + SpareLines);
            numRows = DivideUp(NumItems, numColumnsInPage);
        }
        Scroll(!VertArrange);
    }

    void Scroll(bool vertically)
    {
        ScrollRect.Horizontal = !vertically;
        ScrollRect.Vertical = vertically;
    }

    void MeasureMargins()
    {
        clippedLeftMargin = leftMargin;
        clippedRightMargin = rightMargin;
        clippedTopMargin = topMargin;
        clippedBottomMargin = bottomMargin;
        if (ClipRect == null) return;
        var lower = ClipRect.OffsetMin;
        var upper = ClipRect.OffsetMax;
        if (ScrollRect.Vertical)
        {
            // An upper offset of -30 adds 30 to the top margin and a lower one of 20 adds 20 to
            // the bottom, so the end items can scroll clear of the clipped edges. Fractions are
            // dropped.
            clippedTopMargin += (int)-upper.Y;
            clippedBottomMargin += (int)lower.Y;
        }
        if (ScrollRect.Horizontal)
        {
            clippedLeftMargin += (int)-lower.X;
            clippedRightMargin += (int)upper.X;
        }
    }

    void MeasureItems()
    {
        if (!Pagenate)
        {
            totalItemSize = new IntVector2(Span(itemSize.X, numColumns, gap.X), Span(itemSize.Y, numRows, gap.Y));
            return;
        }
        pageWidth = Span(itemSize.X, numColumnsInPage, gap.X);
        pageHeight = Span(itemSize.Y, numRowsInPage, gap.Y);
        // Along the way of scrolling sideways, each page takes the full view, not just pageWidth:
        // 3 pages in a view of 600 with gaps of 20 make 1840.
        totalItemSize = VertArrange
            ? new IntVector2((int)viewSize.X, Span(pageHeight, NumPages, PageGap))
            : new IntVector2(Span((int)viewSize.X, NumPages, PageGap), pageHeight);
    }

    void FitContent()
    {
        var content = ScrollRect.Content;
        if (content == null) return;
        if (ScrollRect.Horizontal)
            content.SetSize(0, MathF.Max(totalItemSize.x + clippedLeftMargin + clippedRightMargin, viewSize.X));
        if (!ScrollRect.Vertical) return;
        content.SetSize(1, totalItemSize.y + clippedTopMargin + clippedBottomMargin);
        shouldBeShowScrollbar = true;
        // Needs the total size and the clipped margins, so it can't run any earlier.
        FitScrollbar();
    }

    /// <summary>
    /// Gaps lie only between items: 4 of 100 with gaps of 20 take 460.
    /// </summary>
    static int Span(float size, int count, float gap) => (int)MathF.Floor(size * count + gap * (count - 1));

    /// <summary>
    /// 10 items by 4 make 3, and 0 make 0. The divisor must not be 0, which holds as the counts
    /// passed here are clamped to at least 1.
    /// </summary>
    static int DivideUp(int count, int by) => (count + by - 1) / by;
}
