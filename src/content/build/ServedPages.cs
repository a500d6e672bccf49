using SkiaSharp;

namespace Vantrel.Content.Build;

/// <summary>The web pages of the game server. Drawings among them become pictures by their names.</summary>
static class ServedPages
{
    const string Place = "server/pages/";

    public static void Write(World world, string target)
    {
        var painter = new BuildScope(world).Painter;
        foreach (var file in world.Files.Where(static file => file.Place.StartsWith(Place, StringComparison.Ordinal)))
        {
            var copy = Path.Combine(target, file.Place[Place.Length..]);
            var folder = Directory.CreateDirectory(Path.GetDirectoryName(copy)!).FullName;
            if (file.Extension != DrawingKind.FileExtension)
            {
                File.Copy(file.FullPath, copy, overwrite: true);
                continue;
            }
            foreach (var drawing in Art.Drawing.Read(file.Text, file.Place))
            {
                using var picture = painter.Paint(drawing);
                using var stream = File.Create(Path.Combine(folder, drawing.Name + ".png"));
                picture.Encode(stream, SKEncodedImageFormat.Png, 100);
            }
        }
    }
}
