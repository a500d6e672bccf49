/*
 * Saves raw pixels as a PNG file, turning the rows over on the way because PNG stores the top row
 * first.
 */
using SkiaSharp;

namespace Vantrel.Rendering;

public static class Png
{
    /// <param name="pixels">RGBA with straight alpha, first row at the bottom.</param>
    public static void Write(string path, int width, int height, ReadOnlySpan<byte> pixels)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var to = bitmap.GetPixelSpan();
        var row = width * 4;
        // With height 3, y = 0 takes the source row 2, the last one.
        for (var y = 0; y < height; y++) pixels.Slice((height - 1 - y) * row, row).CopyTo(to[(y * row)..]);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        using var file = File.Create(path);
        data.SaveTo(file);
    }
}
