namespace Tessary.UI.Common;

/// <summary>What lies around a window.</summary>
public sealed class WindowSurround : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e)
    {
        if (Owner.GetAbove<UICommonWindow>() is { } window) window.OnTapBeside();
    }
}
