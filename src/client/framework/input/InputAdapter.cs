namespace Ovrane;

/// <summary>
/// Turns fingers into taps, drags and pinches. Its owner steps it once a frame, before it asks. A tap is the frame in
/// which a finger goes down. While a blocking flag is set, touches over the user interface don't count.
/// </summary>
public class InputAdapter
{
    const float DefaultPanMoveAdjust = 0.275f;
    const float DefaultPinchMoveAdjust = 0.0015f;

    /// <summary>Seconds.</summary>
    const float doubleTapInterval = 0.3f;

    /// <summary>Pixels, squared.</summary>
    const float DoubleTapReach = 3000f;

    enum DragState
    {
        None,
        Waiting,
        Dragging,
    }

    static readonly List<UIHit> raycastResults = [];

    readonly Dictionary<InputBlockingFlags, List<SceneObject>> blockingExclusion = [];
    Touchpane? touch;
    InputBlockingFlags blockingFlags;
    DragState dragState;
    float dragElapsed;
    float doubleTapLeft;
    Vector2 doubleTapPos;
    bool doubleTap;

    /// <summary>Seconds a single finger must stay down before it drags.</summary>
    public float dragDelayTime;

    public bool EnableTouch { get; set; } = true;

    public float PanMoveAdjust { get; set; } = DefaultPanMoveAdjust;

    public float PinchMoveAdjust { get; set; } = DefaultPinchMoveAdjust;

    public void Init()
    {
        touch = new Touchpane();
        touch.Init(new Rect(0f, 0f, Screen.Width, Screen.Height));
        EnableTouch = true;
        Forget();
    }

    /// <summary>No input until the next <see cref="Init"/>.</summary>
    public void Destory()
    {
        touch = null;
        Forget();
    }

    /// <summary>Back to the usual pan and pinch factors.</summary>
    public void Reset()
    {
        PanMoveAdjust = DefaultPanMoveAdjust;
        PinchMoveAdjust = DefaultPinchMoveAdjust;
    }

    public void OnUpdate()
    {
        if (touch == null) return;
        // Gestures keep their pace while the game stands or runs fast.
        var dt = Time.UnscaledDelta;
        touch.UpdateLogic(dt);
        UpdateDrag(dt);
        UpdateDoubleTap(dt);
    }

    /// <param name="exclusions">Objects of the user interface that don't block while the flag is set.</param>
    public void SetBlockingUI(bool enable, InputBlockingFlags flag, SceneObject?[]? exclusions = null)
    {
        if (!enable)
        {
            blockingFlags &= ~flag;
            blockingExclusion.Remove(flag);
            return;
        }
        blockingFlags |= flag;
        if (exclusions is not { Length: > 0 }) return;
        if (!blockingExclusion.TryGetValue(flag, out var excluded)) blockingExclusion[flag] = excluded = [];
        foreach (var exclusion in exclusions)
            if (exclusion != null && !excluded.Contains(exclusion)) excluded.Add(exclusion);
    }

    public bool IsBlockingUI() => blockingFlags != 0;

    public bool IsEnableInput()
        => EnableTouch && (blockingFlags == 0 || !IsPointerOverUIObject(GetTouchPointImpl()));

    public int TouchCount() => IsEnableInput() ? FingersDown : 0;

    public bool IsTouch() => FingersDown > 0 && IsEnableInput();

    public bool IsTap() => IsTapImpl() && IsEnableInput();

    /// <summary>Whether or not input is enabled.</summary>
    public bool IsTapImpl() => touch != null && touch.TouchTrigger != 0;

    public bool IsDubleTap() => doubleTap;

    public bool IsDrag() => dragState == DragState.Dragging;

    /// <summary>Without the delay, and whether or not input is enabled.</summary>
    public bool IsDragRaw() => FingersDown == 1;

    public bool IsPinch() => FingersDown == 2 && IsEnableInput();

    /// <summary>The middle of the fingers, in pixels.</summary>
    public Vector2 GetTouchPoint() => IsTouch() ? GetTouchPointImpl() : Vector2.Zero;

    /// <summary>Whether or not input is enabled; the last point while no finger is down.</summary>
    public Vector2 GetTouchPointImpl() => touch?.GetTouchPoint(Touchpane.Occasion.Current) ?? Vector2.Zero;

    /// <summary>This frame's movement, scaled for panning.</summary>
    public Vector2 GetTouchPointDelta()
        => touch != null && IsEnableInput() ? touch.GetTouchPointDelta() * PanMoveAdjust : Vector2.Zero;

    /// <summary>This frame's change of the distance between two fingers, scaled for zooming.</summary>
    public float GetPinchDistanceDelta()
        => touch != null && IsEnableInput() ? touch.GetPinchDistanceDelta() * PinchMoveAdjust : 0f;

    /// <summary>Where fingers went down in this frame; null when none did.</summary>
    public Vector2[]? GetTapPoints() => IsTap() ? GetTapPointsImpl() : null;

    public Vector2[]? GetTapPointsImpl()
    {
        if (touch == null || touch.TouchTrigger == 0) return null;
        return Array.ConvertAll(touch.GetFingerPrints(touch.TouchTrigger)!, static print => print.pos.cur);
    }

    int FingersDown => touch?.TouchCount ?? 0;

    void UpdateDrag(float dt)
    {
        if (FingersDown != 1)
        {
            dragState = DragState.None;
        }
        else if (dragState == DragState.None)
        {
            dragState = dragDelayTime > 0f ? DragState.Waiting : DragState.Dragging;
            dragElapsed = 0f;
        }
        else if (dragState == DragState.Waiting)
        {
            dragElapsed += dt;
            if (dragElapsed >= dragDelayTime) dragState = DragState.Dragging;
        }
    }

    /// <summary>Every tap near the first one counts until the time has run out. A second finger is a pinch's.</summary>
    void UpdateDoubleTap(float dt)
    {
        doubleTapLeft = MathF.Max(doubleTapLeft - dt, 0f);
        doubleTap = false;
        if (FingersDown > 1) doubleTapLeft = 0f;
        if (FingersDown != 1 || !IsTap()) return;
        var position = GetTouchPointImpl();
        if (doubleTapLeft > 0f)
        {
            doubleTap = Vector2.DistanceSquared(doubleTapPos, position) < DoubleTapReach;
            return;
        }
        doubleTapPos = position;
        doubleTapLeft = doubleTapInterval;
    }

    void Forget()
    {
        dragState = DragState.None;
        doubleTapLeft = 0f;
        doubleTap = false;
        blockingFlags = 0;
        blockingExclusion.Clear();
    }

    bool IsPointerOverUIObject(Vector2 screenPosition)
    {
        if (EventSystem.Current is not { Exists: true } events) return false;
        events.Raycast(screenPosition, raycastResults);
        var isOver = false;
        foreach (var hit in raycastResults)
            if (!IsExcluded(hit.Object)) isOver = true;
        raycastResults.Clear();
        return isOver;
    }

    bool IsExcluded(SceneObject target)
    {
        foreach (var excluded in blockingExclusion.Values)
            if (excluded.Contains(target)) return true;
        return false;
    }
}

/// <summary>Who keeps touches over the user interface from counting as input.</summary>
[Flags]
public enum InputBlockingFlags
{
    Purchase = 1,
    ArkDetail = 2,
    Tutorial = 4,
    GachaTop = 8,
}
