/*
 * Hands widgets to the items and takes them back: RendererEntry holds those at work, Pool the idle
 * ones. ProvideItems walks a range of places and fills the empty ones through ProvideRenderer and
 * Setup, while ExpireItems sends a range back through Retire. Expiring one range before providing
 * the next, as Allocate does, lets the freed widgets serve again instead of new copies.
 */
namespace Tessary.UI.Base;

public partial class UIItemGrid
{
    /// <summary>Idle items, the last one in is the first one out.</summary>
    readonly Stack<UIItemRenderer> Pool = new();

    /// <summary>Items at work by their place in the display order.</summary>
    readonly Dictionary<int, UIItemRenderer> RendererEntry = [];

    public IEnumerable<UIItemRenderer> GetItemRenderersEnumerator() => RendererEntry.Values;

    public UIItemRenderer? GetRendererByOrder(int order) => RendererEntry.GetValueOrDefault(order);

    /// <summary>The item that shows this very object.</summary>
    /// <param name="order">−1 when none does.</param>
    public UIItemRenderer? GetRendererByData(object? data, out int order)
    {
        foreach (var (place, renderer) in RendererEntry)
        {
            // Compares identity, not equality, so an equal but separate object or a newly boxed
            // number doesn't match. If one object fills several places, only one of them is
            // returned.
            if (!ReferenceEquals(renderer.UserData, data)) continue;
            order = place;
            return renderer;
        }
        order = -1;
        return null;
    }

    /// <summary>Shows an object anew that has changed inside.</summary>
    public void UpdateItemFromData(object? data)
    {
        if (GetRendererByData(data, out var order) is { } renderer) Setup(renderer, order, data);
    }

    /// <summary>The item is the caller's from now on.</summary>
    public void DetachRenderer(UIItemRenderer renderer)
    {
        foreach (var (place, other) in RendererEntry)
        {
            if (other != renderer) continue;
            // Removing during the enumeration works because the method returns at once. The widget
            // is neither hidden nor pooled, and Clear no longer destroys it; its place counts as
            // empty for the next ProvideItems.
            RendererEntry.Remove(place);
            return;
        }
    }

    protected virtual void SetupRenderer(UIItemRenderer renderer, int itemIndex, object? data)
    {
        renderer.Owner.Active = true;
        renderer.SetData(itemIndex, data);
        renderer.Activate(true);
    }

    /// <summary>
    /// Ignores the data here; an override that picks widgets by data needs a matching PoolRenderer,
    /// since Pool hands out whichever came last.
    /// </summary>
    protected virtual UIItemRenderer ProvideRenderer(object? data) =>
        Pool.Count > 0 ? Pool.Pop() : CreateRenderer(NumItems);

    protected virtual void PoolRenderer(UIItemRenderer renderer) => Pool.Push(renderer);

    protected UIItemRenderer CreateRenderer(int numItems)
    {
        var renderer = SceneObject.Copy(ItemRenderer!, ScrollRect.Content);
        renderer.Init(numItems);
        renderer.Create();
        renderer.TouchEvent = TouchEvent;
        return renderer;
    }

    void Setup(UIItemRenderer renderer, int order, object? data)
    {
        // A delegate replaces SetupRenderer entirely, so it also has to undo what Hide did to a
        // pooled widget.
        if (setupRendererDelegate is { } setup) setup(renderer, order, data);
        else SetupRenderer(renderer, order, data);
    }

    /// <summary>Gives the places from one to before another an item each, where they have none.</summary>
    void ProvideItems(ref Positioner cursor, int from, int to)
    {
        // The last page may be short: with 10 items and 4 to a page, page 2 asks for 8 to 12 and
        // stops at 10.
        for (var order = from; order < Math.Min(to, NumItems); order++)
        {
            if (!RendererEntry.ContainsKey(order)) ProvideItem(cursor.contentPos, order);
            // Moves on past kept items too, or the next new one would land on top of them.
            NextItemPosition(ref cursor);
        }
    }

    void ProvideItem(Vector2 position, int order)
    {
        // With Orders [2, 0], place 0 shows Datas[2].
        var data = Datas[Orders[order]];
        var renderer = ProvideRenderer(data);
        // Add throws if the place is taken, so callers check first.
        RendererEntry.Add(order, renderer);
        renderer.SetPosition(position);
        Setup(renderer, order, data);
    }

    void ExpireItems(int from, int to)
    {
        for (var order = from; order < Math.Min(to, NumItems); order++)
            if (RendererEntry.Remove(order, out var renderer)) Retire(renderer);
    }

    void Retire(UIItemRenderer renderer)
    {
        Hide(renderer);
        PoolRenderer(renderer);
    }

    static void Hide(UIItemRenderer renderer)
    {
        renderer.Activate(false);
        renderer.Show(false);
    }

    /// <summary>The child "defaultItem", made when there is none: a dark plate that writes its data out.</summary>
    UIItemRenderer GetDefaultRenderer()
    {
        const string name = "defaultItem";
        if (Owner.FindBelow(name) is { } child && child.Get<UIItemRenderer>() is { } found) return found;
        // The template stays inactive; SetupRenderer activates the copies.
        var item = new SceneObject(name, Owner, rect: true) { Active = false };
        item.Rect.SizeDelta = new Vector2(200, 40);
        item.Add<Image>().Color = Color.Black with { A = 0.7f };
        item.Add<UIProxyButton>();
        var text = new SceneObject("text", item, rect: true);
        text.Rect.FillParent();
        var label = text.Add<PlainText>();
        label.FontSize = 20;
        label.LineSpacing = 0.7f;
        label.Alignment = TextAlignment.MiddleCenter;
        label.Wrap = false;
        // Keeps the text from catching presses meant for the plate beneath it.
        label.RaycastTarget = false;
        return item.Add<UIItemRenderer>();
    }
}
