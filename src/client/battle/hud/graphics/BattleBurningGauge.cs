/*
 * Draws a horizontal gauge whose outline comes from one texture and whose flames come from
 * another. BuildMesh lays upright edges from left to right, AddEdge joins each to the last, and
 * ApplyParam hands the current offset, scale and colour to the material. fillAmount sets how far
 * the edges reach.
 */
namespace Tessary.Battle.UI;

/// <summary>
/// A gauge of flames: the sprite gives it its shape and caps, the material's texture drifts through it.
/// </summary>
public class BattleBurningGauge : Graphic
{
    static readonly int mulColorId = ShaderProperty.Id("_MulColor"), uvScaleId = ShaderProperty.Id("_UVScale");
    static readonly int shapeTexId = ShaderProperty.Id("_ShapeTex");

    [Authored("its left and right borders are the caps", Optional = true)] public Sprite? sourceImage;
    [Authored("how far the flames have drifted")] public Vector2 uvOfs;
    [Authored("one half leaves the flames as drawn")] public Color burnColor = new(0.5f, 0.5f, 0.5f, 0.5f);
    [Authored] public Vector2 uvScale = Vector2.One;
    [Authored("moves the flames", Optional = true)] ClipPlayer? anime;

    float fill = 1;
    /// <summary>
    /// Made at the first request as a copy, so the values set here don't spill over to other
    /// graphics with the same base material.
    /// </summary>
    Material? localMat;

    [Authored]
    public float fillAmount { get => fill; set => Reshape(ref fill, value); }

    public override Material MaterialForDrawing =>
        localMat != null ? localMat : localMat = new Material(base.MaterialForDrawing);

    public void ApplyShape() => MarkVertices();

    public void PlayAnime(bool play)
    {
        if (anime == null) return;
        // Stopping first makes a repeated call with true start over; false only stops.
        anime.Stop();
        if (play) anime.Play();
    }

    void ApplyParam()
    {
        var material = MaterialForDrawing;
        material.TextureOffset = uvOfs;
        material.Set(mulColorId, burnColor);
        material.Set(uvScaleId, new Vector4(uvScale, 0, 0));
        if (sourceImage != null) material.Set(shapeTexId, sourceImage.Texture);
    }

    /// <summary>
    /// Sent every frame, since these are plain fields that can change without a new mesh.
    /// </summary>
    protected override void OnUpdate() => ApplyParam();

    protected override void BuildMesh(Mesh mesh)
    {
        if (fill == 0) return;
        if (sourceImage == null)
        {
            base.BuildMesh(mesh);
            return;
        }
        var pixels = sourceImage.PixelRect;
        var width = Owner.Rect.Width;
        var left = sourceImage.Border.X;
        var right = sourceImage.Border.Z;
        // For a width of 100, caps of 10 and a sprite 40 pixels wide, a fill of 0.5 puts edges at
        // 0, 10 and 50, on pixels 0, 10 and 30. A fill of 0.05 ends inside the left cap, with
        // edges at 0 and 5.
        var length = width * Math.Clamp(fill, 0, 1);
        var cap = Math.Min(left, length);
        AddEdge(mesh, sourceImage, 0, pixels.XMin);
        AddEdge(mesh, sourceImage, cap, pixels.XMin + cap);
        if (length > left) AddEdge(mesh, sourceImage, Math.Min(length, width - right), pixels.XMax - right);
        // Only a fill that reaches into the right cap needs this edge. At 0.95 in the same example
        // it lies at 95 on pixel 35, so the cap is cut, not squeezed.
        if (width - length < right) AddEdge(mesh, sourceImage, length, pixels.XMax - (width - length));
        ApplyParam();
    }

    /// <summary>Joins an upright edge, so far from the left one, to the edge before.</summary>
    void AddEdge(Mesh mesh, Sprite shape, float x, float pixel)
    {
        var flames = MaterialForDrawing.MainTexture;
        var flameSize = flames != null ? new Vector2(flames.Width, flames.Height) : Vector2.One;
        var half = Owner.Rect.Size / 2;
        var shapeSize = new Vector2(shape.Texture.Width, shape.Texture.Height);
        var low = mesh.Add(Corner(-half.Y, shape.PixelRect.YMin));
        mesh.Add(Corner(half.Y, shape.PixelRect.YMax));
        // The first edge has none before it to join.
        if (low == 0) return;
        mesh.AddTriangle(low - 2, low - 1, low);
        mesh.AddTriangle(low, low - 1, low + 1);

        // The flames are mapped by distance from the left edge, so a longer gauge shows more of
        // them instead of stretching them.
        Vertex Corner(float y, float row) => new(new Vector3(x - half.X, y, 0), Color, new Vector2(x, row) / flameSize)
        {
            Uv1 = new Vector2(pixel, row) / shapeSize,
        };
    }
}
