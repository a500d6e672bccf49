namespace Tessary.UI.Base;

public partial class UIItemGrid
{
    /// <summary>Of the view, to turn a page slowly.</summary>
    const float TurningShare = 0.33f;

    double dragTime;
    float dragAnchor;

    /// <summary>The page that the running animation settles on.</summary>
    public int NextPage { get; protected set; }

    /// <summary>A drag began on an item.</summary>
    protected virtual void OnBeginDragRenderer(UIItemRenderer renderer) { }

    protected virtual void OnBeginDrag(PointerEvent e)
    {
        if (!selectable) return;
        if (e.Pressed is { Exists: true } pressed) TakeBackPress(pressed);
        IsDragging = true;
        if (Pagenate)
        {
            // The movement that made it a drag already counts.
            dragTime = Time.Real - Time.UnscaledDelta;
            dragAnchor = e.Position.X - e.Delta.X;
            scrollSM.Stop();
        }
        else ShowScrollBar(shouldBeShowScrollbar, false);
        SelectableGridItems(false);
    }

    void TakeBackPress(SceneObject pressed)
    {
        if (ScrollRect.Content == null || pressed.GetAbove<UIItemRenderer>() is not { } renderer) return;
        if (!IsAncestor(ScrollRect.Content, renderer.Transform)) return;
        OnBeginDragRenderer(renderer);
        if (pressed.Get<UIProxyButton>() is { } button) button.ResetState();
    }

    protected virtual void OnDrag(PointerEvent e) { }

    protected virtual void OnEndDrag(PointerEvent e)
    {
        if (!IsDragging) return;
        IsDragging = false;
        SelectableGridItems(selectable);
        if (Pagenate) TurnPage(e);
        else ShowScrollBar(true, true);
    }

    /// <summary>
    /// Goes on to the next page after a flick or a long way, else to the nearest one. Pages that go round turn by long
    /// ways alone.
    /// </summary>
    void TurnPage(PointerEvent e)
    {
        var way = (e.Position.X - dragAnchor) / Screen.Width;
        var speed = MathF.Abs(way) / MathF.Max((float)(Time.Real - dragTime), 0.001f);
        var direction = -MathF.Sign(way);
        // From the place of the nearest page; behind it when the finger has gone past the middle.
        var left = -ScrollRect.Content!.AnchoredPosition.X - (viewSize.X + PageGap) * PlaceOf(CurrentPage);
        var ahead = left * direction;
        var turns = ahead >= viewSize.X * TurningShare
            || (!IsPagenateCyclic && ahead >= 0 && IsFlick(MathF.Abs(way), speed));
        MoveBy(turns ? direction : 0, speed);
    }

    /// <summary>Both in widths of the screen.</summary>
    static bool IsFlick(float way, float speed) => (way >= 0.2f && speed >= 1.7f) || (way >= 0.13f && speed >= 2.7f);

    void MoveBy(int pages, float speed)
    {
        var page = CurrentPage;
        var place = PlaceOf(page);
        var targetPlace = IsPagenateCyclic ? place + pages : Math.Clamp(place + pages, 0, Math.Max(NumPages - 1, 0));
        NextPage = IsPagenateCyclic ? GetPageCyclic(targetPlace, NumPages) : targetPlace;
        if (NextPage != page) OnBeginMovePage(NextPage);
        else speed *= 2;
        ScrollAnim(ScrollRect.HorizontalPosition, PageToPosition(targetPlace), speed);
        Allocate(NextPage, targetPlace, page, place);
    }
}
