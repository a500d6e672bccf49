using Tessary.Connect;
using Tessary.Constants.Game;
using Tessary.Data;
using Tessary.UI.Base;
using Tessary.UI.Home;
using Vantrel;
using Vantrel.Platform;

namespace Tessary.UI.Login;

/// <summary>
/// What the player can do before the game: read the news, move the account, write to us, clear the cache.
/// </summary>
public sealed class UITitleMenuDialog : UILoginDialog
{
    [Authored] UIProxyButton newsButton;
    [Authored] UIProxyButton deviceRegistrationButton;
    [Authored] UIProxyButton contactButton;
    [Authored] UIProxyButton cacheClearButton;
    [Authored] SceneObject CacheClearDialogTemplate;

    public void EnterModal(SceneObject template, Transform dialogRoot, Action deviceRegisterCallback,
        Action cacheClearCallback)
    {
        void Reopen() => CreateInstance<UITitleMenuDialog>(template, dialogRoot)
            .EnterModal(template, dialogRoot, deviceRegisterCallback, cacheClearCallback);

        SetClosing(newsButton, () => OpenNews(Reopen));
        SetClosing(deviceRegistrationButton, deviceRegisterCallback);
        contactButton.SetClickCallback(OpenInquiry);
        var confirmTemplate = CacheClearDialogTemplate;
        SetClosing(cacheClearButton, () =>
            CreateInstance<UICacheClearConfirmDialog>(confirmTemplate, dialogRoot)
                .EnterModal(cacheClearCallback, Reopen));
        Open(UiBuiltInMsg.MSG_BUILTIN_TITLE_MENU_11000000, true,
            UiBuiltInMsg.MSG_BUILTIN_TITLE_MENU_11000001, UiBuiltInMsg.MSG_BUILTIN_TITLE_MENU_11000002,
            UiBuiltInMsg.MSG_BUILTIN_TITLE_MENU_11000003, UiBuiltInMsg.MSG_BUILTIN_TITLE_MENU_11000004);
    }

    static void OpenNews(Action closed)
    {
        ConnectManager.Instance.AddRequest(new NoticeUpdateTitle(), () => ShowNews(closed), _ => closed());
        ConnectManager.Instance.ConnectStart(true, false);
    }

    static void ShowNews(Action closed)
    {
        if (HomeNews.Latest is not null)
        {
            HomeNews.Open(closed);
            return;
        }
        CommonUIManager.Instance.GetMessageBox().EnterModal(closed, new()
        {
            title = GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_NEWS_12000000),
            content = GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_NEWS_12000005),
            cbutton = GetUiMsg(UiBuiltInMsg.MSG_BUILTIN_CMN_10000003), layer = LayerTypes.High,
        });
    }

    static void OpenInquiry() => Browser.Open((AppManager.Instance.ConstConfig.Current.InquiryURI ?? "")
        .Replace("{0}", Uri.EscapeDataString(DataManager.Instance.UserInfo.FriendID)));
}
