/*
 * Puts the items in place and keeps them in step with scrolling. LayoutItems starts over: it
 * retires all renderers, measures, resets the view and then lays out pages or lines. When lines
 * are recycled, only those in sight have renderers, and visibleTopItemRow and visibleEndItemRow
 * record which. OnScroll compares that record with the new position and exchanges just the lines
 * that differ, so the two fields must always match what has been provided.
 */
namespace Tessary.UI.Base;

public partial class UIItemGrid
{
    /// <summary>The first and the last line that have items.</summary>
    int visibleTopItemRow, visibleEndItemRow;

    /// <summary>Lays everything out now; pages begin at the first one.</summary>
    public void LayoutItems()
    {
        layoutDirty = false;
        // The first one last, so that what is shown again has the same items.
        foreach (var (_, renderer) in RendererEntry.OrderByDescending(static entry => entry.Key)) Retire(renderer);
        RendererEntry.Clear();
        // After the retiring, as it tops the pool up by its count, and before the rest, which
        // relies on the sizes measured here.
        PrepareRenderers();
        ResetView();
        ShowEmptyPlate(NumItems == 0);
        ShowVacancies();
        if (VerticalScrollbar != null && VerticalScrollbarActive) VerticalScrollbar.Owner.Active = NumItems > 0;
        if (NumItems == 0) return;
        if (Pagenate) LayoutPages();
        else LayoutLines();
        UpdateScrollbar();
    }

    void LayoutLines()
    {
        // A list that a filter has shortened would glide back from far beyond its end.
        if (VertArrange) ScrollRect.HorizontalPosition = Math.Clamp(ScrollRect.HorizontalPosition, 0, 1);
        else if (ContentOffset > ScrollRect.Content!.Height - viewSize.Y)
            ScrollRect.VerticalPosition = ScrollRect.Content.Height > viewSize.Y ? 0 : 1;
        var from = 0;
        var to = NumItems;
        if (Recycle)
        {
            CalcVisibleLine(ContentOffset, out visibleTopItemRow, out visibleEndItemRow);
            from = visibleTopItemRow * ItemsPerLine;
            // The end is exclusive and, like the one in ProvideLines, can lie beyond NumItems: 10
            // items at 3 to a line make 4 lines, whose range ends at 12.
            to = (visibleEndItemRow + 1) * ItemsPerLine;
        }
        var cursor = new Positioner();
        InitPositioner(ref cursor, from);
        ProvideItems(ref cursor, from, to);
        ShowScrollBar(shouldBeShowScrollbar, false);
    }

    void ShowEmptyPlate(bool show)
    {
        if (ListEmptyPlate == null) return;
        ListEmptyPlate.Show(show);
        if (!show) return;
        if (ClipRect != null && isFixEmptyPanelPos)
        {
            // Only the height changes. The tenth of the clip's height is local, so it is converted
            // to a distance in the world, which allows for the scale of the canvas.
            var place = ListEmptyPlate.Transform.Position;
            // A little above the middle.
            var height = ClipRect.ToWorld(new Vector3(0, ClipRect.Height * 0.1f, 0)).Y - ClipRect.Position.Y;
            ListEmptyPlate.Transform.Position = place with { Y = ClipRect.Position.Y + height };
        }
        if (ListEmptyPlateMessageID != 0) ListEmptyPlate.SetUp(ListEmptyPlateMessageID);
    }

    /// <summary>How far the list has scrolled.</summary>
    float ContentOffset
    {
        get
        {
            var place = ScrollRect.Content!.AnchoredPosition;
            // The content moves left to show later columns but up to show later rows, hence the
            // sign: both grow as the list goes on.
            return VertArrange ? -place.X : place.Y;
        }
    }

    /// <summary>The lines in sight, both ends included, and how many there are in all.</summary>
    int CalcVisibleLine(float contentY, out int top, out int end)
    {
        top = end = 0;
        if (NumItems == 0) return 0;
        var (margin, space, view, size) = VertArrange
            ? (clippedLeftMargin, gap.X, viewSize.X, itemSize.X)
            : (clippedTopMargin, gap.Y, viewSize.Y, itemSize.Y);
        var lines = DivideUp(NumItems, ItemsPerLine);
        var start = contentY - margin + space * 0.5f;
        top = LineAt(start, size + space, lines);
        end = LineAt(start + view, size + space, lines);
        return lines;
    }

    static int LineAt(float offset, float step, int lines) => offset <= 0 ? 0 : Math.Min((int)(offset / step), lines);

    protected virtual void OnScroll(Vector2 position)
    {
        // While a layout is pending the recorded lines are out of date; LayoutItems clears the
        // mark and works them out anew.
        if (!selectable || layoutDirty) return;
        if (Pagenate)
        {
            OnScrollPages(position);
            return;
        }
        if (Recycle && NumItems > 0) MoveLines();
        if (VerticalScrollbar != null && VerticalScrollbarActive) UpdateScrollbar();
    }

    void MoveLines()
    {
        CalcVisibleLine(ContentOffset, out var top, out var end);
        var oldTop = visibleTopItemRow;
        var oldEnd = visibleEndItemRow;
        // Most scroll steps stay within the same lines and end here.
        if (top == oldTop && end == oldEnd) return;
        visibleTopItemRow = top;
        visibleEndItemRow = end;
        // Those that leave first, so that those that come can use them.
        if (end < oldTop || oldEnd < top)
        {
            ExpireLines(oldTop, oldEnd);
            ProvideLines(top, end);
            return;
        }
        ExpireLines(oldTop, top - 1);
        ExpireLines(end + 1, oldEnd);
        ProvideLines(top, oldTop - 1);
        ProvideLines(oldEnd + 1, end);
    }

    void ExpireLines(int first, int last)
    {
        if (first <= last) ExpireItems(first * ItemsPerLine, (last + 1) * ItemsPerLine);
    }

    void ProvideLines(int first, int last)
    {
        if (first > last) return;
        var cursor = new Positioner();
        InitPositioner(ref cursor, first * ItemsPerLine);
        ProvideItems(ref cursor, first * ItemsPerLine, (last + 1) * ItemsPerLine);
    }
}
