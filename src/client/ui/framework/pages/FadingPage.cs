namespace Tessary.UI;

/// <summary>A page that fades in and out, also for one above it, and tells its opener when it has gone.</summary>
public abstract class FadingPage<T> : UISingletonPageBase<T> where T : FadingPage<T>
{
    [Authored("fade with the page")] protected CanvasGroup[] CanvasGroups = [];

    /// <summary>It is closing, not only being covered.</summary>
    protected bool isExitPage;
    Action? endCallback;

    public override void HideByBackButton(PageContext context) => Leave();

    public override void ResumeByBackButton(PageContext context) => FadeIn();

    public override void Collapse(PageContext context) => FadeOut();

    protected override void OnInit()
    {
        this.BindTexts();
        SetupTransitionFade(CanvasGroups, OnTransitionCallback);
    }

    /// <summary>Below the header, with the back button and without the footer.</summary>
    protected static PageContext Titled(int title) => new()
    {
        showTitle = PageContext.ShowMode.Show,
        title = Wording.Of(title),
        showBackButton = PageContext.ShowMode.Show,
        showHeader = PageContext.ShowMode.Show,
        showFooter = PageContext.ShowMode.Hide,
        showHideGroup = PageContext.ShowMode.Hide,
    };

    /// <param name="endCallback">Called when it was left and has faded out.</param>
    protected void Open(PageContext context, Action? endCallback = null)
    {
        Init();
        this.endCallback = endCallback;
        isExitPage = false;
        UIPageManager.Instance.AddPage(this, context);
        FadeIn();
    }

    protected virtual void Leave() => Close(null);

    /// <param name="ended">Called before the page below comes back.</param>
    protected void Close(Action? ended)
    {
        if (isExitPage) return;
        isExitPage = true;
        ended?.Invoke();
        UIPageManager.Instance.RemovePage(this);
        FadeOut();
    }

    /// <summary>It has faded in.</summary>
    protected virtual void OnShown() { }

    /// <summary>It was left, and is out of sight.</summary>
    protected virtual void Finish() { }

    protected virtual void FadeOut()
    {
        if (IsActiveAndEnabled) StartTransitionFade(true);
        else OnTransitionCallback(UITransition.Status.WipeOut);
    }

    void FadeIn()
    {
        Show(true);
        foreach (var group in CanvasGroups) group.Alpha = 0;
        StartTransitionFade(false);
    }

    void OnTransitionCallback(UITransition.Status status)
    {
        if (status != UITransition.Status.WipeOut)
        {
            OnShown();
            return;
        }
        Show(false);
        if (!isExitPage) return;
        var callback = endCallback;
        endCallback = null;
        Finish();
        callback?.Invoke();
    }
}
