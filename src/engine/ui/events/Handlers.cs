namespace Vantrel.UI;

/// <summary>Finds and calls the components that handle a kind of event.</summary>
static class Handlers
{
    /// <summary>The nearest object, from here up, with an active handler.</summary>
    public static SceneObject? Find<T>(SceneObject? from) where T : class
    {
        for (var at = from; at is not null; at = at.Parent)
            if (Has<T>(at)) return at;
        return null;
    }

    public static bool Has<T>(SceneObject target) where T : class
    {
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T && IsActive(components[i])) return true;
        return false;
    }

    /// <param name="inAnyState">Also calls what has been switched off or destroyed since.</param>
    public static void Send<T, TArgument>(
        SceneObject? target, TArgument argument, Action<T, TArgument> call, bool inAnyState = false) where T : class
    {
        if (target is null) return;
        using var snapshot = new Snapshot<Component>(target.Components);
        foreach (var component in snapshot.Items)
        {
            if (component is not T handler || !(inAnyState || IsActive(component))) continue;
            try
            {
                call(handler, argument);
            }
            catch (Exception fault)
            {
                Log.Error($"{component.GetType().Name} on {target.Path}", fault);
            }
        }
    }

    static bool IsActive(Component component) => component.IsActiveAndEnabled && !component.IsDestroyed;
}
