using Tessary.UI.Unit;

namespace Tessary.UI;

/// <summary>Opens the details of a party's unit or ark, with as much as the player may do to it there.</summary>
static class PartyDetails
{
    /// <param name="isAtHome">Only home has the pages on which units and arks grow.</param>
    public static void Show(UIUnitData? unit, bool isAtHome, bool isForced = false)
    {
        if (unit is null or { empty: true } || UIUnitDetail.CreateInstance() is not { } page) return;
        page.EnterModal(unit, unit.isSupport || unit.isNpc ? UIUnitDetail.ViewMode.SupportFriend
            : isForced ? UIUnitDetail.ViewMode.ForceJoinQuestDeparture
            : isAtHome ? UIUnitDetail.ViewMode.Standard : UIUnitDetail.ViewMode.ForQuestDeparture);
    }

    public static void Show(UIArkData? ark, bool isAtHome)
    {
        if (ark is not { empty: false } || UIArkDetail.CreateInstance() is not { } page) return;
        var mode = ark.isSupport || ark.isNpc ? UIArkDetail.ViewMode.SupportFriend
            : isAtHome ? UIArkDetail.ViewMode.Standard
            : UIArkDetail.ViewMode.ForQuestDeparture;
        page.EnterModal(ark, mode, false, null);
    }

    /// <summary>Another player's unit or a character, with its ark.</summary>
    public static DeckSlot SlotOf(int place, FreindLeadUnitInfo lead, bool isNpc) => new(place,
        UnitDataHolder.GetSupportUnitData(lead.FriendID, isNpc, ref lead),
        lead.ArkID == 0 ? null : ArkDataHolder.GetSupportArkData(lead.FriendID, lead.ArkID, lead.ArkLV));
}
