/*
 * Paints the slots of a skeleton in their order, later ones over earlier ones, in whatever pose
 * its bones have when Paint is called. Each part gets its own transform, from the bone inward to
 * the drawing's corner, and a tinted layer if its slot isn't white.
 */
using SkiaSharp;
using Vantrel.Content.Art;
using Vantrel.Skeletal;

namespace Vantrel.Content.Figures;

/// <summary>Draws a figure in a pose, as sharp as its parts are drawn: for icons, pictures and previews.</summary>
sealed class FigurePainter(Skeleton skeleton, Func<string, Drawing?> findDrawing, Action<SKCanvas, Drawing> paint)
{
    const float PixelsPerUnit = 100;

    /// <summary>Its root stands at the canvas's origin.</summary>
    /// <exception cref="FormatException">A part has no drawing.</exception>
    public void Paint(SKCanvas canvas)
    {
        foreach (var slot in skeleton.Slots)
        {
            // Hidden parts are left out before their drawing is looked up, so only visible ones
            // can fail for want of it.
            if (slot.Attachment is not { } shown || slot.Color.A <= 0) continue;
            var drawing = findDrawing(shown.SpriteName)
                ?? throw new FormatException($"no drawing \"{shown.SpriteName}\"");
            var place = skeleton.Bones[slot.Data.Bone].ToSkeleton;
            // Flipping y on both sides negates M12, M21 and the y of the translation. A bone moved
            // by (1, 2) lands at (100, -200).
            canvas.Save();
            // Skeletons have y up, drawings down.
            canvas.Concat(new SKMatrix(place.M11, -place.M21, place.M31 * PixelsPerUnit, -place.M12, place.M22,
                -place.M32 * PixelsPerUnit, 0, 0, 1));
            canvas.Translate(shown.Offset.X * PixelsPerUnit, -shown.Offset.Y * PixelsPerUnit);
            canvas.RotateDegrees(-shown.Rotation);
            // Stretches the drawing to the size in units: 1 unit for a drawing 50 wide scales it
            // by 2.
            if (shown.Size is { } size)
                canvas.Scale(size.X * PixelsPerUnit / drawing.Size.X, size.Y * PixelsPerUnit / drawing.Size.Y);
            // The pivot counts from the bottom, the canvas from the top. For a drawing of 40 by 60
            // with pivot (0.5, 0) this moves by (-20, -60), which puts its bottom centre on the
            // attachment's point.
            canvas.Translate(-drawing.Pivot.X * drawing.Size.X, -(1 - drawing.Pivot.Y) * drawing.Size.Y);
            using var tint = TintOf(slot.Color);
            if (tint is not null) canvas.SaveLayer(new SKRect(0, 0, drawing.Size.X, drawing.Size.Y), tint);
            paint(canvas, drawing);
            // The tint takes effect here, on the part as a whole, so overlapping shapes within it
            // don't show through when it fades. The next Restore takes back the transforms.
            if (tint is not null) canvas.Restore();
            canvas.Restore();
        }
    }

    static SKPaint? TintOf(Color color) => color == Color.White ? null : new SKPaint
    {
        ColorFilter = SKColorFilter.CreateColorMatrix(
            [color.R, 0, 0, 0, 0, 0, color.G, 0, 0, 0, 0, 0, color.B, 0, 0, 0, 0, 0, color.A, 0]),
    };
}
