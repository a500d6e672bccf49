namespace Tessary.UI;

/// <summary>
/// Chooses the key that a list is sorted by. Each kind of list has its own dialog, which knows the keys. The caller's
/// parameter stays as it is: what was chosen comes with the calls.
/// </summary>
public partial class UISortDialogBase : UICommonWindow
{
    public delegate void EndCallback(UISortDialogBase dialog);

    public delegate void UpdateCallback(SortParameter param);

    public struct SortDescriptor
    {
        public int Index;
        public string Name;
        /// <summary>Of two objects by their indices. It heeds the direction itself.</summary>
        public Comparison<int> Comparer;
    }

    [Authored] protected UIProxyButton decideButton;
    [Authored("a toggle for each key")] protected UIToggleGroup toggleGroup;

    protected EndCallback? closeCallback, decideCallback;
    protected UpdateCallback? updateCallback;
    protected List<SortDescriptor> descriptors = [];
    protected SortParameter startSortParam = new(), currentSortParam = new();

    public SortParameter StartParameter => startSortParam;

    /// <summary>Writing copies it.</summary>
    public SortParameter CurrentParameter
    {
        get => currentSortParam;
        set => currentSortParam.CopyFrom(value);
    }

    public List<SortDescriptor> Descriptors => descriptors;

    public static UISortDialogBase? CreateInstance(SceneObject template) => template.Copy().Get<UISortDialogBase>();

    public static List<SortDescriptor> MakeSortDescriptors(int count, int[] msgIDs, Comparison<int>[] comparers)
    {
        var made = new List<SortDescriptor>(count);
        for (var i = 0; i < count; i++)
            made.Add(new() { Index = i, Name = Wording.Of(msgIDs[i]), Comparer = comparers[i] });
        return made;
    }

    /// <summary>A sorted copy.</summary>
    public static List<int>? Sort(List<SortDescriptor> descriptors, SortParameter param, List<int>? inOrders)
    {
        if (inOrders is null) return null;
        List<int> sorted = [.. inOrders];
        sorted.Sort(descriptors[param.Index].Comparer);
        return sorted;
    }

    public void EnterModal(LayerTypes dispLayer, EndCallback? closeCallback, EndCallback? decideCallback,
        UpdateCallback? updateCallback)
    {
        decideButton.SetClickCallback(OnDecide);
        this.closeCallback = closeCallback;
        this.decideCallback = decideCallback;
        this.updateCallback = updateCallback;
        StartModal("", dispLayer, true);
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
    }

    /// <summary>After <see cref="EnterModal"/>.</summary>
    public virtual void Setup(List<SortDescriptor> descriptors, SortParameter startSortParam)
    {
        this.descriptors = descriptors;
        this.startSortParam = new(startSortParam);
        currentSortParam = new(startSortParam);
        toggleGroup.Setup(startSortParam.Index, OnClickSort);
        foreach (var toggle in toggleGroup.GetButtons()) toggle.se = SeId.Decision;
    }

    protected virtual void OnDecide()
    {
        decideCallback?.Invoke(this);
        ExitModal();
    }

    /// <summary>Whoever keeps the old parameter isn't surprised by the new key.</summary>
    protected virtual void OnClickSort(int index, bool isOn)
    {
        if (!isOn || index == currentSortParam.Index) return;
        currentSortParam = new(index, currentSortParam.Order);
        updateCallback?.Invoke(currentSortParam);
    }

    protected override void OnCloseCallback()
    {
        closeCallback?.Invoke(this);
        base.OnCloseCallback();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        closeCallback = null;
        decideCallback = null;
        updateCallback = null;
    }
}
