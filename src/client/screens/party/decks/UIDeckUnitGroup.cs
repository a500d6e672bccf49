/*
 * Draws one deck place from its DeckSlot. Show sets the role, unit and ark, while the event bonus
 * and the battle values arrive through ShowBonus and ShowStatus. UIDeckParty may call ShowStatus
 * some frames after Show, once its passives are worked out, so the value labels keep their old
 * numbers until then.
 */
using Tessary.UI.EventDungeon;

namespace Tessary.UI;

/// <summary>A place of a deck as a card: the unit, what it goes into battle with, and its ark.</summary>
public sealed class UIDeckUnitGroup : Component
{
    [Authored] public UIProxyButton unitButton;
    [Authored] public UIProxyButton arkButton;
    [Authored] UnitFigure figure;
    [Authored("all that belongs to a unit")] SceneObject[] unitParts = [];
    [Authored("invites to fill the place")] SceneObject plus;
    [Authored] Label role;
    [Authored] Label nameText;
    [Authored] Label level;
    [Authored("HP, MP, strength, defence, intelligence, mind")] Label[] values = [];
    [Authored] Image arkIcon;
    [Authored] Label arkLevel;
    [Authored] SceneObject arkPlus;
    [Authored] UIEventBonusParam unitBonus, arkBonus;

    (int Dress, int Character) shown;

    /// <param name="roleMsg">A text's number; 0 for a place like any other.</param>
    public void Show(DeckSlot slot, int roleMsg, bool isReadOnly)
    {
        role.Owner.Parent!.Active = roleMsg != 0;
        if (roleMsg != 0) role.Text = Wording.Of(roleMsg);
        foreach (var part in unitParts) part.Active = !slot.IsEmptyUnit;
        plus.Active = slot.IsEmptyUnit && !isReadOnly;
        if (!slot.IsEmptyUnit) ShowUnit(slot.UnitData!, slot.IsOwn);
        // An ark is invited only where the player's own unit already stands and the deck may be
        // edited.
        arkPlus.Active = slot.IsEmptyArk && !slot.IsEmptyUnit && slot.IsOwn && !isReadOnly;
        arkIcon.Owner.Active = arkLevel.Owner.Active = !slot.IsEmptyArk;
        // The texts and picture of an earlier ark stay as they were; the line above has hidden
        // them.
        if (slot.IsEmptyArk) return;
        arkLevel.Text = Wording.Of(QuestMsg.Level, slot.ArkData!.lv);
        UIPageManager.Instance.LoadIcon(IconCollectionType.ark, slot.ArkData.serialNum, 0, arkIcon.Expect());
    }

    /// <param name="eventId">0 outside limited events.</param>
    public void ShowBonus(DeckSlot slot, int eventId)
    {
        unitBonus.SetEventBonusParamByUnit(eventId, slot.IsEmptyUnit ? 0 : slot.UnitData!.nowDressID);
        arkBonus.SetEventBonusParamByArk(eventId, slot.IsEmptyArk ? 0 : slot.ArkData!.arkMstId);
    }

    public void ShowStatus(in StatusParam status)
    {
        ReadOnlySpan<int> numbers = [status.Hp, status.Mp, status.Atk, status.Def, status.Matk, status.Mdef];
        // The labels must be authored in the order of numbers, and there may be at most six, or
        // the index runs past the end.
        for (var i = 0; i < values.Length; i++) values[i].Text = $"{numbers[i]}";
    }

    void ShowUnit(UIUnitData unit, bool isOwn)
    {
        var dress = MasterUtil.GetUnitDressMst(unit.nowDressID);
        nameText.Text = unit.isNpc ? unit.name : dress.NAME_SHORTValue() ?? "";
        level.Text = Wording.Of(QuestMsg.Level, unit.GetNowDressInfo().Lv);
        var own = DataManager.Instance.UserUnit.PublicInfo.UnitInfoList;
        // The character index comes from the player's own unit list; anyone else's unit is drawn
        // with 0.
        var look = (unit.nowDressID, isOwn ? own.GetValueOrDefault(unit.id).CharacterIdx : 0);
        // A refresh of the deck comes through here for each filled place, so the figure is left
        // alone if dress and character are the same. One that isn't ready is asked for again.
        if (shown == look && figure.IsReady) return;
        shown = look;
        figure.Show(shown.Dress, shown.Character);
    }
}
