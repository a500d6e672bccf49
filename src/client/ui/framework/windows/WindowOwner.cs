namespace Tessary.UI.Common;

/// <summary>Takes the windows that an object has opened with it: they lie on a layer that outlives its scene.</summary>
public sealed class WindowOwner : Component
{
    readonly List<Component> windows = [];

    /// <returns>The window, which now lasts no longer than its opener.</returns>
    public static T Keep<T>(Component opener, T window) where T : Component
    {
        var windows = opener.Owner.GetOrAdd<WindowOwner>().windows;
        windows.RemoveAll(static closed => closed == null);
        if (!windows.Contains(window)) windows.Add(window);
        return window;
    }

    protected override void OnDestroyed()
    {
        foreach (var window in windows)
            if (window != null) Destroy(window.Owner);
    }
}
