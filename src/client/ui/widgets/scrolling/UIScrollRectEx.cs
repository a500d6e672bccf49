namespace Tessary.UI;

/// <summary>A scroll view that tells its drags, or hands them on to what lies above.</summary>
public class UIScrollRectEx : ScrollView
{
    const int None = -1;

    /// <summary>In canvas units a second; slower content looks as if it stood.</summary>
    const float CatchSpeed = 150;

    public Action<PointerEvent>? beginDragCallback, dragCallback, endDragCallback;

    /// <summary>In place of scrolling.</summary>
    public Action<PointerEvent>? wheelCallback;

    [Authored] public bool interactable = true;
    [Authored("doesn't follow the finger")] public bool disableDrag;
    [Authored("what lies above gets the drags")] public bool throughDragParent;

    /// <summary>The last finger has stopped content that glided, and means nothing else.</summary>
    public bool WasCaught { get; private set; }

    readonly DragRelay relay = new();
    int finger = None;
    bool isHandedOn;

    /// <summary>Back to the top.</summary>
    public void ResetPosition()
    {
        LetGo();
        Stop();
        VerticalPosition = 1;
        if (Horizontal) HorizontalPosition = 0;
    }

    public void EnableDrag(bool enabled) => disableDrag = !enabled;

    public void EnableThroughDragParent(bool enabled) => throughDragParent = enabled;

    public override void OnDragReady(PointerEvent e)
    {
        WasCaught = Velocity.Length() > CatchSpeed;
        base.OnDragReady(e);
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        if (!interactable || finger != None) return;
        finger = e.Finger;
        isHandedOn = throughDragParent;
        if (!disableDrag) base.OnBeginDrag(e);
        if (isHandedOn) relay.Begin(Owner, null, e);
        else beginDragCallback?.Invoke(e);
    }

    public override void OnDrag(PointerEvent e)
    {
        if (!interactable || e.Finger != finger) return;
        if (!disableDrag) base.OnDrag(e);
        if (isHandedOn) relay.Drag(e);
        else dragCallback?.Invoke(e);
    }

    public override void OnWheel(PointerEvent e)
    {
        if (!interactable || disableDrag) return;
        if (wheelCallback is { } turn) turn(e);
        else base.OnWheel(e);
    }

    /// <summary>Ends what has begun, even where no new drag may begin.</summary>
    public override void OnEndDrag(PointerEvent e)
    {
        if (e.Finger != finger) return;
        finger = None;
        base.OnEndDrag(e);
        if (isHandedOn) relay.End(e);
        else endDragCallback?.Invoke(e);
    }
}
