using Tessary.Constants.Game;
using Tessary.UI.Base;
using Tessary.UI.Data;
using Tessary.Util;
using Vantrel;
using static Tessary.UI.Unit.UIUnitEquipmentItem;

namespace Tessary.UI.Unit;

/// <summary>The items for one place. What takes off comes first, then what is worn, whatever the order.</summary>
public sealed class UIUnitEquipmentList : UISortedGrid
{
    public enum SortFactor { ID = 0, Type = 1, Rarity = 2, HP = 3, MP = 4, STR = 5, DEF = 6, INT = 7, MND = 8 }

    const int FirstSortMessage = 50000401;

    static readonly EquipType[] weaponTypes = UIItemIcon.EquipPosToTypes[EquipPos.EquipPosWeapon];
    static readonly EquipType[] armorTypes = UIItemIcon.EquipPosToTypes[EquipPos.EquipPosArmor];

    /// <summary>In the order of their toggles, as the next.</summary>
    static readonly ElementType[] elements =
    [
        ElementType.Fire, ElementType.Ice, ElementType.Tree, ElementType.Thunder, ElementType.Light,
        ElementType.Darkness, ElementType.None,
    ];

    static readonly BadStatusType[] badStatuses =
    [
        BadStatusType.Poison, BadStatusType.Darkness, BadStatusType.Silence, BadStatusType.Curse,
        BadStatusType.Paralysis, BadStatusType.Sick,
    ];

    [Authored] SceneObject weaponFilterTemplate, armorFilterTemplate, accessoryFilterTemplate;

    List<UISortDialogBase.SortDescriptor>? sortDescriptors;
    List<UIFilterDialogBase.FilterDescriptorGroup> filterGroups = [];
    List<Parameter> rows = [];
    ReactionCallback? clickPanelCallback, longpressCallback;

    public ViewMode CurrentViewMode { get; private set; }

    protected override List<UISortDialogBase.SortDescriptor> SortDescriptors => sortDescriptors ??=
    [
        .. Enum.GetValues<SortFactor>().Select(factor => new UISortDialogBase.SortDescriptor
        {
            Index = (int)factor, Name = Wording.Of(FirstSortMessage + (int)factor),
            Comparer = (x, y) => Compare(rows[x], rows[y], factor, sortParam.Order),
        }),
    ];

    protected override List<UIFilterDialogBase.FilterDescriptorGroup> FilterGroups => filterGroups;
    protected override int NumUncounted => rows is [{ IsRemovePanel: true }, ..] ? 1 : 0;
    protected override string FilteredAmountFormat => Wording.Of(UnitMsg.AmountOfAll);

    public static int Compare(Parameter x, Parameter y, SortFactor factor, UISortDialogBase.SortOrder order)
    {
        if (Rank(x) != Rank(y) || x.itemData is null || y.itemData is null) return Rank(x).CompareTo(Rank(y));
        var difference = (Key(x.itemData), x.itemID).CompareTo((Key(y.itemData), y.itemID));
        return order == UISortDialogBase.SortOrder.Descending ? -difference : difference;

        static int Rank(Parameter row) => row.itemData is null ? 0 : row.CurrentStatus == EquipStatus.Self ? 1 : 2;

        int Key(UIItemData item) => factor switch
        {
            SortFactor.ID => item.id,
            SortFactor.Type => item.subType,
            SortFactor.Rarity => MasterUtil.GetItemEquipMst(item.id).RARE,
            _ => item.equipParams?.ElementAtOrDefault(factor - SortFactor.HP) ?? 0,
        };
    }

    public void Setup(EquipPos pos, List<Parameter> rows, ReactionCallback? clicked, ReactionCallback? longPressed)
    {
        (this.rows, clickPanelCallback, longpressCallback) = (rows, clicked, longPressed);
        var resistsElement = Group(elements[..^1], static (item, type) => Resists(item.resistElms, (int)type));
        var resistsBadStatus = Group(badStatuses, static (item, type) => Resists(item.resistStats, (int)type));
        (filterDialogTemplate, filterGroups) = pos switch
        {
            EquipPos.EquipPosWeapon => (weaponFilterTemplate,
                [Group(weaponTypes, IsOfType),
                    Group(elements, static (item, type) => item.enchantElemType == (int)type)]),
            EquipPos.EquipPosArmor =>
                (armorFilterTemplate, [Group(armorTypes, IsOfType), resistsElement, resistsBadStatus]),
            _ => (accessoryFilterTemplate,
                new List<UIFilterDialogBase.FilterDescriptorGroup> { resistsElement, resistsBadStatus }),
        };
        SetupSortFilter();
        ShowItems([.. rows]);

        static bool IsOfType(UIItemData item, EquipType type) => item.subType == (int)type;
        static bool Resists(int[]? values, int type) => values?.ElementAtOrDefault(type - 1) > 0;
    }

    public void SetViewMode(ViewMode viewMode)
    {
        CurrentViewMode = viewMode;
        foreach (var renderer in GetItemRenderersEnumerator()) ((UIUnitEquipmentItem)renderer).SetViewMode(viewMode);
    }

    protected override List<int> SortAndFilter(List<int> orders) =>
        UIFilterDialogBase.Filter(FilterGroups, filterParam,
            UISortDialogBase.Sort(SortDescriptors, sortParam, orders))!;

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        var row = (Parameter)data!;
        renderer.Owner.Name = row.IsRemovePanel ? "remove" : $"item_{row.itemID}";
        renderer.Activate(true);
        ((UIUnitEquipmentItem)renderer).Setup(row, clickPanelCallback, CurrentViewMode, longpressCallback);
    }

    /// <summary>A toggle for each value; an item stays when it matches any that is on.</summary>
    UIFilterDialogBase.FilterDescriptorGroup Group<TValue>(TValue[] values, Func<UIItemData, TValue, bool> matches) =>
        new()
        {
            descriptors = new UIFilterDialogBase.FilterDescriptor[values.Length],
            funcFilterCheck = (index, pattern) =>
                rows[index].itemData is { } item
                    && !values.Where((value, i) => pattern[i] && matches(item, value)).Any(),
        };
}
