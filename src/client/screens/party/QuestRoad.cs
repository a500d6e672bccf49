using Tessary.Master;

namespace Tessary.UI;

/// <summary>Asks with the support page and the departure page.</summary>
sealed class QuestRoad : IQuestRoad
{
    UIQuestSelectPage? questList;
    SceneObject? backdrop;

    /// <summary>For a scene that has its own list of quests, and a picture behind its pages, while it lives.</summary>
    public void SetOrigin(UIQuestSelectPage? questList, SceneObject? backdrop)
    {
        this.questList = questList;
        this.backdrop = backdrop;
    }

    public void ChooseSupport(Action<bool, FreindLeadUnitInfo> answered, int[]? npcId)
    {
        if (UISupportUnitSelectPage.CreateInstance() is not { } page) return;
        page.SetQuestSelectPage(questList, backdrop);
        page.StartQuery((selected, support) => answered(selected, support?.LeadUnitInfo ?? default), null, npcId);
    }

    public void ConfirmDeparture(QuestMst quest, Action<Departure> answered, SupportUnitInfo[]? supports)
    {
        if (QuestDeparturePage.CreateInstance() is not { } page) return;
        page.SetQuestSelectPage(questList, backdrop);
        page.StartQuery(quest, answered, supports);
    }

    public void HideDeparture() => QuestDeparturePage.Instance.IfExists?.Show(false);
}
