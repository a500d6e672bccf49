/*
 * Shows skills with their descriptions in windows that change nothing. UIUnitSkillSetList turns a
 * unit's records, or the skills of an ark, into rows, and UIUnitSkillSetListItem shows the parts
 * that belong to the kind of row. Each dialog passes Open an action that builds the rows; the base
 * keeps it and runs it in OnPopupFinish, so the list is still unfilled while the window opens.
 */
using static Tessary.UI.Unit.UIUnitSkillSetListItem;

namespace Tessary.UI.Unit;

/// <summary>Skills with their descriptions, only to be read.</summary>
public sealed class UIUnitSkillSetList : UIItemGrid
{
    /// <summary>A skill that an ark teaches.</summary>
    /// <param name="IsLock">It doesn't yet.</param>
    public record struct ListParam(int Id, bool IsLock, bool IsPassive);

    /// <summary>
    /// Each kind has a heading and at least one row below it. Two magics and no passives make five
    /// rows: MagicLabel, two ListItem, SkillLabel and SkillEmpty.
    /// </summary>
    public void SetUp(List<UIUnitSkillItem.Parameter> magicSkills, List<UIUnitSkillItem.Parameter> autoSkills) =>
        ShowRows(
        [
            new(DispType.MagicLabel), .. RowsOf(magicSkills).DefaultIfEmpty(new(DispType.MagicEmpty)),
            new(DispType.SkillLabel), .. RowsOf(autoSkills).DefaultIfEmpty(new(DispType.SkillEmpty)),
        ]);

    /// <summary>
    /// Has no headings and no row for an empty list. Ids without data are skipped, so the result
    /// can be shorter than the input.
    /// </summary>
    public void SetUp(List<ListParam> listParams) => ShowRows(
    [
        .. from param in listParams
           let skill = SkillLooks.Find(param.Id, param.IsPassive)
           where skill is not null
           select new Parameter(DispType.ListItem, skill, skill.cost, param.IsLock),
    ]);

    /// <summary>
    /// Takes the cost from the record and not from the skill, so a granted skill shows 0 here too.
    /// </summary>
    static IEnumerable<Parameter> RowsOf(List<UIUnitSkillItem.Parameter> skills) =>
        skills.Select(static skill => new Parameter(DispType.ListItem, skill.SkillData, skill.SkillCost));

    void ShowRows(Parameter[] rows)
    {
        Init();
        CreateItems([.. rows]);
        LayoutItems();
    }
}

public sealed class UIUnitSkillSetListItem : UIItemRenderer
{
    /// <summary>
    /// In SkillLabel and SkillEmpty the word stands for passives, as the text for SkillEmpty shows.
    /// </summary>
    public enum DispType { SkillLabel = 0, MagicLabel = 1, SkillEmpty = 2, MagicEmpty = 3, ListItem = 4 }

    /// <summary>
    /// SkillData must be given for a ListItem and left null for the others, because the item
    /// decides by it whether to show the skill part.
    /// </summary>
    public sealed record Parameter(DispType DispType, UISkillData? SkillData = null, int Cost = 0, bool IsLock = false);

    [Authored] SceneObject skillLabel, magicLabel, listItem, lockImage;
    [Authored] Label nameText, descText, costText, emptyText;
    [Authored] UIUnitSkillIcon skillIcon;
    [Authored("second sprite for a passive")] ChangeSpriteImage bgImage;

    public override void Create() => this.BindTexts();

    public override void SetData(int index, object? data)
    {
        UserData = data;
        var row = (Parameter)data!;
        skillLabel.Active = row.DispType == DispType.SkillLabel;
        magicLabel.Active = row.DispType == DispType.MagicLabel;
        // Null for headings and skills, which have no text of this kind.
        emptyText.ShowText(row.DispType switch
        {
            DispType.SkillEmpty => Wording.Of(SkillMsg.NoPassiveSet),
            DispType.MagicEmpty => Wording.Of(SkillMsg.NoMagicSet),
            _ => null,
        });
        listItem.Active = row.SkillData is not null;
        if (row.SkillData is { } skill) ApplyShapeListitem(row, skill);
    }

    void ApplyShapeListitem(Parameter row, UISkillData skill)
    {
        skillIcon.Setup(skill, false);
        nameText.Text = skill.ListName;
        descText.Text = skill.Description;
        lockImage.Active = row.IsLock;
        costText.ShowNumber(row.Cost);
        bgImage.SetImageSprite(skill.isAutoSkill ? 1 : 0);
    }
}

/// <summary>A window around a list, which is filled once the window stands.</summary>
public abstract class SkillListDialog<T> : UICommonWindow where T : SkillListDialog<T>
{
    Action? fill, closeCallback;

    /// <summary>
    /// T is the dialog class itself, so callers get their own type back and can call its
    /// EnterModal. The template must carry that component.
    /// </summary>
    public static T CreateInstance(SceneObject template) => template.Copy().Get<T>()!;

    protected void Open(LayerTypes dispLayer, Action? closeCallback, Action fill)
    {
        this.closeCallback = closeCallback;
        // Stored before the window starts, since OnPopupFinish reads it.
        this.fill = fill;
        this.BindTexts();
        StartModal(null, dispLayer, true);
    }

    protected override void OnPopupFinish() => fill?.Invoke();

    /// <summary>
    /// Called as the closing starts, so the window may still be visible then.
    /// </summary>
    protected override void OnCloseStart() => closeCallback?.Invoke();
}

/// <summary>What a unit has set.</summary>
public sealed class UIUnitSkillSetlListDialog : SkillListDialog<UIUnitSkillSetlListDialog>
{
    [Authored] UIUnitSkillSetList skillList;
    [Authored] Label skillCostText;

    /// <param name="passiveCostCap">Null for a unit whose cap isn't known.</param>
    public void EnterModal(List<UIUnitSkillItem.Parameter> magicSkills, List<UIUnitSkillItem.Parameter> autoSkills,
        int passiveCost, int? passiveCostCap, LayerTypes dispLayer, Action? closeCallback)
    {
        // A cost equal to the cap counts as within: 10 of 10 gives CostWithin, 12 of 10 gives
        // CostBeyond. Without a cap the cost stands alone.
        skillCostText.Text = passiveCostCap is { } cap
            ? Wording.Of(passiveCost > cap ? SkillMsg.CostBeyond : SkillMsg.CostWithin, passiveCost, cap)
            : $"{Wording.Of(SkillMsg.SkillCost)} {passiveCost}";
        // The lists are read when the window has opened and not now, so the caller must leave them
        // unchanged until then.
        Open(dispLayer, closeCallback, () => skillList.SetUp(magicSkills, autoSkills));
    }
}

/// <summary>What an ark teaches.</summary>
public sealed class UIUnitSkillSetlListForArkDialog : SkillListDialog<UIUnitSkillSetlListForArkDialog>
{
    [Authored] UIUnitSkillSetList skillList;

    public void EnterModal(List<UIUnitSkillSetList.ListParam> listParams, LayerTypes dispLayer,
        Action? closeCallback) =>
        Open(dispLayer, closeCallback, () => skillList.SetUp(listParams));
}
