/*
 * Draws a quad whose width follows fillAmount. With clipUV the quad carries coordinates counted in
 * pictures, and the picture's real place on the texture goes to the material through ApplyParam;
 * without it the sprite's own coordinates are used.
 */
namespace Tessary.Battle.UI;

/// <summary>A picture filled from the left, which can drift inside its place on the texture.</summary>
public class BattleScrollImage : BattleUIImage
{
    static readonly int clipUVId = ShaderProperty.Id("_ClipUV"), ofsUVId = ShaderProperty.Id("_OfsUV");

    [Authored("how often a drifting picture stands beside itself")] public Vector2 uvScale = Vector2.One;
    [Authored("how far it has drifted, in pictures")] public Vector2 uvOffset;
    [Authored("lets it drift, and cuts it with the fill; needs a material of its own")] public bool clipUV;

    float fill = 1;

    /// <summary>The picture's place on its texture: width, height, x, y.</summary>
    Vector4 uvParam;

    [Authored]
    public float fillAmount { get => fill; set => Reshape(ref fill, value); }

    protected override void ApplyParam()
    {
        base.ApplyParam();
        // The place and the drift can only be set on a material of its own.
        if (localMat == null) return;
        localMat.Set(clipUVId, uvParam);
        localMat.Set(ofsUVId, new Vector4(uvOffset, 0, 0));
    }

    protected override void BuildMesh(Mesh mesh)
    {
        if (sourceImage == null)
        {
            base.BuildMesh(mesh);
            return;
        }
        var size = Owner.Rect.Size;
        var uv = sourceImage.Uv;
        if (clipUV)
        {
            uvParam = new Vector4(uv.Size, uv.XMin, uv.YMin);
            // A scale of 2 at a fill of 0.5 spans 0 to 1, one whole picture on half the width.
            uv = new Rect(0, 0, uvScale.X * fill, uvScale.Y);
        }
        // The left edge stays put: 200 wide at 0.25 runs from -100 to -50. Without clipUV the
        // whole picture is squeezed into that.
        mesh.AddQuad(new Rect(-size / 2, size with { X = size.X * fill }), uv, Color);
        foreach (ref var vertex in mesh.Vertices) vertex.Uv1 = new Vector2(intensity, halfTransparency);
    }
}
