using SkiaSharp;

namespace Vantrel.Content.Art;

/// <summary>
/// "scatter name=tuft count=40 area=0,700,860,600 far=0.6 near=1.4 seed=3" strews a drawing over an area, left, top,
/// width and height, the far ones first. The same seed gives the same places.
/// </summary>
static class Scatter
{
    public static IEnumerable<SKMatrix> Places(ShapeWords shape)
    {
        var area = shape.Numbers("area", 4, 4, 0, 0, 100, 100);
        var far = shape.Number("far", 1);
        var near = shape.Number("near", 1);
        var count = (int)shape.Number("count", 10);
        // The first numbers of neighbouring seeds are alike.
        var state = (uint)shape.Number("seed", 1) * 2654435761 + 12345;
        for (var i = 0; i < 4; i++) Next();
        // Each has its own piece of the depth, so that no heaps and holes come out.
        for (var i = 0; i < count; i++)
        {
            var depth = (i + Next()) / count;
            var size = float.Lerp(far, near, depth) * (0.85f + 0.3f * Next());
            var isMirrored = Next() < 0.5f;
            yield return SKMatrix.CreateScaleTranslation(isMirrored ? -size : size, size, area[0] + Next() * area[2],
                area[1] + depth * area[3]);
        }

        float Next()
        {
            state = state * 1664525 + 1013904223;
            return (state >> 8) / (float)(1 << 24);
        }
    }
}
