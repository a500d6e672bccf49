/*
 * Flips its state on each click once SetClickCallback has been called, and shows it by colours
 * and, with changeImage, by sprites. The click handler takes the button's single callback field,
 * so a later one replaces it.
 */
namespace Tessary.UI;

/// <summary>A button that each click switches on or off.</summary>
public class FilterToggle : UIProxyButton
{
    [Authored("shows the state by its colours", Optional = true)] protected ChangeSpriteImage? spriteImage;
    [Authored("shows it by its sprites, too")] protected bool changeImage;

    /// <param name="callback">Gets the id and the new state.</param>
    public void SetClickCallback(Action<int, bool> callback, int id) => this.callback = (e, _, _) =>
    {
        if (e != EventType.Click) return false;
        // Flipped before the call, because UIToggleGroup.OnClick reads the states of its buttons
        // and counts on the new one.
        isOn = !isOn;
        callback(id, isOn);
        return false;
    };

    protected override void ApplyToggleState()
    {
        if (spriteImage == null) return;
        spriteImage.SetImageColor(isOn ? 1 : 0);
        if (changeImage) spriteImage.SetImageSprite(isOn ? 1 : 0);
        if (Get<UIButtonBase>() is { glowImage: { } glow } && spriteImage.Image is { Exists: true } image)
            glow.SetSprite(image.Sprite);
    }
}
