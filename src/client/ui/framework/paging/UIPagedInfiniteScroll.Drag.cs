/*
 * Follows a drag and decides which page it lands on. OnBeginDrag stops the easing,
 * ScrollUpdateEvent compares positions as they change and updates the page numbers, and Settle
 * turns those into a target and sets isAutoReposition, so that Ease brings the content there.
 * IsOnTap marks the time between; while it is true, the wheel and the automatic turning stand
 * back.
 */
namespace Tessary.UI.Base;

public partial class UIPagedInfiniteScroll
{
    protected enum ScrollDirection
    {
        None = 0,
        Left = 1,
        Right = 2,
        Top = 3,
        Bottom = 4,
    }

    /// <summary>The share of a page that a drag must go to turn it.</summary>
    const float scrollWeight = 0.1f;

    Vector2 prevScrollPos;

    /// <summary>A finger drags.</summary>
    public bool IsOnTap { get; private set; }

    public override void OnBeginDrag(PointerEvent e)
    {
        base.OnBeginDrag(e);
        // Another finger may be there already.
        if (IsOnTap || !IsDragging) return;
        isAutoReposition = false;
        IsOnTap = true;
        prevScrollPos = NormalizedPosition;
        if (e.Pressed is { Exists: true } pressed && pressed.Get<UIProxyButton>() is { } button) button.ResetState();
    }

    public override void OnEndDrag(PointerEvent e)
    {
        base.OnEndDrag(e);
        if (!IsOnTap || IsDragging) return;
        // A quick flick is over before its movement was told.
        if (NormalizedPosition != prevScrollPos) ScrollUpdateEvent(NormalizedPosition);
        // Has to follow the last ScrollUpdateEvent, which needs IsOnTap still true and may change
        // the page that the target is made from.
        Settle();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        // Ends a drag that disabling cuts off. With IsOnTap left true, OnBeginDrag would refuse
        // the next one.
        if (IsOnTap) Settle();
    }

    void Settle()
    {
        targetPosition = TargetPosition;
        isAutoReposition = true;
        IsOnTap = false;
    }

    void ScrollUpdateEvent(Vector2 position)
    {
        // Easing moves the position too, and without a finger that mustn't change the page.
        if (!IsOnTap) return;
        var isChanged = false;
        var direction = ScrollDirection.None;
        if (Horizontal && hPageMaxNum > 0)
        {
            if (position.X != prevScrollPos.X)
                direction = position.X > prevScrollPos.X ? ScrollDirection.Right : ScrollDirection.Left;
            isChanged = UpdateCenterPage(position.X, hPerPage, hPageMaxNum, direction, ref hPageNum);
        }
        if (Vertical && vPageMaxNum > 0)
        {
            if (position.Y != prevScrollPos.Y)
                direction = position.Y > prevScrollPos.Y ? ScrollDirection.Top : ScrollDirection.Bottom;
            isChanged = UpdateCenterPage(position.Y, vPerPage, vPageMaxNum, direction, ref vPageNum);
        }
        if (!isNotInfinite) PlaceCellsInView(position);
        if (isChanged)
        {
            pageChangeCallback?.Invoke();
            ShowArrowsOfPage();
            FlickSE();
        }
        prevScrollPos = position;
    }

    /// <summary>True when the movement has turned the page.</summary>
    bool UpdateCenterPage(float position, float perPage, int count, ScrollDirection direction, ref int page)
    {
        // Zero stands for a single page or none: there is nowhere to turn, and the division below
        // would fail.
        if (perPage == 0) return false;
        var before = page;
        // With 5 pages perPage is 0.25. Position 0.27 is place 1.08, within a tenth of page 1, so
        // it is page 1; position 0.3 is place 1.2, which gives page 2 going right and page 1 going
        // left. Between pages and without a direction, the page stays.
        var place = position / perPage;
        if (MathF.Abs(place % 1) <= scrollWeight) page = (int)place;
        else if (direction is ScrollDirection.Right or ScrollDirection.Top) page = (int)MathF.Ceiling(place);
        else if (direction is ScrollDirection.Left or ScrollDirection.Bottom) page = (int)MathF.Floor(place);
        if (isNotInfinite) page = Math.Clamp(page, 0, count - 1);
        return page != before;
    }

    /// <summary>The current page, and those that show while it is dragged or on its way.</summary>
    void PlaceCellsInView(Vector2 position)
    {
        PlaceCell(hPageNum, vPageNum);
        if (Horizontal && hPerPage > 0)
        {
            // With 5 pages, position 1.1 is place 4.4, so pages 4 and 5 are in view; page 5 is the
            // first cell again, put behind the last.
            PlaceCell((int)MathF.Floor(position.X / hPerPage), vPageNum);
            PlaceCell((int)MathF.Ceiling(position.X / hPerPage), vPageNum);
        }
        if (Vertical && vPerPage > 0)
        {
            PlaceCell(hPageNum, (int)MathF.Floor(position.Y / vPerPage));
            PlaceCell(hPageNum, (int)MathF.Ceiling(position.Y / vPerPage));
        }
    }

    protected virtual void FlickSE()
    {
        if (flickSe != SeId.None) UISound.Play(flickSe);
    }
}
