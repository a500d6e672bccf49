/*
 * Tracks fingers from frame to frame and derives the finger masks and the middle, distance, angle
 * and bounds of the hand. UpdateLogic collects the live touches, moves or frees the slots in use,
 * lands new fingers, then builds the masks and finally the hand. The order matters: Land needs
 * touchOn as the step before left it, and UpdateHand needs this step's touchChg. Init drops all
 * tracking, so fingers still down land anew in the next step.
 */
namespace Ovrane;

/// <summary>
/// Follows up to five fingers. Each keeps its slot while it is down. Its owner steps it once a frame, before it asks.
/// </summary>
public partial class Touchpane
{
    public const int MaxFingers = 5;
    public const float DefaultLongpressTimeThreshold = 1f;

    /// <summary>This frame's touches, in the order they landed.</summary>
    readonly List<Touch> touches = [];

    readonly float[] touchTimer = new float[MaxFingers];
    TouchInfo touch;
    Finger touchOn, touchOnPrev, touchTrg, touchRel, touchChg, touchLongpress;
    /// <summary>
    /// Only seeds the bounds in UpdatePinch; touches outside it are followed as well.
    /// </summary>
    Rect touchRegion;

    public Touchpane() => Init(default);

    public void Init(Rect touchRegionRect)
    {
        touchRegion = touchRegionRect;
        touch = new TouchInfo { fingers = new FingerPrint[MaxFingers] };
        foreach (ref var finger in touch.fingers.AsSpan()) finger.id = -1;
        touchOn = touchOnPrev = touchTrg = touchRel = touchChg = touchLongpress = 0;
        Array.Clear(touchTimer);
    }

    /// <param name="deltatime">Seconds since the last call.</param>
    public void UpdateLogic(float deltatime)
    {
        touches.Clear();
        foreach (var platformTouch in Input.Touches)
            if (!platformTouch.IsOver) touches.Add(platformTouch);

        MoveFingers();
        foreach (var landed in touches)
            if (!IsFollowed(landed.Finger)) Land(landed);
        UpdateMasks(deltatime);
        UpdateHand();
    }

    void MoveFingers()
    {
        foreach (ref var finger in touch.fingers.AsSpan())
        {
            if (!finger.IsDown) continue;
            finger.pos.last = finger.pos.cur;
            if (FindTouch(finger.touch) is not { } now)
            {
                finger.id = -1;
                finger.count = 0;
                continue;
            }
            finger.pos.prev = finger.pos.cur;
            finger.pos.cur = now.Position;
            // Stops at the maximum, as an overflow would make the count negative and IsDown would
            // take the slot for free.
            if (finger.count < int.MaxValue) finger.count++;
        }
    }

    Touch? FindTouch(int finger)
    {
        foreach (var candidate in touches)
            if (candidate.Finger == finger) return candidate;
        return null;
    }

    bool IsFollowed(int platformFinger)
    {
        foreach (ref readonly var finger in touch.fingers.AsSpan())
            if (finger.IsDown && finger.touch == platformFinger) return true;
        return false;
    }

    /// <summary>If it can be, not where a finger has just been lifted: one goes up, and another goes down.</summary>
    void Land(in Touch landed)
    {
        var free = -1;
        // Takes the lowest free slot that was unused in the step before, or else the lowest free
        // one. If the only finger leaves slot 0 as another lands, the new one gets slot 1, and the
        // masks show ID1 released and ID2 pressed. Back in slot 0, the change would go unseen.
        for (var i = MaxFingers - 1; i >= 0; i--)
            if (!touch.fingers[i].IsDown && (free < 0 || !Selects(touchOn, i) || Selects(touchOn, free))) free = i;
        // With all slots taken the touch is passed over, but each later step tries it again until
        // a slot is free.
        if (free < 0) return;
        ref var finger = ref touch.fingers[free];
        var position = landed.Position;
        finger.pos = new Stat<Vector2> { cur = position, prev = position, last = position, first = position };
        finger.id = 1 << free;
        finger.count = 1;
        finger.touch = landed.Finger;
    }

    void UpdateHand()
    {
        var count = 0;
        var sum = Vector2.Zero;
        foreach (ref readonly var finger in touch.fingers.AsSpan())
        {
            if (!finger.IsDown) continue;
            count++;
            sum += finger.pos.cur;
        }

        Begin(ref touch.numFingers, count);
        // Handing on the current middle keeps it in place while no finger is down; the pinch
        // values below fall back to 0 instead.
        Begin(ref touch.pos, touch.pos.cur);
        Begin(ref touch.distPinching, 0f);
        Begin(ref touch.anglPinching, 0f);
        Begin(ref touch.bounds, default);
        if (count >= 1)
        {
            touch.pos.last = touch.pos.prev;
            touch.pos.cur = sum / count;
        }
        if (count >= 2) UpdatePinch(count);

        if (touchChg == 0) return;
        // A touch is new when no slot stayed in use since the step before; a second finger that
        // joins the first leaves the start alone.
        if ((touchOn & touchOnPrev) == 0 && count > 0) touch.pos.first = touch.pos.cur;
        if (touch.numFingers.prev <= 1 && count >= 2)
        {
            touch.distPinching.first = touch.distPinching.cur;
            touch.anglPinching.first = touch.anglPinching.cur;
            touch.bounds.first = touch.bounds.cur;
        }
        // Middle and distance jump when a finger comes or goes: that is no movement.
        touch.pos.prev = touch.pos.cur;
        touch.distPinching.prev = touch.distPinching.cur;
        touch.anglPinching.prev = touch.anglPinching.cur;
        touch.bounds.prev = touch.bounds.cur;
    }

    void UpdatePinch(int count)
    {
        touch.distPinching.last = touch.distPinching.prev;
        touch.anglPinching.last = touch.anglPinching.prev;
        touch.bounds.last = touch.bounds.prev;
        if (count == 2)
        {
            // The list is in landing order, so the angle keeps pointing from the second finger to
            // the first.
            var between = touches[0].Position - touches[1].Position;
            touch.distPinching.cur = between.Length();
            touch.anglPinching.cur = MathF.Atan2(between.Y, between.X);
        }

        // Starts inside out, so that the fingers set the edges: in a region from 0 to 1000,
        // fingers at (200, 300) and (600, 100) give the corner (200, 100) and the size (400, 200).
        var min = touchRegion.Max;
        var max = touchRegion.Min;
        foreach (var finger in touches)
        {
            min = Vector2.Min(min, finger.Position);
            max = Vector2.Max(max, finger.Position);
        }
        touch.bounds.cur = new Rect(min, max - min);
    }

    void UpdateMasks(float deltatime)
    {
        touchOnPrev = touchOn;
        touchOn = touchLongpress = 0;
        for (var i = 0; i < MaxFingers; i++)
        {
            if (!touch.fingers[i].IsDown)
            {
                touchTimer[i] = 0f;
                continue;
            }
            var bit = (Finger)(1 << i);
            touchOn |= bit;
            touchTimer[i] += deltatime;
            if (touchTimer[i] >= LongpressTimeThreshold) touchLongpress |= bit;
        }
        // In binary, going from 00011 to 00101 gives 00100 for pressed, 00010 for released and
        // 00110 for changed.
        touchTrg = touchOn & ~touchOnPrev;
        touchRel = touchOnPrev & ~touchOn;
        touchChg = touchOn ^ touchOnPrev;
    }

    static void Begin<T>(ref Stat<T> stat, T now) where T : struct
    {
        stat.prev = stat.cur;
        stat.cur = now;
    }
}
