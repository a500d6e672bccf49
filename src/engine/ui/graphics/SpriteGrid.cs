namespace Vantrel.UI;

/// <summary>
/// Covers a rectangle with a sprite whose borders keep their size, quad by quad from the bottom left.
/// </summary>
static class SpriteGrid
{
    // A tiny tile on a large rectangle is drawn larger instead.
    const int MostTiles = 64;

    static readonly List<Strip> columns = [], rows = [];

    /// <summary>A part of one axis and the part of the texture that it shows.</summary>
    readonly record struct Strip(float Start, float Length, float Uv, float UvLength, bool IsBorder);

    public static void Build(Mesh mesh, Rect place, Sprite sprite, Color32 color, ImageType type)
    {
        var tiled = type == ImageType.Tiled;
        var pixels = sprite.Size;
        var uv = sprite.Uv;
        var border = sprite.Border;
        Cut(columns, place.XMin, place.Width, uv.XMin, uv.Width / pixels.X, pixels.X, border.X, border.Z, tiled);
        Cut(rows, place.YMin, place.Height, uv.YMin, uv.Height / pixels.Y, pixels.Y, border.Y, border.W, tiled);
        foreach (var row in rows)
            foreach (var column in columns)
                if (row.IsBorder || column.IsBorder || type != ImageType.Frame)
                    mesh.AddQuad(new Rect(column.Start, row.Start, column.Length, row.Length),
                        new Rect(column.Uv, row.Uv, column.UvLength, row.UvLength), color);
    }

    /// <param name="texel">Texture units a pixel.</param>
    static void Cut(List<Strip> strips, float start, float length, float uv, float texel, float pixels, float low,
        float high, bool tiled)
    {
        strips.Clear();
        if (length <= 0) return;
        // Borders that don't fit shrink together.
        var shrink = low + high > length ? length / (low + high) : 1;
        var middle = length - (low + high) * shrink;
        var tile = pixels - low - high;
        if (low > 0) strips.Add(new Strip(start, low * shrink, uv, low * texel, true));
        if (middle > 0)
        {
            var step = tiled && tile > 0 ? Math.Max(tile, middle / MostTiles) : middle;
            for (var at = 0f; at < middle - 0.001f; at += step)
            {
                var part = Math.Min(step, middle - at);
                strips.Add(new Strip(start + low * shrink + at, part, uv + low * texel, tile * texel * part / step,
                    false));
            }
        }
        if (high > 0)
            strips.Add(new Strip(start + length - high * shrink, high * shrink, uv + (pixels - high) * texel,
                high * texel, true));
    }
}
