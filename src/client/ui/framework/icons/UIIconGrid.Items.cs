/*
 * Keeps Renderers in step with Datas, so that the renderer at an index shows the item at that
 * index and is of the matching kind. PrepareRenderers, which LayoutItems calls when dataDirty is
 * set, reuses what fits, swaps what doesn't and removes the surplus. Ordinary renderers go through
 * RendererPool; those made from EmptyItemRenderer are destroyed after use.
 */
namespace Tessary.UI.Base;

public abstract partial class UIIconGrid
{
    /// <summary>Gives each data item its renderer, of the empty kind where the item is empty.</summary>
    void PrepareRenderers()
    {
        dataDirty = false;
        numEmpties = 0;
        var columns = Math.Max(MaxColumns, 1);
        for (var i = 0; i < Datas.Count; i++)
        {
            var isEmpty = IsEmptyData(Datas[i]);
            if (isEmpty) numEmpties++;
            var renderer = RendererFor(i, isEmpty);
            // Puts Orders back to the data's own order, dropping any sorting or filtering.
            if (i < Orders.Count) Orders[i] = i;
            else Orders.Add(i);
            // The cell is column, then row: with 3 columns, item 7 stands at 1, 2.
            SetupItem(i, new IntVector3(i % columns, i / columns, 0), renderer, Datas[i]);
        }
        // Runs backwards, so that removing one doesn't shift those still to be visited.
        for (var i = Renderers.Count - 1; i >= Datas.Count; i--)
        {
            RemoveItem(Renderers[i], IsEmptyItem(Renderers[i]));
            Renderers.RemoveAt(i);
        }
        Orders.RemoveRange(Datas.Count, Orders.Count - Datas.Count);
    }

    /// <summary>
    /// The index may be at most Renderers.Count, where a new one is added.
    /// </summary>
    IGridRenderer RendererFor(int index, bool isEmpty)
    {
        if (index == Renderers.Count)
        {
            Renderers.Add(ProvideRenderer(isEmpty));
            return Renderers[index];
        }
        var renderer = Renderers[index];
        if (IsEmptyItem(renderer) == isEmpty) return renderer;
        RemoveItem(renderer, !isEmpty);
        return Renderers[index] = ProvideRenderer(isEmpty);
    }

    bool IsEmptyItem(IGridRenderer renderer) => IsEmptyData(renderer.UserData);

    IGridRenderer ProvideRenderer(bool isEmpty)
    {
        // Without a template of their own, empty items use ordinary renderers, and RemoveItem
        // pools these as well.
        var isOfEmptyKind = isEmpty && EmptyItemRenderer != null;
        IGridRenderer renderer;
        if (!isOfEmptyKind && RendererPool.Count > 0)
        {
            renderer = RendererPool[^1];
            RendererPool.RemoveAt(RendererPool.Count - 1);
        }
        else
        {
            var copy = (isOfEmptyKind ? EmptyItemRenderer! : ItemRenderer).Copy(ItemParent);
            renderer = copy.Get<IGridRenderer>() ?? throw new InvalidOperationException($"{copy.Name} shows no data.");
            renderer.Create();
        }
        if (renderer is UIBase widget) widget.Init(Datas.Count);
        return renderer;
    }

    void RemoveItem(IGridRenderer renderer, bool isEmptyRenderer)
    {
        renderer.Activate(false);
        renderer.Detouch();
        if (!isEmptyRenderer || EmptyItemRenderer == null) RendererPool.Add(renderer);
        else if (renderer is Component item) Destroy(item.Owner);
    }
}
