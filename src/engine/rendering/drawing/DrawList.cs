namespace Vantrel.Rendering;

/// <summary>What one camera draws in one frame, in drawing order once it is filled.</summary>
public sealed class DrawList
{
    DrawItem[] items = new DrawItem[64], sorted = [];
    ulong[] keys = new ulong[64];
    int[] order = new int[64];
    Vector3 eye, forward;

    public int Count { get; private set; }

    /// <summary>Whatever comes before it is hidden.</summary>
    public int First { get; private set; }

    /// <summary>In drawing order after <see cref="Fill"/>, as added before.</summary>
    public ref readonly DrawItem this[int index] => ref items[order[index]];

    public void Fill(Camera camera)
    {
        var before = Count;
        Count = 0;
        eye = camera.Transform.Position;
        forward = camera.Transform.Forward;
        DrawSources.World.Collect(camera, this);
        Sort(0);
        First = Math.Max(0, Count - 1);
        while (First > 0 && !HidesAll(this[First], camera.ViewProjection)) First--;
        // Lets go of what isn't drawn any more.
        if (before > Count) Array.Clear(items, Count, before - Count);
    }

    public void Clear()
    {
        Array.Clear(items, 0, Count);
        Count = First = 0;
    }

    public void Add(in DrawItem item)
    {
        if (Count == items.Length) Grow();
        items[Count] = item;
        keys[Count] = DrawOrder.KeyOf(item);
        order[Count] = Count;
        Count++;
    }

    /// <summary>What <see cref="DrawItem.Distance"/> wants for an item at this place.</summary>
    public float DistanceTo(Vector3 world) => Vector3.Dot(world - eye, forward);

    /// <summary>Sorts what was added since the mark among itself and gives it one common place in the order.</summary>
    public void CloseGroup(int mark, int sortingLayer, int sortingOrder, float distance)
    {
        if (mark == Count) return;
        Sort(mark);
        if (sorted.Length < Count - mark) sorted = new DrawItem[items.Length];
        for (var i = mark; i < Count; i++) sorted[i - mark] = items[order[i]];
        Array.Copy(sorted, 0, items, mark, Count - mark);
        Array.Clear(sorted, 0, Count - mark);
        var key = DrawOrder.KeyOf(sortingLayer, sortingOrder, distance);
        for (var i = mark; i < Count; i++)
        {
            keys[i] = key;
            order[i] = i;
        }
    }

    static bool HidesAll(in DrawItem item, in Matrix4x4 view)
    {
        const float Edge = 0.9999f;
        if (item.Hides is not { } area || item.Clip is not null) return false;
        var toScreen = item.World * view;
        var low = Place(area.Min);
        var high = Place(area.Max);
        var left = Place(new(area.XMin, area.YMax));
        var isUpright = Vector2.DistanceSquared(left, new(low.X, high.Y)) < 0.0001f;
        return isUpright && low.X <= -Edge && low.Y <= -Edge && high.X >= Edge && high.Y >= Edge;

        Vector2 Place(Vector2 corner)
        {
            var place = Vector4.Transform(new Vector4(corner, 0, 1), toScreen);
            return place.AsVector2() / place.W;
        }
    }

    void Sort(int from)
    {
        var inOrder = true;
        for (var i = from + 1; i < Count && inOrder; i++) inOrder = keys[i - 1] <= keys[i];
        if (inOrder) return;
        Array.Sort(keys, order, from, Count - from);
        // Equal ones stay as added.
        for (var start = from; start < Count;)
        {
            var end = start + 1;
            while (end < Count && keys[end] == keys[start]) end++;
            if (end - start > 1) Array.Sort(order, start, end - start);
            start = end;
        }
    }

    void Grow()
    {
        Array.Resize(ref items, items.Length * 2);
        Array.Resize(ref keys, items.Length);
        Array.Resize(ref order, items.Length);
    }
}
