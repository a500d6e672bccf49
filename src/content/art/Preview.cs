using SkiaSharp;

namespace Vantrel.Content.Art;

/// <summary>All drawings of one file on one picture, for the eye of whoever draws them.</summary>
public static class Preview
{
    public static void Write(string file, Painter painter, string target)
    {
        var pictures = Drawing.Read(File.ReadAllText(file), file).Select(painter.Paint).ToList();
        var packer = new SheetPacker(1400, gap: 16);
        var places = pictures.Select(picture => packer.Place(picture.Width, picture.Height)).ToList();
        var height = places.Zip(pictures, static (place, picture) => place.Y + picture.Height).Max();
        using var sheet = new SKBitmap(1400, height);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0xb8, 0xc4, 0xb0));
        foreach (var (picture, place) in pictures.Zip(places)) canvas.DrawBitmap(picture, place.X, place.Y, SKSamplingOptions.Default);
        using var stream = File.Create(target);
        sheet.Encode(stream, SKEncodedImageFormat.Png, 100);
    }
}
