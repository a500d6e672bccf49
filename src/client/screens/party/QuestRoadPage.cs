namespace Tessary.UI;

/// <summary>
/// Base of the pages on the way to a quest. They lie over the scene, with the header above and the back button.
/// </summary>
public abstract class QuestRoadPage<T> : UISingletonPageBase<T> where T : QuestRoadPage<T>
{
    [Authored("fades in and out")] CanvasGroup content;

    UIQuestSelectPage? questSelectPage;
    SceneObject? bgUI;

    /// <param name="questSelectPage">The list that the player came from; null for another way.</param>
    /// <param name="bgUIobj">Lies behind the page, which switches it on when it shows.</param>
    public void SetQuestSelectPage(UIQuestSelectPage? questSelectPage, SceneObject? bgUIobj)
    {
        this.questSelectPage = questSelectPage;
        bgUI = bgUIobj;
        if (Owner.Active) ClearStage();
    }

    public override void Show(bool show)
    {
        if (show == Owner.Active) return;
        base.Show(show);
        if (!show) return;
        ClearStage();
        SetupTransitionFade([content], null);
        StartTransitionFade(false);
    }

    protected override void OnInit()
    {
        this.BindTexts();
    }

    protected void Open(string title, bool withFooter = false)
    {
        Show(true);
        UIPageManager.Instance.AddPage(this, new PageContext
        {
            showTitle = PageContext.ShowMode.Show,
            title = title,
            showBackButton = PageContext.ShowMode.Show,
            showHeader = PageContext.ShowMode.Show,
            showFooter = withFooter ? PageContext.ShowMode.Show : PageContext.ShowMode.Hide,
            // Arks cost souls, and the header tells how many there are.
            showHideGroup = PageContext.ShowMode.Show,
        });
    }

    void ClearStage()
    {
        bgUI.IfExists?.Active = true;
        if (questSelectPage == null) return;
        questSelectPage.HideNonMapTitle();
        questSelectPage.Show(false);
    }
}
