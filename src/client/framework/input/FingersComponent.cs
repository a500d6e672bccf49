/*
 * Reads the platform's touches each frame and turns them into a drag or a pinch, whose state and
 * distances can be polled. OnUpdate chooses by the number of fingers: one goes to UpdateDrag, two
 * go to UpdatePinch, and none resets everything. Both methods share the state, so a drag doesn't
 * turn into a pinch, nor a pinch into a drag, before its fingers are up.
 */
namespace Ovrane;

/// <summary>A drag by one finger or a pinch by two that began on its own rectangle.</summary>
public class FingersComponent : Component
{
    public enum TouchState
    {
        None = 0,
        Touch = 1,
        Drag = 2,
        Pinch = 3,
    }

    [Authored("sees the rectangle; the main camera without one", Optional = true)]
    Camera? camera;

    [Authored("pixels for a reported distance of 1")]
    float ratio = 100f;

    TouchState state;
    Vector2 touchPoint;
    float baseDist;

    /// <summary>How much the fingers moved apart in this frame.</summary>
    public float PinchDist { get; set; }

    /// <summary>How far the finger moved in this frame.</summary>
    public Vector2 DragDist { get; set; }

    public bool IsDrag => state == TouchState.Drag;

    public bool IsPinch => state == TouchState.Pinch;

    protected override void OnCreated()
    {
        if (camera == null) camera = Camera.Main;
    }

    protected override void OnUpdate()
    {
        var touches = Input.Touches;
        // Three fingers or more match no case, so the state and both distances stay as they were.
        switch (touches.Length)
        {
            case 0:
                state = TouchState.None;
                PinchDist = 0f;
                DragDist = Vector2.Zero;
                break;
            case 1:
                UpdateDrag(touches[0]);
                break;
            case 2:
                UpdatePinch(touches[0], touches[1]);
                break;
        }
    }

    /// <summary>The finger left of a pinch drags nothing.</summary>
    void UpdateDrag(in Touch touch)
    {
        if (state == TouchState.Pinch)
        {
            PinchDist = 0f;
            return;
        }
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                // A finger that lands outside doesn't change the state; from None, the Moved case
                // then ignores it, even when it slides onto the rectangle.
                if (!IsInside(touch.Position)) break;
                touchPoint = touch.Position;
                state = TouchState.Touch;
                break;
            case TouchPhase.Moved:
                if (state == TouchState.None) break;
                // Measured from the last point seen: a move of 50 pixels with a ratio of 100 gives
                // 0.5.
                DragDist = (touch.Position - touchPoint) / ratio;
                touchPoint = touch.Position;
                state = TouchState.Drag;
                break;
            default:
                DragDist = Vector2.Zero;
                break;
        }
    }

    /// <summary>Nothing is measured unless both fingers began on the rectangle.</summary>
    void UpdatePinch(in Touch first, in Touch second)
    {
        PinchDist = 0f;
        if (state == TouchState.Drag) return;
        var distance = Vector2.Distance(first.Position, second.Position);
        if (second.Phase == TouchPhase.Began)
        {
            if (!IsInside(first.Position) || !IsInside(second.Position)) return;
            // The base is the present distance, so growing from 200 to 260 pixels in the next
            // frame reports 0.6 with a ratio of 100.
            baseDist = distance;
            state = TouchState.Pinch;
        }
        else if (state == TouchState.Pinch)
        {
            PinchDist = (distance - baseDist) / ratio;
            baseDist = distance;
        }
    }

    bool IsInside(Vector2 position)
    {
        // Without a camera no point counts as inside, so no gesture can start.
        if (camera == null) return false;
        var ray = camera.ScreenToRay(position);
        // The plane passes through the object's position, square to its forward axis; the hit is
        // then taken into local space to compare it with the flat rectangle.
        var plane = new Plane(Transform.Forward, -Vector3.Dot(Transform.Forward, Transform.Position));
        return ray.Hits(plane, out var distance)
            && Owner.Rect.Rect.Contains(Transform.ToLocal(ray.At(distance)).AsVector2());
    }
}
