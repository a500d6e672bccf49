using SkiaSharp;

namespace Vantrel.Assets;

/// <summary>
/// Textures in archives: a byte each for filter, wrap and whether it keeps smaller copies, then an image file.
/// </summary>
public static class TextureFile
{
    const int HeaderLength = 3;

    /// <summary>Eye-catching squares where an image should be.</summary>
    public static Texture Missing { get; } =
        new(2, 2, [255, 0, 255, 255, 0, 0, 0, 255, 0, 0, 0, 255, 255, 0, 255, 255])
        {
            Name = "Missing", Filter = TextureFilter.Nearest,
        };

    public static AssetKind Kind { get; } = AssetKind.Beside("texture", Read, static () => Missing);

    public static byte[] Write(byte[] image, TextureFilter filter, TextureWrap wrap, bool hasMips = false) =>
        [(byte)filter, (byte)wrap, hasMips ? (byte)1 : (byte)0, .. image];

    /// <summary>From a PNG or JPEG file, which is decoded once somebody needs the pixels.</summary>
    /// <exception cref="InvalidDataException">This is no image.</exception>
    public static Texture Open(ReadOnlyMemory<byte> image) => Open(image, hasMips: false);

    /// <summary>
    /// Into memory that is used again and again. False for an image that is damaged or of another size.
    /// </summary>
    public static bool TryDecodeInto(ReadOnlySpan<byte> image, Span<byte> pixels, int width, int height)
    {
        using var data = SKData.CreateCopy(image);
        using var codec = SKCodec.Create(data);
        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        return codec?.Info.Size == info.Size && pixels.Length == info.BytesSize
            && Fill(pixels, codec, info) == SKCodecResult.Success;
    }

    static unsafe SKCodecResult Fill(Span<byte> pixels, SKCodec codec, SKImageInfo info)
    {
        SKCodecResult result;
        fixed (byte* start = pixels) result = codec.GetPixels(info, (nint)start);
        FlipRows(pixels, info.RowBytes);
        return result;
    }

    static Texture Read(AssetSource source)
    {
        var file = source.Bytes;
        var texture = Open(file.AsMemory(HeaderLength), hasMips: file[2] != 0);
        texture.Filter = (TextureFilter)file[0];
        texture.Wrap = (TextureWrap)file[1];
        // Where nothing is drawn, as in tests, nobody may ever ask for the pixels. Behind a cover they can come later.
        if (Screen.IsCovered) texture.Expect();
        else if (Graphics.Device is not null) texture.Unpacked = texture.Unpack!();
        return texture;
    }

    static Texture Open(ReadOnlyMemory<byte> image, bool hasMips)
    {
        var size = SKBitmap.DecodeBounds(image.Span);
        if (size.IsEmpty) throw new InvalidDataException("not an image");
        return new Texture(size.Width, size.Height) { HasMips = hasMips, IsFinal = true, Unpack = Unpack };

        SKData Unpack()
        {
            var count = size.Width * size.Height;
            var pixels = SKData.Create((hasMips ? Mips.CountPixels(size.Width, size.Height) : count) * 4);
            if (!TryDecodeInto(image.Span, pixels.Span[..(count * 4)], size.Width, size.Height))
            {
                Log.Once($"A damaged image of {size.Width} x {size.Height} pixels stays clear.");
                pixels.Span.Clear();
            }
            if (hasMips) Mips.Fill(pixels.Span, size.Width, size.Height);
            return pixels;
        }
    }

    static void FlipRows(Span<byte> pixels, int rowLength)
    {
        Span<byte> row = rowLength <= 16384 ? stackalloc byte[rowLength] : new byte[rowLength];
        for (int low = 0, high = pixels.Length - rowLength; low < high; low += rowLength, high -= rowLength)
        {
            pixels.Slice(low, rowLength).CopyTo(row);
            pixels.Slice(high, rowLength).CopyTo(pixels[low..]);
            row.CopyTo(pixels[high..]);
        }
    }
}
