using Tessary.Constants.Game;
using Tessary.Data;
using Tessary.UI.Base;
using Tessary.Util;
using Vantrel;
using Vantrel.Animation;
using Vantrel.UI;

namespace Tessary.UI.Home;

/// <summary>The buttons over the square. They make way for pages, and the square gets dark behind those.</summary>
public sealed class UIHomeTop : Component
{
    const float FadeTime = 0.25f, VeilAlpha = 0.62f;

    [Authored] CanvasGroup group;
    [Authored("between the square and the pages")] Image veil;
    [Authored("off on adventure")] UIProxyButton questButton;
    [Authored] UIHomeIconMenu presents;
    [Authored("the latest news")] UIProxyButton headline;
    [Authored] Label headlineText;
    [Authored("in the scene, off")] UIQuestSelectPage quests;

    Tween? fade;
    int presentCount;

    public bool IsBusy => fade is { IsOver: false };

    /// <param name="openPresents">Leaves for the present box.</param>
    public void Setup(Action openPresents)
    {
        foreach (var texts in Owner.GetAllBelow<UIMsgTextBinder>(includeInactive: true)) texts.Reset();
        questButton.SetClickCallback(OpenQuests);
        presents.Setup(UiMsgUtil.GetUiMsg(HomeMsg.Presents), openPresents, presentCount = NewPresents);
        headline.SetClickCallback(HomeNews.Open);
        headline.Owner.Active = HomeNews.Latest is not null;
        headlineText.Text = HomeNews.Latest?.Title ?? "";
    }

    public void Show(bool show)
    {
        fade?.Kill();
        group.Interactable = group.BlocksRaycasts = show;
        fade = group.FadeTo(show ? 1 : 0, FadeTime);
        veil.FadeTo(show ? 0 : VeilAlpha, FadeTime);
    }

    protected override void OnUpdate()
    {
        if (presentCount != NewPresents) presents.SetNotice(presentCount = NewPresents);
    }

    static int NewPresents => DataManager.Instance.OpeCycleHomeUpdate.NoReadMailCnt;

    void OpenQuests()
    {
        quests.EnterModalStandAlone(0, OpenQuestIds(), UIPageManager.Instance.ShowSupport);
        // It has no page of its own there; the home comes back when another one than it closes.
        UIPageManager.Instance.SetActivePage(UIPageManager.Page.Other);
    }

    /// <summary>What the player may go on, the newest on top.</summary>
    static IEnumerable<int> OpenQuestIds()
    {
        var texts = MasterUtil.GetQuestMstAccessor();
        return MasterUtil.GetQuestMstList()
            .Where(quest => quest.QUEST_CATEGORY != (int)QuestCategory.QuestCategoryUnit
                && DataManager.Instance.IsSwitch(quest.SWITCH_NEEDValue(texts), true))
            .OrderByDescending(static quest => quest.QUEST_ID).Select(static quest => quest.QUEST_ID);
    }
}
