/*
 * Shows an error text about a name and calls back when the window hides; it ties no button of its
 * own, so closing is the only answer.
 */
namespace Tessary.UI.Login;

public sealed class UIEditNameErrorDialog : UILoginDialog
{
    [Authored] Label errorText;

    Action closeCallback;

    public void EnterModal(string error, Action closeCallback)
    {
        this.closeCallback = closeCallback;
        errorText.Text = error;
        Open(UiBuiltInMsg.MSG_BUILTIN_USER_NAME_15000006, true, UiBuiltInMsg.MSG_BUILTIN_CMN_10000003);
    }

    protected override void OnHide()
    {
        closeCallback();
        base.OnHide();
    }
}
