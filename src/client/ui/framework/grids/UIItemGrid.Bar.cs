/*
 * Sizes, moves and shows the vertical scrollbar of the grid. FitScrollbar sets the resting size of
 * the handle when the content is measured, UpdateScrollbar follows the scroll position from then
 * on, and ShowScrollBar decides whether the bar is seen. They do nothing while there is no bar or
 * it is switched off.
 */
namespace Tessary.UI.Base;

public partial class UIItemGrid
{
    const float SmallestHandle = 0.03f;

    bool showFirst, shouldBeShowScrollbar;
    float scrollBarSize, scrollBarSizeDefault;

    bool HasScrollbar => VerticalScrollbar != null && VerticalScrollbarActive;

    public void SetVerticalScrollBarActive(bool active)
    {
        ScrollRect.Vertical = VerticalScrollbarActive = active;
        VerticalScrollbar.IfExists?.Owner.Active = active;
    }

    void FitScrollbar()
    {
        if (!HasScrollbar) return;
        // A view of 600 without margins over items of 2400 gives a handle of 0.25; a list shorter
        // than its view is held at 1.
        var share = (viewSize.Y - clippedTopMargin - clippedBottomMargin) / totalItemSize.y;
        scrollBarSize = scrollBarSizeDefault = Math.Clamp(share, 0, 1);
        VerticalScrollbar!.Size = scrollBarSize;
        VerticalScrollbar.Value = 0;
    }

    /// <summary>The handle shrinks while the list is pulled beyond its ends.</summary>
    void UpdateScrollbar()
    {
        if (!HasScrollbar || !shouldBeShowScrollbar) return;
        var position = ScrollRect.VerticalPosition;
        // Positive only outside 0 to 1. At 1.05 it is 0.05, so a resting handle of 0.25, with a
        // rate of 10, shrinks by half to 0.125.
        var beyond = MathF.Max(-position, position - 1);
        var size = beyond > 0 ? scrollBarSize * (1 - beyond * ShrinkRate(scrollBarSizeDefault)) : scrollBarSize;
        VerticalScrollbar!.Size = MathF.Max(size, SmallestHandle);
        VerticalScrollbar.Value = position;
    }

    static float ShrinkRate(float restingSize) => restingSize switch
    {
        >= 0 and < 0.25f => 15,
        >= 0 and < 0.5f => 10,
        >= 0 and < 0.75f => 5,
        >= 0 and < 1 => 0.5f,
        _ => 10,
    };

    /// <param name="scrollEnd">The bar may go again.</param>
    void ShowScrollBar(bool show, bool scrollEnd)
    {
        if (!HasScrollbar) return;
        if (VerticalScrollbar!.Get<UIScrollBar>() is { } fading)
        {
            fading.Show(true, showFirst);
            if (showFirst || !show || scrollEnd) fading.Show(false, false);
        }
        else VerticalScrollbar.Owner.Active = show && !scrollEnd && !showFirst;
        showFirst = false;
    }
}
