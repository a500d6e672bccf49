using System.Runtime.InteropServices;

namespace Vantrel.Rendering;

/// <summary>What most shaders need of a <see cref="Vertex"/>, in a third of its size.</summary>
[StructLayout(LayoutKind.Sequential)]
public readonly record struct FlatVertex(Vector3 Position, Color32 Color, Vector2 Uv0) : IMergedVertex<FlatVertex>
{
    public static FlatVertex From(in Vertex vertex, Vector3 position, Color32 color) =>
        new(position, color, vertex.Uv0);
}
