/*
 * Decides at the start of a drag who gets it: the flick controller, the enclosing scroll view or
 * this list itself. OnDrag and OnEndDrag then follow that decision, kept in the controller's
 * JudgmentResult and in isParentEvent. For its own drags the list also shows the bar, which
 * UpdateLogic fades once the movement has died down, and reports a short drag as a tap.
 */
namespace Tessary.UI;

/// <summary>
/// A scroll view that tells taps, hands quick drags on to what encloses it, and shows its bar only while it moves.
/// </summary>
public class QHUIScrollRectEx : ScrollView
{
    const int None = -1;
    const float BarFadeTime = 0.3f;

    /// <summary>In canvas units a second.</summary>
    const float RestSpeed = 15;

    [Authored(Optional = true)] FlickChangeUIController? parentDragEvent;
    [Authored(Optional = true)] QHUIScrollRectEx? parentScrollRect;
    [Authored("pixels in a frame from which the parent gets the drag; 0 for never")]
    float horizontalJudgmentValue, verticalJudgmentValue;

    Image? scrollBar;
    /// <summary>
    /// The finger that owns the drag; events of other fingers are ignored until it lifts.
    /// </summary>
    int finger = None;
    /// <summary>
    /// isDrag lasts while the finger is down, isScroll until the bar starts to fade.
    /// </summary>
    bool isParentEvent, isScroll, isDrag;
    Vector2 dragStartPosition;

    [Authored("taps", Optional = true)] public UIScrollRectExEvent? OnClicked;

    /// <summary>Pixels that a tap may move.</summary>
    public float DragThreshold { get; set; } = 20;

    public void Init(Action<PointerEvent> listener, float threshold)
    {
        DragThreshold = threshold;
        (OnClicked ??= new UIScrollRectExEvent()).Add(listener);
    }

    public void SetParentDragController(FlickChangeUIController? parent) => parentDragEvent = parent;

    public void SetParentScrollRect(QHUIScrollRectEx? parent, float horizontal, float vertical)
    {
        parentScrollRect = parent;
        horizontalJudgmentValue = horizontal;
        verticalJudgmentValue = vertical;
    }

    /// <summary>The owner calls it every frame, so that the bar goes when the content has come to rest.</summary>
    public virtual void UpdateLogic()
    {
        // Clearing isScroll below makes the fade start once for each scroll, not again in every
        // frame at rest.
        if (scrollBar == null || isDrag || !isScroll || MathF.Abs(Velocity.Y) > RestSpeed) return;
        scrollBar.FadeTo(0, BarFadeTime).Unscaled();
        isScroll = false;
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        if (finger != None) return;
        finger = e.Finger;
        isParentEvent = false;
        // The flick controller is asked first, so it wins over the parent scroll view when both
        // would take the drag.
        if (parentDragEvent != null && parentDragEvent.Judgment(e.Delta))
        {
            parentDragEvent.OnBeginDrag(e);
            return;
        }
        // With thresholds of 0 across and 10 down, a first movement of (5, 12) goes to the parent,
        // while (12, 5) stays here.
        isParentEvent = parentScrollRect != null
            && FlickChangeUIController.Judgment(e.Delta, horizontalJudgmentValue, verticalJudgmentValue);
        if (isParentEvent)
        {
            parentScrollRect!.OnBeginDrag(e);
            return;
        }
        if (scrollBar != null)
        {
            isScroll = isDrag = true;
            ShowBar(1);
        }
        dragStartPosition = e.Position;
        base.OnBeginDrag(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        if (e.Finger != finger) return;
        // The same order as in OnBeginDrag, so that whoever got the beginning also gets the rest
        // and the end.
        if (IsFlick) parentDragEvent!.OnDrag(e);
        else if (isParentEvent) parentScrollRect!.OnDrag(e);
        else base.OnDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        if (e.Finger != finger) return;
        finger = None;
        if (IsFlick) parentDragEvent!.OnEndDrag(e);
        else if (isParentEvent) parentScrollRect!.OnEndDrag(e);
        else
        {
            base.OnEndDrag(e);
            isDrag = false;
            // Only a drag that the list kept can be a tap. Start and end are compared, so with a
            // threshold of 20 a shift of 15 still counts.
            if (Vector2.Distance(dragStartPosition, e.Position) <= DragThreshold) OnClicked?.Invoke(e);
        }
    }

    /// <summary>
    /// Not judged anew here: the answer from the beginning of the drag holds for all of it, even
    /// when the finger slows down.
    /// </summary>
    bool IsFlick => parentDragEvent != null && parentDragEvent.JudgmentResult;

    void ShowBar(float alpha)
    {
        // A fade still running would go on changing the alpha that is set here.
        Tweens.Kill(scrollBar!);
        scrollBar!.Color = scrollBar.Color with { A = alpha };
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (VerticalBar != null) scrollBar = VerticalBar.Owner.GetBelow<Image>(includeInactive: true);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (scrollBar != null) ShowBar(0);
    }
}
