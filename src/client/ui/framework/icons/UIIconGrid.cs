/*
 * Keeps the data, the item renderers and the per-frame loop that both layouts share. New data or
 * another page only sets dirty flags, and the next OnUpdate lays the items out before it handles
 * movement and touch. Subclasses say through SetupItem and the virtual hooks how an item looks and
 * which data counts as empty. contentPos is the settled position that an interrupted gesture falls
 * back to.
 */
namespace Tessary.UI.Base;

/// <summary>
/// Shows an icon for each data item and moves its content by itself, without a scroll view: as a list that scrolls or
/// as pages to turn.
/// </summary>
public abstract partial class UIIconGrid : UIButtonBase
{
    public enum LayoutType { VertScroll = 0, HorzPagenate = 1 }

    [Authored("copied for each item")] public SceneObject ItemRenderer = null!;
    [Authored("copied for empty items", Optional = true)] public SceneObject? EmptyItemRenderer;
    [Authored] public LayoutType layoutType;
    [Authored("0 stands for 10 in lists")] public int MaxColumns = 1;
    [Authored("to a page")] public int MaxRows = 1;
    [Authored("0 measures the first item")] public int FixedItemWidth, FixedItemHeight;
    [Authored] public int GapX = 4, GapY = 4;
    [Authored("between pages")] public int PageGap = 64;
    [Authored] public int LeftMargin, RightMargin, TopMargin, BottomMargin;
    [Authored("centres the columns of a list")] public bool AutoCenterX;
    [Authored("the window over the content", Optional = true)] public UIRect? Viewport;
    [Authored("moved by fingers", Optional = true)] public UIRect? Content;
    [Authored("the part of the window that is seen", Optional = true)] public UIRect? ClipRect;
    [Authored("of lists", Optional = true)] public ScrollBar? VScrollBar;
    [Authored("where a finger must land to turn pages", Optional = true)] public UIRect? TouchRect;

    protected readonly List<object?> Datas = [];

    /// <summary>For each place the index of its data item; subclasses may reorder and shorten it.</summary>
    protected readonly List<int> Orders = [];

    /// <summary>One for each data item.</summary>
    protected readonly List<IGridRenderer> Renderers = [];

    /// <summary>Hidden, until an item needs one.</summary>
    protected readonly List<IGridRenderer> RendererPool = [];

    /// <summary>
    /// Setters raise these instead of laying out at once, so several changes within a frame cost
    /// one layout.
    /// </summary>
    protected bool layoutDirty, dataDirty;
    /// <summary>
    /// -1 stands for no selection.
    /// </summary>
    int _currentPage, _selectedIndex = -1;

    public int NumItems => Datas.Count;
    public int NumPages { get; private set; }
    public int numEmpties { get; private set; }
    public bool Pagenate => layoutType == LayoutType.HorzPagenate;

    public int CurrentPage
    {
        get => _currentPage;
        set
        {
            // The same page again causes no layout. The value isn't checked against NumPages here.
            if (_currentPage == value) return;
            _currentPage = value;
            layoutDirty = true;
        }
    }

    public int SelectedIndex
    {
        get => _selectedIndex;
        set
        {
            if (_selectedIndex == value) return;
            var before = _selectedIndex;
            // Stored before the hook runs, so a subclass that reads SelectedIndex there gets the
            // new value. The index isn't checked against the data.
            _selectedIndex = value;
            OnChangeSelectedIndex(value, before);
        }
    }

    /// <summary>
    /// Without Content the items hang on the grid itself, and PlaceContent then has nothing to
    /// move.
    /// </summary>
    UIRect ItemParent => Content != null ? Content : Owner.Rect;

    protected virtual void OnChangeSelectedIndex(int newIndex, int oldIndex) { }

    protected virtual bool IsEmptyData(object? data) => false;

    /// <summary>Fills an item from its data.</summary>
    /// <param name="cell">Column and row.</param>
    protected abstract void SetupItem(int index, IntVector3 cell, IGridRenderer renderer, object? data);

    protected virtual void UpdateItem(IGridRenderer item) { }

    protected virtual void SelectableGridItems(bool enabled) { }

    /// <summary>
    /// Copies the references, so putting another object into the array later doesn't change the
    /// grid. Renderers still show the former data until the next OnUpdate.
    /// </summary>
    public void CreateItems(object?[] datas)
    {
        Datas.Clear();
        Datas.AddRange(datas);
        dataDirty = layoutDirty = true;
    }

    public void Clear()
    {
        // RemoveItem must leave Renderers as it is, because changing a list while it is enumerated
        // throws.
        foreach (var renderer in Renderers) RemoveItem(renderer, IsEmptyItem(renderer));
        Datas.Clear();
        Renderers.Clear();
        Orders.Clear();
        // Goes through the property, so a subclass hears of a lost selection, at a time when the
        // lists are already empty.
        SelectedIndex = -1;
    }

    /// <summary>The item that shows this very object.</summary>
    protected virtual IGridRenderer? FindItemFromData(object? data)
    {
        // Compares identity, not equality: a number boxed anew isn't found, and null finds the
        // first item whose UserData is null.
        foreach (var renderer in Renderers)
            if (ReferenceEquals(renderer.UserData, data)) return renderer;
        return null;
    }

    public void UpdateItemFromData(object? data)
    {
        if (FindItemFromData(data) is { } item) UpdateItem(item);
    }

    protected override void ApplySelectable(bool isSelectable)
    {
        Owner.GetOrAdd<CanvasGroup>().Interactable = isSelectable;
        // A grid that is switched off in the middle of a gesture would otherwise stay at the
        // dragged offset.
        if (!isSelectable) BreakOff();
    }

    /// <summary>
    /// In a list, a drag hasn't changed contentPos yet, so the content jumps back to where the drag
    /// began; a glide has, so it stops where it is.
    /// </summary>
    void BreakOff()
    {
        moving = false;
        LetGo();
        PlaceContent(contentPos);
    }

    void PlaceContent(Vector2 position) => Content.IfExists?.AnchoredPosition = position;

    protected override void OnCreated() => Owner.GetOrAdd<CanvasGroup>();

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Comes first, so that movement and touch work with the new layout.
        if (layoutDirty) LayoutItems();
        if (moving && Pagenate)
        {
            // Turning pages leaves the method here, so no touch is read until the turn has ended.
            // A gliding list goes on to the touch code, which lets a finger catch it.
            MovePages();
            return;
        }
        if (moving) GlideOn();
        if (Viewport == null) return;
        // It reads fingers by itself, but not while touch is switched off.
        if (EventSystem.Current == null)
        {
            if (isFollowing) BreakOff();
            return;
        }
        TouchControl.Update(gestureInfo);
        if (Pagenate) UpdatePageTouch();
        else UpdateScrollTouch();
    }

    protected override void OnDestroyed()
    {
        // Pooled renderers are included, as they are in no other list of the grid. Only a renderer
        // that is a Component has an Owner to destroy.
        foreach (var renderer in Renderers.Concat(RendererPool))
            if (renderer is Component item) Destroy(item.Owner);
        base.OnDestroyed();
    }
}
