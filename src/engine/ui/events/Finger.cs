namespace Vantrel.UI;

/// <summary>
/// Turns one finger's way over the screen into events. Handlers may change anything, even switch the event system
/// off: every step goes on from what is still true after the one before. Objects are held by reference here, since
/// dead ones still get their last calls.
/// </summary>
sealed class Finger(EventSystem system, int touch)
{
    readonly PointerEvent e = new();
    List<SceneObject> entered = [], before = [];
    SceneObject? clickTarget, dragTarget, nextDragTarget;
    bool isDown, isDragging;

    public int Touch => touch;

    public bool IsDown => isDown;

    /// <summary>Among the fingers that are down.</summary>
    public int Number => e.Finger;

    public void Land(Vector2 position, int number)
    {
        isDown = true;
        e.Finger = number;
        e.Position = position;
        e.PressPosition = position;
        e.Delta = Vector2.Zero;
        Look();
        var hit = e.Hit;
        clickTarget = Handlers.Find<IPointerClick>(hit);
        dragTarget = Handlers.Find<IDrag>(hit);
        nextDragTarget = Handlers.Find<IDrag>(dragTarget?.Parent);
        e.Pressed = Handlers.Find<IPointerDown>(hit) ?? clickTarget;
        for (var at = hit; at is not null && isDown; at = at.Parent)
            Tell<IDragReady>(at, static (handler, e) => handler.OnDragReady(e));
        if (isDown) Tell<IPointerDown>(e.Pressed, static (handler, e) => handler.OnPointerDown(e));
        if (isDown) system.Select(Handlers.Find<ISelect>(hit));
    }

    /// <summary>Every frame while the finger is down: what lies under it may move, too.</summary>
    public void Follow(Vector2 position)
    {
        if (!isDown) return;
        e.Delta = position - e.Position;
        e.Position = position;
        LetGoOfLost();
        Look();
        if (isDown) Drag();
    }

    public void Lift(Vector2 position)
    {
        Follow(position);
        if (!isDown) return;
        Tell<IPointerUp>(e.Pressed, static (handler, e) => handler.OnPointerUp(e));
        if (clickTarget is not null && ReferenceEquals(clickTarget, Handlers.Find<IPointerClick>(e.Hit)))
            Tell<IPointerClick>(clickTarget, static (handler, e) => handler.OnPointerClick(e));
        else if (isDragging) Tell<IDrop>(Handlers.Find<IDrop>(e.Hit), static (handler, e) => handler.OnDrop(e));
        BreakOff();
    }

    /// <summary>Ends the drag and leaves everything, without an up or a click.</summary>
    public void BreakOff()
    {
        if (!isDown) return;
        isDown = false;
        EndDrag();
        var pressed = e.Pressed;
        e.Pressed = null;
        // A press can outlast the finger's leaving; this is its last word.
        if (pressed is not null && !entered.Contains(pressed)) Exit(pressed);
        while (entered.Count > 0)
        {
            var left = entered[0];
            entered.RemoveAt(0);
            Exit(left);
        }
        e.Hit = null;
        e.Dragged = null;
        clickTarget = null;
        dragTarget = null;
        nextDragTarget = null;
    }

    /// <summary>Exits what no longer lies under the finger, then enters what it came over, innermost first.</summary>
    void Look()
    {
        e.Hit = system.TopAt(e.Position);
        (entered, before) = (before, entered);
        entered.Clear();
        for (var at = e.Hit; at is not null; at = at.Parent) entered.Add(at);
        for (var i = 0; i < before.Count; i++)
            if (!entered.Contains(before[i])) Exit(before[i]);
        for (var i = 0; i < entered.Count && isDown; i++)
            if (!before.Contains(entered[i]))
                Tell<IPointerEnter>(entered[i], static (handler, e) => handler.OnPointerEnter(e));
        before.Clear();
    }

    /// <summary>Takes back the press and the drag of what was switched off or destroyed.</summary>
    void LetGoOfLost()
    {
        if (e.Pressed is { } pressed && !Handlers.Has<IPointerDown>(pressed) && !Handlers.Has<IPointerClick>(pressed))
        {
            e.Pressed = null;
            clickTarget = null;
            if (!pressed.ActiveInHierarchy) entered.Remove(pressed);
            Exit(pressed);
        }
        if (!isDragging || dragTarget is not { } dragged) return;
        if (EngineObject.DoesExist(dragged))
        {
            // A list row that is switched off under way still leads its list.
            if (IsPlaceActive(dragged)) return;
            EndDrag();
            e.Dragged = null;
            return;
        }
        SendEndDrag(dragged);
        if (isDragging) e.Dragged = dragTarget = nextDragTarget;
    }

    static bool IsPlaceActive(SceneObject target) =>
        target.ActiveInHierarchy || target.Parent is { ActiveInHierarchy: true };

    void Drag()
    {
        if (dragTarget is null) return;
        if (!isDragging && !BeginDrag()) return;
        if (e.Delta != Vector2.Zero)
            Tell<IDrag>(dragTarget, static (handler, e) => handler.OnDrag(e), inAnyState: true);
    }

    bool BeginDrag()
    {
        if (Vector2.Distance(e.Position, e.PressPosition) < system.DragThreshold) return false;
        if (!Handlers.Has<IDrag>(dragTarget!)) dragTarget = nextDragTarget;
        if (dragTarget is null || !Handlers.Has<IDrag>(dragTarget)) return false;
        isDragging = true;
        e.Dragged = dragTarget;
        Tell<IBeginDrag>(dragTarget, static (handler, e) => handler.OnBeginDrag(e));
        if (!isDragging || ReferenceEquals(e.Pressed, dragTarget)) return isDragging;
        // Something further up scrolls: what was pressed gets up without a click.
        var pressed = e.Pressed;
        e.Pressed = null;
        clickTarget = null;
        Tell<IPointerUp>(pressed, static (handler, e) => handler.OnPointerUp(e));
        return isDragging;
    }

    void EndDrag()
    {
        if (!isDragging) return;
        isDragging = false;
        SendEndDrag(dragTarget);
        dragTarget = null;
    }

    void Tell<T>(SceneObject? target, Action<T, PointerEvent> call, bool inAnyState = false) where T : class =>
        Handlers.Send(target, e, call, inAnyState);

    void SendEndDrag(SceneObject? target) =>
        Tell<IEndDrag>(target, static (handler, e) => handler.OnEndDrag(e), inAnyState: true);

    void Exit(SceneObject target) =>
        Tell<IPointerExit>(target, static (handler, e) => handler.OnPointerExit(e), inAnyState: true);
}
