/*
 * Shows one support candidate in a list: SetData takes a Parameter, fills texts and icons from its
 * lead unit, and wires two buttons to the details. The Parameter stays in UserData, where the page
 * that owns the list reads it back on a tap.
 */
namespace Tessary.UI;

/// <summary>Another player, or a non-player character, who could support a quest.</summary>
public sealed class UISupportUnitPane : UIItemRenderer
{
    public sealed class Parameter(FreindLeadUnitInfo leadUnitInfo, bool isFriend, bool isNpc = false)
    {
        public FreindLeadUnitInfo LeadUnitInfo { get; } = leadUnitInfo;
        public bool IsFriend { get; } = isFriend;
        public bool IsNpc { get; } = isNpc;
    }

    [Authored] Image portrait;
    [Authored] Label unitName;
    [Authored] Label level;
    [Authored] PlainText player;
    [Authored] PlainText intro;
    [Authored] SceneObject friendMark;
    [Authored("shows the unit's details")] UIProxyButton unitButton;
    [Authored("shows the ark's")] UIProxyButton arkButton;
    [Authored] Image arkIcon;

    public override void SetData(int index, object? data)
    {
        UserData = data;
        if (data is not Parameter { LeadUnitInfo: var lead } support) return;
        UIPageManager.Instance.LoadIcon(CmnItemType.CmnItemTypeUnitDress, lead.UnitDressID, portrait.Expect());
        unitName.Text = MasterUtil.GetUnitDressMst(lead.UnitDressID).NAME_FULLValue() ?? "";
        level.Text = Wording.Of(QuestMsg.Level, lead.UnitDressLV);
        // A character shows the bare name, while a player's name is combined with the team level.
        player.Text = support.IsNpc
            ? lead.HandleName
            : Wording.Of(QuestMsg.PlayerRank, lead.HandleName, lead.TeamLv);
        intro.Text = lead.IntroMsg;
        friendMark.Active = support.IsFriend;
        // Slot runs at the click, not while the list fills, so drawing a row builds no detail
        // data.
        unitButton.SetClickCallback(() => PartyDetails.Show(Slot().UnitData, false));
        arkButton.SetClickCallback(() => PartyDetails.Show(Slot().ArkData, false));
        // ArkID 0 means no ark: the button hides and no icon is loaded.
        arkButton.Owner.Active = lead.ArkID != 0;
        if (lead.ArkID != 0) UIPageManager.Instance.LoadIcon(CmnItemType.CmnItemTypeArk, lead.ArkID, arkIcon.Expect());

        DeckSlot Slot() => PartyDetails.SlotOf(UIDeckParty.SupportPlace, lead, support.IsNpc);
    }
}
