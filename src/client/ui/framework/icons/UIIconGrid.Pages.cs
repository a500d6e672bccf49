/*
 * Turns the pages by finger. UpdatePageTouch takes up a touch inside the touch area, lets the
 * content follow it, and on release either starts MovePage or puts the content back. MovePages
 * then carries the content on until SetCurrentPage settles it. During a drag or a move contentPos
 * stays at the old page's resting place, and what is shown is that place plus an offset.
 */
namespace Tessary.UI.Base;

public abstract partial class UIIconGrid
{
    /// <summary>Seconds to a page's width.</summary>
    const float MOVE_PAGE_DURATION = 0.3f;

    /// <summary>Shorter ways are jumped.</summary>
    const float ShortestMove = 0.1f;

    /// <summary>A flick is over within this many seconds.</summary>
    const float LongestFlick = 0.33f;

    protected readonly GestureInfo gestureInfo = new();
    protected bool moving;
    /// <summary>
    /// movingDelta is the way the finger had already pulled the content, and movingStride is what
    /// is left to the target page.
    /// </summary>
    float movingElapsed, movingDuration, movingDelta, movingStride;
    bool isFollowing;

    protected virtual void OnBeginMovePage(int newPage) { }

    protected virtual void OnFinishMovePage() { }

    /// <summary>Canvas units to a pixel.</summary>
    Vector2 UnitsPerPixel
    {
        get
        {
            var canvas = Owner.GetAbove<Canvas>();
            return canvas == null ? Vector2.One : canvas.Owner.Rect.Size / new Vector2(Screen.Width, Screen.Height);
        }
    }

    Vector2 Pulled => gestureInfo.CurrentPosition - gestureInfo.FirstPosition;

    /// <summary>Jumps there.</summary>
    public void SetCurrentPage(int page)
    {
        CurrentPage = page;
        contentPos.X = PlaceOfPage(page);
        PlaceContent(contentPos);
    }

    /// <summary>Takes up a finger that has landed, and frees the items after one that it didn't follow.</summary>
    bool TakeUpTouch(bool isInside)
    {
        // Clearing IsDown marks the landing as dealt with. An IsUp left from an earlier touch is
        // cleared too, or the new drag would end at once. The items can't be selected while the
        // finger is followed.
        if (gestureInfo.IsDown)
        {
            gestureInfo.IsDown = false;
            if (selectable && isInside)
            {
                isFollowing = true;
                gestureInfo.IsUp = false;
                SelectableGridItems(false);
            }
        }
        if (!isFollowing && gestureInfo.IsUp) LetGo();
        return isFollowing;
    }

    void LetGo()
    {
        isFollowing = gestureInfo.IsUp = gestureInfo.IsDown = false;
        SelectableGridItems(selectable);
    }

    void UpdatePageTouch()
    {
        if (!isFollowing)
        {
            TakeUpTouch(gestureInfo.IsDown && IsInRect(gestureInfo.FirstPosition, TouchArea));
            return;
        }
        // On a canvas 960 wide and a screen of 1920, a pull of 200 pixels is a way of 100.
        var way = Pulled.X * UnitsPerPixel.X;
        if (gestureInfo.IsUp)
        {
            LetGo();
            if (!selectable) return;
            // A slow pull has to cover 0.3 of the page. A pull of 0.2 of the screen passes as a
            // flick in 0.2 seconds, where 0.14 is needed, but not in 0.3, where 0.21 is. Pulling
            // left leads to the next page.
            if (MathF.Abs(way) / pageWidth >= 0.3f || IsFlick(MathF.Abs(Pulled.X) / Screen.Width, 0.1f, 0.7f))
                MovePage(way < 0 ? 1 : -1, way);
            else PlaceContent(contentPos);
        }
        else if (gestureInfo.IsDrag && selectable)
            PlaceContent(contentPos with { X = Math.Clamp(contentPos.X + way, ScrollHorzClip.X, ScrollHorzClip.Y) });
    }

    UIRect TouchArea =>
        TouchRect != null ? TouchRect : ClipRect != null ? ClipRect : Viewport != null ? Viewport : Owner.Rect;

    /// <summary>All in lengths of the screen.</summary>
    bool IsFlick(float way, float shortest, float slowest) =>
        way >= shortest && gestureInfo.DeltaTime < LongestFlick && way >= slowest * gestureInfo.DeltaTime;

    void MovePage(int direction, float way)
    {
        var target = Math.Clamp(CurrentPage + direction, 0, NumPages - 1);
        // At the first or last page there is nowhere to go, so the content returns to its rest and
        // neither hook is called.
        if (target == CurrentPage)
        {
            PlaceContent(contentPos);
            return;
        }
        OnBeginMovePage(target);
        // The content may have stopped at its end before the finger did.
        movingDelta = Math.Clamp(contentPos.X + way, ScrollHorzClip.X, ScrollHorzClip.Y) - contentPos.X;
        // From page 0 at 920 to page 1 at 300, after a pull of -200, -420 is left. At 620 from
        // page to page that takes about 0.2 seconds.
        movingStride = PlaceOfPage(target) - contentPos.X - movingDelta;
        movingDuration = MathF.Abs(movingStride) / (pageWidth + PageGap) * MOVE_PAGE_DURATION;
        // A jump still calls both hooks, and it keeps a duration of 0 out of the division in
        // MovePages.
        moving = movingDuration >= ShortestMove;
        movingElapsed = 0;
        if (moving) return;
        SetCurrentPage(target);
        OnFinishMovePage();
    }

    void MovePages()
    {
        movingElapsed += Time.UnscaledDelta;
        var share = MathF.Min(movingElapsed / movingDuration, 1);
        var x = contentPos.X + movingDelta + Easing.OutQuad(0, movingStride, share);
        PlaceContent(contentPos with { X = x });
        if (share < 1) return;
        moving = false;
        // Finds the page from where the content came to rest: with a total of 1840, 920 less 300
        // over 620 is page 1.
        SetCurrentPage((int)MathF.Round((TotalItemWidth / 2 - x) / (pageWidth + PageGap)));
        OnFinishMovePage();
    }
}
