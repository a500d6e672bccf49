namespace Tessary.UI.Login;

/// <summary>The account has moved to another device: begin anew, or bring it back.</summary>
public sealed class UIDeviceLinkConfirmDialog : UILoginDialog
{
    [Authored] UIProxyButton restartButton;
    [Authored] UIProxyButton dataLinkButton;

    Action? left;

    /// <summary>Leaves the question open.</summary>
    public override void OnBackKey() => CloseWith(left);

    public void EnterModal(Action restartCallback, Action dataLinkCallback, Action? backCallback = null)
    {
        left = backCallback;
        SetClosing(restartButton, restartCallback);
        SetClosing(dataLinkButton, dataLinkCallback);
        Open(UiBuiltInMsg.MSG_BUILTIN_DEVICE_17000021, false,
            UiBuiltInMsg.MSG_BUILTIN_DEVICE_17000022, UiBuiltInMsg.MSG_BUILTIN_DEVICE_17000023,
            UiBuiltInMsg.MSG_BUILTIN_DEVICE_17000024);
    }
}
