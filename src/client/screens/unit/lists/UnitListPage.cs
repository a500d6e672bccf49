using Tessary.UI.Base;
using Tessary.UI.Common;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI.Unit;

/// <summary>Base of the pages around a list: they fade in and out, and take one tap a frame.</summary>
public abstract class UnitListPage<T> : UISingletonPageBase<T> where T : UnitListPage<T>
{
    [Authored("fades in and out")] CanvasGroup content;

    /// <summary>It is closing, not only being covered.</summary>
    protected bool isExitPage;

    long lastEventFrame = -1;

    public override void ResumeByBackButton(PageContext context) => FadeIn();

    public override void Collapse(PageContext context)
    {
        if (Owner.Active) StartTransitionFade(true, DefaultTransitionTimespan, 0);
    }

    protected override void OnInit()
    {
        this.BindTexts();
        SetupTransitionFade([content], status =>
        {
            if (status == UITransition.Status.WipeOut) Show(false);
            else OnShown();
        });
    }

    protected void Open(PageContext context)
    {
        isExitPage = false;
        UIPageManager.Instance.AddPage(this, context);
        FadeIn();
    }

    /// <param name="ended">Called before the page below comes back.</param>
    protected void Close(Action? ended)
    {
        if (isExitPage) return;
        isExitPage = true;
        Collapse(default);
        ended?.Invoke();
        UIPageManager.Instance.RemovePage(this, true);
    }

    /// <summary>It has faded in.</summary>
    protected virtual void OnShown() { }

    protected virtual void OnSelect(UIButtonBase item, bool isLongPress) { }

    protected sealed override void OnClickItem(object sender, TouchEventDelegator.ClickEvent e)
    {
        if (isExitPage || lastEventFrame == Time.Frame || !e.item.selectable) return;
        lastEventFrame = Time.Frame;
        OnSelect(e.item, e.type == EventType.LongPress);
    }

    void FadeIn()
    {
        Show(true);
        content.Alpha = 0;
        StartTransitionFade(false, DefaultTransitionTimespan, 0);
    }
}
