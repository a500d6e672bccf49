/*
 * Paints drawings and turns them into texture and sprite assets. Pack paints them all, sets apart
 * those that need a texture to themselves, has the rest packed into shared sheets, and encodes
 * both groups through BuildWork. Each texture comes out before the sprites on it, and
 * CollectionKind relies on that order to number its materials.
 */
using System.Numerics;
using SkiaSharp;
using Vantrel.Assets;
using Vantrel.Content.Art;
using Vantrel.Rendering;

namespace Vantrel.Content.Build;

/// <summary>Drawings become sprites, packed together into as few textures as they need.</summary>
sealed class DrawingKind : ISourceKind
{
    public const string FileExtension = ".drawing";
    const int SheetSize = 2048;

    /// <summary>Written and read twice as fast as with the best, for a tenth more bytes.</summary>
    static readonly SKPngEncoderOptions packing = new(SKPngEncoderFilterFlags.Sub, zLibLevel: 4);

    public string Extension => FileExtension;

    public bool IsNamedByPath => false;

    /// <summary>
    /// Needs at least one file, since the first one's folder names the sheets.
    /// </summary>
    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files) =>
        Pack(scope, [.. files.SelectMany(static file => Drawing.Read(file.Text, file.Place))],
            Path.GetFileName(Path.GetDirectoryName(files[0].FullPath))!);

    /// <param name="name">Tells their textures from others.</param>
    /// <param name="longest">Side of those that share a texture, in pixels.</param>
    public static IEnumerable<AssetItem> Pack(BuildScope scope, List<Drawing> drawings, string name,
        int longest = SheetSize / 2)
    {
        // Results come back in the order of the drawings, whatever order they were painted in, so
        // that Zip pairs each with its own picture.
        var pictures = BuildWork.LongestFirst(drawings, CountBytes, scope.Painter.Paint);
        // True means a texture of its own. With the default limit of 1024, a picture 1024 pixels
        // wide still shares and one of 1025 doesn't.
        var pairs = drawings.Zip(pictures).ToLookup(pair => pair.First.Alone
            || Math.Max(pair.Second.Width, pair.Second.Height) > longest);
        var sheets = SheetPacker.Pack(pairs[false].GroupBy(static pair => pair.First.Set), SheetSize);
        // Compressing a texture takes as long as painting all that is on it.
        return BuildWork.LongestFirst([.. pairs[true]], static pair => pair.Second.ByteCount, ItemsOf)
            .Concat(BuildWork.LongestFirst([.. sheets.Select((sheet, number) => (sheet, $"sheet-{name}-{number}"))],
                static pair => pair.sheet.Sum(static placed => (long)placed.Picture.ByteCount),
                static pair => ItemsOf(pair.sheet, pair.Item2).ToArray()))
            .SelectMany(static items => items);
    }

    /// <summary>
    /// Four bytes a pixel, with density counted for both sides: 100 by 50 at density 2 gives 200 *
    /// 100 * 4 = 80000. It is known before painting, so it can serve as the length of the work.
    /// </summary>
    public static long CountBytes(Drawing drawing) =>
        (long)(drawing.Size.X * drawing.Size.Y * drawing.Density * drawing.Density * 4);

    /// <summary>
    /// Only a texture with a single drawing can repeat; on a sheet, repeating would bring in the
    /// neighbours.
    /// </summary>
    static AssetItem[] ItemsOf((Drawing, SKBitmap) alone)
    {
        var (drawing, picture) = alone;
        return
        [
            TextureOf(drawing.Name, picture, drawing.Repeats ? TextureWrap.Repeat : TextureWrap.Clamp,
                drawing.Density > 1),
            SpriteOf(drawing, drawing.Name, new Rect(0, 0, picture.Width, picture.Height)),
        ];
    }

    /// <summary>
    /// Runs only as it is enumerated, so Pack calls ToArray inside the work; otherwise the encoding
    /// would fall to whoever reads the results.
    /// </summary>
    static IEnumerable<AssetItem> ItemsOf(List<PlacedPicture> sheet, string name)
    {
        // Just as large as the farthest right and bottom edges require, not the full sheet size.
        using var picture = new SKBitmap(new SKImageInfo(
            sheet.Max(static p => p.X + p.Picture.Width), sheet.Max(static p => p.Y + p.Picture.Height),
            SKColorType.Rgba8888, SKAlphaType.Premul));
        picture.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(picture))
            foreach (var placed in sheet)
                canvas.DrawBitmap(placed.Picture, placed.X, placed.Y, SKSamplingOptions.Default);
        yield return TextureOf(name, picture, TextureWrap.Clamp,
            sheet.Exists(static placed => placed.Drawing.Density > 1));
        // Places count from the top but sprite rectangles from the bottom: on a sheet 300 high, a
        // picture at Y 20 and 80 high starts at 300 - 20 - 80 = 200.
        foreach (var placed in sheet)
            yield return SpriteOf(placed.Drawing, name,
                new Rect(placed.X, picture.Height - placed.Y - placed.Picture.Height,
                placed.Picture.Width, placed.Picture.Height));
    }

    /// <param name="isDense">Mostly shown smaller than it is.</param>
    static AssetItem TextureOf(string name, SKBitmap picture, TextureWrap wrap, bool isDense)
    {
        using var straight = SoftEdges.Straighten(picture);
        using var data = straight.PeekPixels().Encode(packing)!;
        return new AssetItem(name, "texture", TextureFile.Write(data.ToArray(), TextureFilter.Linear, wrap, isDense));
    }

    /// <summary>
    /// Border and scale grow with density alike: at density 2 the border doubles in pixels and 100
    /// becomes 200.
    /// </summary>
    static AssetItem SpriteOf(Drawing drawing, string texture, Rect pixels) => new(drawing.Name, "sprite",
        SpriteFile.Write(texture, pixels, drawing.Pivot, drawing.Border * drawing.Density, 100 * drawing.Density),
        new NeededAsset("texture", texture, drawing.Source.File, drawing.Source.Line));
}
