/*
 * Shows a name as plain text and asks whether to keep it; OK, cancel and the back key each close
 * the window, and their callback runs as it hides.
 */
namespace Tessary.UI.Login;

public sealed class UIEditNameConfirmDialog : UILoginDialog
{
    [Authored] PlainText inputName;
    [Authored] UIProxyButton okButton;
    [Authored] UIProxyButton cancelButton;

    Action cancelCallback;

    public void EnterModal(string inputNameText, Action<string> okCallback, Action cancelCallback)
    {
        this.cancelCallback = cancelCallback;
        inputName.Text = inputNameText;
        // Hands back the string given to EnterModal, held by the lambda, so nothing is read from
        // the label on closing.
        SetClosing(okButton, () => okCallback(inputNameText));
        SetClosing(cancelButton, cancelCallback);
        Open(UiBuiltInMsg.MSG_BUILTIN_USER_NAME_15000003, false,
            UiBuiltInMsg.MSG_BUILTIN_USER_NAME_15000004, UiBuiltInMsg.MSG_BUILTIN_USER_NAME_15000005,
            UiBuiltInMsg.MSG_BUILTIN_CMN_10000001, UiBuiltInMsg.MSG_BUILTIN_CMN_10000002);
    }

    public override void OnBackKey() => CloseWith(cancelCallback);
}
