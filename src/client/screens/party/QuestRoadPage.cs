using Tessary.UI.Common;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>
/// Base of the pages on the way to a quest. They lie over the scene, with the header above and the back button.
/// </summary>
public abstract class QuestRoadPage<T> : UISingletonPageBase<T> where T : QuestRoadPage<T>
{
    [Authored("fades in and out")] CanvasGroup content;

    protected override void OnInit()
    {
        foreach (var texts in Owner.GetAllBelow<UIMsgTextBinder>(includeInactive: true)) texts.Reset();
    }

    protected void Open(string title)
    {
        Show(true);
        UIPageManager.Instance.AddPage(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Show,
            title = title,
            showBackButton = PageContext.ShowMode.Show,
            showHeader = PageContext.ShowMode.Show,
            showFooter = PageContext.ShowMode.Hide,
        });
    }

    public override void Show(bool show)
    {
        if (show == Owner.Active) return;
        base.Show(show);
        if (!show) return;
        SetupTransitionFade([content], null);
        StartTransitionFade(false, DefaultTransitionTimespan, 0);
    }
}
