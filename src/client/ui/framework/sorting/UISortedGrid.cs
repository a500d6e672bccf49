using static Tessary.UI.UIFilterDialogBase;
using static Tessary.UI.UISortDialogBase;

namespace Tessary.UI;

/// <summary>A list with a sort and filter bar, and the two dialogs behind it. Subclasses know the keys.</summary>
public abstract class UISortedGrid : UIItemGrid
{
    [Authored(Optional = true)] protected UISortFilterPane? sortFilterPane;
    [Authored(Optional = true)] protected SceneObject? sortDialogTemplate, filterDialogTemplate;
    [Authored("how many there are", Optional = true)] protected Label? amountValueText;

    protected SortParameter sortParam = new();
    protected FilterParameter filterParam = new();
    UISortDialogBase? sortDialog;
    UIFilterDialogBase? filterDialog;

    /// <summary>Entries that don't count, such as one that removes.</summary>
    protected virtual int NumUncounted => 0;

    /// <summary>For those that are shown, of all.</summary>
    protected virtual string FilteredAmountFormat => "{0}/{1}";

    int NumFiltered => Math.Max(NumItems - NumUncounted, 0);
    int NumListItem => Math.Max(NumDatas - NumUncounted, 0);

    public virtual void ApplySortFilter(bool setLayoutDirty)
    {
        Orders = SortAndFilter([.. Enumerable.Range(0, NumDatas)]);
        layoutDirty |= setLayoutDirty;
        ApplyAmountIndicator();
        if (sortFilterPane == null) return;
        var isFiltered = filterParam.HasAnyFiltered();
        sortFilterPane.SetSortColumnText(GetDefaultSortDescriptors()[sortParam.Index].Name, UIConst.UpColor, true);
        sortFilterPane.SetSortOrderButton(sortParam.Order == SortOrder.Descending);
        sortFilterPane.SetFilterColumnText(isFiltered
            ? UISortFilterPane.STR_FILTER_ON
            : UISortFilterPane.STR_FILTER_OFF,
            isFiltered ? UIConst.UpColor : UIConst.GrayedColor, isFiltered);
    }

    protected abstract List<SortDescriptor> GetDefaultSortDescriptors();

    protected abstract List<FilterDescriptorGroup> GetDefaultFilterDescriptorGroups();

    /// <summary>By <see cref="sortParam"/> and <see cref="filterParam"/>.</summary>
    protected abstract List<int> SortAndFilter(List<int> orders);

    /// <summary>At first it goes by the first key, rising, and shows everything.</summary>
    /// <param name="sortFilterName">Under which the player's choices are kept for the run.</param>
    protected void InitSortFilterDialogParameter(string? sortFilterName = null)
    {
        sortParam = new();
        filterParam = new(GetDefaultFilterDescriptorGroups());
        if (sortFilterName is not null)
        {
            // The store shares both with the list, which only ever changes them in place.
            var store = DataManager.Instance;
            sortParam = store.GetSortParamData(sortFilterName);
            filterParam = store.GetFilterParamData(sortFilterName) ?? filterParam;
            store.SetSortParamData(sortFilterName, sortParam);
            store.SetFilterParamData(sortFilterName, filterParam);
        }
        if (sortFilterPane != null)
            sortFilterPane.Setup(OnClickSortButton, OnClickFilterButton, OnClickOrderButton, OnClickPageTopButton);
    }

    protected void ShowItems(object?[] datas)
    {
        Init();
        CreateItems(datas);
        ApplySortFilter(true);
        LayoutItems();
    }

    public override void ReplaceItems(object?[] datas)
    {
        Datas = datas;
        ApplySortFilter(false);
        LayoutItems();
    }

    /// <summary>The player has chosen another order or selection.</summary>
    protected virtual void OnSortFilterChanged() => ApplySortFilter(true);

    protected virtual void OnClickPageTopButton() => ScrollRect.ResetPosition();

    /// <summary>The dialogs lie on a shared layer, and would outlive the list.</summary>
    protected override void OnDestroyed()
    {
        if (sortDialog != null) Destroy(sortDialog.Owner);
        if (filterDialog != null) Destroy(filterDialog.Owner);
        base.OnDestroyed();
    }

    void ApplyAmountIndicator()
    {
        if (amountValueText != null)
            amountValueText.Text = string.Format(CultureInfo.InvariantCulture,
                filterParam.HasAnyFiltered() ? FilteredAmountFormat : "{1}", NumFiltered, NumListItem);
        filterDialog.IfExists?.SetAmountText(NumFiltered, NumListItem);
    }

    void OnClickOrderButton(bool isOn)
    {
        sortParam.Order = isOn ? SortOrder.Descending : SortOrder.Ascending;
        OnSortFilterChanged();
    }

    void OnClickSortButton()
    {
        if (sortDialog != null || sortDialogTemplate == null) return;
        sortDialog = UISortDialogBase.CreateInstance(sortDialogTemplate)!;
        sortDialog.EnterModal(LayerTypes.High, null, OnSortDialogDecide, null);
        sortDialog.Setup(GetDefaultSortDescriptors(), sortParam);
    }

    void OnSortDialogDecide(UISortDialogBase dialog)
    {
        sortParam.CopyFrom(dialog.CurrentParameter);
        OnSortFilterChanged();
    }

    /// <summary>The list follows every toggle, so there is nothing left to decide.</summary>
    void OnClickFilterButton()
    {
        if (filterDialog != null || filterDialogTemplate == null) return;
        filterDialog = UIFilterDialogBase.CreateInstance(filterDialogTemplate)!;
        filterDialog.EnterModal(LayerTypes.High, OnFilterDialogClose, null, OnFilterDialogReset, OnFilterDialogChange);
        filterDialog.Setup(GetDefaultFilterDescriptorGroups(), filterParam, NumFiltered, NumListItem);
    }

    void OnFilterDialogClose(UIFilterDialogBase dialog) => OnFilterDialogChange(dialog.StartParameter);

    void OnFilterDialogReset(UIFilterDialogBase dialog) => OnFilterDialogChange(dialog.CurrentParameter);

    void OnFilterDialogChange(FilterParameter chosen)
    {
        if (filterParam.Equals(chosen)) return;
        filterParam.CopyFrom(chosen);
        OnSortFilterChanged();
    }
}
