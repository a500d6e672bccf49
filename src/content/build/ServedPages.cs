/*
 * Fills the server's page folder. HTML goes through DrawOdds, drawings become PNG files, and all
 * else is copied as it is. Painting runs through the cache, but its pictures are written to the
 * target each time, so an empty target is filled even when no source has changed.
 */
using SkiaSharp;
using Vantrel.Content.Checks;

namespace Vantrel.Content.Build;

/// <summary>The web pages of the game server. Drawings among them become pictures by their names.</summary>
static class ServedPages
{
    const string Place = "server/pages/";

    public static void Write(World world, ItemCache cache, string target)
    {
        // Splits the files in two: true holds the drawings, false the rest.
        var files = world.Files.Where(static file => file.Place.StartsWith(Place, StringComparison.Ordinal))
            .ToLookup(static file => file.Extension == DrawingKind.FileExtension);
        // The tables are built when a page first asks for them, and then shared by all pages.
        var master = new Lazy<MasterTables>(() => new MasterTables(world.Master.Rows));
        foreach (var file in files[false])
            if (file.Extension == ".html")
                File.WriteAllText(PathOf(file.Place[Place.Length..]), DrawOdds.Fill(file, master));
            else File.Copy(file.FullPath, PathOf(file.Place[Place.Length..]), overwrite: true);
        var pictures = cache.Get("server-pages", BuilderVersion.Tools, [.. files[true]],
            scope => [.. files[true].SelectMany(file => Paint(file, scope))]);
        foreach (var picture in pictures.Items) File.WriteAllBytes(PathOf(picture.Name), picture.Bytes);

        string PathOf(string place)
        {
            var path = Path.Combine(target, place);
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            return path;
        }
    }

    /// <summary>
    /// A source may hold several drawings. One named "seal" from a source in server/pages/img
    /// becomes img/seal.png, whatever its source is called.
    /// </summary>
    static AssetItem[] Paint(SourceFile file, BuildScope scope) =>
        BuildWork.LongestFirst(Art.Drawing.Read(file.Text, file.Place), DrawingKind.CountBytes, drawing =>
        {
            using var picture = scope.Painter.Paint(drawing);
            using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
            var folder = Path.GetDirectoryName(file.Place[Place.Length..])!;
            return new AssetItem(Path.Combine(folder, drawing.Name + ".png"), "picture", data.ToArray());
        });
}
