/*
 * Turns the pointer, selection, move and enabling calls of Button into UIEvent records and passes
 * them to its own OnUIEvent, which subclasses such as FlipButton override. There is one record for
 * each kind, which Raise refreshes before delivery, so the next event of that kind overwrites it.
 * SetControllable(false) stops the input calls before they reach Button, apart from OnPointerExit.
 * State changes take a separate path, through OnStateChanged to OnStateTransition.
 */
namespace Tessary.UI;

/// <summary>A button that tells itself, through one operation, whatever happens to it.</summary>
public class UIButton : Button, IUIEventListener, IDisposable
{
    readonly UIEventEnable uievEnable = new();
    readonly UIEventDisable uievDisable = new();
    readonly UIEventPointerClick uievPointerClick = new();
    readonly UIEventPointerDown uievPointerDown = new();
    readonly UIEventPointerUp uievPointerUp = new();
    readonly UIEventPointerEnter uievPointerEnter = new();
    readonly UIEventPointerExit uievPointerExit = new();
    readonly UIEventSelect uievSelect = new();
    readonly UIEventDeselect uievDeselect = new();
    readonly UIEventMove uievMove = new();

    /// <summary>The look before the last change, the one before the last call, and the one now.</summary>
    protected ControlState lastState, prevState, currState;

    /// <summary>Takes input at all.</summary>
    public bool IsControllable { get; private set; } = true;

    public void SetControllable(bool controllable) => IsControllable = controllable;

    public virtual void OnUIEvent(UIEvent uiEvent) { }

    protected virtual void OnStateTransition(ControlState state) { }

    public virtual void Dispose()
    {
        Dispose(true);
        GC.SuppressFinalize(this);
    }

    protected virtual void Dispose(bool disposing) { }

    /// <summary>
    /// Lets through a Finger of 0 or below with Button 0, on an active and interactable button.
    /// Finger 1 or Button 1 is refused.
    /// </summary>
    bool Accepts(PointerEvent e) =>
        IsControllable && e is { Finger: < 1, Button: 0 } && IsActiveAndEnabled && IsInteractable;

    void Raise(UIEvent uiEvent)
    {
        // The record is as old as the button, so without this it would carry the time of its
        // creation or last use.
        uiEvent.RefreshTime();
        OnUIEvent(uiEvent);
    }

    void Raise(UIPointerEvent uiEvent, PointerEvent e)
    {
        uiEvent.Position = e.Position;
        Raise(uiEvent);
    }

    public override void OnPointerClick(PointerEvent e)
    {
        if (!Accepts(e)) return;
        base.OnPointerClick(e);
        Raise(uievPointerClick, e);
    }

    public override void OnPointerDown(PointerEvent e)
    {
        // Checks less than Accepts does: presses also arrive while the button isn't interactable,
        // which is why FlipButton tests IsInteractable itself.
        if (!IsControllable) return;
        base.OnPointerDown(e);
        Raise(uievPointerDown, e);
    }

    public override void OnPointerUp(PointerEvent e)
    {
        if (!IsControllable) return;
        base.OnPointerUp(e);
        Raise(uievPointerUp, e);
    }

    public override void OnPointerEnter(PointerEvent e)
    {
        if (!Accepts(e)) return;
        base.OnPointerEnter(e);
        Raise(uievPointerEnter, e);
    }

    public override void OnPointerExit(PointerEvent e)
    {
        // Not guarded, so a touch that began before SetControllable(false) still gets its exit.
        base.OnPointerExit(e);
        Raise(uievPointerExit, e);
        if (Accepts(e)) SetState(ControlState.Normal);
    }

    public override void OnSelect()
    {
        if (!IsControllable) return;
        base.OnSelect();
        Raise(uievSelect);
    }

    public override void OnDeselect()
    {
        if (!IsControllable) return;
        base.OnDeselect();
        Raise(uievDeselect);
    }

    public override void OnMove(MoveDirection direction)
    {
        if (!IsControllable) return;
        base.OnMove(direction);
        uievMove.MoveDir = direction;
        // Up is positive Y: Up gives (0, 1) and Left (-1, 0). Down and any other value fall to the
        // last arm, (0, -1).
        uievMove.MoveVector = direction switch
        {
            MoveDirection.Left => -Vector2.UnitX,
            MoveDirection.Right => Vector2.UnitX,
            MoveDirection.Up => Vector2.UnitY,
            _ => -Vector2.UnitY,
        };
        Raise(uievMove);
    }

    protected override void OnStateChanged(ControlState state)
    {
        base.OnStateChanged(state);
        // prevState moves on with every call, lastState only with a real change. Example: from A,
        // a call with B gives last A, prev A, curr B. A second call with B gives prev B and curr B
        // and returns early, so lastState is still A and OnStateTransition isn't called again.
        prevState = currState;
        currState = state;
        if (prevState == currState) return;
        lastState = prevState;
        OnStateTransition(state);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Raise(uievEnable);
    }

    protected override void OnDisabled()
    {
        // Before the base call, the reverse of OnEnabled, so the handler runs before the base
        // class is disabled.
        Raise(uievDisable);
        base.OnDisabled();
    }
}

public interface IUIEventListener
{
    void OnUIEvent(UIEvent uiEvent);
}
