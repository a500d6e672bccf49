/*
 * Draws a repeating tile and an optional border with one quad for each half of the rectangle.
 * ChangeBg records the new and the old pattern and starts a fade; BuildMesh works out the vertices
 * and where the sprites lie in the texture. OnUpdate moves the scroll offset and the fade on, and
 * both it and BuildMesh end in ApplyParameters, which writes everything to a private copy of the
 * material.
 */
namespace Tessary.UI;

/// <summary>
/// The pattern that drifts behind the menu screens, with a border on both sides. A new pattern fades in over the old
/// one. All sprites lie in one texture.
/// </summary>
public class TiledBg : Graphic
{
    public enum BgTypes
    {
        None = -1,
        Default = 0,
        Detail = 1,
        Other = 2,
        Gacha = 3,
    }

    /// <summary>What is left of a fade that has to be over with the next frame.</summary>
    const float LastMoment = 0.01f;

    static readonly int BaseRectInt = ShaderProperty.Id("_BaseRect"), EdgeRectInt = ShaderProperty.Id("_EdgeRect"),
        FadeRectInt = ShaderProperty.Id("_FadeRect"), FadeAlphaInt = ShaderProperty.Id("_FadeAlpha");

    [Authored("by type", Optional = true)] Sprite[] tileSprites = [];
    [Authored("along the sides", Optional = true)] Sprite? edgeSprite;
    [Authored("tiles a second")] Vector2 uvScroll = new(0.3f, -0.3f);
    [Authored("copied", Optional = true)] Material? normalMaterial;
    [Authored("copied; with a second tile that fades out", Optional = true)] Material? fadeMaterial;

    Vector2 uvScrollOfs;
    BgTypes bgType = BgTypes.Default, fadeBgType = BgTypes.None;
    /// <summary>
    /// Seconds left of the fade and also the value given to the shader, so a full fade runs from 1
    /// to 0 in one second.
    /// </summary>
    float fadeAlpha;
    /// <summary>
    /// Null asks ApplyParameters for a new copy, which is how the normal and the fading material
    /// are exchanged.
    /// </summary>
    Material? localMat;
    Vector4 baseParam, edgeParam, fadeParam;

    public override Texture? MainTexture => tileSprites.Length > 0 ? tileSprites[0].Texture : null;

    public override Material MaterialForDrawing => localMat != null ? localMat : base.MaterialForDrawing;

    /// <param name="immediate">Without a fade.</param>
    public void ChangeBg(BgTypes bgType, bool immediate)
    {
        if (this.bgType == bgType) return;
        // During a fade this is the pattern that was coming in; the one before it is dropped and
        // the fade starts over.
        fadeBgType = this.bgType;
        this.bgType = bgType;
        fadeAlpha = immediate ? LastMoment : 1;
        localMat = null;
        MarkAll();
    }

    protected override void BuildMesh(Mesh mesh)
    {
        if (SpriteOf(bgType) is not { } tile)
        {
            base.BuildMesh(mesh);
            return;
        }
        baseParam = PlaceOf(tile);
        var place = Owner.Rect.Rect;
        var edge = 0f;
        var inner = 0f;
        if (edgeSprite != null)
        {
            edge = 1;
            // The border coordinate is 1 at the side and loses 1 per width of the edge sprite. In
            // a place 1000 wide with an edge of 100 it is -4 in the middle and passes 0 at 100
            // from the side.
            inner = 1 - place.Width * 0.5f / edgeSprite.Size.X;
            edgeParam = PlaceOf(edgeSprite);
        }
        if (SpriteOf(fadeBgType) is { } old) fadeParam = PlaceOf(old);
        var middle = (place.XMin + place.XMax) * 0.5f;
        // Tiles from the middle to each side, so the pattern keeps its size and stays centred:
        // 1000 wide with tiles of 200 runs from -2.5 to 2.5.
        var tiles = place.Size * 0.5f / tile.Size;
        AddColumn(mesh, place.XMin, -tiles.X, tiles.Y, edge);
        AddColumn(mesh, middle, 0, tiles.Y, inner);
        // The middle is added twice because each half uses four vertices of its own, 0 to 3 and 4
        // to 7.
        AddColumn(mesh, middle, 0, tiles.Y, inner);
        AddColumn(mesh, place.XMax, tiles.X, tiles.Y, edge);
        for (var half = 0; half < 8; half += 4)
        {
            mesh.AddTriangle(half, half + 1, half + 2);
            mesh.AddTriangle(half + 1, half + 3, half + 2);
        }
        ApplyParameters();
    }

    void AddColumn(Mesh mesh, float x, float tileX, float tileY, float edge)
    {
        var place = Owner.Rect.Rect;
        var uvEdge = edgeSprite != null ? 1 : 0;
        Add(place.YMin, -tileY, 0);
        Add(place.YMax, tileY, uvEdge);

        void Add(float y, float tile, float end) =>
            mesh.Add(new Vertex(new(x, y, 0), Color, new(tileX, tile)) { Uv1 = new(edge, end) });
    }

    Sprite? SpriteOf(BgTypes type) => type >= 0 && (int)type < tileSprites.Length ? tileSprites[(int)type] : null;

    /// <summary>
    /// Packs the corners as left, bottom, right, top in texture coordinates.
    /// </summary>
    static Vector4 PlaceOf(Sprite sprite)
    {
        var uv = sprite.Uv;
        return new Vector4(uv.Min, uv.XMax, uv.YMax);
    }

    void ApplyParameters()
    {
        var isFading = fadeAlpha > 0;
        if (localMat == null)
        {
            var template = isFading ? fadeMaterial : normalMaterial;
            if (template == null) return;
            localMat = new Material(template);
            MarkMaterial();
        }
        localMat.Set(BaseRectInt, baseParam);
        localMat.Set(EdgeRectInt, edgeParam);
        localMat.TextureOffset = uvScrollOfs;
        if (!isFading) return;
        localMat.Set(FadeRectInt, fadeParam);
        localMat.Set(FadeAlphaInt, fadeAlpha);
    }

    protected override void OnUpdate()
    {
        if (uvScroll == Vector2.Zero && fadeAlpha <= 0) return;
        uvScrollOfs += uvScroll * Time.Delta;
        // Whole tiles make no visible difference in a repeating pattern, so only the fraction is
        // kept, with its sign: -1.2 becomes -0.2. The offset thus stays small and precise.
        uvScrollOfs = new Vector2(uvScrollOfs.X % 1, uvScrollOfs.Y % 1);
        if (fadeAlpha > 0 && (fadeAlpha -= Time.Delta) <= 0)
        {
            fadeAlpha = 0;
            fadeBgType = BgTypes.None;
            // With fadeAlpha at 0, the call below copies the normal material and fills it in this
            // same frame.
            localMat = null;
        }
        ApplyParameters();
    }
}
