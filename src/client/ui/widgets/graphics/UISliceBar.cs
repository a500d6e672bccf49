/*
 * Draws a gauge as a strip of vertical edges, each tied to a column of the sprite's pixels. A new
 * fillAmount marks the vertices, and BuildMesh then lays the edges from left to right through
 * AddEdge. Without a sprite the base mesh is drawn instead.
 */
namespace Tessary.UI;

/// <summary>A gauge that fills from the left. The caps are cut, never squeezed; the middle stretches.</summary>
public class UISliceBar : Graphic
{
    float FillAmount = 1;

    [Authored("its left and right borders are the caps", Optional = true)] Sprite? sourceImage;

    [Authored("0 to 1")]
    public float fillAmount
    {
        get => FillAmount;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (FillAmount == value) return;
            FillAmount = value;
            ApplyShape();
        }
    }

    public override Texture? MainTexture =>
        Material != null && Material.MainTexture != null ? Material.MainTexture
        : sourceImage != null ? sourceImage.Texture : null;

    public void ApplyShape() => MarkVertices();

    protected override void BuildMesh(Mesh mesh)
    {
        if (sourceImage == null)
        {
            base.BuildMesh(mesh);
            return;
        }
        if (FillAmount == 0) return;
        var pixels = sourceImage.PixelRect;
        var width = Owner.Rect.Width;
        var left = sourceImage.Border.X;
        var right = sourceImage.Border.Z;
        var length = width * FillAmount;
        // With a width of 100 and caps of 10, a length of 5 shows half the left cap and ends
        // there. A length of 50 gives edges at 0, 10 and 50. A length of 95 gives 0, 10, 90 and
        // 95, the last cutting the right cap in half.
        var cap = Math.Min(left, length);
        AddEdge(mesh, 0, pixels.XMin);
        AddEdge(mesh, cap, pixels.XMin + cap);
        if (length <= left) return;
        AddEdge(mesh, Math.Max(cap, Math.Min(length, width - right)), pixels.XMax - right);
        if (width - length < right) AddEdge(mesh, length, pixels.XMax - (width - length));
    }

    /// <summary>Joins the edge to the one before.</summary>
    void AddEdge(Mesh mesh, float x, float pixel)
    {
        var place = Owner.Rect.Rect;
        var uv = sourceImage!.Uv;
        var u = pixel / sourceImage.Texture.Width;
        var low = mesh.Add(new Vertex(new Vector3(place.XMin + x, place.YMin, 0), Color, new Vector2(u, uv.YMin)));
        mesh.Add(new Vertex(new Vector3(place.XMin + x, place.YMax, 0), Color, new Vector2(u, uv.YMax)));
        // The first edge has nothing to join. This relies on the mesh being empty when BuildMesh
        // starts.
        if (low == 0) return;
        mesh.AddTriangle(low - 2, low - 1, low);
        mesh.AddTriangle(low, low - 1, low + 1);
    }
}
