/*
 * Fills four pages of a unit's details: summary, active skills, own passives and equipment. Each
 * page overrides Fill and gets the same unit, the shares of ability board and equipment, and the
 * passive unit with the final status. The skill pages take an NPC's entries by position from the
 * ability share, and those of other units by the outfit's list of ids.
 */
using Tessary.UI.Calc;
using static Tessary.UI.Calc.UIUnitDressEnhanceParameter;
using ViewMode = Tessary.UI.Unit.UIUnitEquipmentItem.ViewMode;

namespace Tessary.UI.Unit;

/// <summary>Type, values with the equipment's share, resistances and skill cost.</summary>
public sealed class UIUnitDetailDescriptionSummary : UIUnitDetailDescriptionBase
{
    [Authored] UIUnitDetailCharType CharType;
    [Authored] UIUnitDetailStatusPane StatusPane;
    [Authored] UIUnitDetailResistancePane ResistancePane;
    [Authored] UIUnitDetailSkillCostPane SkillCostPane;

    protected override void Fill(UIUnitData unit, UnitDressInfo dress, in UIUnitDressEnhanceParameter ability,
        in UIUnitDressEnhanceParameter equip, UIPassiveUnit passiveUnit)
    {
        // Reads the passive unit's final status, so its calculation must have finished. The
        // equipment's share is passed beside it only to be shown, as the final values already
        // contain it.
        FromPassiveUnit(passiveUnit, out var final);
        CharType.Setup(dress);
        StatusPane.Setup(final.Status, equip.Status);
        ResistancePane.Setup(final.ResistElements, final.ResistBadstatus);

        // What the ability board has taught costs nothing.
        var used = 0;
        // Two magics that cost 3 and 5, the first taught by the board, give 5. A missing list or
        // an id without data adds 0.
        foreach (var id in unit.equippedMagics ?? [])
            if (Find(ability.Magics, id) is null) used += SkillDataHolder.GetData(id, false)?.cost ?? 0;
        foreach (var id in unit.equippedAutoSkills ?? [])
            if (Find(ability.Passives, id) is null) used += PassiveSkillDataHolder.GetData(id, false)?.cost ?? 0;
        SkillCostPane.Setup(unit, used, unit.SkillCostCap, UnitDetail.OnClickSkillCostLimit);
        SkillCostPane.SetActiveSCLimitButton(UnitDetail.CurrentViewMode == UIUnitDetail.ViewMode.Standard);
    }
}

/// <summary>The skills that the outfit has learned, and its special.</summary>
public sealed class UIUnitDetailDescriptionActiveSkill : UIUnitDetailDescriptionBase
{
    [Authored] UIUnitDetailAbilityItem[] abItemPanes = [];

    protected override void Fill(UIUnitData unit, UnitDressInfo dress, in UIUnitDressEnhanceParameter ability,
        in UIUnitDressEnhanceParameter equip, UIPassiveUnit passiveUnit)
    {
        // The outfit's list decides which row a skill has, so one not yet learned leaves its own
        // row without a skill instead of moving the others up.
        var ids = UnitUtil.GetUnitDressActiveSkillIDs(dress.UnitDressID);
        foreach (var (i, row) in abItemPanes.Index())
            row.ShowLearned(unit.isNpc ? At(ability.Skills, i) : LearnedBy(dress, ids.ElementAtOrDefault(i)), false);

        // Behind the end of the list the id is 0, which gives null like level 0 does.
        static Skill? LearnedBy(UnitDressInfo dress, int id) =>
            id != 0 && OwnSkills.LevelOf(dress, id) is > 0 and var level ? new(id, level, id) : null;
    }
}

/// <summary>The passives that are the outfit's own.</summary>
public sealed class UIUnitDetailDescriptionPersonality : UIUnitDetailDescriptionBase
{
    [Authored] UIUnitDetailAbilityItem[] abItemPanes = [];
    [Authored("says that there are none")] Label emptyText;

    protected override void Fill(UIUnitData unit, UnitDressInfo dress, in UIUnitDressEnhanceParameter ability,
        in UIUnitDressEnhanceParameter equip, UIPassiveUnit passiveUnit)
    {
        var ids = UnitUtil.GetUnitDressPassiveSkillIDs(dress.UnitDressID);
        // Find goes by Id, not ActualId, so an enhanced passive stays in the row of the skill it
        // replaced.
        foreach (var (i, row) in abItemPanes.Index())
            row.ShowLearned(
                unit.isNpc ? At(ability.Personals, i) : Find(ability.Personals, ids.ElementAtOrDefault(i)), true);
        // Looks at which rows are active, so it has to follow the loop that fills them.
        emptyText.SetShown(!Array.Exists(abItemPanes, static row => row.Owner.Active));
    }
}

/// <summary>What it wears; a tap leads to changing it.</summary>
public sealed class UIUnitDetailDescriptionEquipment : UIUnitDetailDescriptionBase
{
    [Authored] UIUnitDetailEquipTypes EquipTypes;
    [Authored("from weapon to second accessory")] UIUnitEquipmentItem[] eqItemPanes = [];
    [Authored("between the items' values and what they do")] UIProxyButton ChangeStatsButton;

    /// <summary>
    /// Outlasts a refill: Fill applies it again, so the panes keep the chosen view when another
    /// unit is shown.
    /// </summary>
    ViewMode viewMode;

    public override void Init(int index, UIUnitDetail detail, SwipeCallback swipe)
    {
        base.Init(index, detail, swipe);
        // The callback reads the field at each tap, so one registration is enough to switch back
        // and forth.
        ChangeStatsButton.SetClickCallback(() =>
            SetViewMode(viewMode == ViewMode.Status ? ViewMode.Description : ViewMode.Status));
    }

    protected override void Fill(UIUnitData unit, UnitDressInfo dress, in UIUnitDressEnhanceParameter ability,
        in UIUnitDressEnhanceParameter equip, UIPassiveUnit passiveUnit)
    {
        var items = UIUnitEquipmentItem.ShowPlaces(
            eqItemPanes, dress, dress.equipInfo.EquippedId, true, UnitDetail.OnClickEquipmentItem);
        // Uses the items that ShowPlaces returns, so the places are filled first.
        EquipTypes.Setup(Equipping.Of(dress, dress.equipInfo.EquippedId).Kinds, items);
        SetViewMode(viewMode);
    }

    void SetViewMode(ViewMode mode)
    {
        viewMode = mode;
        foreach (var pane in eqItemPanes) pane.SetViewMode(mode);
    }
}
