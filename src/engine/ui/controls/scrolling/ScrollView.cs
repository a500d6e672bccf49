namespace Vantrel.UI;

/// <summary>
/// Moves its content behind a window by dragging. Subclasses may override the drag handlers. What has moved is told
/// once, late in the frame.
/// </summary>
public partial class ScrollView : Component, IDragReady, IBeginDrag, IDrag, IEndDrag, IWheel
{
    const float WheelStep = 80;

    static readonly List<ScrollView> active = [];
    Vector2 dragStart, dragPoint, contentStart;
    int finger;

    [Authored]
    public UIRect? Content { get; set; }

    [Authored("the window over the content; the own rectangle without one", Optional = true)]
    public UIRect? Viewport { get; set; }

    [Authored]
    public bool Horizontal { get; set; } = true;

    [Authored]
    public bool Vertical { get; set; } = true;

    [Authored("what happens at the ends of the content")]
    public ScrollMovement Movement { get; set; }

    [Authored("seconds that pulled content takes to return")]
    public float Elasticity { get; set; } = 0.1f;

    [Authored("goes on after a flick")]
    public bool Inertia { get; set; } = true;

    [Authored("share of the speed that is left after a second")]
    public float DecelerationRate { get; set; } = 0.135f;

    [Authored(Optional = true)]
    public ScrollBar? HorizontalBar { get; set; }

    [Authored(Optional = true)]
    public ScrollBar? VerticalBar { get; set; }

    /// <summary>
    /// Gets <see cref="NormalizedPosition"/>, once a frame, when the content has moved or changed its size.
    /// </summary>
    [Authored(Optional = true)]
    public EventList<Vector2> ValueChanged = new();

    public bool IsDragging { get; private set; }

    /// <summary>Of the content, in canvas units a second.</summary>
    public Vector2 Velocity { get; set; }

    public void Stop()
    {
        Velocity = Vector2.Zero;
        isSpeedKnown = false;
    }

    /// <summary>The finger that drags has no effect any more.</summary>
    public void LetGo() => IsDragging = false;

    /// <summary>A finger catches gliding content.</summary>
    public virtual void OnDragReady(PointerEvent e) => Stop();

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (IsDragging || Content == null || !IsActiveAndEnabled) return;
        // The movement that made it a drag already counts.
        if (!ScreenPoint.TryToLocal(View, e.Position - e.Delta, out dragStart)) return;
        IsDragging = true;
        dragPoint = dragStart;
        finger = e.Finger;
        contentStart = Content.AnchoredPosition;
        if (Movement == ScrollMovement.Elastic)
        {
            var shown = ExcessAt(contentStart);
            contentStart += new Vector2(Stretch.Undo(shown.X, View.Width), Stretch.Undo(shown.Y, View.Height)) - shown;
        }
        Stop();
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!IsDragging || e.Finger != finger || Content == null) return;
        if (!ScreenPoint.TryToLocal(View, e.Position, out var point)) return;
        dragPoint = point;
        var target = contentStart + point - dragStart;
        if (Movement != ScrollMovement.Unrestricted)
        {
            var excess = ExcessAt(target);
            target -= excess;
            if (Movement == ScrollMovement.Elastic)
                target += new Vector2(Stretch.Show(excess.X, View.Width), Stretch.Show(excess.Y, View.Height));
        }
        MoveTo(target);
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        if (!IsDragging || e.Finger != finger) return;
        // The last movement makes a quick flick; fingers often lift a frame after it.
        if (Content != null && Content.AnchoredPosition != lastPosition) MeasureSpeed(Time.UnscaledDelta);
        IsDragging = false;
    }

    public virtual void OnWheel(PointerEvent e)
    {
        if (Content == null) return;
        Stop();
        var step = Vertical ? new Vector2(0, -e.Wheel) : new Vector2(e.Wheel, 0);
        var before = Content.AnchoredPosition;
        var target = before + step * WheelStep;
        MoveTo(Movement == ScrollMovement.Unrestricted ? target : target - ExcessAt(target));
        if (!IsDragging) return;
        // The finger goes on from here, and the wheel's way is none of its speed.
        contentStart = Content.AnchoredPosition;
        dragStart = dragPoint;
        lastPosition += contentStart - before;
    }

    protected internal override void OnEnabled() => active.Add(this);

    protected internal override void OnDisabled()
    {
        active.Remove(this);
        IsDragging = false;
        Stop();
    }
}

public enum ScrollMovement
{
    /// <summary>The content can be pulled beyond its ends and returns.</summary>
    Elastic,
    /// <summary>The content stops at its ends.</summary>
    Clamped,
    /// <summary>The content has no ends.</summary>
    Unrestricted,
}
