/*
 * Shows the news in a window that opens once its list is filled. EnterModal copies a list manager
 * into the window and has it ask the server, and OnUpdate steps the manager while the answer is
 * awaited. The manager then calls OnDialogOpen, which brings back the waiting parts and starts the
 * modal.
 */
namespace Tessary.UI;

/// <summary>The news on the title. Nobody has signed on, so nothing counts as read.</summary>
public sealed class UINewsListDialog : UICommonWindow
{
    [Authored] UIRect uiRoot;
    [Authored] SceneObject NewsListUITemplate;
    [Authored("out of sight until the news have come")] SceneObject[] waiting = [];

    UINewsListManager newsListMng;
    Action? endCallback;

    public static UINewsListDialog CreateInstance(SceneObject template, Transform parent) =>
        template.Copy(parent).Get<UINewsListDialog>()!;

    /// <param name="callback">When the window has gone.</param>
    public void EnterModal(Transform dialogRoot, Camera? uiCamera, UIRect canvasRect, Action? callback)
    {
        endCallback = callback;
        newsListMng = UINewsListManager.CreateInstance(NewsListUITemplate, uiRoot);
        // Keeps list and banners at their beginnings while the window opens; OnPopupFinish lets
        // them go.
        newsListMng.SetIsUpdateNormalizedPosition(true);
        newsListMng.Setup(OnDialogOpen, NewsLocation.TitleDialog, true, dialogRoot, uiCamera, canvasRect);
        foreach (var part in waiting) part.Active = false;
        Owner.Active = true;
    }

    protected override void OnUpdate() => newsListMng.IfExists?.UpdateLogic();

    protected override void OnPopupFinish() => newsListMng.SetIsUpdateNormalizedPosition(false);

    protected override void OnCloseCallback()
    {
        // Stops clicks on rows and banners from opening an article while the window closes.
        newsListMng.SetButtonEnabled(false);
        base.OnCloseCallback();
    }

    protected override void OnHide()
    {
        Callbacks.CallOnce(ref endCallback);
        base.OnHide();
    }

    void OnDialogOpen()
    {
        foreach (var part in waiting) part.Active = true;
        StartModal(UINewsListManager.Text(UiBuiltInMsg.MSG_BUILTIN_NEWS_12000000), LayerTypes.Custom, true);
    }
}
