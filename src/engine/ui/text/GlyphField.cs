using System.Buffers;
using SkiaSharp;

namespace Vantrel.UI;

/// <summary>
/// Turns shapes into distance fields: 128 on the outline, more inside, less outside. From them letters stay sharp at
/// any size, and outlines and shadows are mere thresholds.
/// </summary>
static class GlyphField
{
    /// <summary>Pixels of the atlas for the font size.</summary>
    public const int Em = 48;

    /// <summary>Pixels around the shape, over which the distance fades out.</summary>
    public const int Margin = 8;

    /// <summary>How much of the font size the field spans from 0 to 255.</summary>
    public const float Range = 2f * Margin / Em;

    const float Far = 1e10f;

    /// <summary>In pixels of the atlas, y down, margins included.</summary>
    public static SKRectI BoxOf(Rect ink) => new(
        (int)MathF.Floor(ink.XMin * Em) - Margin, (int)MathF.Floor(-ink.YMax * Em) - Margin,
        (int)MathF.Ceiling(ink.XMax * Em) + Margin, (int)MathF.Ceiling(-ink.YMin * Em) + Margin);

    /// <summary>Rows from the top. Runs on any thread.</summary>
    public static byte[] Draw(Glyph glyph)
    {
        var box = BoxOf(glyph.Ink);
        var width = box.Width;
        var height = box.Height;
        var pixels = new byte[width * height];
        DrawShape(glyph, box, pixels);
        var outside = ArrayPool<float>.Shared.Rent(pixels.Length);
        var inside = ArrayPool<float>.Shared.Rent(pixels.Length);
        for (var i = 0; i < pixels.Length; i++)
        {
            // A half covered pixel has the outline through its middle.
            var gap = 0.5f - pixels[i] / 255f;
            outside[i] = pixels[i] == 0 ? Far : gap > 0 ? gap * gap : 0;
            inside[i] = pixels[i] == 255 ? Far : gap < 0 ? gap * gap : 0;
        }
        Spread(outside, width, height);
        Spread(inside, width, height);
        for (var i = 0; i < pixels.Length; i++)
        {
            var distance = MathF.Sqrt(inside[i]) - MathF.Sqrt(outside[i]);
            pixels[i] = (byte)Math.Clamp(MathF.Round((0.5f + distance / (2 * Margin)) * 255), 0, 255);
        }
        ArrayPool<float>.Shared.Return(outside);
        ArrayPool<float>.Shared.Return(inside);
        return pixels;
    }

    static unsafe void DrawShape(Glyph glyph, SKRectI box, byte[] pixels)
    {
        using var font = new SKFont(glyph.Font.Typeface, Em) { Hinting = SKFontHinting.None, Subpixel = true };
        using var path = font.GetGlyphPath(glyph.Id);
        using var paint = new SKPaint { IsAntialias = true, Color = SKColors.White };
        fixed (byte* target = pixels)
        {
            using var surface = SKSurface.Create(new SKImageInfo(box.Width, box.Height, SKColorType.Alpha8),
                (nint)target, box.Width);
            surface.Canvas.Translate(-box.Left, -box.Top);
            if (path is not null) surface.Canvas.DrawPath(path, paint);
        }
    }

    /// <summary>Replaces every value by the least of all others plus their squared distance.</summary>
    static void Spread(float[] grid, int width, int height)
    {
        var longest = Math.Max(width, height);
        Span<float> line = stackalloc float[longest], bounds = stackalloc float[longest + 1];
        Span<int> peaks = stackalloc int[longest];
        for (var x = 0; x < width; x++)
        {
            for (var y = 0; y < height; y++) line[y] = grid[y * width + x];
            SpreadLine(line[..height], bounds, peaks, grid, x, width);
        }
        for (var y = 0; y < height; y++)
        {
            grid.AsSpan(y * width, width).CopyTo(line);
            SpreadLine(line[..width], bounds, peaks, grid, y * width, 1);
        }
    }

    /// <summary>The lower envelope of the parabolas that stand on each value.</summary>
    static void SpreadLine(Span<float> line, Span<float> bounds, Span<int> peaks, float[] grid, int start, int step)
    {
        var last = 0;
        peaks[0] = 0;
        bounds[0] = -Far;
        bounds[1] = Far;
        for (var q = 1; q < line.Length; q++)
        {
            var meeting = Meeting(line, peaks[last], q);
            while (meeting <= bounds[last] && last > 0) meeting = Meeting(line, peaks[--last], q);
            if (meeting > bounds[last]) last++;
            peaks[last] = q;
            bounds[last] = last == 0 ? -Far : meeting;
            bounds[last + 1] = Far;
        }
        for (int q = 0, at = 0; q < line.Length; q++)
        {
            while (bounds[at + 1] < q) at++;
            var away = q - peaks[at];
            grid[start + q * step] = line[peaks[at]] + away * away;
        }
    }

    static float Meeting(Span<float> line, int a, int b) => (line[b] - line[a] + b * b - a * a) / (2f * (b - a));
}
