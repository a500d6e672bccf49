/*
 * Offers help, the transfer code and the release of the account. Help opens a web view and leaves
 * this window up, while the other two store their callback and close; OnHide then runs what was
 * stored, so the next window is opened only as this one goes.
 */
using Ovrane.Localization;

namespace Tessary.UI.Login;

/// <summary>The home menu's way to take the account to another device.</summary>
public sealed class UIAccountDialog : UICommonWindow
{
    [Authored] UIProxyButton helpBtn;
    [Authored] UIProxyButton codeConfBtn;
    [Authored] UIProxyButton releaseBtn;

    /// <summary>
    /// Stays null when the window is closed without one of the two buttons, and then nothing
    /// follows.
    /// </summary>
    Action? endCallback;

    public void EnterModal(Action codeConfCallback, Action releaseCallback)
    {
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
        helpBtn.SetClickCallback(static () => CommonUIManager.Instance.GetWebViewDialog().EnterModal(
            Wording.Of("データ連携について(仮)|About linking your data"), AppManager.Instance.ConstConfig.Current.InquiryURI,
            isIcon: false, type: 0, isFullPass: true));
        codeConfBtn.SetClickCallback(() => CloseWith(codeConfCallback));
        releaseBtn.SetClickCallback(() => CloseWith(releaseCallback));
        StartModal(Wording.Of(UiMsg.MSG_UI_DEVICE_52000003), LayerTypes.High, true);
    }

    protected override void OnHide()
    {
        endCallback?.Invoke();
        base.OnHide();
    }

    void CloseWith(Action callback)
    {
        endCallback = callback;
        Close();
    }
}
