/*
 * Lays a list of page objects out in a row and shows one of them by sliding their common parent,
 * contentRoot. The owner calls Setup with the pages, then UpdateLogic once a frame, and Finish at
 * the end, which destroys the pages. CurPageId is the settled page, and PagePosition derives from
 * it where contentRoot has to rest. Drags and the slider end in TurnTo, which animates towards
 * that place, while Zoom back to 1 jumps there. UpdateLogic handles one gesture a frame, so the
 * order of its branches decides which one wins.
 */
namespace Tessary.UI;

/// <summary>Pages side by side: a drag or the slider turns them, a pinch or a double tap magnifies them.</summary>
public sealed class UIItemBookReader : Component
{
    const float Duration = 0.1f;
    const float ScaleMax = 2, TapScale = 1.5f, ScaleSpeed = 10, WheelStep = 0.1f;
    const float TapReleaseTime = 0.3f, DragThreshold = 0.5f;
    /// <summary>Of the width: a longer drag turns the page.</summary>
    const float PageMoveShare = 0.25f;

    [Authored("carries the pages")] UIRect contentRoot;
    [Authored] UIRect scaleRoot;
    [Authored] Slider pageSlider;
    [Authored] Label pageText;

    readonly InputAdapter inputAdapter = new();
    List<SceneObject> pageItems = [];
    Action? pageTapCallback;
    Vector2 dragStartPos, lastOffsetPos;
    /// <summary>How far the content moves from one page to the next.</summary>
    float pageAdvanceValue;
    /// <summary>
    /// sinceTap is the time since a tap that still awaits its callback. Infinity means that none
    /// does, and adding frame time leaves it infinite.
    /// </summary>
    float curScale = 1, sinceTap = float.PositiveInfinity;
    bool isDragging, isMoving;

    public UIRect ContentRoot => contentRoot;

    public int CurPageId { get; private set; }

    public int PageNum => pageItems.Count;

    public bool IsOperatingSlider { get; private set; }

    Vector2 PagePosition => new(pageAdvanceValue * CurPageId, 0);

    /// <summary>
    /// Taken in scaleRoot's local space, so a drag's distance is counted there and not in screen
    /// pixels.
    /// </summary>
    Vector2 Finger => UIBase.ScreenPosToLocal(scaleRoot, inputAdapter.GetTouchPoint());

    public void Setup(List<SceneObject> pageList, int startPageId, bool isReadLeft, Action? pageTapCallback)
    {
        pageItems = pageList;
        this.pageTapCallback = pageTapCallback;
        inputAdapter.Init();
        // The sign carries the reading direction, so the other methods needn't ask for it. With a
        // width of 1000 and reading to the left, page 2 lies at -2000 and contentRoot moves to
        // 2000 to show it.
        pageAdvanceValue = isReadLeft ? Owner.Rect.Width : -Owner.Rect.Width;
        foreach (var (index, page) in pageList.Index())
        {
            page.Name = $"Page{index}";
            page.Active = true;
            page.Rect.AnchoredPosition = new Vector2(-pageAdvanceValue * index, 0);
        }
        pageSlider.Min = 1;
        pageSlider.Max = Math.Max(PageNum, 1);
        pageSlider.Direction = isReadLeft ? BarDirection.RightToLeft : BarDirection.LeftToRight;
        // ShowPage has to come first: Zoom(1) puts contentRoot at PagePosition, which depends on
        // CurPageId.
        ShowPage(startPageId);
        Zoom(1);
    }

    public void Finish()
    {
        Tweens.Kill(this);
        foreach (var page in pageItems) Destroy(page);
        // An empty list makes PageNum 0, and UpdateLogic then returns at once.
        pageItems = [];
        pageText.Text = "";
        isDragging = isMoving = IsOperatingSlider = false;
    }

    public void SetPageSliderEnable(bool enable) => pageSlider.Enabled = enable;

    public void OnBeginDragSliderEvent() => IsOperatingSlider = true;

