/*
 * Answers questions about the touches as UpdateLogic last left them, without changing them. The
 * answers come from the finger masks, from the slots of single fingers or from the values of the
 * whole hand. A Finger argument may combine several bits: the yes-or-no queries are then true if
 * one of them matches, while the point and print queries take in each selected slot.
 */
namespace Ovrane;

public partial class Touchpane
{
    /// <summary>Seconds.</summary>
    public float LongpressTimeThreshold { get; set; } = DefaultLongpressTimeThreshold;

    public int TouchCount => touch.numFingers.cur;
    public int TouchCountPrevious => touch.numFingers.prev;

    public Finger TouchOn => touchOn;
    public Finger TouchOnPrevious => touchOnPrev;

    /// <summary>Those that went down in this frame.</summary>
    public Finger TouchTrigger => touchTrg;

    /// <summary>Those that went up in this frame.</summary>
    public Finger TouchRelease => touchRel;

    public Finger TouchChange => touchChg;

    /// <summary>Those that are held long.</summary>
    public Finger TouchRepeat => touchLongpress;

    public bool IsTouchOn(Finger f) => (touchOn & f) != 0;
    public bool IsTouchPrev(Finger f) => (touchOnPrev & f) != 0;
    public bool IsTouchTrigger(Finger f) => (touchTrg & f) != 0;
    public bool IsTouchRelease(Finger f) => (touchRel & f) != 0;
    public bool IsTouchChange(Finger f) => (touchChg & f) != 0;
    public bool IsTouchLongpress(Finger f) => (touchLongpress & f) != 0;

    public Vector2 GetTouchPoint(Occasion occasion) => touch.pos[occasion];

    /// <summary>The middle of the given fingers, whether they are down or not.</summary>
    public Vector2 GetTouchPoint(Finger finger, Occasion occasion)
    {
        var sum = Vector2.Zero;
        var count = 0;
        for (var i = 0; i < MaxFingers; i++)
        {
            // The value 5, ID1 with ID3, picks slots 0 and 2. A lifted finger's slot holds its end
            // point until another finger lands there, so it still counts in the middle.
            if (!Selects(finger, i)) continue;
            sum += touch.fingers[i].pos[occasion];
            count++;
        }
        return count > 0 ? sum / count : Vector2.Zero;
    }

    /// <summary>Null when no finger is asked for.</summary>
    public FingerPrint[]? GetFingerPrints(Finger finger)
    {
        // FingerPrint is a struct, so the array holds copies, in slot order, that later steps
        // don't change.
        var prints = new List<FingerPrint>(MaxFingers);
        for (var i = 0; i < MaxFingers; i++)
            if (Selects(finger, i)) prints.Add(touch.fingers[i]);
        return prints.Count > 0 ? prints.ToArray() : null;
    }

    public static Vector2 GetFingerPrintPosition(FingerPrint fp, Occasion occasion) => fp.pos[occasion];

    /// <summary>The movement of this frame.</summary>
    public Vector2 GetTouchPointDelta() => TouchCount > 0 ? touch.pos.cur - touch.pos.prev : Vector2.Zero;

    public Vector2 GetTouchPointDelta(Finger finger)
        => IsTouchOn(finger) ? Between(finger, Occasion.Previous, Occasion.Current) : Vector2.Zero;

    /// <summary>From where the touch began to where it is or ended.</summary>
    public Vector2 GetDragVector() => (TouchCount > 0 ? touch.pos.cur : touch.pos.last) - touch.pos.first;

    /// <summary>
    /// A lifted finger's last point is where it ended, because MoveFingers copies the current point
    /// there before it frees the slot.
    /// </summary>
    public Vector2 GetDragVector(Finger finger)
        => Between(finger, Occasion.First, IsTouchOn(finger) ? Occasion.Current : Occasion.Last);

    /// <summary>In pixels.</summary>
    public float GetPinchDistance(Occasion occasion) => touch.distPinching[occasion];

    /// <summary>In radians.</summary>
    public float GetPinchAngle(Occasion occasion) => touch.anglPinching[occasion];

    public float GetPinchDistanceDelta() => Delta(touch.distPinching);

    public float GetPinchAngleDelta() => Delta(touch.anglPinching);

    /// <summary>From the start of the pinch.</summary>
    public float GetPinchDistanceStride() => Stride(touch.distPinching);

    public float GetPinchAngleStride() => Stride(touch.anglPinching);

    public Rect GetBoundaryRect(Occasion occasion) => touch.bounds[occasion];

    Vector2 Between(Finger finger, Occasion from, Occasion to)
        => GetTouchPoint(finger, to) - GetTouchPoint(finger, from);

    /// <summary>
    /// With three fingers or more, the current distance and angle are 0 and so are the previous
    /// ones, which makes the change 0 as well.
    /// </summary>
    float Delta(in Stat<float> pinch) => TouchCount >= 2 ? pinch.cur - pinch.prev : 0f;

    /// <summary>
    /// The start is set when the count goes from one or none to two or more: two fingers that began
    /// 100 pixels apart and are now 150 apart give 50.
    /// </summary>
    float Stride(in Stat<float> pinch) => (TouchCount >= 2 ? pinch.cur : pinch.last) - pinch.first;

    static bool Selects(Finger finger, int slot) => ((int)finger & 1 << slot) != 0;
}
