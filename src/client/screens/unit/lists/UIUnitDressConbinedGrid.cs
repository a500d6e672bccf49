/*
 * Scrolls units and liberable outfits as one page though they are two grids. Layout stacks them in
 * the content of one view: it asks the unit list for its full height and places the rest beneath.
 * The unit list itself is only as high as the view, and Follow shifts it along with the scrolling.
 * A new sort or filter in the unit list comes back to Layout through parent, since it can change
 * that height.
 */
namespace Tessary.UI.Unit;

/// <summary>One view that scrolls over two lists: the units, a line, and the outfits to liberate.</summary>
public sealed class UIUnitDressConbinedGrid : Component
{
    const float UnitListEmptyPlateSize = 200;
    const int Left = 1;

    [Authored] UIScrollRectEx view;
    [Authored] UIUnitListFix unitList;
    [Authored] UIUnitDressListFix dressList;
    [Authored] UIRect separaterTransform, scrollbar;

    /// <summary>Those that the player lacks. Some are shown only once there is a soul for them.</summary>
    public static List<UIUnitDressIcon.Parameter> ListLiberable()
    {
        var owned = DataManager.Instance.UserUnit.PublicInfo.UnitDressInfoList;
        var rows = MasterUtil.GetUnitDressMstAccessor();
        List<UIUnitDressIcon.Parameter> dresses = [];
        for (var i = 0; i < rows.NumOfRows; i++)
        {
            rows.GetRow(i, out var row);
            // An owned entry whose LeaveType is Left counts as lacking. Rows that aren't to be
            // listed or have no price are passed over; of several prices the first counts.
            if (row.LIST_DISP == 0 || (owned.TryGetValue(row.UNIT_DRESS_ID, out var dress) && dress.LeaveType != Left)
                || ItemUtil.ExctactItemInfoList(row.LIBERATE_INFOValue(rows)) is not [var (type, soulId, price), ..])
                continue;
            var souls = GrowthCosts.Owned(type, soulId);
            if (souls > 0 || row.ALWAYS_DISP != 0)
                dresses.Add(new(row.UNIT_DRESS_ID)
                {
                    reqItemType = type, reqItemId = soulId, reqQuantity = price, quantity = souls,
                });
        }
        return dresses;
    }

    public void Setup(TouchEventDelegator? touchEvent)
    {
        unitList.TouchEvent = dressList.TouchEvent = touchEvent;
        unitList.Setup(this, UnitDataHolder.Present);
        LayoutWithDresses();
        OnEventPageTop();
    }

    /// <summary>Units have changed or come, and souls may be spent.</summary>
    public void Refresh()
    {
        unitList.ReplaceItems(UnitDataHolder.Present);
        LayoutWithDresses();
    }

    public void OnEventPageTop() => view.ResetPosition();

    /// <summary>Null while it is out of sight.</summary>
    public UIUnitIcon? FindUnitIconInstance(int unitId) =>
        unitList.GetRendererByData(UnitDataHolder.GetUnit(unitId), out _) as UIUnitIcon;

    /// <summary>A filter that hides the unit is lifted.</summary>
    public void SetScrollPositionByItem(int unitId)
    {
        // Comes first, as lifting the filter changes the order and the height that are read below.
        unitList.Unhide(UnitDataHolder.GetUnit(unitId));
        // Keeps the view from scrolling past its end: content of 2000 in a view of 800 reaches
        // 1200, so a unit at 1500 appears 300 below the top.
        var reach = Math.Max(view.Content!.Height - view.Owner.Rect.Height, 0);
        view.Content.AnchoredPosition = new(0, Math.Min(unitList.OffsetOf(UnitDataHolder.GetUnit(unitId)), reach));
        Follow();
    }

