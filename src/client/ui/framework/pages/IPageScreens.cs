using Tessary.Data;
using Tessary.Master;
using Vantrel;

namespace Tessary.UI;

/// <summary>The screens that the page manager leads to. The answers tell whether a screen opened.</summary>
public interface IPageScreens
{
    /// <summary>For kinds that need nothing more.</summary>
    bool Open(UIPageManager.Page page);

    void Close(UIPageManager.Page page);

    bool IsDiamondShown { get; }

    bool OpenDiamond(bool isHome, Action? closed);

    /// <param name="questId">Shown first; 0 for none.</param>
    bool OpenEventDungeon(UIQuestSelectPage.SelectedCallback chosen, int questId);

    bool OpenExchangeShop();

    /// <param name="unitDressId">Shown first; 0 for none.</param>
    bool OpenUnitStoryUnits(UIQuestSelectPage.SelectedCallback chosen, Action? closed, int unitDressId);

    bool OpenUnitStoryQuests(int unitDressId, UIQuestSelectPage.SelectedCallback chosen, Action? closed);

    void OpenHomeMenu(SceneObject template, Action closed);

    /// <param name="answered">Told whether a support was chosen, and which.</param>
    /// <param name="npcId">Non-player characters to choose from; null for none.</param>
    void ChooseSupport(Action<bool, FreindLeadUnitInfo> answered, int[]? npcId);

    /// <param name="answered">Told whether the player departs.</param>
    void ConfirmDeparture(QuestMst quest, Action<bool> answered, SupportUnitInfo[]? supports);

    void HideDeparture();
}
