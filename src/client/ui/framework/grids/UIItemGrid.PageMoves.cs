namespace Tessary.UI.Base;

public partial class UIItemGrid
{
    const float ArrowSpeed = 1.7f;

    /// <summary>Carries the content to a page.</summary>
    readonly MiniStateMachine scrollSM = new();

    float scrollStart, scrollEnd, scrollDuration;
    float scrollElapsed;
    WheelNotches wheel;

    public bool IsScrollAnimBusy => scrollSM.active;

    /// <summary>A move to another page begins.</summary>
    protected virtual void OnBeginMovePage(int newPage) { }

    /// <summary>The content has come to rest on a page.</summary>
    protected virtual void OnFinishMovePage() { }

    /// <summary>Turns one page where pages go round.</summary>
    /// <param name="direction">As a finger moves: a negative one shows the next page.</param>
    public virtual void OnPushPageArrow(int direction)
    {
        if (!IsPagenateCyclic) return;
        var step = direction < 0 ? 1 : -1;
        ApplyAllocateOfs(ScrollRect.NormalizedPosition + new Vector2(step * 0.01f, 0));
        scrollSM.Stop();
        MoveBy(step, ArrowSpeed);
    }

    void OnWheel(PointerEvent e)
    {
        if (!selectable || IsDragging) return;
        var notches = wheel.Count(e.Wheel);
        if (notches != 0 && !scrollSM.active) MoveBy(notches < 0 ? 1 : -1, ArrowSpeed);
    }

    /// <summary>Goes back to the current page and lets go of the finger.</summary>
    public void CancelPageDrag()
    {
        ScrollRect.LetGo();
        NextPage = CurrentPage;
        ScrollAnim(ScrollRect.HorizontalPosition, PageToPosition(PlaceOf(CurrentPage)), 2);
        IsDragging = false;
        ApplyDragState();
    }

    /// <summary>Between two positions of the scroll view, in real time.</summary>
    /// <param name="speed">In screens a second; counts between 1 and 3.</param>
    void ScrollAnim(float start, float end, float speed)
    {
        scrollStart = start;
        scrollEnd = end;
        scrollElapsed = 0;
        scrollDuration = 0.5f / Math.Clamp(speed, 1, 3);
        scrollSM.Start(StepToPage);
    }

    void StepToPage(MiniStateMachine sm)
    {
        scrollElapsed += Time.UnscaledDelta;
        var share = MathF.Min(scrollElapsed / scrollDuration, 1);
        // A single page has no other place to go to: the scroll view brings it back.
        if (NumPages > 1)
        {
            ScrollRect.Stop();
            ScrollRect.HorizontalPosition = Easing.OutCubic(scrollStart, scrollEnd, share);
        }
        OnScroll(ScrollRect.NormalizedPosition);
        if (share < 1) return;
        SelectedIndex = NextPage;
        sm.Stop();
        OnFinishMovePage();
    }
}
