namespace Tessary.UI.Unit;

/// <summary>A list of units, sorted and filtered by their keys.</summary>
public abstract class UIUnitGrid : UISortedGrid
{
    protected override List<UISortDialogBase.SortDescriptor> GetDefaultSortDescriptors() =>
        UIUnitSortDialog.DefaultSortDescriptors;

    protected override List<UIFilterDialogBase.FilterDescriptorGroup> GetDefaultFilterDescriptorGroups() =>
        UIUnitFilterDialog.DefaultFilterDescriptorGroups;

    protected override List<int> SortAndFilter(List<int> orders)
    {
        var units = Array.ConvertAll(Datas, static data => data as UIUnitData);
        return UIUnitFilterDialog.FilterOrders(filterParam, UIUnitSortDialog.SortOrders(sortParam, orders, units),
            units)!;
    }

    /// <summary>Once the icon has its unit and marks.</summary>
    protected void ShowIcon(UIUnitIcon icon)
    {
        icon.ApplyShapeNow();
        icon.ShowInfo(!icon.IsEmpty, (UIUnitSortDialog.SortFactor)sortParam.Index);
        icon.Activate(true);
    }
}

/// <summary>All the player's units, to choose one: for a deck, to lend, or for a conquest.</summary>
public sealed class UIUnitList2 : UIUnitGrid
{
    public struct SelectParam
    {
        public bool forDeckEdit;

        /// <summary>The empty record comes first, and stands for nobody.</summary>
        public bool firstPanelIsRemove;

        /// <summary>The deck's type and number.</summary>
        public int currentGroup, currentParty;

        public UIDeckData? currentDeck;

        /// <summary>The one to be replaced.</summary>
        public UIUnitData? currentUnit;

        public bool IsConquest;

        /// <summary>The outfits that are on a conquest already.</summary>
        public int[]? conquestDressIds;

        public int LimitedEventId;
    }

    readonly List<int> unselectableUnitIDs = [];
    SelectParam selectParam;
    bool shouldBeUpdate;

    protected override int NumUncounted => selectParam.firstPanelIsRemove ? 1 : 0;

    public void StartSelect(SelectParam param)
    {
        selectParam = param;
        unselectableUnitIDs.Clear();
        // The first place is never empty, so its unit can't move to an empty one.
        var isPlaceEmpty = param.currentUnit is null or { empty: true };
        foreach (var slot in param.forDeckEdit ? param.currentDeck?.slots ?? [] : [])
            if (slot.IsForceJoin || (isPlaceEmpty && slot.SlotNo == 0)) unselectableUnitIDs.Add(slot.UnitID);
        InitList();
    }

    public void ResumeSelect() => shouldBeUpdate = true;

    public void InitList()
    {
        shouldBeUpdate = false;
        UIUnitData[] remove = selectParam.firstPanelIsRemove ? [UnitDataHolder.Empty] : [];
        ShowItems([.. remove, .. UnitDataHolder.All.Where(static unit => unit.dressInfo.Count > 0)]);
    }

    protected override void OnInit()
    {
        base.OnInit();
        InitSortFilterDialogParameter();
    }

    protected override void OnUpdate()
    {
        if (shouldBeUpdate) InitList();
        base.OnUpdate();
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        var icon = (UIUnitIcon)renderer;
        var unit = (UIUnitData)data!;
        var param = selectParam;
        icon.Create(unit, !param.forDeckEdit, param.forDeckEdit, param.LimitedEventId);
        var isInUse = param.IsConquest
            ? param.conquestDressIds?.Contains(unit.nowDressID) == true
            : param.forDeckEdit && unit.GetUnitPartyFlag((UIDeckData.DeckType)param.currentGroup, param.currentParty);
        icon.InUsed(isInUse, param.IsConquest);
        icon.selectable = !isInUse || !(param.IsConquest || unselectableUnitIDs.Contains(unit.id));
        icon.hilited = param.IsConquest ? isInUse : unit.selected;
        ShowIcon(icon);
    }
}
