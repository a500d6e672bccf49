using System.Runtime.InteropServices;
using SkiaSharp;

namespace Vantrel.Content.Art;

/// <summary>
/// Whoever shows a texture mixes the colours of neighbouring pixels, even of those that can't be seen. Around each
/// shape they take its colour; else its edges would be dark wherever no line of ink runs.
/// </summary>
static class SoftEdges
{
    /// <summary>Enough for copies down to an eighth of the size.</summary>
    const int Reach = 8;

    /// <summary>The least alpha at which a pixel's own colour is still exact.</summary>
    const int Faint = 16;

    /// <returns>The picture with colours that aren't multiplied by alpha.</returns>
    public static SKBitmap Straighten(SKBitmap picture)
    {
        var straight = new SKBitmap(picture.Info.WithAlphaType(SKAlphaType.Unpremul));
        picture.PeekPixels().ReadPixels(straight.PeekPixels());
        var width = picture.Width;
        var height = picture.Height;
        var pixels = MemoryMarshal.Cast<byte, uint>(straight.GetPixelSpan());
        var isKnown = new bool[pixels.Length];
        for (var i = 0; i < isKnown.Length; i++) isKnown[i] = pixels[i] >> 24 >= Faint;
        for (var y = 0; y < height; y++) SpreadBothWays(pixels, isKnown, y * width, 1, width);
        for (var x = 0; x < width; x++) SpreadBothWays(pixels, isKnown, x, width, height);
        return straight;
    }

    static void SpreadBothWays(Span<uint> pixels, bool[] isKnown, int first, int step, int count)
    {
        Spread(pixels, isKnown, first, step, count);
        Spread(pixels, isKnown, first + (count - 1) * step, -step, count);
    }

    static void Spread(Span<uint> pixels, bool[] isKnown, int at, int step, int count)
    {
        const uint Alpha = 0xff000000;
        var left = 0;
        var colour = 0u;
        for (; count > 0; count--, at += step)
        {
            if (isKnown[at])
            {
                left = Reach;
                colour = pixels[at] & ~Alpha;
            }
            else if (left > 0)
            {
                left--;
                pixels[at] = pixels[at] & Alpha | colour;
                isKnown[at] = true;
            }
        }
    }
}
