using Tessary.Constants.Game;
using Tessary.UI.Base;
using Tessary.UI.Data;
using Vantrel;
using static Tessary.UI.Unit.UIUnitEquipmentItem;

namespace Tessary.UI.Unit;

/// <summary>
/// The items for one place, sorted and filtered as the belongings are. What takes off comes first, then what is worn,
/// whatever the order.
/// </summary>
public sealed class UIUnitEquipmentList : UISortedGrid<UIItemData>
{
    [Authored("from weapon to second accessory")] SceneObject[] filterDialogTemplates = [];

    EquipPos equipPos;
    List<Parameter> itemParameterList = [];
    ReactionCallback? clickPanelCallback, longpressCallback;

    public ViewMode CurrentViewMode { get; private set; }

    protected override SortFactors<UIItemData> Factors => UIItemSortEquipmentDialog.Factors;

    protected override FilterGroups<UIItemData> Groups =>
        UIItemList2.GroupsOf(UIUnitEquipmentPage.EquipPosToItemCategory(equipPos));

    protected override int NumUncounted => itemParameterList is [{ IsRemovePanel: true }, ..] ? 1 : 0;

    protected override string FilteredAmountFormat => Wording.Of(UnitMsg.AmountOfAll);

    public void Setup(EquipPos pos, List<Parameter> rows, ReactionCallback? clicked, ReactionCallback? longPressed)
    {
        (equipPos, itemParameterList, clickPanelCallback, longpressCallback) = (pos, rows, clicked, longPressed);
        filterDialogTemplate = filterDialogTemplates[pos - EquipPos.EquipPosWeapon];
        InitSortFilterDialogParameter();
        ShowItems([.. rows]);
    }

    public void SetViewMode(ViewMode viewMode)
    {
        CurrentViewMode = viewMode;
        foreach (var renderer in GetItemRenderersEnumerator()) ((UIUnitEquipmentItem)renderer).SetViewMode(viewMode);
    }

    protected override UIItemData? EntryOf(object? data) => ((Parameter)data!).itemData;

    protected override List<int> SortAndFilter(List<int> orders) =>
        [.. base.SortAndFilter(orders)
            .OrderBy(i => itemParameterList[i] is { IsRemovePanel: false, IsEquipSelf: false })];

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        var row = (Parameter)data!;
        renderer.Owner.Name = row.IsRemovePanel ? "remove" : $"item_{row.itemID}";
        renderer.Activate(true);
        ((UIUnitEquipmentItem)renderer).Setup(row, clickPanelCallback, CurrentViewMode, longpressCallback);
    }
}
