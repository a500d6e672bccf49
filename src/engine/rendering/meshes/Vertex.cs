/*
 * Holds all a shader can read of a vertex; GLMesh takes its attribute offsets from here, so the
 * first three fields must keep the order and types of FlatVertex.
 */
using System.Runtime.InteropServices;

namespace Vantrel.Rendering;

[StructLayout(LayoutKind.Sequential)]
public struct Vertex : IMergedVertex<Vertex>
{
    public Vector3 Position;
    public Color32 Color;
    public Vector2 Uv0, Uv1, Uv2, Uv3;
    public Vector3 Normal;
    public Vector4 Tangent;

    public Vertex(Vector3 position, Color32 color, Vector2 uv0)
    {
        Position = position;
        Color = color;
        Uv0 = uv0;
    }

    /// <summary>
    /// Normal and tangent stay as they were.
    /// </summary>
    static Vertex IMergedVertex<Vertex>.From(in Vertex vertex, Vector3 position, Color32 color) =>
        vertex with { Position = position, Color = color };
}
