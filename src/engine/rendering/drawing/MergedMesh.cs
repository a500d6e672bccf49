/*
 * Collects the vertices and indices of small meshes, moved into the world and tinted, so that
 * several items can share one draw call. DrawBatches clears it before each build and notes
 * IndexCount as the start of a new batch.
 */
namespace Vantrel.Rendering;

/// <summary>Many small meshes in one, placed in the world.</summary>
public sealed class MergedMesh<T> where T : unmanaged, IMergedVertex<T>
{
    T[] vertices = new T[1024];
    int[] indices = new int[1536];
    int vertexCount;

    public int IndexCount { get; private set; }
    public ReadOnlySpan<T> Vertices => vertices.AsSpan(0, vertexCount);
    public ReadOnlySpan<int> Indices => indices.AsSpan(0, IndexCount);

    /// <summary>
    /// Keeps the arrays, so later frames reuse their space.
    /// </summary>
    public void Clear() => vertexCount = IndexCount = 0;

    public void Add(in DrawItem item, int count)
    {
        ReadOnlySpan<Vertex> from = item.Mesh.Vertices;
        ReadOnlySpan<int> order = item.Mesh.Indices.Slice(item.FirstIndex, count);
        if (vertexCount + from.Length > vertices.Length) Array.Resize(ref vertices, (vertexCount + from.Length) * 2);
        if (IndexCount + count > indices.Length) Array.Resize(ref indices, (IndexCount + count) * 2);

        var to = vertexCount;
        var tint = item.Tint;
        // Copies all vertices even when only some indices are drawn, so the indices need just one
        // common shift.
        foreach (ref readonly var vertex in from)
            vertices[to++] = T.From(vertex, Vector3.Transform(vertex.Position, item.World),
                tint == Color32.White ? vertex.Color : vertex.Color * tint);

        var target = indices.AsSpan(IndexCount, count);
        // With 4 vertices already stored, index 2 becomes 6; vertexCount may therefore rise only
        // after this loop.
        for (var i = 0; i < count; i++) target[i] = order[i] + vertexCount;
        vertexCount = to;
        IndexCount += count;
    }
}
