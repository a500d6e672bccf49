/*
 * Lists the skills a unit is learning or has mastered, with the progress of each. The dialog hands
 * the learning records to the grid, which joins each to its role and needed points from the skill
 * tables in a Parameter. Sorting, filtering and the list item all work on that record.
 */
using static Tessary.UI.Unit.UIUnitSkillAcquireListItem;

namespace Tessary.UI.Unit;

/// <summary>What a unit is learning from arks, and what it has mastered.</summary>
public sealed class UIUnitSkillAcquireListDialog : SkillListDialog<UIUnitSkillAcquireListDialog>
{
    [Authored] UIUnitSkillAcquireList skillAcquireList;

    public void EnterModal(List<UnitLearningSkillData> learningSkills, LayerTypes dispLayer, Action? closeCallback) =>
        Open(dispLayer, closeCallback, () => skillAcquireList.SetUp(learningSkills));
}

public sealed class UIUnitSkillAcquireList : UISortedGrid<Parameter>
{
    protected override SortFactors<Parameter> Factors => UIUnitSkillAcquireSortDialog.Factors;

    protected override FilterGroups<Parameter> Groups => UIUnitSkillAcquireFilterDialog.Groups;

    public void SetUp(List<UnitLearningSkillData> skills)
    {
        InitSortFilterDialogParameter();
        ShowItems([.. skills.Select(static skill =>
        {
            // A skill missing from the tables gets a blank record, so its row is still listed;
            // SetData then falls back to the name in the learning data.
            var rules = SkillLooks.Find(skill.skillId, skill.IsPassive()) ?? new();
            return new Parameter(skill, (SkillRole)rules.SkillMst.SKILL_ROLE,
                skill.IsPassive() ? rules.AutoSkillMst.NEED_AP : rules.SkillMst.NEED_AP);
        })]);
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
        UserData = data;
        var (skill, role, need) = (Parameter)data!;
        nameText.Text = SkillLooks.Find(skill.skillId, skill.IsPassive())?.ListName ?? skill.name;
        // The remainder is 0, 1, 0, 1 down the list, so neighbouring rows differ in background.
        bgImage.SetImageSprite(index % 2);
        skillTypeImage.SetImageSprite(UnitUtil.GetSkillRoleIconId(skill.IsPassive(), role));
        masterObj.Active = skill.mastered;
        apBarRoot.Active = !skill.mastered;
        // A mastered skill shows the needed points twice, whatever curAP holds: with a need of 120
        // it gives 120 and 120, while one at 30 gives 30 and 120.
        apText.Text = Wording.Of(SkillMsg.Points, skill.mastered ? need : skill.curAP, need);
        apText.Color = skill.mastered ? masteredColor : Color.White;
        // The cast keeps the fraction, so 30 of 120 fills 0.25 of the bar; Math.Max avoids a
        // division by zero for a skill that needs no points.
        apBar.fillAmount = (float)skill.curAP / Math.Max(need, 1);
    }
}
