/*
 * Fills the tabs of a unit's status window from its status and the master tables. Setup of each
 * sheet clears the lists, adds the rows and then calls Finish, in that order. Show switches a
 * sheet on or off and sets where its fade begins, which OnUpdate carries on from there. GetHeight
 * measures only the rows that are shown, so it belongs after Setup. The equipment and the passive
 * sheet share ExplainPassive for their texts.
 */
using Tessary.Master;
using static Tessary.Battle.UI.BtlMenuComponent;

namespace Tessary.Battle.UI;

/// <summary>A tab of the status window: titles and lists, one below the other.</summary>
public abstract class BtlMenuSheet : Component
{
    const float FadeTime = 0.3f;

    [Authored] CanvasGroup canvasGroup;

    public abstract void Setup(BattleUnit unit);

    public float GetHeight() => Owner.Rect.FitToRows();

    public void Show(bool show, bool noAnim)
    {
        Owner.Active = show;
        // Without animation the sheet is opaque at once; otherwise it starts at 0 and OnUpdate
        // raises it. Hiding gives 0 too, whatever noAnim says.
        canvasGroup.Alpha = show && noAnim ? 1 : 0;
    }

    protected static string? ExplainPassive(int passiveID)
    {
        var row = MasterUtil.GetPassiveSkillMst(passiveID);
        var table = MasterUtil.GetPassiveSkillMstAccessor();
        return UiMsgUtil.GetSubstitutProcessExplain(UiMsgUtil.ProcessType.PassiveSkill, row.PROCESS_EXPLAINValue(table),
            row.PROCESS_EXPLAIN_QUOTEValue(table), row.PROCESS_INFOValue(table));
    }

    protected override void OnUpdate()
    {
        // A Delta of 0.03 adds 0.1, so about ten such frames finish the fade. Min ends it at
        // exactly 1, after which nothing is written any more.
        if (canvasGroup.Alpha < 1) canvasGroup.Alpha = Math.Min(canvasGroup.Alpha + Time.Delta / FadeTime, 1);
    }
}

public sealed class BtlMenuStatSheet : BtlMenuSheet
{
    [Authored] BtlDescriptionList abnormalGroup, buffGroup, debuffGroup;

    public override void Setup(BattleUnit unit)
    {
        BtlDescriptionList[] groups = [abnormalGroup, buffGroup, debuffGroup];
        foreach (var group in groups) group.Clear();
        abnormalGroup.AddBadStatuses(unit);
        buffGroup.AddBuffs(unit, debuffs: false);
        debuffGroup.AddBuffs(unit, debuffs: true);
        foreach (var group in groups) group.Finish();
    }
}

public sealed class BtlMenuEquipSheet : BtlMenuSheet
{
    const int NoEquipmentMessage = 60033252;

    [Authored("with its title")] UIRect arkGroup;
    [Authored] BtlSettingLabel arkLabel;
    [Authored] BtlDescriptionList equips;

    public override void Setup(BattleUnit unit)
    {
        SetArk(unit.Status.logUnit.arkID, unit.Status.logUnit.arkLv);
        equips.Clear();
        var worn = unit.Status.EquipId;
        var table = MasterUtil.GetItemEquipMstAccessor();
        // The order here is the order of the rows. A unit without an accessory array counts as one
        // with no accessories.
        foreach (var id in (int[])[worn.Weapon, worn.Armor, .. worn.Accessories ?? []])
        {
            // 0 marks an empty slot, which gets neither a row nor a lookup.
            if (id == 0) continue;
            var item = MasterUtil.GetItemEquipMst(id);
            // The column holds text: "12" leads to the explanation of passive 12, while "0" or
            // anything that is no number leaves the row without one.
            var text = int.TryParse(item.PASSIVE_SKILL_INFOValue(table), out var passive) && passive != 0
                ? ExplainPassive(passive)
                : null;
            if (equips.Add(item.NAMEValue(table), ColorIndex.Up, text) is BtlSettingEquipment row)
                row.SetItemIcon((EquipType)item.EQUIP_TYPE, item.ICON_AB_ID, item.SERIAL_NUM);
        }
        equips.Finish(NoEquipmentMessage);
    }

    void SetArk(int arkId, int level)
    {
        // An ark with an id but level 0 is hidden like no ark at all, title included. The return
        // below then keeps such values away from the lookups.
        arkGroup.SetShown(arkId != 0 && level >= 1);
        if (!arkGroup.Owner.Active) return;
        var name = MasterUtil.GetArkMst(arkId).NAMEValue();
        var row = MasterUtil.GetArkLvMst(arkId, level);
        var table = MasterUtil.GetArkLvMstAccessor();
        arkLabel.SetLabel($"{name} <size=-2>Lv</size>{level}", ColorIndex.Up);
        arkLabel.SetDescription(UiMsgUtil.GetSubstitutProcessExplain(UiMsgUtil.ProcessType.PassiveSkill,
            row.PROCESS_EXPLAINValue(table), row.PROCESS_EXPLAIN_QUOTEValue(table), row.PROCESS_INFOValue(table)));
        arkGroup.FitToRows();
    }
}

/// <summary>Those of the unit's personality come first.</summary>
public sealed class BtlMenuPassiveSheet : BtlMenuSheet
{
    [Authored] BtlDescriptionList passiveGroup;

    public override void Setup(BattleUnit unit)
    {
        passiveGroup.Clear();
        // True sorts above false, and the sort is stable, so within both halves the passives keep
        // the order of PassiveLevels.
        var passives = unit.Status.PassiveLevels.OrderByDescending(static passive => IsPersonality(passive.Value));
        foreach (var (id, level) in passives)
            passiveGroup.Add(MasterUtil.GetPassiveSkillMst(id).NAMEValue(),
                ColorIndex.Up,
                ExplainPassive(id)).SetIconImageSprite(IsPersonality(level) ? 0 : 1);
        passiveGroup.Finish();
    }

    static bool IsPersonality(int level)
    {
        // The value packs a flag together with the level; only the flag is wanted here, for the
        // order and the icon.
        UnitUtil.DecodePassiveLevel(level, out var isPersonality);
        return isPersonality;
    }
}
