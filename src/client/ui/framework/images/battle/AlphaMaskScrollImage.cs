namespace Tessary.UI;

/// <summary>
/// A sprite cut out by the alpha of a second one. The material joins them, and can let the first one drift.
/// </summary>
public class AlphaMaskScrollImage : BattleUIImage
{
    static readonly int maskTexId = ShaderProperty.Id("_MaskTex"), clipUVId = ShaderProperty.Id("_ClipUV"),
        ofsUVId = ShaderProperty.Id("_OfsUV");

    [Authored("cuts with the picture's own place on its texture without one", Optional = true)]
    public Sprite? maskImage;
    [Authored("mirrors the mask")] public bool maskHReverse, maskVReverse;
    [Authored("the picture can drift inside its place on the texture; needs a material of its own")] public bool clipUV;
    [Authored("how far it has drifted, in pictures")] public Vector2 uvOffset;

    /// <summary>The picture's place on its texture: width, height, x, y.</summary>
    Vector4 uvParam;

    /// <summary>The part that is drawn, 0 to 1.</summary>
    protected virtual Rect Shown => Rect.Unit;

    /// <summary>How often a drifting picture stands beside itself.</summary>
    protected virtual Vector2 Repeats => Vector2.One;

    protected override void ApplyParam()
    {
        base.ApplyParam();
        if (localMat == null) return;
        localMat.Set(clipUVId, uvParam);
        localMat.Set(ofsUVId, new Vector4(uvOffset, 0, 0));
    }

    protected override void BuildMesh(Mesh mesh)
    {
        if (sourceImage == null || !MaterialForDrawing.Has(maskTexId))
        {
            base.BuildMesh(mesh);
            return;
        }
        var size = Owner.Rect.SizeDelta;
        var shown = Shown;
        var uv = sourceImage.Uv;
        if (clipUV)
        {
            uvParam = new Vector4(uv.Size, uv.XMin, uv.YMin);
            uv = new Rect(shown.Min * Repeats, shown.Size * Repeats);
        }
        mesh.AddQuad(new Rect((shown.Min - new Vector2(0.5f)) * size, shown.Size * size), uv, Color);
        var mask = maskImage != null ? PartOfMask(maskImage.Uv, shown) : uv;
        var corners = mesh.Vertices;
        corners[0].Uv1 = mask.Min;
        corners[1].Uv1 = new Vector2(mask.XMin, mask.YMax);
        corners[2].Uv1 = mask.Max;
        corners[3].Uv1 = new Vector2(mask.XMax, mask.YMin);
        foreach (ref var corner in corners) corner.Normal = new Vector3(intensity, halfTransparency, 0);
    }

    Rect PartOfMask(Rect whole, Rect part)
    {
        if (maskHReverse) whole = new Rect(whole.XMax, whole.YMin, -whole.Width, whole.Height);
        if (maskVReverse) whole = new Rect(whole.XMin, whole.YMax, whole.Width, -whole.Height);
        return new Rect(whole.Min + part.Min * whole.Size, part.Size * whole.Size);
    }
}
