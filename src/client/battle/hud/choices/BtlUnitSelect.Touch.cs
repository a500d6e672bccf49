/*
 * Turns drags and taps into steps and decisions. A drag is measured from press to release and
 * steps if IsSwipe accepts it; a click goes through ProxyButtonCallback, where an open toast takes
 * it first, then the status panel, then the arrows, and only then the decision.
 */
namespace Tessary.Battle.UI;

/// <summary>A swipe or a tap on an arrow steps on, any other tap decides. With a single unit all do.</summary>
public sealed partial class BtlUnitSelect : IBeginDrag, IDrag, IEndDrag
{
    /// <summary>In widths of the screen, and those a second: the shorter a swipe, the faster it must be.</summary>
    const float Drag = 0.3f, LongSwipe = 0.2f, LongSwipeSpeed = 1.7f, ShortSwipe = 0.09f, ShortSwipeSpeed = 2.3f;

    double dragTime;

    public bool IsDragging { get; private set; }

    /// <summary>
    /// A drag of 0.15 widths in 0.05 seconds counts, as it needs 2.3 * 0.05 = 0.115; in 0.1 seconds
    /// it would need 0.23 and fails.
    /// </summary>
    public static bool IsSwipe(float distance, float seconds) =>
        distance >= Drag
            || distance >= LongSwipe && distance >= LongSwipeSpeed * seconds
            || distance >= ShortSwipe && distance >= ShortSwipeSpeed * seconds;

    public void OnBeginDrag(PointerEvent e)
    {
        IsDragging = true;
        dragTime = Time.Real;
    }

    public void OnDrag(PointerEvent e) { }

    public void OnEndDrag(PointerEvent e)
    {
        var way = (e.Position.X - e.PressPosition.X) / Screen.Width;
        // Hide clears IsDragging, so a drag still under way when the choice closes no longer
        // steps.
        if (IsDragging && IsSwipe(Math.Abs(way), (float)(Time.Real - dragTime))) StepByHand(way > 0);
        IsDragging = false;
    }

    void StepByHand(bool isRight)
    {
        // Only steps by hand are reported to changeCallback; SelectNext moves without telling it.
        if (Step(isRight)) changeCallback?.Invoke(isRight);
    }

    bool ProxyButtonCallback(EventType e, UIProxyButton bn, PointerEvent? eventData)
    {
        // A click that arrives during a drag is refused, so a swipe cannot also decide.
        if (e != EventType.Click || IsDragging || eventData is null) return false;
        var point = eventData.Position;
        if (toast.Owner.Active)
        {
            if (!UIBase.IsInRect(point, toast)) toast.Close();
        }
        else if (statPanel is { Owner.Active: true, hasAnyIcons: true } && UIBase.IsInRect(point, statPanel))
            toast.Setup(units[currentIndex]);
        else if (HasOthers && (leftArrow.IsAt(point) || rightArrow.IsAt(point))) StepByHand(rightArrow.IsAt(point));
        else if (!disableDecide && (!forMagic || UIBase.IsInRect(point, button)))
            selectCallback?.Invoke(GetCurrentUnit(), false);
        return true;
    }

    void CloseToast()
    {
        if (toast.Owner.Active) toast.Suspend();
    }
}
