/*
 * Gives a page its way in and out. A derived page calls Open, which adds it to the page manager
 * and fades it in. Going back and being collapsed both fade it out and end in
 * OnTransitionCallback, where isExitPage tells a page that was left from one that is only covered.
 */
using Tessary.UI.Common;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>A page that fades in and out, also for one above it, and tells its opener when it has gone.</summary>
public abstract class FadingPage<T> : UISingletonPageBase<T> where T : FadingPage<T>
{
    [Authored] protected CanvasGroup[] FadeGroups = [];

    protected bool isExitPage;
    Action? endCallback;

    public override void HideByBackButton(PageContext context)
    {
        // Set before FadeOut, which may call OnTransitionCallback at once.
        isExitPage = true;
        UIPageManager.Instance.RemovePage(this, true);
        FadeOut();
    }

    public override void ResumeByBackButton(PageContext context) => FadeIn();

    /// <summary>
    /// Leaves isExitPage false, so the page is hidden but keeps its endCallback for when it is
    /// really left.
    /// </summary>
    public override void Collapse(PageContext context) => FadeOut();

    protected override void OnInit()
    {
        this.BindTexts();
        SetupTransitionFade(FadeGroups, OnTransitionCallback);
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

    protected void Open(PageContext context, Action? endCallback)
    {
        Init();
        (this.endCallback, isExitPage) = (endCallback, false);
        UIPageManager.Instance.AddPage(this, context);
        FadeIn();
    }

    /// <summary>It was left, and is out of sight.</summary>
    protected virtual void Finish() { }

    void FadeIn()
    {
        Show(true);
        foreach (var group in FadeGroups) group.Alpha = 0;
        StartTransitionFade(false, DefaultTransitionTimespan, 0);
    }

    void FadeOut()
    {
        // A page that is not active skips the fade and goes straight to its outcome, so one closed
        // while hidden still finishes and tells its opener.
        if (IsActiveAndEnabled) StartTransitionFade(true, DefaultTransitionTimespan, 0);
        else OnTransitionCallback(UITransition.Status.WipeOut);
    }

    void OnTransitionCallback(UITransition.Status status)
    {
        if (status != UITransition.Status.WipeOut) return;
        Show(false);
        if (!isExitPage) return;
        var callback = endCallback;
        // Cleared before the call, so that it runs once, and a callback that opens this page again
        // doesn't lose the new one.
        endCallback = null;
        Finish();
        callback?.Invoke();
    }
}
