namespace Vantrel;

/// <summary>
/// Components that get one call a frame, in the order they were enabled. Safe to change during the walk:
/// what is added then is called from the next frame on.
/// </summary>
sealed class FrameList(Func<Component, int> getSlot, Action<Component, int> setSlot, Action<Component> call)
{
    readonly List<Component?> items = [];
    int holes;

    public void Add(Component component)
    {
        if (getSlot(component) >= 0) return;
        setSlot(component, items.Count);
        items.Add(component);
    }

    public void Remove(Component component)
    {
        var slot = getSlot(component);
        if (slot < 0) return;
        items[slot] = null;
        setSlot(component, -1);
        holes++;
    }

    public void Run()
    {
        if (holes > 16 && holes > items.Count / 4) Compact();
        var count = items.Count;
        for (var i = 0; i < count && i < items.Count; i++)
        {
            var component = items[i];
            if (component is null || component.IsDestroyed || !component.IsStarted) continue;
            Guard.Run(component, call);
        }
    }

    public void Clear()
    {
        items.Clear();
        holes = 0;
    }

    void Compact()
    {
        var kept = 0;
        for (var i = 0; i < items.Count; i++)
        {
            if (items[i] is not { } component) continue;
            setSlot(component, kept);
            items[kept++] = component;
        }
        items.RemoveRange(kept, items.Count - kept);
        holes = 0;
    }
}
