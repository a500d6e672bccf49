namespace Vantrel.Rendering;

/// <summary>
/// Turns a sorted draw list into few draw calls. Neighbours that look alike are merged into one run of vertices, built
/// anew each frame; large meshes stay as they are.
/// </summary>
public sealed class DrawBatches
{
    /// <summary>Up to this size copying a mesh is cheaper than a draw call of its own.</summary>
    const int MaxMerged = 1024;

    DrawBatch[] batches = new DrawBatch[32];

    public int Count { get; private set; }
    public ref readonly DrawBatch this[int index] => ref batches[index];

    public MergedMesh<FlatVertex> Flat { get; } = new();
    /// <summary>For shaders that read more than colour and first texture coordinates.</summary>
    public MergedMesh<Vertex> Full { get; } = new();

    public void Build(DrawList list)
    {
        Array.Clear(batches, 0, Count);
        Count = 0;
        Flat.Clear();
        Full.Clear();
        for (var i = list.First; i < list.Count; i++) Add(list[i]);
    }

    void Add(in DrawItem item)
    {
        var count = item.IndexCount > 0 ? item.IndexCount : item.Mesh.IndexCount - item.FirstIndex;
        if (count <= 0) return;
        if (item.Mesh.VertexCount > MaxMerged)
        {
            ref var own = ref Open(item);
            own.Mesh = item.Mesh;
            own.World = item.World;
            own.Tint = item.Tint;
            own.FirstIndex = item.FirstIndex;
            own.IndexCount = count;
            return;
        }
        var isFlat = !item.Material.Shader.ReadsAll;
        if (Count == 0 || !batches[Count - 1].Takes(item))
            Open(item).FirstIndex = isFlat ? Flat.IndexCount : Full.IndexCount;
        if (isFlat) Flat.Add(item, count);
        else Full.Add(item, count);
        batches[Count - 1].IndexCount += count;
    }

    ref DrawBatch Open(in DrawItem item)
    {
        if (Count == batches.Length) Array.Resize(ref batches, Count * 2);
        batches[Count] = new DrawBatch
        {
            Material = item.Material,
            Texture = item.Texture,
            Overrides = item.Overrides,
            Clip = item.Clip,
            World = Matrix4x4.Identity,
            Tint = Color32.White,
        };
        return ref batches[Count++];
    }
}
