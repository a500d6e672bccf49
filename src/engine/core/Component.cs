using System.Collections;

namespace Vantrel;

/// <summary>
/// A behaviour of a scene object. Constructors set defaults, then content fills the authored members, then
/// <see cref="OnCreated"/> runs. Overridden callbacks alone enter the frame lists.
/// </summary>
public abstract class Component : EngineObject
{
    bool enabled = true;
    internal ComponentTraits Traits;
    internal bool IsCreated, IsRunning, IsStarted;
    internal int UpdateSlot = -1, LateSlot = -1;

    protected Component() => Traits = ComponentTraits.Of(GetType());

    public SceneObject Owner { get; internal set; }

    public Transform Transform => Owner.Transform;

    public override string Name
    {
        get => Owner is null ? GetType().Name : Owner.Name;
        set => Owner.Name = value;
    }

    [Authored]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            ComponentLife.Refresh(this);
        }
    }

    /// <summary>True from the enabled call to the disabled call.</summary>
    public bool IsActiveAndEnabled => IsRunning;

    public T? Get<T>() where T : class => Owner.Get<T>();

    /// <summary>
    /// Runs inside the call that adds or copies, with parent and authored members set; inactive objects too.
    /// </summary>
    protected internal virtual void OnCreated() { }
    protected internal virtual void OnEnabled() { }
    protected internal virtual void OnDisabled() { }
    /// <summary>Once, before the first update, never inside creation.</summary>
    protected internal virtual void OnStart() { }
    protected internal virtual void OnUpdate() { }
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnDestroyed() { }
    /// <summary>After a camera on the same object has rendered.</summary>
    protected internal virtual void OnAfterRender() { }
    protected internal virtual void OnApplicationPaused(bool paused) { }
    protected internal virtual void OnApplicationQuit() { }
    /// <summary>The rectangle's size or pivot may have changed.</summary>
    protected internal virtual void OnRectChanged() { }
    /// <summary>
    /// The object or one above it was placed anew; told once until the world placement is read again.
    /// </summary>
    protected internal virtual void OnMoved() { }
    /// <summary>The object or one above it has another parent or place among its siblings.</summary>
    protected internal virtual void OnParentChanged() { }
    /// <summary>A child came, went, changed places, was switched or has another size.</summary>
    protected internal virtual void OnChildrenChanged() { }

    /// <summary>
    /// Runs the steps up to their first wait at once. They go on while this component is disabled or inactive.
    /// </summary>
    public Routine StartRoutine(IEnumerator steps) => Routines.Start(this, steps);

    public void StopRoutine(Routine? routine) => Routines.Stop(routine);

    public void StopRoutines() => Routines.StopAll(this);

    /// <summary>Calls after scaled seconds; stop the returned routine to cancel.</summary>
    public Routine CallLater(float seconds, Action action) => StartRoutine(LaterSteps(seconds, action));

    static IEnumerator LaterSteps(float seconds, Action action)
    {
        yield return Wait.Seconds(seconds);
        action();
    }

    protected override void DestroySelf()
    {
        IsDestroyed = true;
        Owner.Forget(this);
        Graveyard.Add(this);
    }
}
