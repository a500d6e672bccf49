namespace Vantrel.Rendering;

/// <summary>Draws the mesh of the <see cref="MeshFilter"/> on the same object.</summary>
public sealed class MeshRenderer : Renderer
{
    MeshFilter? filter;

    /// <summary>Multiplies the vertex colours.</summary>
    [Authored]
    public Color Color { get; set; } = Color.White;

    public override Bounds LocalBounds => Mesh is { } mesh ? mesh.Bounds : default;

    Mesh? Mesh
    {
        get
        {
            if (filter == null) filter = Get<MeshFilter>();
            return filter != null && filter.Mesh != null ? filter.Mesh : null;
        }
    }

    public override void Collect(Camera camera, DrawList list)
    {
        if (Mesh is { IndexCount: > 0 } mesh) Draw(mesh, Transform.LocalToWorld, list, null, Color);
    }
}
