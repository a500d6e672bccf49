namespace Vantrel.Rendering;

/// <summary>Holds the mesh that the <see cref="MeshRenderer"/> on the same object draws.</summary>
public sealed class MeshFilter : Component
{
    [Authored("may be built at run time", Optional = true)]
    public Mesh? Mesh { get; set; }
}
