namespace Tessary.UI.Base;

/// <summary>
/// Shows a list of data as rows that scroll or as pages to turn. When it recycles, only what is in sight has widgets,
/// and those are used again and again. Sorting and filtering change <see cref="Orders"/>, never the data.
/// </summary>
public partial class UIItemGrid : UIButtonBase
{
    /// <param name="itemIndex">Place in the display order.</param>
    public delegate void SetupRendelerDelegate(UIItemRenderer renderer, int itemIndex, object? data);

    [Authored("its content holds the items")] public UIScrollRectEx ScrollRect = null!;
    [Authored("copied for each item", Optional = true)] public UIItemRenderer? ItemRenderer;
    [Authored("its insets add to the margins", Optional = true)] public UIRect? ClipRect;
    [Authored("shown when there are no items", Optional = true)] public UIListEmptyPlate? ListEmptyPlate;
    [Authored("the plate's text; 0 leaves it")] public int ListEmptyPlateMessageID;
    [Authored(Optional = true)] public Label? DebugText;
    [Authored("items fill pages to turn")] public bool Pagenate;
    [Authored("the first page follows the last one")] public bool PagenateCyclic;
    [Authored("fills columns first and scrolls sideways")] public bool VertArrange;
    [Authored("most columns")] public int MaxColumns = 1;
    [Authored("most rows")] public int MaxRows;
    [Authored("widgets for what is in sight only")] public bool Recycle;
    [Authored("0 takes the renderer's own size")] public Vector2 itemSize;
    [Authored("between items")] public Vector2 gap = new(16);
    [Authored("between pages")] public int PageGap = 32;
    [Authored] public int leftMargin, rightMargin, topMargin, bottomMargin;
    [Authored(Optional = true)] public ScrollBar? VerticalScrollbar;
    [Authored] public bool VerticalScrollbarActive = true;
    [Authored("moves the empty plate into the clip rectangle")] public bool isFixEmptyPanelPos = true;

    public object?[] Datas = [];

    /// <summary>For each place the index of its data.</summary>
    public List<int> Orders = [];

    public SetupRendelerDelegate? setupRendererDelegate;

    protected bool initialized, layoutDirty;

    /// <summary>In pages, the page that the player has come to rest on.</summary>
    public int SelectedIndex { get; set; } = -1;

    public bool IsDragging { get; protected set; }

    public int NumItems => Orders.Count;

    public int NumDatas => Datas.Length;

    /// <summary>Items that are made already follow.</summary>
    public override TouchEventDelegator? TouchEvent
    {
        get => base.TouchEvent;
        set
        {
            base.TouchEvent = value;
            foreach (var renderer in RendererEntry.Values) renderer.TouchEvent = value;
            foreach (var renderer in Pool) renderer.TouchEvent = value;
        }
    }

    public void Init()
    {
        if (initialized) return;
        initialized = true;
        ScrollRect.ValueChanged.Add(OnScroll);
        OnInit();
    }

    protected virtual void OnInit()
    {
        ScrollRect.beginDragCallback = OnBeginDrag;
        ScrollRect.dragCallback = OnDrag;
        ScrollRect.endDragCallback = OnEndDrag;
        if (Pagenate) ScrollRect.wheelCallback = OnWheel;
    }

    /// <summary>Shows new data from the next frame on, or from <see cref="LayoutItems"/>.</summary>
    public void CreateItems(object?[] datas, SetupRendelerDelegate? setupper = null)
    {
        setupRendererDelegate = setupper;
        Clear();
        ScrollRect.ResetPosition();
        Datas = datas;
        for (var i = 0; i < datas.Length; i++) Orders.Add(i);
        layoutDirty = showFirst = true;
    }

    /// <summary>Shows other data, or what has become of them, without moving the list.</summary>
    public virtual void ReplaceItems(object?[] datas)
    {
        Datas = datas;
        Orders = [.. Enumerable.Range(0, datas.Length)];
        LayoutItems();
    }

    /// <summary>Destroys all items.</summary>
    public virtual void Clear()
    {
        ResetView();
        Datas = [];
        Orders.Clear();
        foreach (var renderer in RendererEntry.Values) Discard(renderer);
        foreach (var renderer in Pool) Discard(renderer);
        RendererEntry.Clear();
        Pool.Clear();
        ShowVacancies();
    }

    /// <summary>
    /// Forgets all that belongs to the former layout: lines and pages in sight, and a move to another.
    /// </summary>
    void ResetView()
    {
        scrollSM.Stop();
        visibleTopItemRow = visibleEndItemRow = 0;
        NextPage = 0;
        Array.Fill(allocatedPages, NoPage);
        if (Pagenate) SelectedIndex = Math.Min(SelectedIndex, 0);
    }

    static void Discard(UIItemRenderer renderer)
    {
        if (renderer == null) return;
        Hide(renderer);
        Destroy(renderer.Owner);
    }

    /// <summary>Lets fingers at the items or keeps them off.</summary>
    protected virtual void SelectableGridItems(bool enabled)
    {
        if (ScrollRect.Content != null && ScrollRect.Content.Owner.Get<CanvasGroup>() is { } group)
            group.Interactable = enabled;
    }

    protected override void ApplySelectable(bool isSelectable)
    {
        ApplyState(false);
        SelectableGridItems(isSelectable && !IsDragging);
        ScrollRect.interactable = isSelectable;
        // While it isn't selectable, no items follow the content.
        if (isSelectable) OnScroll(ScrollRect.NormalizedPosition);
        else ScrollRect.Stop();
    }

    protected void ApplyDragState() => SelectableGridItems(!IsDragging && selectable);

    /// <summary>Tells a press of an item when the finger lets go of it.</summary>
    protected virtual bool OnClickItem(EventType e, UIProxyButton bn, PointerEvent? eventData)
    {
        if (e == EventType.Up && bn.Get<UIButtonBase>() is { } item) TouchEvent?.OnClick(item);
        return true;
    }

    protected override void OnStart()
    {
        base.OnStart();
        Init();
        if (RendererEntry.Count > 0 || Datas.Length == 0) return;
        layoutDirty = true;
        allocatedPages[1] = allocatedOfs[1] = -1;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (layoutDirty) LayoutItems();
        if (scrollSM.active) scrollSM.Update();
    }

    protected override void OnDestroyed()
    {
        setupRendererDelegate = null;
        base.OnDestroyed();
    }
}
