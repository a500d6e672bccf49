/*
 * Takes components through creation, enabling, start and the frame updates. Create comes first,
 * since Refresh ignores a component that isn't created; Refresh then compares the wanted state
 * with IsRunning and calls Enable or Disable on a change. Enable enters the component in the frame
 * lists its traits ask for and, until it has started, in the list that StartNew works off.
 * StartNew has to run before Update if OnStart is to precede the first update.
 */
namespace Vantrel;

/// <summary>Creation, enabling and the per-frame calls of all live components.</summary>
static class ComponentLife
{
    static readonly List<Component> starting = [];
    static readonly FrameList updates = new(
        static c => c.UpdateSlot, static (c, slot) => c.UpdateSlot = slot, static c => c.OnUpdate());
    static readonly FrameList lateUpdates = new(
        static c => c.LateSlot, static (c, slot) => c.LateSlot = slot, static c => c.OnLateUpdate());

    public static void Create(Component component)
    {
        if (component.IsCreated || component.IsDestroyed) return;
        // Set before the call, so that a change of Enabled inside OnCreated already takes effect
        // through Refresh.
        component.IsCreated = true;
        Guard.Run(component, static c => c.OnCreated());
    }

    /// <summary>Calls enabled or disabled when the effective state has changed.</summary>
    public static void Refresh(Component component)
    {
        if (!component.IsCreated) return;
        var run = component.Enabled && !component.IsDestroyed && component.Owner.ActiveInHierarchy;
        if (run == component.IsRunning) return;
        // Set before the callbacks: a nested Refresh compares with the new state and doesn't
        // repeat the call.
        component.IsRunning = run;
        if (run) Enable(component);
        else Disable(component);
    }

    static void Enable(Component component)
    {
        if (component.Traits.Updates) updates.Add(component);
        if (component.Traits.LateUpdates) lateUpdates.Add(component);
        if (!component.IsStarted) starting.Add(component);
        Guard.Run(component, static c => c.OnEnabled());
    }

    static void Disable(Component component)
    {
        updates.Remove(component);
        lateUpdates.Remove(component);
        Guard.Run(component, static c => c.OnDisabled());
    }

    public static void StartNew()
    {
        // What these calls create starts in the next frame.
        var count = starting.Count;
        for (var i = 0; i < count; i++)
        {
            var component = starting[i];
            // A component switched off before its start is dropped here and entered again by
            // Enable. Switched off and on in between, it stands in the list twice, and IsStarted
            // stops the second call.
            if (component.IsStarted || !component.IsRunning || component.IsDestroyed) continue;
            component.IsStarted = true;
            if (component.Traits.Starts) Guard.Run(component, static c => c.OnStart());
        }
        starting.RemoveRange(0, count);
    }

    public static void Update() => updates.Run();

    public static void LateUpdate() => lateUpdates.Run();

    public static void Reset()
    {
        starting.Clear();
        updates.Clear();
        lateUpdates.Clear();
    }
}
