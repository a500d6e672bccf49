using System.Numerics;

namespace Vantrel.Rendering;

/// <summary>One draw call: a mesh that stays on the graphics card, or a part of the frame's merged vertices.</summary>
public struct DrawBatch
{
    public Material Material;
    public Texture? Texture;
    public MaterialProperties? Overrides;
    public ClipArea? Clip;
    /// <summary>Null for merged items, whose vertices are in the world already.</summary>
    public Mesh? Mesh;
    public Matrix4x4 World;
    public Color32 Tint;
    public int FirstIndex, IndexCount;

    internal readonly bool Takes(in DrawItem item) => Mesh is null
        && ReferenceEquals(Material, item.Material) && ReferenceEquals(Texture, item.Texture)
        && ReferenceEquals(Overrides, item.Overrides) && ReferenceEquals(Clip, item.Clip);
}
