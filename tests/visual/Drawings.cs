/*
 * Finds the sample world on disk and turns its drawing files into sprites for the visual tests.
 * Load paints the drawings, packs them onto one sheet, encodes that as PNG and opens it as a
 * texture, then cuts the sprites out of it. Drawings, pictures and places are matched by index, so
 * their order must stay the same.
 */
using SkiaSharp;
using Vantrel.Content.Art;
using Vantrel.Content.Build;

namespace Vantrel.Tests.Visual;

/// <summary>The sample world's own pictures.</summary>
static class Drawings
{
    public static string World { get; } = FindWorld();

    public static string ReadSample(string name) => File.ReadAllText(Path.Combine(World, "samples", name));

    /// <summary>All sprites of a drawing file, on one texture.</summary>
    public static Func<string, Sprite?> Load(string sample)
    {
        var painter = new BuildScope(Content.Build.World.Open(World)).Painter;
        var drawings = Drawing.Read(ReadSample(sample), sample);
        var pictures = drawings.ConvertAll(painter.Paint);
        var packer = new SheetPacker(1024, 1024, gap: 2);
        var places = pictures.ConvertAll(picture => packer.Place(picture.Width, picture.Height));
        using var sheet = new SKBitmap(new SKImageInfo(1024, 1024, SKColorType.Rgba8888, SKAlphaType.Premul));
        // Leaves the gaps and unused space transparent, whatever the new bitmap's memory held.
        sheet.Erase(SKColors.Transparent);
        using (var canvas = new SKCanvas(sheet))
            for (var i = 0; i < pictures.Count; i++)
                canvas.DrawBitmap(pictures[i], places[i].X, places[i].Y, SKSamplingOptions.Default);
        using var data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        var texture = TextureFile.Open(data.ToArray());
        var sprites = new Dictionary<string, Sprite>();
        for (var i = 0; i < drawings.Count; i++)
        {
            var picture = pictures[i];
            // Skia counts rows from the top, the sprite's rect from the bottom: a picture 100 high
            // at row 50 starts at 1024 - 50 - 100 = 874.
            sprites[drawings[i].Name] = new Sprite(texture,
                new Rect(places[i].X, 1024 - places[i].Y - picture.Height, picture.Width, picture.Height))
            {
                Pivot = drawings[i].Pivot,
                PixelsPerUnit = 100 * drawings[i].Density,
            };
        }
        return name => sprites.GetValueOrDefault(name);
    }

    static string FindWorld()
    {
        // Climbs from the test binaries; without such a folder above them, it ends in an exception
        // at the root.
        var folder = AppContext.BaseDirectory;
        while (!File.Exists(Path.Combine(folder, "world", "palette.txt"))) folder = Path.GetDirectoryName(folder)!;
        return Path.Combine(folder, "world");
    }
}
