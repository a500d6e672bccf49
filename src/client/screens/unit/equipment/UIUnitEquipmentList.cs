/*
 * Lists the rows that the page has made for one place and passes their taps on to the callbacks
 * given to Setup. The list holds the page's own Parameter objects, so a status changed here is
 * seen there too. OnClickEquipPane changes the rows and then calls the same click callback, which
 * therefore must not call it back.
 */
using static Tessary.UI.Unit.UIUnitEquipmentItem;

namespace Tessary.UI.Unit;

/// <summary>
/// The items for one place, sorted and filtered as the belongings are. What takes off comes first, then what is worn,
/// whatever the order.
/// </summary>
public sealed class UIUnitEquipmentList : UISortedGrid<UIItemData>
{
    [Authored("from weapon to second accessory")] SceneObject[] filterDialogTemplates = [];

    UIUnitEquipmentPage.Context context;
    List<Parameter> itemParameterList = [];
    ReactionCallback? clickPanelCallback, longpressCallback;

    public ViewMode CurrentViewMode { get; private set; }

    protected override SortFactors<UIItemData> Factors => UIItemSortEquipmentDialog.Factors;

    protected override FilterGroups<UIItemData> Groups =>
        UIItemList2.GroupsOf(UIUnitEquipmentPage.EquipPosToItemCategory(context.equipPos));

    /// <summary>
    /// The row that takes off isn't an item, so it is left out of the amount. It is recognised only
    /// at the start of the list.
    /// </summary>
    protected override int NumUncounted => itemParameterList is [{ IsRemovePanel: true }, ..] ? 1 : 0;

    protected override string FilteredAmountFormat => Wording.Of(UnitMsg.AmountOfAll);

    public void Setup(UIUnitEquipmentPage.Context inData, List<Parameter> rows, ReactionCallback? clicked,
        ReactionCallback? longPressed)
    {
        context = inData;
        itemParameterList = rows;
        clickPanelCallback = clicked;
        longpressCallback = longPressed;
        // Context, rows and template have to be set before the calls below: the filter groups read
        // the place, and sorting looks rows up by index in itemParameterList.
        filterDialogTemplate = filterDialogTemplates[context.equipPos - EquipPos.EquipPosWeapon];
        InitSortFilterDialogParameter();
        ShowItems([.. rows]);
    }

    public void SetViewMode(ViewMode viewMode)
    {
        // Kept for the rows that get a renderer later; those already in sight are switched
        // directly.
        CurrentViewMode = viewMode;
        foreach (var renderer in GetItemRenderersEnumerator()) ((UIUnitEquipmentItem)renderer).SetViewMode(viewMode);
    }

    /// <summary>Tries an item on, or takes it off again, in the rows alone. Then it tells the page.</summary>
    public void OnClickEquipPane(UIUnitEquipmentItem item)
    {
        var tappedId = item.Param!.itemID;
        // Read before the loop, which can change the status of this very row.
        var wasWorn = item.Param.IsEquipSelf;
        foreach (var row in itemParameterList)
        {
            if (row.itemData is not { } data) continue;
            var isTapped = data.id == tappedId;
            // An item not worn is put on, and all other rows are reset. A tap on the worn one
            // resets only that row, and a tap on the row that takes off (id 0) only the worn one.
            if (isTapped && !wasWorn) Give(row, EquipStatus.Self, context.unitData.id, context.unitDressId);
            else if (tappedId == 0 ? row.IsEquipSelf : isTapped || !wasWorn)
            {
                // What belonged to another unit at the start goes back to the owner named in the
                // item's data.
                if (row.StartStatus != EquipStatus.OtherUnit) Give(row, EquipStatus.None, 0, 0);
                else Give(row, EquipStatus.OtherUnit, data.ownerUnit, data.ownerDressId);
            }
        }
        clickPanelCallback?.Invoke(item);

        static void Give(Parameter row, EquipStatus status, int unitId, int dressId)
        {
            row.CurrentStatus = status;
            row.CurrentOwnerUnitID = unitId;
            row.CurrentOwnerDressID = dressId;
        }
    }

    protected override UIItemData? EntryOf(object? data) => ((Parameter)data!).itemData;

    /// <summary>
    /// False sorts before true and OrderBy is stable, so the sorted order holds within both groups.
    /// If the base gives 0 (takes off), 4, 2 (worn), 7, the result is 0, 2, 4, 7.
    /// </summary>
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
