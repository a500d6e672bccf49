namespace Vantrel.UI;

/// <summary>
/// Sends what fingers and keys do to the handlers in the scene. Switching it off sends an exit to everything that was
/// entered, ends drags and forgets presses and the selection; fingers still down count again after they lifted.
/// </summary>
public sealed class EventSystem : Component
{
    static readonly List<EventSystem> active = [];
    readonly List<Finger> fingers = [];
    readonly List<UIHit> hits = [];

    /// <summary>The one at work: the longest active.</summary>
    public static EventSystem? Current => active.Count > 0 ? active[0] : null;

    [Authored("pixels that a finger moves before it drags")]
    public float DragThreshold { get; set; } = 10;

    /// <summary>What has the keyboard.</summary>
    public SceneObject? Selected { get; private set; }

    public void Select(SceneObject? target)
    {
        if (ReferenceEquals(target, Selected)) return;
        var before = Selected;
        Selected = target;
        Handlers.Send<IDeselect, bool>(before, true, static (handler, _) => handler.OnDeselect(), inAnyState: true);
        if (ReferenceEquals(target, Selected))
            Handlers.Send<ISelect, bool>(target, true, static (handler, _) => handler.OnSelect());
    }

    /// <summary>
    /// Breaks off what a finger does, where something else takes over from what it holds. It counts again once it has
    /// lifted; until then the next one to land is the first.
    /// </summary>
    public void LetGo(int finger) => fingers.Find(each => each.IsDown && each.Number == finger)?.BreakOff();

    /// <summary>Everything under a screen point that catches touches, topmost first.</summary>
    public void Raycast(Vector2 position, List<UIHit> found) => HitTest.Collect(position, found);

    internal SceneObject? TopAt(Vector2 position)
    {
        HitTest.Collect(position, hits);
        var top = hits.Count > 0 ? hits[0].Object : null;
        hits.Clear();
        return top;
    }

    internal static void Step()
    {
        if (Current is { } system) system.Run();
    }

    void Run()
    {
        if (Selected is { ActiveInHierarchy: false }) Select(null);
        foreach (var touch in Input.Touches)
            if (IsActiveAndEnabled) Follow(touch);
        if (Input.WheelDelta != 0) Turn(Input.WheelDelta);
        foreach (var input in Input.Typed)
            if (IsActiveAndEnabled) Type(input);
    }

    void Follow(in Touch touch)
    {
        var finger = Get(touch.Finger);
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                finger.BreakOff();
                finger.Land(touch.Position, FirstFreeNumber());
                break;
            case TouchPhase.Ended:
                finger.Lift(touch.Position);
                break;
            case TouchPhase.Cancelled:
                finger.BreakOff();
                break;
            default:
                finger.Follow(touch.Position);
                break;
        }
    }

    Finger Get(int touch)
    {
        foreach (var finger in fingers)
            if (finger.Touch == touch) return finger;
        fingers.Add(new Finger(this, touch));
        return fingers[^1];
    }

    int FirstFreeNumber()
    {
        var number = 0;
        while (fingers.Exists(finger => finger.IsDown && finger.Number == number)) number++;
        return number;
    }

    void Turn(float steps)
    {
        var position = Input.PointerPosition;
        var hit = TopAt(position);
        var turn = new PointerEvent { Position = position, PressPosition = position, Wheel = steps, Hit = hit };
        Handlers.Send(Handlers.Find<IWheel>(hit), turn, static (IWheel handler, PointerEvent e) => handler.OnWheel(e));
    }

    void Type(in InputEvent input)
    {
        if (Selected is not { } selected) return;
        if (Handlers.Has<ITypingTarget>(selected))
        {
            Handlers.Send(selected, input, static (ITypingTarget field, InputEvent input) => field.OnTyped(input));
            if (input.Kind == InputKind.KeyDown) Input.Swallow((Key)input.Code);
            return;
        }
        if (input.Kind != InputKind.KeyDown || (Key)input.Code is < Key.Left or > Key.Down) return;
        var direction = (MoveDirection)(input.Code - (int)Key.Left);
        Handlers.Send(selected, direction, static (IMove handler, MoveDirection way) => handler.OnMove(way));
    }

    protected internal override void OnEnabled() => active.Add(this);

    protected internal override void OnDisabled()
    {
        active.Remove(this);
        foreach (var finger in fingers) finger.BreakOff();
        Select(null);
    }
}

/// <summary>Takes keys, text and compositions while it is selected.</summary>
interface ITypingTarget
{
    void OnTyped(InputEvent input);
}
