/*
 * Writes a PNG for looking at: the extension decides whether a skeleton goes to MotionPreview or a
 * file of drawings is painted and laid out here. The motions matter only for a skeleton.
 */
using SkiaSharp;
using Vantrel.Content.Build;
using Vantrel.Content.Figures;

namespace Vantrel.Content.Art;

/// <summary>
/// All drawings of one file on one picture, or all motions of a skeleton, for the eye of whoever makes them.
/// </summary>
public static class Preview
{
    const int Width = 1400;

    public static void Write(World world, string file, string target, IReadOnlyCollection<string> motions)
    {
        var scope = new BuildScope(world);
        if (Path.GetExtension(file) == SkeletonKind.FileExtension)
            MotionPreview.Write((world.Figures.Find(Path.GetFileNameWithoutExtension(file))
                ?? throw new FormatException($"The world has no skeleton {file}.")).Data, scope, target, motions);
        else WriteDrawings(file, scope.Painter, target);
    }

    static void WriteDrawings(string file, Painter painter, string target)
    {
        // Both lists are made at once because they are run through more than once: pictures would
        // be painted again, and the packer, which remembers its position, would give other places.
        var pictures = Drawing.Read(File.ReadAllText(file), file).Select(painter.Paint).ToList();
        // With no limit to the height, Place never begins a second sheet. Pictures stay in file
        // order.
        var packer = new SheetPacker(Width, int.MaxValue, gap: 16);
        var places = pictures.Select(picture => packer.Place(picture.Width, picture.Height)).ToList();
        var height = places.Zip(pictures, static (place, picture) => place.Y + picture.Height).Max();
        using var sheet = new SKBitmap(Width, height);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0xb8, 0xc4, 0xb0));
        foreach (var (picture, place) in pictures.Zip(places))
            canvas.DrawBitmap(picture, place.X, place.Y, SKSamplingOptions.Default);
        using var stream = File.Create(target);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
