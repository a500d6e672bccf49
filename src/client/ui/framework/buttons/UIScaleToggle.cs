namespace Tessary.UI;

/// <summary>Gives the engine's plain toggle its looks. Its calls are tied to the toggle by content.</summary>
public class UIScaleToggle : Component
{
    [Authored] public Toggle toggle;
    [Authored("shows its second sprite while pressed or on", Optional = true)]
    public ChangeSpriteImage? changeSpriteImage;
    [Authored("can be pressed while it is on")] public bool keepInteractable;

    public Action? pressedAction, releaseAction;

    /// <summary>Gets the new state.</summary>
    public Action<bool>? changeAction;

    public void OnValueChange()
    {
        SetImageSprite(toggle.IsOn ? 1 : 0);
        toggle.Interactable = !toggle.IsOn || keepInteractable;
        changeAction?.Invoke(toggle.IsOn);
    }

    public void PressStartCallback()
    {
        SetImageSprite(1);
        pressedAction?.Invoke();
    }

    public void ReleaseStartCallback()
    {
        if (!toggle.IsOn) SetImageSprite(0);
        releaseAction?.Invoke();
    }

    public void SetImageSprite(int index) => changeSpriteImage.IfExists?.SetImageSprite(index);
}
