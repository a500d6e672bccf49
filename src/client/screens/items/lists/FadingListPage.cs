/*
 * Ties a list page's coming and going to a fade of its canvas groups. Enter registers the page and
 * fades it in; going back or collapsing fades it out, and the page is hidden once the fade reports
 * WipeOut. isExitPage then tells a page left for good, which gets Finish, from one that may be
 * resumed. The scroll position is saved as a fade-out starts and written back while a transition
 * runs.
 */
using Tessary.UI.Base;
using Tessary.UI.Common;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>A page around one list. It fades in and out, and holds the list still meanwhile.</summary>
public abstract class FadingListPage<T> : UISingletonPageBase<T> where T : FadingListPage<T>
{
    [Authored("fade with the page")] protected CanvasGroup[] CanvasGroups = [];

    /// <summary>1 is the top.</summary>
    protected float ScrollPositionBackup = 1;
    Action? endCallback;
    bool isExitPage;

    protected abstract UIItemGrid List { get; }

    public override void HideByBackButton(PageContext context) => Leave();

    public override void ResumeByBackButton(PageContext context) => FadeIn();

    public override void Collapse(PageContext context) => FadeOut();

    /// <summary>When the page has faded out for good.</summary>
    protected abstract void Finish();

    protected override void OnInit()
    {
        List.TouchEvent = TouchEvent;
        this.BindTexts();
        SetupTransitionFade(CanvasGroups, status =>
        {
            if (status != UITransition.Status.WipeOut) return;
            Show(false);
            if (isExitPage) Finish();
        });
    }

    protected void Enter(PageContext context, Action? endCallback, float scrollPosition)
    {
        (this.endCallback, isExitPage, ScrollPositionBackup) = (endCallback, false, scrollPosition);
        UIPageManager.Instance.AddPage(this, context);
        FadeIn();
    }

    protected virtual void Leave()
    {
        if (isExitPage) return;
        // Set before the fade starts, since the fade's end reads it. endCallback runs at once,
        // while Finish waits for that end.
        isExitPage = true;
        FadeOut();
        endCallback?.Invoke();
        UIPageManager.Instance.RemovePage(this, true);
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsTransitionBusy()) List.ScrollRect.VerticalPosition = ScrollPositionBackup;
    }

    void FadeIn()
    {
        Show(true);
        foreach (var group in CanvasGroups) group.Alpha = 0;
        StartTransitionFade(false, DefaultTransitionTimespan, 0);
    }

    void FadeOut()
    {
        var scroll = List.ScrollRect;
        // A list that fits its view has nothing to scroll, so the top is saved: content 400 high
        // in a view of 600 gives 1.
        ScrollPositionBackup = scroll.Content!.Height > scroll.Owner.Rect.Height ? scroll.VerticalPosition : 1;
        StartTransitionFade(true, DefaultTransitionTimespan, 0);
    }
}
