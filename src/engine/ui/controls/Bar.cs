namespace Vantrel.UI;

/// <summary>A control with a handle that follows the finger along its parent's rectangle.</summary>
public abstract class Bar : Control, IDrag
{
    BarDirection direction;
    float grip;

    [Authored("lies in the rectangle it moves along", Optional = true)]
    public UIRect? Handle { get; set; }

    [Authored("from the low end to the high end")]
    public BarDirection Direction
    {
        get => direction;
        set
        {
            direction = value;
            Arrange();
        }
    }

    /// <summary>Middle of the handle, as a share of the way.</summary>
    protected abstract float HandleShare { get; }

    protected abstract void Follow(float handleShare);

    /// <summary>Puts the parts where the value says.</summary>
    protected abstract void Arrange();

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        if (e.Finger > 0 || !IsPressed || !BarTrack.TryFind(Track, direction, e.Position, out var share)) return;
        // The handle keeps its place under the finger; a press beside it calls it there.
        grip = IsOnHandle(e) ? share - HandleShare : 0;
        Follow(share - grip);
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (e.Finger <= 0 && IsPressed && BarTrack.TryFind(Track, direction, e.Position, out var share))
            Follow(share - grip);
    }

    UIRect? Track => Handle != null ? Handle.Parent as UIRect : Owner.Rect;

    bool IsOnHandle(PointerEvent e) =>
        Handle != null && ScreenPoint.TryToLocal(Handle, e.Position, out var point) && Handle.Rect.Contains(point);

    protected internal override void OnCreated() => Arrange();
}

/// <summary>From the low end of a bar to its high end.</summary>
public enum BarDirection { LeftToRight, RightToLeft, BottomToTop, TopToBottom }
