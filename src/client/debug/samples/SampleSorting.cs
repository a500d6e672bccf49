/*
 * Lets two dialogs decide the order of the sample list and which entries it shows. A decision
 * replaces the sorting or the filtering, and Apply builds the list's orders from both: the filter
 * picks indices, then the sort arranges them. The orders are indices into the data, which itself
 * stays in place. Without the shared interface both buttons are hidden and nothing is wired.
 */
namespace Tessary.UI.Sample;

/// <summary>Sorts and filters the sample list by its dialogs, as screens do.</summary>
public class SampleSorting : Component
{
    [Authored] UISampleList list;
    [Authored("copied")] SceneObject sortTemplate, filterTemplate;
    [Authored] UIProxyButton sortButton, filterButton;

    UISortDialogBase.SortParameter sorting = new();
    UIFilterDialogBase.FilterParameter filtering;

    UISampleListItem.Parameter[] Items =>
        Array.ConvertAll(list.Datas, static data => (UISampleListItem.Parameter)data!);

    protected override void OnStart()
    {
        // The dialogs need the shared interface, which a sample shown by itself doesn't have.
        sortButton.Owner.Active = filterButton.Owner.Active = CommonUIManager.IsInstance();
        if (!CommonUIManager.IsInstance()) return;
        filtering = new(UISampleListFilterDialog.DefaultFilterDescriptorGroups);
        sortButton.SetClickCallback(OpenSort);
        filterButton.SetClickCallback(OpenFilter);
    }

    void OpenSort()
    {
        var dialog = UISortDialogBase.CreateInstance(sortTemplate)!;
        dialog.Owner.Active = true;
        dialog.EnterModal(LayerTypes.High, null, decided =>
        {
            // The key that is chosen already turns the list round.
            var isTurned = decided.CurrentParameter.Index == sorting.Index
                && sorting.Order == UISortDialogBase.SortOrder.Ascending;
            // From ascending, the same key gives descending, and once more ascending; another key
            // starts at ascending.
            sorting = new(decided.CurrentParameter.Index,
                isTurned ? UISortDialogBase.SortOrder.Descending : UISortDialogBase.SortOrder.Ascending);
            Apply();
        }, null);
        dialog.Setup(UISampleListSortDialog.DefaultSortDescriptors, sorting);
    }

    void OpenFilter()
    {
        var dialog = UIFilterDialogBase.CreateInstance(filterTemplate)!;
        dialog.Owner.Active = true;
        dialog.EnterModal(LayerTypes.High, null, decided =>
        {
            filtering = new(decided.CurrentParameter);
            Apply();
        }, reset => ShowAmount(reset, reset.CurrentParameter), param => ShowAmount(dialog, param));
        dialog.Setup(UISampleListFilterDialog.DefaultFilterDescriptorGroups, filtering, list.NumItems, list.NumDatas);
    }

    /// <summary>
    /// Counts what the dialog's present toggles would leave, without touching the list, which
    /// changes only on a decision.
    /// </summary>
    void ShowAmount(UIFilterDialogBase dialog, UIFilterDialogBase.FilterParameter param) =>
        dialog.SetAmountText(Filter(param).Count, list.NumDatas);

    /// <summary>
    /// Starts from all indices, not from what an earlier filter left, so a loosened filter brings
    /// entries back.
    /// </summary>
    List<int> Filter(UIFilterDialogBase.FilterParameter param) =>
        UISampleListFilterDialog.FilterOrders(param, [.. Enumerable.Range(0, list.NumDatas)], Items)!;

    void Apply()
    {
        list.Orders = UISampleListSortDialog.SortOrders(sorting, Filter(filtering), Items)!;
        // The filter may have made the list shorter, so the old scroll position may no longer fit.
        list.ScrollRect.ResetPosition();
        list.LayoutItems();
    }
}
