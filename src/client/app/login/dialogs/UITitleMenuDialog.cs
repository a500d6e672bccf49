/*
 * Leads from the title menu to four places. News and cache clearing close the menu, open their own
 * dialog and get Reopen to bring up a new menu afterwards. Device registration closes the menu and
 * leaves the rest to the caller's callback, while contact opens a web address and keeps the menu
 * up.
 */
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
    [Authored] SceneObject CacheClearDialogTemplate, NewsListDialogTemplate;

    public void EnterModal(SceneObject template, Transform dialogRoot, Action deviceRegisterCallback,
        Action cacheClearCallback)
    {
        // Makes a fresh copy with the same arguments, since this menu is closed by then. That is
        // why the template is handed in and passed on each time.
        void Reopen() => CreateInstance<UITitleMenuDialog>(template, dialogRoot)
            .EnterModal(template, dialogRoot, deviceRegisterCallback, cacheClearCallback);

        // Held in a local so that the callback, which runs while this menu goes away, does not
        // reach into its fields.
        var newsTemplate = NewsListDialogTemplate;
        SetClosing(newsButton, () => OpenNews(newsTemplate, dialogRoot, Reopen));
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

    static void OpenNews(SceneObject template, Transform dialogRoot, Action closed)
    {
        // Looked up from the dialog root and not from the menu, which is closing when this runs.
        var canvas = dialogRoot.Owner.GetAbove<Canvas>()!;
        UINewsListDialog.CreateInstance(template, dialogRoot)
            .EnterModal(dialogRoot, canvas.Camera, canvas.Owner.Rect, closed);
    }

    static void OpenInquiry() => WebAddress.Open(AppManager.Instance.ConstConfig.Current.InquiryURI);
}
