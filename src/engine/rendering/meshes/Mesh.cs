/*
 * Keeps the vertex and index lists that others fill, and tells readers when they are out of date.
 * Edits go straight into the lists; only Changed raises Version and marks the bounds as old.
 * GLMesh.Of compares Version with the one it last uploaded and fills its buffers again when they
 * differ.
 */
using System.Runtime.InteropServices;

namespace Vantrel.Rendering;

/// <summary>
/// Vertices and triangles, built at run time. Change it through its members, then call <see cref="Changed"/> once;
/// the graphics card keeps its copy until then.
/// </summary>
public sealed class Mesh : EngineObject
{
    readonly List<Vertex> vertices = [];
    readonly List<int> indices = [];
    Bounds bounds;
    bool boundsAreOld = true;

    public int VertexCount => vertices.Count;
    public int IndexCount => indices.Count;
    public int Version { get; private set; }

    /// <summary>
    /// The span looks into the list's own array, so writing to it changes the mesh. Take it anew
    /// after Add: a list that grows moves to another array.
    /// </summary>
    public Span<Vertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    public Span<int> Indices => CollectionsMarshal.AsSpan(indices);

    public void Clear()
    {
        vertices.Clear();
        indices.Clear();
    }

    public int Add(in Vertex vertex)
    {
        vertices.Add(vertex);
        return vertices.Count - 1;
    }

    public void AddTriangle(int a, int b, int c)
    {
        indices.Add(a);
        indices.Add(b);
        indices.Add(c);
    }

    /// <summary>Two triangles over the last four vertices: bottom left, top left, top right, bottom right.</summary>
    public void CloseQuad()
    {
        // With four vertices in the mesh, first is 0 and the triangles are 0 1 2 and 2 3 0; they
        // share the diagonal and turn the same way.
        var first = vertices.Count - 4;
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }

    public void AddQuad(Rect place, Rect uv, Color32 color)
    {
        Add(new Vertex(new Vector3(place.XMin, place.YMin, 0), color, new Vector2(uv.XMin, uv.YMin)));
        Add(new Vertex(new Vector3(place.XMin, place.YMax, 0), color, new Vector2(uv.XMin, uv.YMax)));
        Add(new Vertex(new Vector3(place.XMax, place.YMax, 0), color, new Vector2(uv.XMax, uv.YMax)));
        Add(new Vertex(new Vector3(place.XMax, place.YMin, 0), color, new Vector2(uv.XMax, uv.YMin)));
        CloseQuad();
    }

    /// <summary>
    /// Made by GLMesh.Of at the first draw and owned by the mesh, which disposes it when destroyed.
    /// </summary>
    internal IDeviceCopy? DeviceCopy { get; set; }

    protected override void DestroySelf()
    {
        base.DestroySelf();
        DeviceCopy?.Dispose();
        DeviceCopy = null;
    }

    public void Changed()
    {
        Version++;
        boundsAreOld = true;
    }

    /// <summary>
    /// Measured at the first reading after Changed, then kept.
    /// </summary>
    public Bounds Bounds
    {
        get
        {
            if (boundsAreOld) bounds = Measure();
            boundsAreOld = false;
            return bounds;
        }
    }

    Bounds Measure()
    {
        // Without this an empty mesh would get bounds turned inside out, from the largest float to
        // the smallest.
        if (vertices.Count == 0) return default;
        var min = new Vector3(float.MaxValue);
        var max = new Vector3(float.MinValue);
        foreach (ref readonly var vertex in Vertices)
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        return Bounds.Between(min, max);
    }
}
