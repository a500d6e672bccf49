namespace Tessary.UI;

/// <summary>Asks for a name, and then whether it is right.</summary>
public sealed class UINameInputPage : UIBase
{
    [Authored] UINameInput nameInput;
    [Authored("the question whether the name is right")] SceneObject ConfirmGroup;
    [Authored("a player's text has no markup")] PlainText NameText;
    [Authored] UIProxyButton CancelButton;
    [Authored] UIProxyButton OkButton;

    /// <param name="callback">Gets whether to go on, and with which name; none on the way back.</param>
    public void EnterModal(string currentName, Action<bool, string?> callback)
    {
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
        CancelButton.SetClickCallback(() => ConfirmGroup.Active = false);
        nameInput.Setup(currentName, (goesOn, name) =>
        {
            if (goesOn) Confirm(name!, callback);
            else callback(false, null);
        });
        ConfirmGroup.Active = false;
        Show(true);
    }

    public void ExitModal() => Show(false);

    void Confirm(string name, Action<bool, string?> callback)
    {
        NameText.Text = name;
        OkButton.SetClickCallback(() => callback(true, name));
        ConfirmGroup.Active = true;
    }
}
