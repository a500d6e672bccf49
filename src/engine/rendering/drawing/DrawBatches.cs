using System.Numerics;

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
    Vertex[] vertices = new Vertex[1024];
    int[] indices = new int[1536];
    int vertexCount, indexCount;

    public int Count { get; private set; }
    public ref readonly DrawBatch this[int index] => ref batches[index];
    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);
    public ReadOnlySpan<int> Indices => indices.AsSpan(0, indexCount);

    public void Build(DrawList list)
    {
        Array.Clear(batches, 0, Count);
        Count = vertexCount = indexCount = 0;
        for (var i = 0; i < list.Count; i++) Add(list[i]);
    }

    void Add(in DrawItem item)
    {
        var count = item.IndexCount > 0 ? item.IndexCount : item.Mesh.IndexCount - item.FirstIndex;
        if (count <= 0) return;
        var merge = item.Mesh.VertexCount <= MaxMerged;
        if (!merge || Count == 0 || !batches[Count - 1].Takes(item)) Open(item, merge);
        ref var batch = ref batches[Count - 1];
        if (merge) Merge(item, count);
        batch.IndexCount += count;
    }

    void Open(in DrawItem item, bool merge)
    {
        if (Count == batches.Length) Array.Resize(ref batches, Count * 2);
        batches[Count++] = new DrawBatch
        {
            Material = item.Material,
            Texture = item.Texture,
            Overrides = item.Overrides,
            Clip = item.Clip,
            Mesh = merge ? null : item.Mesh,
            World = merge ? Matrix4x4.Identity : item.World,
            Tint = merge ? Color32.White : item.Tint,
            FirstIndex = merge ? indexCount : item.FirstIndex,
        };
    }

    void Merge(in DrawItem item, int count)
    {
        var from = item.Mesh.Vertices;
        var order = item.Mesh.Indices.Slice(item.FirstIndex, count);
        while (vertexCount + from.Length > vertices.Length) Array.Resize(ref vertices, vertices.Length * 2);
        while (indexCount + count > indices.Length) Array.Resize(ref indices, indices.Length * 2);

        var to = vertices.AsSpan(vertexCount, from.Length);
        from.CopyTo(to);
        foreach (ref var vertex in to) vertex.Position = Vector3.Transform(vertex.Position, item.World);
        if (item.Tint != Color32.White)
            foreach (ref var vertex in to) vertex.Color *= item.Tint;

        var target = indices.AsSpan(indexCount, count);
        for (var i = 0; i < count; i++) target[i] = order[i] + vertexCount;
        vertexCount += from.Length;
        indexCount += count;
    }
}
