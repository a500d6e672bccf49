using System.Globalization;
using Tessary.UI.Base;
using Vantrel;
using Vantrel.UI;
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

    protected abstract List<SortDescriptor> SortDescriptors { get; }
    protected abstract List<FilterDescriptorGroup> FilterGroups { get; }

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
        var isFiltered = filterParam.HasAnyFiltered();
        if (amountValueText != null)
            amountValueText.Text = string.Format(
                CultureInfo.InvariantCulture, isFiltered ? FilteredAmountFormat : "{1}", NumFiltered, NumListItem);
        if (filterDialog != null) filterDialog.SetAmountText(NumFiltered, NumListItem);
        if (sortFilterPane == null) return;
        sortFilterPane.SetSortColumnText(SortDescriptors[sortParam.Index].Name, UIConst.UpColor, true);
        sortFilterPane.SetSortOrderButton(sortParam.Order == SortOrder.Descending);
        sortFilterPane.SetFilterColumnText(isFiltered
            ? UISortFilterPane.STR_FILTER_ON
            : UISortFilterPane.STR_FILTER_OFF,
            isFiltered ? UIConst.UpColor : UIConst.GrayedColor, isFiltered);
    }

    /// <summary>By <see cref="sortParam"/> and <see cref="filterParam"/>.</summary>
    protected abstract List<int> SortAndFilter(List<int> orders);

    /// <summary>Without parameters it goes by the first key, rising, and shows everything.</summary>
    protected void SetupSortFilter(SortParameter? sort = null, FilterParameter? filter = null)
    {
        (sortParam, filterParam) = (sort ?? new(), filter ?? new(FilterGroups));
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

    /// <summary>The player has settled on another order or selection.</summary>
    protected virtual void OnSortFilterChanged() => ApplySortFilter(true);

    protected virtual void OnClickPageTopButton() => ScrollRect.ResetPosition();

    /// <summary>The dialogs lie on a shared layer, and would outlive the list.</summary>
    protected override void OnDestroyed()
    {
        if (sortDialog != null) Destroy(sortDialog.Owner);
        if (filterDialog != null) Destroy(filterDialog.Owner);
        base.OnDestroyed();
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
        sortDialog.EnterModal(LayerTypes.High, null, dialog =>
        {
            sortParam.CopyFrom(dialog.CurrentParameter);
            OnSortFilterChanged();
        }, null);
        sortDialog.Setup(SortDescriptors, sortParam);
    }

    void OnClickFilterButton()
    {
        if (filterDialog != null || filterDialogTemplate == null) return;
        filterDialog = UIFilterDialogBase.CreateInstance(filterDialogTemplate)!;
        filterDialog.EnterModal(LayerTypes.High, dialog => Settle(dialog.StartParameter),
            dialog => Settle(dialog.CurrentParameter), dialog => Preview(dialog.CurrentParameter), Preview);
        filterDialog.Setup(FilterGroups, filterParam, NumFiltered, NumListItem);

        void Preview(FilterParameter chosen)
        {
            filterParam.CopyFrom(chosen);
            ApplySortFilter(false);
        }

        void Settle(FilterParameter chosen)
        {
            filterParam.CopyFrom(chosen);
            OnSortFilterChanged();
        }
    }
}
