/*
 * Shows entries in a grid whose order and selection follow a sort and a filter setting stored
 * under a name. Fill loads both settings, creates the items and applies them; later changes from
 * the bar or a dialog come back to ApplySortFilter, which works out Orders afresh and updates the
 * bar. The two dialog fields are set while a dialog is open, which keeps a second one from
 * opening. Finish drops them and the name, after which dialog changes are no longer stored.
 */
using Tessary.Data;
using Tessary.UI.Base;
using Tessary.UI.Data;
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>A grid with the bar that sorts and filters it. The choices are kept for the run, under a name.</summary>
public abstract class SortedGrid<T> : UIItemGrid where T : UIData
{
    [Authored] protected UISortFilterPane sortFilterPane;
    [Authored] protected Label amountValueText;

    protected UISortDialogBase.SortParameter sortParam = new();
    protected UIFilterDialogBase.FilterParameter filterParam = new();
    protected string? sortFilterName;
    UISortDialogBase? sortDialog;
    UIFilterDialogBase? filterDialog;
    /// <summary>
    /// Runs parallel to the datas given to Fill: an index in Orders means the same entry in both.
    /// </summary>
    T?[] entries = [];

    private protected abstract SortFactors<T> Factors { get; }

    private protected abstract FilterGroups<T> Groups { get; }

    protected abstract SceneObject SortDialogTemplate { get; }

    protected abstract SceneObject FilterDialogTemplate { get; }

    /// <summary>Entries that stand for nothing and aren't counted.</summary>
    protected virtual int Placeholders => 0;

    /// <summary>
    /// A filter may drop the placeholders too, so the difference is held at 0: no items left and 1
    /// placeholder give 0, not -1.
    /// </summary>
    int Shown => Math.Max(NumItems - Placeholders, 0);

    int Total => NumDatas - Placeholders;

    public virtual void Finish() => (sortDialog, filterDialog, sortFilterName) = (null, null, null);

    public void ApplySortFilter(bool setLayoutDirty)
    {
        // Starts from all indices, 0, 1, 2 for three entries, and not from the last Orders, so
        // that entries filtered out earlier can return. The filter then thins the sorted list.
        var sorted = Factors.Sort(sortParam, [.. Enumerable.Range(0, NumDatas)], entries);
        Orders = Groups.Filter(filterParam, sorted, entries)!;

        var isFiltered = filterParam.HasAnyFiltered();
        sortFilterPane.SetSortColumnText(Factors.NameOf(sortParam.Index), UIConst.UpColor, true);
        sortFilterPane.SetSortOrderButton(sortParam.Order == UISortDialogBase.SortOrder.Descending);
        sortFilterPane.SetFilterColumnText(isFiltered
            ? UISortFilterPane.STR_FILTER_ON
            : UISortFilterPane.STR_FILTER_OFF,
            isFiltered ? UIConst.UpColor : UIConst.GrayedColor, isFiltered);
        // With a filter on, 12 of 40 reads "12/40"; without one just "40".
        amountValueText.Text = isFiltered ? $"{Shown}/{Total}" : $"{Total}";
        if (filterDialog != null) filterDialog.SetAmountText(Shown, Total);
        // Joined with |=, so passing false doesn't cancel a layout that is already due.
        layoutDirty |= setLayoutDirty;
    }

    /// <param name="datas">What the renderers get, one for each entry.</param>
    protected void Fill(string name, object?[] datas, T?[] entries)
    {
        Init();
        (sortFilterName, this.entries) = (name, entries);
        sortFilterPane.Setup(OnClickSortButton, OnClickFilterButton, OnClickOrderButton, null);
        sortParam = DataManager.Instance.GetSortParamData(name);
        // A name without a stored filter gets a new one made from the groups' descriptors.
        filterParam = DataManager.Instance.GetFilterParamData(name) ?? new(Groups.Descriptors);
        // Comes before ApplySortFilter, which numbers the entries by NumDatas.
        CreateItems(datas);
        ApplySortFilter(true);
        LayoutItems();
    }

    void OnClickSortButton()
    {
        if (sortDialog != null) return;
        sortDialog = UISortDialogBase.CreateInstance(SortDialogTemplate)!;
        sortDialog.EnterModal(LayerTypes.High, OnSortDialogClose, OnSortDialogDecide, OnSortDialogChange);
        sortDialog.Setup(Factors.Descriptors, sortParam);
    }

    void OnClickFilterButton()
    {
        if (filterDialog != null) return;
        filterDialog = UIFilterDialogBase.CreateInstance(FilterDialogTemplate)!;
        filterDialog.EnterModal(LayerTypes.High, OnFilterDialogClose, OnFilterDialogDecide, OnFilterDialogReset,
            OnFilterDialogChange);
        filterDialog.Setup(Groups.Descriptors, filterParam, Shown, Total);
    }

    void OnClickOrderButton(bool isOn)
    {
        sortParam.Order = isOn ? UISortDialogBase.SortOrder.Descending : UISortDialogBase.SortOrder.Ascending;
        ApplySortFilter(true);
    }

    /// <summary>
    /// A changed sort is stored at once, but the grid isn't sorted by it until the dialog ends. A
    /// changed filter is both stored and applied at once.
    /// </summary>
    void OnSortDialogChange(UISortDialogBase.SortParameter param)
    {
        if (sortFilterName is { } name) DataManager.Instance.SetSortParamData(name, param);
    }

    /// <summary>
    /// Closing without deciding goes back to the setting the dialog started with; deciding takes
    /// the current one.
    /// </summary>
    void OnSortDialogClose(UISortDialogBase dialog) => EndSortDialog(dialog.StartParameter);

    void OnSortDialogDecide(UISortDialogBase dialog) => EndSortDialog(dialog.CurrentParameter);

    void EndSortDialog(UISortDialogBase.SortParameter param)
    {
        if (!sortParam.Equals(param)) sortParam = param;
        sortDialog = null;
        ApplySortFilter(true);
    }

    void OnFilterDialogChange(UIFilterDialogBase.FilterParameter param)
    {
        // Skips the work when nothing differs, and when Finish has already dropped the name.
        if (filterParam.Equals(param) || sortFilterName is not { } name) return;
        // Copied into the existing object before storing, so the grid and the stored setting have
        // the same content.
        filterParam.CopyFrom(param);
        DataManager.Instance.SetFilterParamData(name, filterParam);
        ApplySortFilter(true);
    }

    void OnFilterDialogReset(UIFilterDialogBase dialog) => OnFilterDialogChange(dialog.CurrentParameter);

    void OnFilterDialogClose(UIFilterDialogBase dialog) => EndFilterDialog(dialog.StartParameter);

    void OnFilterDialogDecide(UIFilterDialogBase dialog) => EndFilterDialog(dialog.CurrentParameter);

    void EndFilterDialog(UIFilterDialogBase.FilterParameter param)
    {
        filterParam.CopyFrom(param);
        // Cleared before applying, so ApplySortFilter doesn't write amounts into a dialog that is
        // ending.
        filterDialog = null;
        ApplySortFilter(true);
    }
}
