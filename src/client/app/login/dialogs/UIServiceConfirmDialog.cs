/*
 * Shows the terms in a web page placed over the window and keeps OK locked until the box is
 * ticked. EnterModal ties the buttons and clears the tick, OnPopupFinish puts up the page, and
 * Close takes it down again. OK, cancel and the back key all go through CloseWith and so through
 * Close.
 */
namespace Tessary.UI.Login;

/// <summary>Shows a new player the terms of service. They have to be ticked off before they can be accepted.</summary>
public sealed class UIServiceConfirmDialog : UILoginDialog
{
    [Authored("where the terms are shown")] UIRect webViewRect;
    [Authored] UIProxyButton checkButton;
    [Authored("not ticked, ticked")] Image[] checkImages = [];
    [Authored("shines while it is ticked")] Image checkEffectImage;
    [Authored] UIProxyButton okButton;
    [Authored] UIProxyButton cancelButton;

    Action? cancelCallback;
    bool isCheck;

    public void EnterModal(Action okCallback, Action cancelCallback)
    {
        this.cancelCallback = cancelCallback;
        checkButton.SetClickCallback(() => SetCheck(!isCheck));
        SetClosing(okButton, okCallback);
        SetClosing(cancelButton, cancelCallback);
        // Done before Open, so that the window appears with the box empty and OK locked, whatever
        // state the template has.
        SetCheck(false);
        Open(UiBuiltInMsg.MSG_BUILTIN_SERVICE_14000000, false,
            UiBuiltInMsg.MSG_BUILTIN_SERVICE_14000001, UiBuiltInMsg.MSG_BUILTIN_CMN_10000001,
            UiBuiltInMsg.MSG_BUILTIN_CMN_10000002);
    }

    public override void Close()
    {
        // The page is held by UIHost and not by this window, so it has to be taken down
        // explicitly.
        UIHost.Current.CloseWebPage();
        base.Close();
    }

    public override void OnBackKey() => CloseWith(cancelCallback);

    protected override void OnPopupFinish()
    {
        var canvas = Owner.GetAbove<Canvas>()!;
        // OnBackKey goes along as the page's callback, so that the dialog can be cancelled from
        // there too.
        UIHost.Current.ShowWebPage(AppManager.Instance.ConstConfig.Current.AgreementURI ?? "",
            webViewRect, canvas.Camera!, canvas.Owner.Rect, OnBackKey);
    }

    void SetCheck(bool isCheck)
    {
        this.isCheck = isCheck;
        checkImages[0].Owner.Active = !isCheck;
        checkImages[1].Owner.Active = checkEffectImage.Owner.Active = isCheck;
        okButton.SetSelectable(isCheck, true);
    }
}
