namespace Vantrel.UI;

/// <summary>Base of what is operated by pressing: keeps the state and its look. Only the first finger counts.</summary>
public abstract partial class Control :
    Component, IPointerDown, IPointerUp, IPointerEnter, IPointerExit, ISelect, IDeselect, IMove, ICanvasGroupMember
{
    bool interactable = true, isInside, isPressed;

    [Authored]
    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            RefreshState();
        }
    }

    /// <summary>Also asks all canvas groups above.</summary>
    public bool IsInteractable => interactable && CanvasGroup.IsInteractableAt(Transform);

    public ControlState State { get; private set; }

    /// <summary>A finger holds it, on the control or slid off it.</summary>
    public bool IsPressed => isPressed;

    public virtual void OnPointerDown(PointerEvent e) => Note(e, isInside, IsInteractable);

    public virtual void OnPointerUp(PointerEvent e) => Note(e, isInside, false);

    public virtual void OnPointerEnter(PointerEvent e) => Note(e, true, isPressed);

    /// <summary>A press that slid off lasts; one that was taken back is over.</summary>
    public virtual void OnPointerExit(PointerEvent e) => Note(e, false, isPressed && ReferenceEquals(e.Pressed, Owner));

    public virtual void OnSelect() { }

    public virtual void OnDeselect() { }

    public virtual void OnMove(MoveDirection direction) { }

    /// <summary>Shows a state until the next change.</summary>
    protected void SetState(ControlState state)
    {
        if (State == state) return;
        State = state;
        OnStateChanged(state);
    }

    protected virtual void OnStateChanged(ControlState state) => ShowLook();

    void Note(PointerEvent e, bool inside, bool pressed)
    {
        if (e.Finger > 0) return;
        isInside = inside;
        isPressed = pressed;
        RefreshState();
    }

    void RefreshState()
    {
        if (!IsCreated) return;
        SetState(!IsInteractable ? ControlState.Disabled
            : isPressed && isInside ? ControlState.Pressed
            : isPressed || isInside ? ControlState.Highlighted
            : ControlState.Normal);
    }

    void ICanvasGroupMember.OnCanvasGroupChanged() => RefreshState();

    protected internal override void OnParentChanged() => RefreshState();

    protected internal override void OnEnabled() => RefreshState();

    protected internal override void OnDisabled()
    {
        isInside = false;
        isPressed = false;
        RefreshState();
    }
}
