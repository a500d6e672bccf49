namespace Vantrel.Rendering;

/// <summary>What one camera draws in one frame.</summary>
public sealed class DrawList
{
    readonly List<DrawItem> items = [];

    public int Count => items.Count;

    public void Clear() => items.Clear();

    public void Add(in DrawItem item) => items.Add(item);

    public DrawItem this[int index] => items[index];
}
