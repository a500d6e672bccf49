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

    public string Extension => FileExtension;

    public bool IsNamedByPath => false;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        var drawings = files.SelectMany(static file => Drawing.Read(file.Text, file.Place)).ToList();
        var pictures = new SKBitmap[drawings.Count];
        Parallel.For(0, drawings.Count, i => pictures[i] = scope.Painter.Paint(drawings[i]));
        var pairs = drawings.Zip(pictures).ToLookup(static pair => pair.First.Alone || IsLarge(pair.Second));
        foreach (var (drawing, picture) in pairs[true])
        {
            yield return TextureOf(drawing.Name, picture, drawing.Alone ? TextureWrap.Repeat : TextureWrap.Clamp);
            yield return SpriteOf(drawing, drawing.Name, new Rect(0, 0, picture.Width, picture.Height));
        }
        foreach (var item in Pack(pairs[false].ToList(), files[0])) yield return item;
    }

    static bool IsLarge(SKBitmap picture) => picture.Width > SheetSize / 2 || picture.Height > SheetSize / 2;

    static IEnumerable<AssetItem> Pack(List<(Drawing Drawing, SKBitmap Picture)> pairs, SourceFile first)
    {
        if (pairs.Count == 0) yield break;
        pairs.Sort(static (a, b) => (b.Picture.Height, a.Drawing.Name).CompareTo((a.Picture.Height, b.Drawing.Name)));
        var packer = new SheetPacker(SheetSize);
        var places = pairs.ConvertAll(pair => packer.Place(pair.Picture.Width, pair.Picture.Height));
        for (var sheet = 0; sheet < packer.Sheets; sheet++)
        {
            var on = pairs.Zip(places).Where(pair => pair.Second.Sheet == sheet).ToList();
            var name = $"sheet-{Path.GetFileName(Path.GetDirectoryName(first.FullPath))}-{sheet}";
            using var picture = new SKBitmap(new SKImageInfo(
                on.Max(static p => p.Second.X + p.First.Picture.Width), on.Max(static p => p.Second.Y + p.First.Picture.Height),
                SKColorType.Rgba8888, SKAlphaType.Premul));
            picture.Erase(SKColors.Transparent);
            using (var canvas = new SKCanvas(picture))
                foreach (var (pair, place) in on) canvas.DrawBitmap(pair.Picture, place.X, place.Y, SKSamplingOptions.Default);
            yield return TextureOf(name, picture, TextureWrap.Clamp);
            foreach (var (pair, place) in on)
                yield return SpriteOf(pair.Drawing, name, new Rect(place.X, picture.Height - place.Y - pair.Picture.Height,
                    pair.Picture.Width, pair.Picture.Height));
        }
    }

    static AssetItem TextureOf(string name, SKBitmap picture, TextureWrap wrap)
    {
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return new AssetItem(name, "texture", TextureFile.Write(data.ToArray(), TextureFilter.Linear, wrap));
    }

    static AssetItem SpriteOf(Drawing drawing, string texture, Rect pixels) => new(drawing.Name, "sprite",
        SpriteFile.Write(texture, pixels, drawing.Pivot, drawing.Border * drawing.Density, 100 * drawing.Density),
        new NeededAsset("texture", texture, drawing.Source.File, drawing.Source.Line));
}
