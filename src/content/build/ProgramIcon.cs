/*
 * Packs the game's sign into one icon file that holds a PNG for each size. Write picks the drawing
 * for each size, Paint renders it and Pack puts the directory in front of the pictures. Without a
 * "sign" drawing no file is written.
 */
using System.Buffers.Binary;
using SkiaSharp;
using Vantrel.Content.Art;

namespace Vantrel.Content.Build;

/// <summary>The game's sign as an icon file: for the program on Windows, and for the window everywhere.</summary>
static class ProgramIcon
{
    const int HeadLength = 6;
    const int EntryLength = 16;
    /// <summary>
    /// Sizes 16 to 48 take the small sign, 64 and up the large one.
    /// </summary>
    const int LeastLarge = 64;

    static readonly int[] sizes = [16, 24, 32, 48, 64, 128, 256];

    /// <summary>Rules may be built without the art.</summary>
    public static void Write(World world, string path)
    {
        if (world.FindDrawing("sign") is not { } large) return;
        var small = world.FindDrawing("sign-small") ?? large;
        var painter = new BuildScope(world).Painter;
        File.WriteAllBytes(path, Pack([.. sizes.Select(size =>
            (size, Paint(painter, (size < LeastLarge ? small : large).Drawing, size)))]));
    }

    static byte[] Paint(Painter painter, Drawing drawing, int size)
    {
        // The scale comes from the width alone, so a drawing must be square to fill its icon.
        using var picture = painter.PaintAt(size / drawing.Size.X, drawing);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    static byte[] Pack(List<(int Size, byte[] Png)> pictures)
    {
        // The first picture follows all entries: for seven sizes at 6 + 16 * 7 = 118. From then on
        // it moves by each picture's length.
        var start = HeadLength + EntryLength * pictures.Count;
        var file = new byte[start + pictures.Sum(static picture => picture.Png.Length)];
        // Type 1 marks an icon.
        file[2] = 1;
        file[4] = (byte)pictures.Count;
        for (var i = 0; i < pictures.Count; i++)
        {
            var (size, png) = pictures[i];
            var entry = file.AsSpan(HeadLength + EntryLength * i, EntryLength);
            // 256 is written as 0.
            entry[0] = (byte)size;
            entry[1] = (byte)size;
            // One plane, then 32 bits per pixel.
            entry[4] = 1;
            entry[6] = 32;
            BinaryPrimitives.WriteInt32LittleEndian(entry[8..], png.Length);
            BinaryPrimitives.WriteInt32LittleEndian(entry[12..], start);
            png.CopyTo(file, start);
            start += png.Length;
        }
        return file;
    }
}
