namespace Vantrel.UI;

/// <summary>
/// Sets rectangles by what they hold, late in the frame and only after a change. Inner ones go first; what that changes
/// further out follows in the same frame.
/// </summary>
public abstract class LayoutHost : Component, ILayoutHost
{
    // More rounds mean that two layouts undo each other's work.
    const int MaxRounds = 10;

    static List<LayoutHost> waiting = [], working = [];
    bool isWaiting, isArranging;

    /// <summary>Sets the sizes and places; widths before heights, since texts wrap.</summary>
    protected abstract void Arrange();

    protected void MarkOld()
    {
        if (isWaiting || isArranging || !IsCreated) return;
        isWaiting = true;
        waiting.Add(this);
    }

    /// <summary>Arranges an object and everything below at once, inactive ones too.</summary>
    public static void RebuildNow(SceneObject top)
    {
        foreach (var host in top.GetAllBelow<LayoutHost>(includeInactive: true)) host.MarkOld();
        Settle();
    }

    internal static void Settle()
    {
        for (var round = 0; waiting.Count > 0 && round < MaxRounds; round++)
        {
            (waiting, working) = (working, waiting);
            working.Sort(static (a, b) => b.Depth.CompareTo(a.Depth));
            foreach (var host in working) host.Run();
            working.Clear();
        }
        if (waiting.Count > 0) Log.Once($"The layout of {waiting[0].Owner.Path} doesn't settle.");
    }

    void Run()
    {
        isWaiting = false;
        if (IsDestroyed || !Enabled) return;
        isArranging = true;
        Guard.Run(this, static c => ((LayoutHost)c).Arrange());
        isArranging = false;
    }

    /// <summary>The own size by content may have changed.</summary>
    protected void TellOthers()
    {
        Tell(Owner);
        if (Owner.Parent is { } parent) Tell(parent);
    }

    void Tell(SceneObject target)
    {
        for (var i = 0; i < target.Components.Count; i++)
            if (target.Components[i] is ILayoutHost host && !ReferenceEquals(host, this)) host.ContentChanged();
    }

    int Depth
    {
        get
        {
            var depth = 0;
            for (var at = Transform; at.Parent is { } parent; at = parent) depth++;
            return depth;
        }
    }

    void ILayoutHost.ContentChanged() => MarkOld();

    protected internal override void OnCreated() => MarkOld();

    protected internal override void OnEnabled() => MarkOld();

    protected internal override void OnRectChanged() => MarkOld();
}
