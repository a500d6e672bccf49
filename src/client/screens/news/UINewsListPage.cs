/*
 * Runs the news page at home, from entering to the end of its fade-out. EnterModal adds the page
 * to the page manager and calls Open, which makes it transparent and has the list manager fill it;
 * the fade-in starts when the list stands. EndModal sends what was read, then fades out and
 * removes the page. The list is released in OnTransitionCallback, once the fade-out is over.
 */
namespace Tessary.UI;

/// <summary>The news at home. What is read here is told to the server when the page is left.</summary>
public sealed class UINewsListPage : UISingletonPageBase<UINewsListPage>
{
    [Authored] UIRect uiRoot;
    [Authored] UICanvasAlphaFader[] CanvasAlphaFaders = [];
    [Authored] SceneObject newsListTemplate;

    UINewsListManager newsListMng;
    /// <summary>
    /// Tells callbacks that arrive late whether the player is still on the page.
    /// </summary>
    bool isEntered;

    public void EnterModal()
    {
        Init();
        isEntered = true;
        UIPageManager.Instance.AddPage(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Show,
            title = UINewsListManager.Text(UiBuiltInMsg.MSG_BUILTIN_NEWS_12000000),
            showSubText = PageContext.ShowMode.Hide, showBackButton = PageContext.ShowMode.Hide,
        });
        Open(isUpdate: true);
    }

    public void EndModal()
    {
        isEntered = false;
        newsListMng.SetButtonEnabled(false);
        newsListMng.ExecuteNoticeReadUpdate(() =>
        {
            // The page may have been entered again while the server was answering, and must then
            // stay.
            if (isEntered) return;
            Fade(isOut: true);
            UIPageManager.Instance.RemovePage(this);
        });
    }

    public override void HideByBackButton(PageContext context) => EndModal();

    public override void ResumeByBackButton(PageContext context) => Open(isUpdate: false);

    /// <summary>
    /// Coming back fills the list from the news already held, without asking the server again.
    /// </summary>
    public override void Collapse(PageContext context) => Fade(isOut: true);

    protected override void OnInit() => newsListMng = UINewsListManager.CreateInstance(newsListTemplate, uiRoot);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // OnInit makes the manager, so there is none to step before that.
        if (initialized) newsListMng.UpdateLogic();
    }

    void Open(bool isUpdate)
    {
        // This ends a fade-out that is still under way, which would hide the page when it is back.
        SetupTransitionFade(CanvasAlphaFaders, OnTransitionCallback);
        Show(true);
        foreach (var fader in CanvasAlphaFaders) fader.SetAlpha(0, false);
        newsListMng.Setup(() => Fade(isOut: false), NewsLocation.HomeNewsPage, isUpdate);
    }

    void Fade(bool isOut)
    {
        // Rows and their marks have come and gone since the last fade.
        foreach (var fader in CanvasAlphaFaders) fader.ApplyTargets();
        // If the list arrives after EndModal, this fades out although a fade-in was asked for, so
        // a page that was left doesn't reappear.
        StartTransitionFade(isOut || !isEntered);
    }

    void OnTransitionCallback(UITransition.Status status)
    {
        if (status != UITransition.Status.WipeOut) return;
        newsListMng.Release();
        Show(false);
    }
}

/// <summary>
/// Ties the page to the page manager's News entry, passing entering and leaving on to EnterModal
/// and EndModal.
/// </summary>
sealed class NewsDoor() : PageDoor<UINewsListPage>(UIPageManager.Page.News)
{
    protected override void Enter(UINewsListPage page, PageCall call) => page.EnterModal();

    protected override void Leave(UINewsListPage page) => page.EndModal();
}
