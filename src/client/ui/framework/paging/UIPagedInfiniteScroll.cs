namespace Tessary.UI.Base;

/// <summary>
/// Turns its content page by page: by drags, arrows and, if wanted, by itself. Unless told otherwise the pages go round
/// without end; page numbers then run on beyond both ends. The owner makes a cell for each page, as large as the
/// window, and calls <see cref="UpdateLogic"/> every frame.
/// </summary>
public partial class UIPagedInfiniteScroll : ScrollView
{
    /// <summary>How fast it eases to a page.</summary>
    const float smooth = 10;
    /// <summary>Shares of the way that count as there.</summary>
    const float Arrived = 0.001f;
    const float AutoScrollDuration = 4;

    [Authored("sounds when a drag turns the page")] protected SeId flickSe = SeId.Flick;
    [Authored("turns by itself")] protected bool isAutoScroll;
    [Authored("stops at the first and the last page")] protected bool isNotInfinite;

    int hPageNum, vPageNum, hPageMaxNum, vPageMaxNum;
    /// <summary>From one page to the next, in normalised positions.</summary>
    float hPerPage, vPerPage;
    float startNormalizedPosH, startNormalizedPosV, autoScrollTime;
    bool isAutoReposition;
    Vector2 targetPosition;
    UIRect[,] pagedRects = new UIRect[0, 0];
    Action? pageChangeCallback;
    WheelNotches wheel;

    /// <summary>The next page comes at once.</summary>
    public bool IsSoon { get; set; }

    public void IndextInit()
    {
        hPageNum = vPageNum = 0;
        hPageMaxNum = vPageMaxNum = 0;
        hPerPage = vPerPage = 0;
        autoScrollTime = 0;
        ValueChanged.Clear();
        ValueChanged.Add(ScrollUpdateEvent);
        SetUpArrows();
    }

    /// <param name="rects">The cells by row and column.</param>
    public void SetPageNum(int h, int v, UIRect[,] rects)
    {
        hPageMaxNum = h;
        vPageMaxNum = v;
        pagedRects = rects;
        hPerPage = PerPage(h);
        vPerPage = PerPage(v);
    }

    static float PerPage(int count) => count > 1 ? 1f / (count - 1) : 0;

    /// <summary>Shows the page at once, and keeps its place for <see cref="UpdateNormalizedPosition"/>.</summary>
    public void ToStartIndex(int h, int v)
    {
        ToIndex(h, v);
        if (Horizontal) HorizontalPosition = startNormalizedPosH = targetPosition.X;
        else VerticalPosition = startNormalizedPosV = targetPosition.Y;
        isAutoReposition = IsSoon = false;
    }

    public void UpdateNormalizedPosition()
    {
        if (Horizontal) HorizontalPosition = startNormalizedPosH;
        else VerticalPosition = startNormalizedPosV;
    }

    /// <summary>Eases to the page. One that doesn't exist is ignored where the pages have an end.</summary>
    public void ToIndex(int h, int v)
    {
        if (isNotInfinite && (Vertical ? !IsPage(v, vPageMaxNum) : Horizontal && !IsPage(h, hPageMaxNum))) return;
        if (Horizontal) hPageNum = h;
        if (Vertical) vPageNum = v;
        targetPosition = TargetPosition;
        PlaceCell(hPageNum, vPageNum);
        isAutoReposition = true;
        pageChangeCallback?.Invoke();
        ShowArrowsOfPage();
    }

    static bool IsPage(int page, int count) => page >= 0 && page < count;

    /// <summary>By so many pages; there may be none to go to.</summary>
    public void ToHPageNum(int move)
    {
        if (hPageMaxNum > 1) ToIndex(hPageNum + move, vPageNum);
        else isAutoScroll = false;
    }

    public void ToVPageNum(int move)
    {
        if (vPageMaxNum > 1) ToIndex(hPageNum, vPageNum + move);
        else isAutoScroll = false;
    }

    /// <summary>Each notch turns a page, down to the next one. A finger that drags has the page to itself.</summary>
    public override void OnWheel(PointerEvent e)
    {
        if (IsOnTap) return;
        var notches = wheel.Count(e.Wheel);
        for (var left = Math.Abs(notches); left > 0; left--)
        {
            if (Horizontal) ToHPageNum(-Math.Sign(notches));
            else ToVPageNum(Math.Sign(notches));
        }
    }

    /// <summary>Which of the pages shows.</summary>
    public int GetHIndex() => CalculationIndex(hPageNum, hPageMaxNum);

    public int GetVIndex() => CalculationIndex(vPageNum, vPageMaxNum);

    public int GetHPageNum() => hPageNum;

    public int GetVPageNum() => vPageNum;

    public static int CalculationIndex(int pageNum, int max) =>
        max == 0 ? Math.Abs(pageNum) : (pageNum % max + max) % max;

    public void SetPageChangeCallback(Action? callback) => pageChangeCallback = callback;

    /// <summary>For a single page, which doesn't turn.</summary>
    public void SetEnabled(bool isEnabled)
    {
        Enabled = isEnabled;
        if (!isEnabled && Content != null) Content.AnchoredPosition = Vector2.Zero;
        if (!isEnabled || !isNotInfinite) ShowArrows(isEnabled, isEnabled);
    }

    public void UpdateLogic()
    {
        // Pages turn while the game stands, too, as they can be dragged then.
        if (isAutoReposition) Ease(Time.UnscaledDelta);
        else if (isAutoScroll && !IsOnTap && (autoScrollTime += Time.UnscaledDelta) > AutoScrollDuration) GoOn();
    }

    Vector2 TargetPosition => new(
        Horizontal && hPageMaxNum > 0 ? hPerPage * hPageNum : 0, Vertical && vPageMaxNum > 0 ? vPerPage * vPageNum : 0);

    void Ease(float seconds)
    {
        var (position, target) = Horizontal
            ? (HorizontalPosition, targetPosition.X)
            : (VerticalPosition, targetPosition.Y);
        position = IsSoon ? target : float.Lerp(position, target, Math.Min(seconds * smooth, 1));
        var isThere = MathF.Abs(target - position) < Arrived;
        if (isThere) position = target;
        if (Horizontal) HorizontalPosition = position;
        else VerticalPosition = position;
        if (!isNotInfinite) PlaceCellsInView(NormalizedPosition);
        if (!isThere) return;
        isAutoReposition = IsSoon = false;
        autoScrollTime = 0;
    }

    void GoOn()
    {
        var isHorizontal = Horizontal && hPageMaxNum > 1;
        var (page, count) = isHorizontal ? (hPageNum + 1, hPageMaxNum) : (vPageNum + 1, vPageMaxNum);
        if (count <= 1 || (isNotInfinite && page >= count)) isAutoScroll = false;
        else if (isHorizontal) ToIndex(page, vPageNum);
        else ToIndex(hPageNum, page);
    }

    /// <summary>Puts the page's cell where the page number says.</summary>
    void PlaceCell(int h, int v)
    {
        var row = CalculationIndex(v, vPageMaxNum);
        var column = CalculationIndex(h, hPageMaxNum);
        if (row >= pagedRects.GetLength(0) || column >= pagedRects.GetLength(1)) return;
        var cell = pagedRects[row, column];
        cell.AnchoredPosition = cell.Size * new Vector2(h, v);
    }
}
