namespace Tessary.Battle.UI;

/// <summary>A window of the battle's menus with a list that scrolls. It stays to be opened again.</summary>
public abstract class BattleMenuBaseDlg : UICommonWindow
{
    /// <summary>What the opener is told.</summary>
    public const int Closing = 0, Hidden = 1;

    [Authored(Optional = true)] protected UIScrollRectEx? scrollRect;
    [Authored(Optional = true)] ScrollBar? vscrollBar;

    protected readonly BtlScrollHelper scrollHelper = new();

    Action<int>? closeCallback;
    bool isBuilt;

    /// <summary>Where the list opens; 1 is its top.</summary>
    public virtual float LastScrollPos { get; set; } = 1;

    public void SetContentSize(float contentHeight) => scrollHelper.SetContentSize(contentHeight);

    /// <summary>Once, before it is first filled.</summary>
    protected virtual void Initialize()
    {
        closeButton.IfExists?.SetClickCallback(OnCloseCallback);
        if (scrollRect != null) scrollHelper.Initialize(scrollRect, vscrollBar, horizontal: false);
    }

    protected void Open(Action fill, Action<int>? closeCallback)
    {
        this.closeCallback = closeCallback;
        if (!isBuilt) Initialize();
        isBuilt = true;
        scrollHelper.InitScrollRect();
        fill();
        Show(true);
        scrollHelper.ShowScrollRect(LastScrollPos);
    }

    protected override void OnPopupFinish() => scrollHelper.OnFinishedShow();

    protected override void OnCloseStart() => closeCallback?.Invoke(Closing);

    protected override void OnHide()
    {
        Owner.Active = false;
        closeCallback?.Invoke(Hidden);
    }
}

/// <summary>Holds a list in its place while its window pops up, and shows its bar while it is dragged.</summary>
public sealed class BtlScrollHelper
{
    /// <summary>So many moves of the list are put down to its being laid out.</summary>
    const int LayoutMoves = 4;

    const float DecelerationRate = 0.2f;

    UIScrollRectEx? scrollRect;
    ScrollBar? scrollBar;
    bool horizontal, showing, showFirst, shouldBeShowScrollbar;
    int showCount;
    float lastScrollPos;

    public bool IsDragging { get; private set; }

    /// <summary>The view sizes and moves the bar from now on.</summary>
    public void Initialize(UIScrollRectEx view, ScrollBar? bar, bool horizontal)
    {
        scrollBar = bar;
        this.horizontal = horizontal;
        if (horizontal) view.HorizontalBar = bar;
        else view.VerticalBar = bar;
        if (scrollRect == view) return;
        scrollRect = view;
        view.ValueChanged.Add(OnScroll);
        view.beginDragCallback = OnBeginDrag;
        view.endDragCallback = OnEndDrag;
    }

    public void InitScrollRect()
    {
        showing = true;
        showFirst = true;
        showCount = 0;
    }

    public void SetContentSize(float contentHeight)
    {
        if (scrollRect == null || scrollRect.Content == null) return;
        scrollRect.Content.SetSize(horizontal ? 0 : 1, contentHeight);
        shouldBeShowScrollbar =
            contentHeight > (horizontal ? scrollRect.Owner.Rect.Width : scrollRect.Owner.Rect.Height);
    }

    public void ShowScrollRect(float scrollPos)
    {
        lastScrollPos = scrollPos;
        showFirst = true;
        Hold();
        ShowScrollBar(shouldBeShowScrollbar, false);
    }

    public void OnFinishedShow()
    {
        Hold();
        showing = false;
        scrollRect.IfExists?.DecelerationRate = DecelerationRate;
    }

    public void ScrollLock(bool isLock) => scrollRect.IfExists?.interactable = !isLock;

    /// <summary>It stays only while the list is dragged.</summary>
    public void ShowScrollBar(bool show, bool scrollEnd)
    {
        var isFirst = showFirst;
        var stays = show && !scrollEnd && !showFirst;
        showFirst = false;
        if (scrollBar == null) return;
        if (!show || scrollBar.Get<UIScrollBar>() is not { } fading) scrollBar.Owner.Active = stays;
        else
        {
            fading.Show(true, isFirst);
            if (!stays) fading.Show(false, false);
        }
    }

    void Hold()
    {
        if (scrollRect == null) return;
        scrollRect.Stop();
        if (horizontal) scrollRect.HorizontalPosition = lastScrollPos;
        else scrollRect.VerticalPosition = lastScrollPos;
    }

    void OnScroll(Vector2 position)
    {
        if (showing && shouldBeShowScrollbar && showCount++ < LayoutMoves) Hold();
    }

    void OnBeginDrag(PointerEvent e)
    {
        IsDragging = true;
        ShowScrollBar(shouldBeShowScrollbar, false);
    }

    void OnEndDrag(PointerEvent e)
    {
        if (IsDragging) ShowScrollBar(shouldBeShowScrollbar, true);
        IsDragging = false;
    }
}
