/*
 * Runs the home menu as a modal window with icons for belongings, news, the shop, the account, the
 * title and the options. A caller copies the template with CreateInstance; EnterModal then wires
 * the icons and tells the pages that the menu is open before the window starts. OnHide tells them
 * that it is closed and runs the closed callback.
 */
using Tessary.UI.Common;
using Tessary.UI.Login;
using Tessary.UI.Option;
using Tessary.Util;
using Vantrel;

namespace Tessary.UI.Home;

/// <summary>The menu behind the footer's last button.</summary>
public sealed class UIHomeMenuDialog : UICommonWindow
{
    [Authored] UIHomeIconMenu belongings, news, shop;
    [Authored("moves the account to another device")] UIHomeIconMenu account;
    [Authored] UIHomeIconMenu backToTitle;
    [Authored] UIDeviceRegisterHomeManager accounts;
    [Authored] UIHomeIconMenu options;
    [Authored] SceneObject optionTemplate;

    /// <summary>
    /// Runs in OnHide. OpenShop appends to it, so the caller's own callback comes first and the
    /// shop request second.
    /// </summary>
    Action? closed;

    public static UIHomeMenuDialog CreateInstance(SceneObject template) => template.Copy().Get<UIHomeMenuDialog>()!;

    public void EnterModal(LayerTypes dispLayer, Action? closeButtonCallback)
    {
        closed = closeButtonCallback;
        // The 0 that ends each Setup call is the notice count, which keeps the badge hidden.
        belongings.Setup(UiMsgUtil.GetUiMsg(UIBelongingsSelectPage.Title), () =>
        {
            Close();
            UIPageManager.Instance.RequestShowPage(UIPageManager.Page.Belongings, true);
        }, 0);
        news.Setup(UiMsgUtil.GetUiMsg(HomeMsg.News), HomeNews.Open, 0);
        shop.Setup(UiMsgUtil.GetUiMsg(Shop.ShopMsg.Shop), OpenShop, 0);
        account.Setup(UiMsgUtil.GetUiMsg(HomeMsg.Account), accounts.OpenAccountDialog, 0);
        backToTitle.Setup(UiMsgUtil.GetUiMsg(HomeMsg.BackToTitle), AskForTitle, 0);
        options.Setup(UiMsgUtil.GetUiMsg(OptionMsg.Title),
            () => UIOptionDialog.CreateInstance(optionTemplate).EnterModal(), 0);
        TellPages(isOpen: true);
        StartModal(UiMsgUtil.GetUiMsg(HomeMsg.Menu), dispLayer, true);
    }

    protected override void OnHide()
    {
        // Comes before the callback, so a page requested there no longer finds the menu marked as
        // open.
        TellPages(isOpen: false);
        closed?.Invoke();
        base.OnHide();
    }

    void OpenShop()
    {
        closed += static () => UIPageManager.Instance.RequestShowPage(UIPageManager.Page.Shop, true);
        ExitModal();
    }

    static void TellPages(bool isOpen)
    {
        // Set before the broadcast, so that a listener reading the flag sees the new state.
        UIPageManager.Instance.IsOpenHomeMenu = isOpen;
        UIPageManager.Instance.BroadcastPageEvent(new PageEventHomeMenu(isOpen));
    }

    static void AskForTitle() => CommonUIManager.Instance.GetMessageBox().EnterModalYN(
        static result =>
        {
            // Any other result leaves the menu as it was.
            if (result == UISimpleDialog.Result.Yes) AppManager.Instance.SceneController.RebootGame();
        },
        new()
        {
            title = UiMsgUtil.GetUiMsg(HomeMsg.BackToTitle), content = UiMsgUtil.GetUiMsg(HomeMsg.AskForTitle),
            layer = LayerTypes.High,
            rbutton = UiMsgUtil.GetUiMsg(Constants.Game.UiMsg.MSG_UI_BUTTON_40000007),
            lbutton = UiMsgUtil.GetUiMsg(Constants.Game.UiMsg.MSG_UI_BUTTON_40000008),
        });
}

sealed class HomeMenuDoor() : PageDoor(UIPageManager.Page.Menu)
{
    public override bool Open(PageCall call)
    {
        // Without a template no menu is made, and false tells the caller so.
        if (UIPageManager.Instance.GetTemplate(nameof(UIHomeMenuDialog)) is not { } template) return false;
        UIHomeMenuDialog.CreateInstance(template).EnterModal(LayerTypes.High, call.Closed);
        return true;
    }
}
