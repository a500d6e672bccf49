/*
 * Keeps the active canvases and draws them in tree order. Add and OrderChanged only mark the order
 * as old; the next reading of All, which Collect does too, sorts once.
 */
namespace Vantrel.UI;

/// <summary>The active canvases. They draw as one source, so that equal sorting orders follow the tree.</summary>
sealed class CanvasSet : IDrawSource
{
    readonly List<Canvas> canvases = [];
    bool isOrdered = true;

    /// <summary>In tree order.</summary>
    public IReadOnlyList<Canvas> All
    {
        get
        {
            if (!isOrdered) Sort();
            return canvases;
        }
    }

    int IDrawSource.DrawLayer => -1;

    public void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        isOrdered = false;
        DrawSources.World.Add(this);
    }

    /// <summary>
    /// Taking one out leaves the others in order, so no sort is needed.
    /// </summary>
    public void Remove(Canvas canvas) => canvases.Remove(canvas);

    public void OrderChanged() => isOrdered = false;

    public void Collect(Camera camera, DrawList list)
    {
        var all = All;
        for (var i = 0; i < all.Count; i++) all[i].Draw(camera, list);
    }

    void Sort()
    {
        // An insertion sort: canvases that come later in the tree move up one place until the gap
        // fits. A list already in order costs one comparison each.
        for (var i = 1; i < canvases.Count; i++)
        {
            var canvas = canvases[i];
            var at = i;
            for (; at > 0 && HitTest.CompareInTree(canvases[at - 1].Transform, canvas.Transform) > 0; at--)
                canvases[at] = canvases[at - 1];
            canvases[at] = canvas;
        }
        isOrdered = true;
    }
}
