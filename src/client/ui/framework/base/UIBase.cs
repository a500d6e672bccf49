namespace Tessary.UI.Base;

/// <summary>
/// Base of all widgets: a state made of flags, and the data that the widget stands for. Subclasses give the state its
/// look.
/// </summary>
public partial class UIBase : LimitedScrollItem, IGridRenderer
{
    public enum State
    {
        Normal = 0,
        Hilited = 1,
        GrayedOut = 2,
        /// <summary>Until the state is next computed, then <see cref="Pressed"/>.</summary>
        OnPressed = 3,
        Pressed = 4,
        /// <summary>Until the state is next computed.</summary>
        Release = 5,
    }

    bool _hilited, _grayedOut, _pressed;
    protected bool _onPressed, _onReleased;
    bool _selectable = true;

    public State CurrentState { get; set; }

    public object? UserData { get; set; }

    public bool hilited
    {
        get => _hilited;
        set => Change(ref _hilited, value);
    }

    public bool grayedOut
    {
        get => _grayedOut;
        set => Change(ref _grayedOut, value);
    }

    public bool pressed
    {
        get => _pressed;
        set
        {
            if (_pressed == value) return;
            if (value) _onPressed = true;
            else _onReleased = true;
            Change(ref _pressed, value);
        }
    }

    /// <summary>Takes input; subclasses decide what that switches off.</summary>
    public virtual bool selectable
    {
        get => _selectable;
        set
        {
            if (_selectable == value) return;
            _selectable = value;
            ApplySelectable(value);
            ApplyState(false);
        }
    }

    public virtual void Create() { }

    public virtual void Detouch() => UserData = null;

    public virtual void Activate(bool active) => Show(active);

    public virtual void Show(bool show) => Owner.Active = show;

    protected virtual void ApplySelectable(bool isSelectable) { }

    /// <summary>Shows the state that the flags make, when it has changed or by force.</summary>
    public virtual void ApplyState(bool forceUpdate)
    {
        var state = ComputeState();
        if (state == CurrentState && !forceUpdate) return;
        CurrentState = state;
        ApplyShape(state);
    }

    protected virtual void ApplyShape(State state) { }

    State ComputeState()
    {
        if (_grayedOut) return State.GrayedOut;
        if (_pressed) return Take(ref _onPressed) ? State.OnPressed : State.Pressed;
        if (Take(ref _onReleased)) return State.Release;
        return _hilited ? State.Hilited : State.Normal;
    }

    static bool Take(ref bool flag)
    {
        var wasSet = flag;
        flag = false;
        return wasSet;
    }

    void Change(ref bool flag, bool value)
    {
        if (flag == value) return;
        flag = value;
        ApplyState(false);
    }

    /// <summary>Looks for the child's component once; true when there is one.</summary>
    protected bool GetChildComp<T>(string childName, ref T? comp, Transform? parentTrans = null) where T : Component
    {
        if (comp == null && (parentTrans != null ? parentTrans : Transform).Find(childName) is { } child)
            comp = child.Owner.Get<T>();
        return comp != null;
    }
}