    public void OnEndDragSliderEvent()
    {
        IsOperatingSlider = false;
        // The slider counts from 1, the pages from 0.
        if (PageNum > 0) TurnTo((int)pageSlider.Value - 1);
    }

    public void UpdateLogic()
    {
        if (PageNum == 0) return;
        inputAdapter.OnUpdate();
        sinceTap += Time.Delta;
        // The first finger of a pinch may have moved already.
        if (isDragging && inputAdapter.IsPinch())
        {
            isDragging = false;
            contentRoot.AnchoredPosition = lastOffsetPos;
        }
        if (IsOperatingSlider)
        {
            isDragging = false;
            sinceTap = float.PositiveInfinity;
        }
        else if (inputAdapter.IsDubleTap()) Zoom(curScale == 1 ? TapScale : 1);
        else if (isMoving) return;
        else if (isDragging) Drag();
        else if (inputAdapter.IsDrag() && inputAdapter.GetTouchPointDelta().LengthSquared() > DragThreshold)
        {
            isDragging = true;
            dragStartPos = Finger;
            lastOffsetPos = contentRoot.AnchoredPosition;
            sinceTap = float.PositiveInfinity;
        }
        else if (inputAdapter.IsPinch()) Zoom(curScale + inputAdapter.GetPinchDistanceDelta() * ScaleSpeed);
        else if (Input.WheelDelta != 0) Zoom(curScale + Input.WheelDelta * WheelStep);
        else if (inputAdapter.IsTap()) sinceTap = 0;
        else if (!inputAdapter.IsTouch() && sinceTap < TapReleaseTime)
        {
            sinceTap = float.PositiveInfinity;
            // A tap counts only when the touch ends within TapReleaseTime. A double tap resets
            // sinceTap through Zoom.
            pageTapCallback?.Invoke();
        }
    }

    void Drag()
    {
        if (inputAdapter.IsTouch())
        {
            var offsetPos = Finger - dragStartPos;
            var reach = Owner.Rect.Size / 2;
            if (curScale == 1) offsetPos.Y = 0;
            // Half the reader's size either way is the limit, so one drag can't pass more than one
            // page.
            contentRoot.AnchoredPosition = Vector2.Clamp(lastOffsetPos + offsetPos, PagePosition - reach,
                PagePosition + reach);
            return;
        }
        isDragging = false;
        // Dividing by the signed advance makes a positive result mean forwards in both directions.
        // On page 1 with an advance of 1000, content dragged from 1000 to 1300 gives 0.3, above
        // PageMoveShare, and page 2 follows.
        var pages = (contentRoot.AnchoredPosition.X - PagePosition.X) / pageAdvanceValue;
        var next = Math.Clamp(CurPageId + (Math.Abs(pages) > PageMoveShare ? Math.Sign(pages) : 0), 0, PageNum - 1);
        // At scale 1 a short drag has to slide back into place. A magnified page stays where it
        // was dragged.
        if (next != CurPageId || curScale == 1) TurnTo(next);
    }

    void TurnTo(int page)
    {
        if (page != CurPageId) UISound.Play(SeId.Choice);
        ShowPage(page);
        isMoving = true;
        Tweens.Kill(this);
        contentRoot.MoveAnchoredXTo(PagePosition.X, Duration).OwnedBy(this).OnComplete(() => isMoving = false);
    }

    void ShowPage(int page)
    {
        CurPageId = Math.Clamp(page, 0, Math.Max(PageNum - 1, 0));
        pageSlider.Value = CurPageId + 1;
        pageText.Text = $"({CurPageId + 1:00}/{PageNum:00})";
    }

    void Zoom(float scale)
    {
        curScale = Math.Clamp(scale, 1, ScaleMax);
        sinceTap = float.PositiveInfinity;
        scaleRoot.LocalScale = new Vector3(curScale, curScale, 1);
        if (curScale > 1) return;
        Tweens.Kill(this);
        contentRoot.AnchoredPosition = PagePosition;
        // The move whose end would have cleared isMoving has just been killed, so it is cleared
        // here. Otherwise drags would stay blocked.
        isMoving = false;
    }
}
