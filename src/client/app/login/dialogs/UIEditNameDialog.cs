/*
 * Lets the player edit a name and hands over the field's text when the window hides, so closing it
 * is itself the answer.
 */
namespace Tessary.UI.Login;

public sealed class UIEditNameDialog : UILoginDialog
{
    [Authored] InputField inputField;

    Action<string> closeCallback;

    /// <param name="callback">Gets the text once the window has closed, in whatever way.</param>
    public void EnterModal(string currentName, Action<string> callback)
    {
        closeCallback = callback;
        inputField.Text = currentName;
        inputField.CharacterLimit = UIConst.UserNameMaxLength;
        Open(UiBuiltInMsg.MSG_BUILTIN_USER_NAME_15000000, true,
            UiBuiltInMsg.MSG_BUILTIN_USER_NAME_15000001, UiBuiltInMsg.MSG_BUILTIN_USER_NAME_15000002,
            UiBuiltInMsg.MSG_BUILTIN_CMN_10000003);
        // Has to follow Open, which puts the raw message into the second label. That message is
        // the format here; set any earlier, the number would be overwritten.
        fixedTextList[1].Text = string.Format(fixedTextList[1].Text, UIConst.UserNameMaxLength);
    }

    protected override void OnOpenFinish() => inputField.Focus();

    protected override void OnHide()
    {
        closeCallback(inputField.Text);
        base.OnHide();
    }
}
