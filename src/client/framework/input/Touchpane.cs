namespace Ovrane;

/// <summary>
/// Follows up to five fingers. Each keeps its slot while it is down: touches are matched to slots by the nearest
/// position. Its owner steps it once a frame, before it asks.
/// </summary>
public partial class Touchpane
{
    public const int MaxFingers = 5;
    public const float DefaultLongpressTimeThreshold = 1f;

    /// <summary>Positions of this frame's touches, in the order they landed.</summary>
    readonly List<Vector2> touches = [];

    readonly float[] touchTimer = new float[MaxFingers];
    TouchInfo touch;
    Finger touchOn, touchOnPrev, touchTrg, touchRel, touchChg, touchLongpress;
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
            if (!platformTouch.IsOver) touches.Add(platformTouch.Position);

        Span<int> claims = stackalloc int[MaxFingers];
        Span<int> landed = stackalloc int[MaxFingers];
        var landedCount = MatchTouches(claims, landed);
        MoveFingers(claims);
        foreach (var index in landed[..landedCount]) Land(touches[index]);
        UpdateHand();
        UpdateMasks(deltatime);
    }

    /// <summary>
    /// Finds each slot's touch, −1 for none, and the touches that belong to no slot. A touch whose nearest slot is
    /// taken is a new finger, too.
    /// </summary>
    int MatchTouches(Span<int> claims, Span<int> landed)
    {
        claims.Fill(-1);
        var landedCount = 0;
        for (var i = 0; i < touches.Count; i++)
        {
            var slot = NearestFinger(touches[i]);
            if (slot >= 0 && claims[slot] < 0) claims[slot] = i;
            else if (i < MaxFingers) landed[landedCount++] = i;
        }
        return landedCount;
    }

    int NearestFinger(Vector2 position)
    {
        var nearest = -1;
        var shortest = float.MaxValue;
        for (var i = 0; i < MaxFingers; i++)
        {
            ref readonly var finger = ref touch.fingers[i];
            if (!finger.IsDown) continue;
            var distance = Vector2.DistanceSquared(finger.pos.cur, position);
            if (distance >= shortest) continue;
            shortest = distance;
            nearest = i;
        }
        return nearest;
    }

    void MoveFingers(ReadOnlySpan<int> claims)
    {
        for (var i = 0; i < MaxFingers; i++)
        {
            ref var finger = ref touch.fingers[i];
            if (!finger.IsDown) continue;
            finger.pos.last = finger.pos.cur;
            if (claims[i] < 0)
            {
                finger.id = -1;
                finger.count = 0;
                continue;
            }
            finger.pos.prev = finger.pos.cur;
            finger.pos.cur = touches[claims[i]];
            if (finger.count < int.MaxValue) finger.count++;
        }
    }

    void Land(Vector2 position)
    {
        for (var i = 0; i < MaxFingers; i++)
        {
            ref var finger = ref touch.fingers[i];
            if (finger.IsDown) continue;
            finger.pos = new Stat<Vector2> { cur = position, prev = position, last = position, first = position };
            finger.id = 1 << i;
            finger.count = 1;
            return;
        }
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

        var before = touch.numFingers.prev;
        if (count == before) return;
        if (before == 0) touch.pos.first = touch.pos.cur;
        if (before <= 1 && count >= 2)
        {
            Restart(ref touch.distPinching);
            Restart(ref touch.anglPinching);
            Restart(ref touch.bounds);
        }
        // The middle jumps when a finger comes or goes: that is no movement.
        touch.pos.prev = touch.pos.cur;
    }

    void UpdatePinch(int count)
    {
        touch.distPinching.last = touch.distPinching.prev;
        touch.anglPinching.last = touch.anglPinching.prev;
        touch.bounds.last = touch.bounds.prev;
        if (count == 2)
        {
            var between = touches[0] - touches[1];
            touch.distPinching.cur = between.Length();
            touch.anglPinching.cur = MathF.Atan2(between.Y, between.X);
        }

        var min = touchRegion.Max;
        var max = touchRegion.Min;
        foreach (var position in touches)
        {
            min = Vector2.Min(min, position);
            max = Vector2.Max(max, position);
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
        touchTrg = touchOn & ~touchOnPrev;
        touchRel = touchOnPrev & ~touchOn;
        touchChg = touchOn ^ touchOnPrev;
    }

    static void Begin<T>(ref Stat<T> stat, T now) where T : struct
    {
        stat.prev = stat.cur;
        stat.cur = now;
    }

    static void Restart<T>(ref Stat<T> stat) where T : struct => stat.prev = stat.first = stat.cur;
}
