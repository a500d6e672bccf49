using Tessary.Constants.Game;
using Tessary.UI.Base;
using Tessary.UI.Data;
using Tessary.Util;
using Vantrel;
using Vantrel.UI;
using static Tessary.UI.Unit.UIUnitSkillAcquireListItem;

namespace Tessary.UI.Unit;

/// <summary>What a unit is learning from arks, and what it has mastered.</summary>
public sealed class UIUnitSkillAcquireListDialog : SkillListDialog<UIUnitSkillAcquireListDialog>
{
    [Authored] UIUnitSkillAcquireList skillAcquireList;

    public void EnterModal(List<UnitLearningSkillData> learningSkills, LayerTypes dispLayer, Action? closeCallback) =>
        Open(dispLayer, closeCallback, () => skillAcquireList.SetUp(learningSkills));
}

public sealed class UIUnitSkillAcquireList : UISortedGrid
{
    protected override List<UISortDialogBase.SortDescriptor> SortDescriptors =>
        UIUnitSkillAcquireSortDialog.DefaultSortDescriptors;

    protected override List<UIFilterDialogBase.FilterDescriptorGroup> FilterGroups =>
        UIUnitSkillAcquireFilterDialog.DefaultFilterDescriptorGroups;

    public void SetUp(List<UnitLearningSkillData> skills)
    {
        SetupSortFilter();
        ShowItems([.. skills.Select(static skill =>
        {
            var rules = SkillLooks.Find(skill.skillId, skill.IsPassive()) ?? new();
            return new Parameter(skill, (SkillRole)rules.SkillMst.SKILL_ROLE,
                skill.IsPassive() ? rules.AutoSkillMst.NEED_AP : rules.SkillMst.NEED_AP);
        })]);
    }

    protected override List<int> SortAndFilter(List<int> orders)
    {
        var rows = Datas.Cast<Parameter>().ToArray();
        return UIUnitSkillAcquireFilterDialog.FilterOrders(
            filterParam, UIUnitSkillAcquireSortDialog.SortOrders(sortParam, orders, rows), rows);
    }
}

public sealed class UIUnitSkillAcquireListItem : UIItemRenderer
{
    public sealed record Parameter(UnitLearningSkillData SkillData, SkillRole SkillRole, int NeedAP);

    static readonly Color masteredColor = new(0.5f, 0.5f, 0.5f);

    [Authored] Label nameText, apText;
    [Authored] UISliceBar apBar;
    [Authored] SceneObject apBarRoot, masterObj;
    [Authored] ChangeSpriteImage skillTypeImage;
    [Authored("its two sprites take turns")] ChangeSpriteImage bgImage;

    public override void SetData(int index, object? data)
    {
        var (skill, role, need) = (Parameter)(UserData = data)!;
        nameText.Text = SkillLooks.Find(skill.skillId, skill.IsPassive())?.ListName ?? skill.name;
        bgImage.SetImageSprite(index % 2);
        skillTypeImage.SetImageSprite(UnitUtil.GetSkillRoleIconId(skill.IsPassive(), role));
        (masterObj.Active, apBarRoot.Active) = (skill.mastered, !skill.mastered);
        apText.Text = Wording.Of(SkillMsg.Points, skill.mastered ? need : skill.curAP, need);
        apText.Color = skill.mastered ? masteredColor : Color.White;
        apBar.fillAmount = (float)skill.curAP / Math.Max(need, 1);
    }
}

/// <summary>By progress, and by role with the passives as one more.</summary>
public sealed class UIUnitSkillAcquireFilterDialog : UIFilterDialogBase
{
    const int StateCount = 2, KindCount = 4;

    public static List<FilterDescriptorGroup> DefaultFilterDescriptorGroups => GroupsOf([]);

    public static List<int> FilterOrders(FilterParameter filterParam, List<int> inOrders, Parameter[] inDataArray) =>
        Filter(GroupsOf(inDataArray), filterParam, inOrders)!;

    static List<FilterDescriptorGroup> GroupsOf(Parameter[] rows) => MakeFilterDescriptorGroups(2,
        [UIUnitSkillFilterDialog.Labels(StateCount), UIUnitSkillFilterDialog.Labels(KindCount)],
        [
            (i, pattern) => !pattern[rows[i].SkillData.mastered ? 0 : 1],
            (i, pattern) => !pattern.ElementAtOrDefault(
                UnitUtil.GetSkillRoleIconId(rows[i].SkillData.IsPassive(), rows[i].SkillRole) - 1),
        ]);
}
