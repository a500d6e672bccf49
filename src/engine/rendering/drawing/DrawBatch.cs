namespace Vantrel.Rendering;

/// <summary>One draw call: a mesh that stays on the graphics card, or a part of the frame's merged vertices.</summary>
public struct DrawBatch
{
    static readonly int mainTexture = ShaderProperty.Id("_MainTex");

    public Material Material;
    public Texture? Texture;
    public MaterialProperties? Overrides;
    public ClipArea? Clip;
    /// <summary>Null for merged items, whose vertices are in the world already.</summary>
    public Mesh? Mesh;
    public Matrix4x4 World;
    public Color32 Tint;
    public int FirstIndex, IndexCount;

    internal readonly Shader Shader =>
        Material.Shader == Shader.Plain && GetTexture(mainTexture) == Rendering.Texture.White
            ? Shader.Colored
            : Material.Shader;

    /// <summary>The main texture was drawn by a camera, so its colours are multiplied by their alpha.</summary>
    internal readonly bool ShowsPicture => GetTexture(mainTexture) is RenderTexture;

    internal readonly bool Takes(in DrawItem item) => Mesh is null
        && ReferenceEquals(Material, item.Material) && ReferenceEquals(Texture, item.Texture)
        && ReferenceEquals(Overrides, item.Overrides) && ReferenceEquals(Clip, item.Clip);

    internal readonly Texture GetTexture(int property)
    {
        var texture = property == mainTexture && Texture is not null
            ? Texture
            : ValuesOf(property).GetTexture(property);
        return texture != null ? texture : Rendering.Texture.White;
    }

    internal readonly Vector4 GetNumber(int property) => ValuesOf(property).GetVector(property);

    readonly MaterialProperties ValuesOf(int property) =>
        Overrides is not null && Overrides.Has(property) ? Overrides
        : Material.Has(property) ? Material.Properties
        : Material.Shader.Defaults.Has(property) ? Material.Shader.Defaults
        : Shader.Plain.Defaults;
}
