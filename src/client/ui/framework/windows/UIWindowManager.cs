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

    public void Clear() => registeredWindowList.Clear();
}
