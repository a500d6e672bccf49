namespace Tessary.UI;

/// <summary>A field for a name, with ways on, back and to an empty field.</summary>
public sealed class UINameInput : UIBase
{
    [Authored] InputField inputField;
    [Authored(Optional = true)] UIProxyButton? eraseAllButton;
    [Authored(Optional = true)] UIProxyButton? backButton;
    [Authored] UIProxyButton nextButton;

    /// <param name="callback">Gets whether to go on, and with which name; none on the way back.</param>
    public void Setup(string currentName, Action<bool, string?> callback)
    {
        inputField.ValueChanged.Clear();
        inputField.CharacterLimit = UIConst.UserNameMaxLength;
        inputField.Text = currentName;
        inputField.ValueChanged.Add(RefreshButtons);
        if (eraseAllButton != null)
        {
            eraseAllButton.SetClickCallback(() =>
            {
                inputField.Text = "";
                inputField.Focus();
            });
        }
        backButton.IfExists?.SetClickCallback(() => callback(false, null));
        nextButton.SetClickCallback(() => callback(true, inputField.Text));
        RefreshButtons(currentName);
        inputField.Focus();
    }

    void RefreshButtons(string text)
    {
        nextButton.SetSelectable(text.Length > 0, true);
        eraseAllButton.IfExists?.SetSelectable(text.Length > 0, true);
    }
}
