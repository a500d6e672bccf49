/*
 * Dresses a plus button in one call: isOnline picks the sprite, while isSelectable goes separately
 * to the UIProxyButton on the same object, if there is one.
 */
namespace Tessary.UI;

/// <summary>The small plus beside a value that can be raised.</summary>
public class UIPlusButton : UIButtonBase
{
    [Authored("second sprite while the value can be raised")] public ChangeSpriteImage ButtonImage;

    UIProxyButton? proxyButton;

    public void Setup(bool isOnline, Action? clickCallback, bool isSelectable)
    {
        if (proxyButton == null) proxyButton = Get<UIProxyButton>();
        ButtonImage.SetImageSprite(isOnline ? 1 : 0);
        if (proxyButton == null) return;
        // Null leaves the callback of an earlier Setup in place.
        if (clickCallback is not null) proxyButton.SetClickCallback(clickCallback);
        proxyButton.SetSelectable(isSelectable, false);
    }
}
