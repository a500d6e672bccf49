/*
 * Asks whether to go on with a download, showing its size in megabytes. EnterModal fills the
 * window and ties both buttons through the base class, which closes the window first and then runs
 * the callback.
 */
namespace Tessary.UI.Login;

public sealed class UIDownloadConfirmDialog : UILoginDialog
{
    [Authored] Label downloadSize;
    [Authored] UIProxyButton okButton;
    [Authored] UIProxyButton cancelButton;

    /// <summary>
    /// Kept so that the back key ends the dialog just as the cancel button does.
    /// </summary>
    Action cancelCallbackCache;

    /// <param name="requireSize">In bytes.</param>
    public void EnterModal(long requireSize, Action okCallback, Action cancelCallback)
    {
        cancelCallbackCache = cancelCallback;
        // Megabytes are decimal here: 1,250,000 bytes is 1.25 and becomes 1.2, while 49,999 bytes
        // becomes 0.
        downloadSize.Text = string.Format(GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_DOWNLOAD_16000002),
            ToMegabytes(requireSize));
        SetClosing(okButton, okCallback);
        SetClosing(cancelButton, cancelCallback);
        Open(UiBuiltInMsg.MSG_BUILTIN_DOWNLOAD_16000000, false,
            UiBuiltInMsg.MSG_BUILTIN_DOWNLOAD_16000001, UiBuiltInMsg.MSG_BUILTIN_DOWNLOAD_16000003,
            UiBuiltInMsg.MSG_BUILTIN_CMN_10000001, UiBuiltInMsg.MSG_BUILTIN_CMN_10000002);
    }

    /// <summary>To one decimal place; halves go to the even digit.</summary>
    public static double ToMegabytes(long bytes) => Math.Round((double)(bytes / 1_000_000f), 1);

    public override void OnBackKey() => CloseWith(cancelCallbackCache);
}
