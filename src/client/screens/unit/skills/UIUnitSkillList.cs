/*
 * Shows a unit's magics or passives in a sorted and filtered grid, and the tabs that switch
 * between the two kinds. The list works on the same Parameter records as the caller of Setup: a
 * change goes into the records first, and ApplyData then brings the cells into line. The tabs know
 * nothing of the lists; they swap their own images and report the chosen kind through a callback.
 */
using static Tessary.UI.Unit.UIUnitSkillItem;

namespace Tessary.UI.Unit;

/// <summary>A unit's magics, or its passives.</summary>
public sealed class UIUnitSkillList : UISortedGrid<Parameter>
{
    ReactionCallback? itemClickCallback, itemLongpressCallback;

    protected override SortFactors<Parameter> Factors => UIUnitSkillSortDialog.Factors;

    protected override FilterGroups<Parameter> Groups => UIUnitSkillFilterDialog.Groups;

    public void Setup(SkillSetType skillSetType, List<Parameter> records, ReactionCallback click,
        ReactionCallback longpress)
    {
        // Both callbacks must be stored before ShowItems, because SetupRenderer hands them to the
        // cells.
        itemClickCallback = click;
        itemLongpressCallback = longpress;
        var isMagic = skillSetType == SkillSetType.Magic;
        InitSortFilterDialogParameter();
        sortFilterPane.IfExists?.SetControllable(true, isMagic);
        ListEmptyPlateMessageID = isMagic ? SkillMsg.NoMagics : SkillMsg.NoPassives;
        // The collection is new but the records in it are the caller's own, so setting a skill
        // here shows in the caller's sums.
        ShowItems([.. records]);
    }

    public void UnsetEquipAll()
    {
        // Walks the records and not the cells, so a record needs no cell to be unset.
        foreach (var record in Datas.Cast<Parameter>()) record.SetEquip(false);
        ApplyData();
    }

    /// <summary>The records have changed.</summary>
    public void ApplyData()
    {
        // Hands each cell the value its record already has, so the look changes and the record
        // doesn't.
        foreach (var item in GetItemRenderersEnumerator().Cast<UIUnitSkillItem>())
            item.SetEquipment(item.Param.IsEquip);
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        renderer.Activate(true);
        ((UIUnitSkillItem)renderer).Setup((Parameter)data!, itemClickCallback, itemLongpressCallback);
    }
}

/// <summary>Magic and passives, each with a mark for too high a cost.</summary>
public sealed class UIUnitSkillTabs : UIBase
{
    public delegate void SwitchCallback(SkillSetType skillSetType);

    [Authored] UIProxyButton[] tabButtons = [];
    [Authored("take the place of the chosen button")] SceneObject[] overImages = [];
    [Authored] SceneObject[] exclamImages = [];

    SwitchCallback? switchCallback;
    /// <summary>
    /// -1 matches no tab, as the indices start at 0.
    /// </summary>
    int currentTabIndex = -1;

    public void Setup(SkillSetType skillSetType, SwitchCallback switchCallback)
    {
        this.switchCallback = switchCallback;
        tabButtons[SkillSetTypeToTabIndex(SkillSetType.Magic)].SetClickCallback(OnClickTabMagic);
        tabButtons[SkillSetTypeToTabIndex(SkillSetType.Passive)].SetClickCallback(OnClickTabPassive);
        // Forced, so the callback runs even if this tab was already the chosen one from an earlier
        // Setup.
        Reset(skillSetType, true);
    }

    public void Reset(SkillSetType skillSetType, bool isForce)
    {
        var chosen = SkillSetTypeToTabIndex(skillSetType);
        for (var i = 0; i < tabButtons.Length; i++)
        {
            tabButtons[i].Owner.Active = i != chosen;
            overImages[i].Active = i == chosen;
        }
        // Choosing the current tab again refreshes the images but doesn't call back, unless it is
        // forced.
        if (!isForce && chosen == currentTabIndex) return;
        currentTabIndex = chosen;
        switchCallback?.Invoke(skillSetType);
    }

    public void SetExclamMark(SkillSetType skillSetType, bool enable) =>
        exclamImages[SkillSetTypeToTabIndex(skillSetType)].Active = enable;

    /// <summary>
    /// Magic (1) gives 0 and Passive (2) gives 1; the three authored arrays must keep that order.
    /// </summary>
    internal static int SkillSetTypeToTabIndex(SkillSetType type) => type - SkillSetType.Magic;

    void OnClickTabMagic() => Reset(SkillSetType.Magic, false);
    void OnClickTabPassive() => Reset(SkillSetType.Passive, false);
}
