/*
 * Remembers sort and filter choices in memory under a key that the caller picks, so reads and
 * writes must use the same key; a reboot forgets them.
 */
namespace Tessary.Data;

public sealed partial class DataManager
{
    /// <summary>The sort chosen on each list screen.</summary>
    public Dictionary<string, UISortDialogBase.SortParameter> SortParameterDatas;
    public Dictionary<string, UIFilterDialogBase.FilterParameter> FilterParameterDatas;

    public void SetSortParamData(string key, UISortDialogBase.SortParameter sortParam) =>
        SortParameterDatas[key] = sortParam;

    /// <summary>
    /// A screen without a choice gets a new parameter that isn't stored, so changes to it last only
    /// once SetSortParamData is called.
    /// </summary>
    public UISortDialogBase.SortParameter GetSortParamData(string key) =>
        SortParameterDatas.GetValueOrDefault(key) ?? new();

    public void SetFilterParamData(string key, UIFilterDialogBase.FilterParameter filterParam) =>
        FilterParameterDatas[key] = filterParam;

    public UIFilterDialogBase.FilterParameter? GetFilterParamData(string key) =>
        FilterParameterDatas.GetValueOrDefault(key);

    void InitializeScreens()
    {
        SortParameterDatas = [];
        FilterParameterDatas = [];
    }
}
