/*
 * Asks whether to clear the cache; EnterModal ties both buttons to the caller's actions before
 * opening the box, so the clearing itself is left to the caller.
 */
namespace Tessary.UI.Login;

public sealed class UICacheClearConfirmDialog : UILoginDialog
{
    [Authored] UIProxyButton okButton;
    [Authored] UIProxyButton cancelButton;

    public void EnterModal(Action okCallback, Action cancelCallback)
    {
        SetClosing(okButton, okCallback);
        SetClosing(cancelButton, cancelCallback);
        Open(UiBuiltInMsg.MSG_BUILTIN_CACHE_CLEAR_13000000, false,
            UiBuiltInMsg.MSG_BUILTIN_CACHE_CLEAR_13000001, UiBuiltInMsg.MSG_BUILTIN_CMN_10000001,
            UiBuiltInMsg.MSG_BUILTIN_CMN_10000002);
    }
}
