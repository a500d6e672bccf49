/*
 * Answers the page system's calls for screens. Some open a dialog or page and pass the player's
 * answer on through a callback. The others end in NotHereYet, which shows a notice and returns
 * false, so the caller can tell that nothing opened.
 */
using Tessary.Data;
using Tessary.Master;
using Tessary.UI.Home;
using Tessary.Util;
using Vantrel;

namespace Tessary.UI;

/// <summary>The screens that there are. Each subsystem adds its own here.</summary>
sealed class PageScreens : IPageScreens
{
    public bool IsDiamondShown => false;

    public bool Open(UIPageManager.Page page) => NotHereYet();

    /// <summary>
    /// Nothing to undo, as Open shows no page.
    /// </summary>
    public void Close(UIPageManager.Page page) { }

    public bool OpenDiamond(bool isHome, Action? closed) => NotHereYet();

    public bool OpenEventDungeon(UIQuestSelectPage.SelectedCallback chosen, int questId) => NotHereYet();

    public bool OpenExchangeShop() => NotHereYet();

    public bool OpenUnitStoryUnits(UIQuestSelectPage.SelectedCallback chosen, Action? closed, int unitDressId) =>
        NotHereYet();

    public bool OpenUnitStoryQuests(int unitDressId, UIQuestSelectPage.SelectedCallback chosen, Action? closed) =>
        NotHereYet();

    public void OpenHomeMenu(SceneObject template, Action closed) =>
        UIHomeMenuDialog.CreateInstance(template).EnterModal(LayerTypes.High, closed);

    public void ChooseSupport(Action<bool, FreindLeadUnitInfo> answered, int[]? npcId)
    {
        // The support may be null in the page's answer; the caller then gets a default
        // FreindLeadUnitInfo beside the selected flag.
        if (UISupportUnitSelectPage.CreateInstance() is { } page)
            page.StartQuery((selected, support) => answered(selected, support?.LeadUnitInfo ?? default), null, npcId);
    }

    public void ConfirmDeparture(QuestMst quest, Action<bool> answered, SupportUnitInfo[]? supports)
    {
        if (QuestDeparturePage.CreateInstance() is { } page) page.StartQuery(quest, answered, supports, true);
    }

    public void HideDeparture()
    {
        // The pattern tests the bare reference, while != can use an operator that the page's type
        // defines, so the second test isn't a mere repeat.
        if (QuestDeparturePage.Instance is { } page && page != null) page.Show(false);
    }

    /// <summary>Tells the player so, rather than doing nothing.</summary>
    static bool NotHereYet()
    {
        // False is returned even when there is no place to show the notice.
        if (CommonUIManager.Instance.NotificationMessage is { } messages)
            messages.RegisiterMessage(UiMsgUtil.GetUiMsg(HomeMsg.NotHereYet), null, null,
                UINotificationMessage.Point.Center, null);
        return false;
    }
}
