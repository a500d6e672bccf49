using Tessary.Data;
using Tessary.Master;

namespace Tessary.UI;

/// <summary>Asks with the support page and the departure page.</summary>
sealed class QuestRoad : IQuestRoad
{
    public void ChooseSupport(Action<bool, FreindLeadUnitInfo> answered, int[]? npcId)
    {
        if (UISupportUnitSelectPage.CreateInstance() is { } page)
            page.StartQuery((selected, support) => answered(selected, support?.LeadUnitInfo ?? default), null, npcId);
    }

    public void ConfirmDeparture(QuestMst quest, Action<bool> answered, SupportUnitInfo[]? supports)
    {
        if (QuestDeparturePage.CreateInstance() is { } page)
            page.StartQuery(quest, answered, supports, UIHost.Current.CurrentSceneType == SceneTypes.Home);
    }

    public void HideDeparture()
    {
        if (QuestDeparturePage.Instance != null) QuestDeparturePage.Instance.Show(false);
    }
}
