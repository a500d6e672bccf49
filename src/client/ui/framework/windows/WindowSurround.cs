namespace Tessary.UI.Common;

/// <summary>What lies around a window, or around a page that looks like one.</summary>
public sealed class WindowSurround : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        if (Owner.GetAbove<UICommonWindow>() is { } window) window.OnTapBeside();
        else if (Owner.GetAbove<IUIPage>() is not null) UIPageManager.Instance.Backward();
    }
}
