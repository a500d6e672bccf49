using Tessary.Connect;
using Tessary.Constants.Game;
using Tessary.Data;
using Tessary.Master;
using Tessary.UI.Base;
using Tessary.UI.Data;
using Tessary.Util;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>Shows the party once more before it leaves, and what the journey costs.</summary>
public sealed class QuestDeparturePage : QuestRoadPage<QuestDeparturePage>
{
    [Authored] Label questName;
    [Authored] Label place;
    [Authored] Label explain;
    [Authored("by the slots of the party, the support last")] UIPartyPlace[] places = [];
    [Authored("souls that the party's arks take")] Label soulCost;
    [Authored] UIProxyButton departButton;

    Action<bool> departureCallback;
    int blueCost, redCost;

    /// <param name="departureCallback">False when the player turns back.</param>
    /// <param name="isHome">The quest was chosen at home.</param>
    public void StartQuery(QuestMst questMst, Action<bool> departureCallback, SupportUnitInfo[]? supportUnitInfos,
        bool isHome)
    {
        Init();
        this.departureCallback = departureCallback;
        var quests = MasterUtil.GetQuestMstAccessor();
        questName.Text = questMst.NAMEValue(quests) ?? "";
        place.Text = MasterUtil.GetDungeonMst(questMst.DUNGEON_ID).NAMEValue(MasterUtil.GetDungeonMstAccessor()) ?? "";
        explain.Text = MasterUtil.GetQuestExplainMst(questMst.QUEST_ID)
            .EXPLAIN_SHORTValue(MasterUtil.GetQuestExplainMstAccessor()) ?? "";
        ShowParty(supportUnitInfos ?? []);
        Open(UiMsgUtil.GetUiMsg(QuestMsg.Departure));
    }

    public override void HideByBackButton(PageContext context)
    {
        base.HideByBackButton(context);
        departureCallback(false);
    }

    protected override void OnInit()
    {
        base.OnInit();
        departButton.SetClickCallback(PressDepart);
    }

    void ShowParty(SupportUnitInfo[] supports)
    {
        var store = DataManager.Instance;
        var party = store.DeckToPartyInfo(store.UserActualInfo.DeckNo, out _, out _, UIDeckData.DeckType.Quest);
        (blueCost, redCost) = (0, 0);
        for (var slot = 0; slot < places.Length; slot++)
        {
            if (Array.FindIndex(supports, support => support.Index == slot) is >= 0 and var index)
                places[slot].Show(supports[index].LeadUnitInfo.UnitDressID, 0,
                    supports[index].LeadUnitInfo.UnitDressLV);
            else if (party.TryGetValue(slot, out var unit)) places[slot].Show(unit);
            else places[slot].Clear();
        }
        foreach (var unit in party.Values)
        {
            if (!ArkUtil.TryGetQuestSoulCost(unit.ArkID, unit.ArkLv, out var type, out var souls)) continue;
            if (type == (int)SoulType.SoulTypeBlue) blueCost += souls;
            else redCost += souls;
        }
        soulCost.Owner.Active = blueCost + redCost > 0;
        soulCost.Text = string.Format(UiMsgUtil.GetUiMsg(QuestMsg.SoulCost), blueCost, redCost);
    }

    /// <summary>Souls that are lacking can be bought with crystals.</summary>
    void PressDepart()
    {
        // The cover may come up already.
        if (IsTransitionBusy() || CommonUIManager.Instance.IsFadeActive()) return;
        QuestRequest.IsUseCrystal = false;
        CommonUIManager.Instance.OpenBuySoulByCrystalWindow(blueCost, redCost, Depart, usesCrystal =>
        {
            QuestRequest.IsUseCrystal = usesCrystal;
            if (usesCrystal) Depart();
        }, null);
    }

    void Depart() => departureCallback(true);
}
