/*
 * Extends the mesh of Image with a second set of coordinates for the drifting textures and, for a
 * partly filled image, a line at the fill edge. Each mesh build first passes the fields to the
 * material, so a changed field shows after the next build or a direct call of Apply. The line is
 * either a quad in the same mesh or, without a line sprite, a separate object that is moved and
 * scaled.
 */
namespace Tessary.UI.Base;

/// <summary>
/// An image whose material bends it and lets two textures drift over it. Where it is filled from below, a line shines
/// at the edge.
/// </summary>
public class UIEffectImage : Image
{
    static readonly int distId = ShaderProperty.Id("_DistTex"), scrlId = ShaderProperty.Id("_ScrlTex"),
        scrl2Id = ShaderProperty.Id("_Scrl2Tex"), scrollAlphaId = ShaderProperty.Id("_ScrlAlpha"),
        scroll2AlphaId = ShaderProperty.Id("_Scrl2Alpha"), distValueId = ShaderProperty.Id("_DistValue"),
        distDirId = ShaderProperty.Id("_DistDir"), scrlDirId = ShaderProperty.Id("_ScrlDir"),
        scrl2DirId = ShaderProperty.Id("_Scrl2Dir");

    [Authored("the picture; white without one", Optional = true)] public Texture? colorTexture;
    [Authored(Optional = true)] public Texture? distortTexture;
    [Authored(Optional = true)] public Texture? scrollTexture;
    [Authored(Optional = true)] public Texture? scroll2Texture;
    [Authored] public float scrollAlpha = 0.5f, scroll2Alpha = 0.5f;
    [Authored("how far it bends")] public float distortValue = 0.01f;
    [Authored("ways that the textures drift a second")] public Vector2 distortDir, scrollDir, scroll2Dir;
    [Authored("drawn at the edge of the filled part", Optional = true)] public Sprite? lineSprite;
    [Authored("size of the line by the filled share")] public Curve lineCurve = new();
    [Authored("stands for the line where there is no sprite", Optional = true)] public UIRect? lineObjRect;

    /// <summary>The sprite gives the shape alone.</summary>
    public override Texture? MainTexture => colorTexture;

    /// <summary>Hands the settings to the material.</summary>
    public void Apply()
    {
        if (Material == null) return;
        Material.Set(distId, distortTexture);
        Material.Set(scrlId, scrollTexture);
        Material.Set(scrl2Id, scroll2Texture);
        Material.Set(scrollAlphaId, scrollAlpha);
        Material.Set(scroll2AlphaId, scroll2Alpha);
        Material.Set(distValueId, distortValue);
        Material.Set(distDirId, new Vector4(distortDir, 0, 0));
        Material.Set(scrlDirId, new Vector4(scrollDir, 0, 0));
        Material.Set(scrl2DirId, new Vector4(scroll2Dir, 0, 0));
    }

    protected override void OnCreated()
    {
        // Takes its own copy, because Apply writes into the material and would otherwise change
        // every image that shares it.
        if (Material != null) Material = new Material(Material);
        // Hidden by zero scale until the first mesh build places it.
        lineObjRect.IfExists?.LocalScale = Vector3.Zero;
    }

    protected override void BuildMesh(Mesh mesh)
    {
        Apply();
        base.BuildMesh(mesh);
        // With nothing filled there may be no vertices, and then no topmost one to put the line
        // at.
        if (mesh.VertexCount > 0)
        {
            var top = SpreadOverSprite(mesh.Vertices);
            // Added after the coordinates are spread, so the line's own vertices count neither for
            // them nor for the top.
            if (lineSprite != null) AddLine(mesh, lineSprite, top);
        }
        if (lineSprite == null && lineObjRect != null) PlaceLine(lineObjRect);
    }

    /// <summary>
    /// Gives the drifting textures coordinates that run over the sprite alone, and finds the topmost vertex.
    /// </summary>
    float SpreadOverSprite(Span<Vertex> vertices)
    {
        // Without a sprite the area is empty, and Share then gives 0 for each vertex instead of
        // dividing by zero.
        var whole = Sprite != null ? Sprite.Uv : default;
        var top = float.MinValue;
        foreach (ref var vertex in vertices)
        {
            // Uv0 is a place in the whole texture, Uv1 one within the sprite: if the sprite spans
            // 0.25 to 0.75 across, a vertex at 0.5 gets (0.5 - 0.25) / 0.5 = 0.5.
            vertex.Uv1 = new Vector2(
                Share(vertex.Uv0.X - whole.XMin, whole.Width), Share(vertex.Uv0.Y - whole.YMin, whole.Height));
            top = MathF.Max(top, vertex.Position.Y);
        }
        return top;
    }

    static float Share(float part, float whole) => whole > 0 ? MathF.Min(part / whole, 1) : 0;

    void AddLine(Mesh mesh, Sprite line, float top)
    {
        // Half the size, so that the quad is centred on x 0 and the fill edge. A curve value of
        // 0.5 and a sprite of 40 by 10 give a half of 10 by 2.5, so a quad of 20 by 5.
        var half = lineCurve.Evaluate(FillAmount) * line.Size / 2;
        mesh.AddQuad(new Rect(new Vector2(0, top) - half, half * 2), line.Uv, Color);
    }

    void PlaceLine(UIRect line)
    {
        // The line's own SizeDelta.Y is the height it travels, measured from the middle: at 200, a
        // fill of 0.75 puts it at 50, and an empty one at -100.
        line.LocalPosition = new Vector3(0, line.SizeDelta.Y * (FillAmount - 0.5f), 0);
        line.LocalScale = new Vector3(lineCurve.Evaluate(FillAmount));
    }
}
