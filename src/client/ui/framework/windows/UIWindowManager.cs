namespace Tessary.UI;

/// <summary>The open windows; the one registered last has the back key.</summary>
public sealed class UIWindowManager
{
    readonly List<UICommonWindow> registeredWindowList = [];

    public void Register(UICommonWindow window)
    {
        if (!registeredWindowList.Contains(window)) registeredWindowList.Add(window);
    }

    public void Unregister(UICommonWindow window) => registeredWindowList.Remove(window);

    public bool IsRegistered() => registeredWindowList.Count > 0;

    /// <summary>Only while there is one.</summary>
    public void OnBackKey() => registeredWindowList[^1].OnBackKey();

    /// <summary>Every frame.</summary>
    public void FollowStore()
    {
        // One that closes leaves the list.
        for (var i = registeredWindowList.Count - 1; i >= 0; i--)
            if (i < registeredWindowList.Count) registeredWindowList[i].FollowStore();
    }

    public void Clear() => registeredWindowList.Clear();
}