    public void Layout()
    {
        var viewHeight = view.Owner.Rect.Height;
        unitList.HidesVacancies = dressList.NumDatas > 0;
        var units = Math.Max(unitList.LayoutIn(viewHeight), UnitListEmptyPlateSize);
        separaterTransform.SetShown(dressList.NumDatas > 0);
        separaterTransform.AnchoredPosition = new(0, -units);
        // With a view of 900, units of 600, a line of 40 and outfits of 500, the outfits start at
        // 640 and the content is 1140 high, so the scrollbar shows.
        var top = units + (dressList.NumDatas > 0 ? separaterTransform.Height : 0);
        dressList.Owner.Rect.AnchoredPosition = new(0, -top);
        var dresses = dressList.NumDatas > 0 ? dressList.ScrollRect.Content!.Height : 0;
        view.Content!.SizeDelta = view.Content.SizeDelta with { Y = Math.Max(top + dresses, viewHeight) };
        scrollbar.SetShown(top + dresses > viewHeight);
        Follow();
    }

    protected override void OnCreated() => view.ValueChanged.Add(_ => Follow());

    void Follow() => unitList.Follow(view.Content!.AnchoredPosition.Y);

    void LayoutWithDresses()
    {
        // The outfits are laid out first, because Layout reads their count and height.
        dressList.Setup(ListLiberable());
        Layout();
    }
}

/// <summary>
/// The units in that view. It is a window as high as the view that moves along with it, so only what is in sight has
/// icons. Its order and filter are kept from visit to visit.
/// </summary>
public sealed class UIUnitListFix : UIUnitGrid
{
    const string SortFilterName = "UIUnitListFix";

    UIUnitDressConbinedGrid parent;

    public void Setup(UIUnitDressConbinedGrid parent, UIUnitData[] units)
    {
        // Stored first, since OnSortFilterChanged calls it.
        this.parent = parent;
        InitSortFilterDialogParameter(SortFilterName);
        ShowItems([.. units]);
    }

    /// <returns>The height of all its rows.</returns>
    public float LayoutIn(float viewHeight)
    {
        Owner.Rect.SizeDelta = Owner.Rect.SizeDelta with { Y = viewHeight };
        LayoutItems();
        // Adding MaxColumns - 1 rounds up: 11 units in 4 columns make 14 / 4 = 3 rows.
        return topMargin + bottomMargin + (NumItems + MaxColumns - 1) / MaxColumns * (itemSize.Y + gap.Y);
    }

    /// <param name="offset">How far the view has scrolled.</param>
    public void Follow(float offset)
    {
        var content = ScrollRect.Content!;
        // With 1500 of content in a window of 900, the window follows to 600 at most; at an offset
        // of 800 it has slid 200 out of sight and makes room for the outfits.
        offset = Math.Clamp(offset, 0, Math.Max(content.Height - Owner.Rect.Height, 0));
        Owner.Rect.AnchoredPosition = new(0, -offset);
        // The window went down by the offset and its content goes up by as much, so the rows keep
        // their place in the outer content.
        content.AnchoredPosition = new(0, offset);
        OnScroll(default);
    }

    public void Unhide(UIUnitData unit)
    {
        // Orders holds indexes into Datas; a unit whose index is missing is taken as hidden by the
        // filter.
        if (Orders.Contains(Array.IndexOf(Datas, unit))) return;
        filterParam.Reset();
        OnSortFilterChanged();
    }

    /// <summary>
    /// Whole division gives the row: with 4 columns, position 9 is in row 2, counted from 0. A unit
    /// that isn't found counts as the first.
    /// </summary>
    public float OffsetOf(UIUnitData unit) =>
        Math.Max(Orders.IndexOf(Array.IndexOf(Datas, unit)), 0) / MaxColumns * (itemSize.Y + gap.Y);

    protected override void OnSortFilterChanged()
    {
        ApplySortFilter(false);
        parent.Layout();
    }

    protected override void OnClickPageTopButton() => parent.OnEventPageTop();

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        var icon = (UIUnitIcon)renderer;
        icon.Create((UIUnitData)data!, true, false, 0);
        ShowIcon(icon);
    }
}

public sealed class UIUnitDressListFix : UIItemGrid
{
    public void Setup(List<UIUnitDressIcon.Parameter> dresses)
    {
        CreateItems([.. dresses]);
        LayoutItems();
    }

    protected override void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        var dress = (UIUnitDressIcon.Parameter)data!;
        renderer.Owner.Name = $"dress_{dress.UnitDressID}";
        renderer.Activate(true);
        ((UIUnitDressIcon)renderer).Setup(dress);
    }
}
