/*
 * Draws a bar as two quads: a background over the whole rectangle, then a fill with a
 * left-to-right gradient whose width follows the rate. Both setters hand their field to Reshape,
 * and BuildMesh reads the fields to lay out the vertices.
 */
namespace Tessary.UI.Base;

/// <summary>A flat bar whose fill brightens as it grows.</summary>
public class UISimpleGauge : Graphic
{
    const float Frame = 1;

    [Authored] Color bgColor = new(0, 0, 0, 0.75f);
    [Authored("at the left end")] Color minColor = new Color32(128, 128, 128, 255);
    [Authored("at the right end of a full bar")] Color maxColor = Color.White;

    float rate;
    bool grayedOut;

    [Authored("0 to 1")]
    public float Rate { get => rate; set => Reshape(ref rate, Math.Clamp(value, 0, 1)); }

    public bool GrayedOut { get => grayedOut; set => Reshape(ref grayedOut, value); }

    protected override void BuildMesh(Mesh mesh)
    {
        var place = Owner.Rect.Rect;
        mesh.AddQuad(place, Rect.Unit, bgColor);
        if (rate <= 0) return;
        var low = new Vector2(place.XMin + Frame, place.YMin + Frame);
        // The frame comes off both ends: at a width of 100 from 0, a rate of 0.5 fills from 1 to
        // 49.
        var high = new Vector2(place.XMin + rate * place.Width - Frame, place.YMax - Frame);
        // At that width a rate of 0.02 gives 1 for both edges, so nothing is left to fill.
        if (high.X <= low.X) return;
        var left = Tint(minColor);
        // A half bar ends halfway between the two colors; only a rate of 1 reaches maxColor.
        var right = Tint(Color.Lerp(minColor, maxColor, rate));
        mesh.Add(new Vertex(new Vector3(low, 0), left, Vector2.Zero));
        mesh.Add(new Vertex(new Vector3(low.X, high.Y, 0), left, Vector2.Zero));
        mesh.Add(new Vertex(new Vector3(high, 0), right, Vector2.Zero));
        mesh.Add(new Vertex(new Vector3(high.X, low.Y, 0), right, Vector2.Zero));
        mesh.CloseQuad();
    }

    Color Tint(Color color)
    {
        // Tinting comes before the graying, so a colored tint cannot bring color back into a
        // grayed bar.
        color *= Color;
        if (!grayedOut) return color;
        var gray = Math.Clamp(0.3f * color.R + 0.59f * color.G + 0.11f * color.B, 0, 1);
        return new Color(gray, gray, gray, color.A);
    }
}
