/*
 * Stores a sprite as the name of its texture followed by eleven floats, and makes it again from
 * them. Write and the public Read must keep the same order, as nothing in the bytes tells the
 * fields apart. The kind decodes inside the frame, because the texture is looked up through the
 * source.
 */
namespace Vantrel.Assets;

/// <summary>Sprites in archives: each an asset of its own that needs the texture it is cut from.</summary>
public static class SpriteFile
{
    public static Sprite Missing { get; } = new(TextureFile.Missing, new Rect(0, 0, 2, 2)) { Name = "Missing" };

    public static AssetKind Kind { get; } = AssetKind.InFrame("sprite", Read, static () => Missing);

    /// <param name="pixels">In the texture, from the bottom left.</param>
    /// <param name="border">Left, bottom, right, top.</param>
    public static byte[] Write(string texture, Rect pixels, Vector2 pivot, Vector4 border, float pixelsPerUnit = 100)
    {
        var buffer = new MemoryStream();
        using var writer = new BinaryWriter(buffer);
        writer.Write(texture);
        // The rectangle goes in as left, bottom, width and height, not as two corners. With the
        // pivot, the border and the scale that makes 44 bytes after the name.
        ReadOnlySpan<float> numbers =
        [
            pixels.XMin, pixels.YMin, pixels.Width, pixels.Height, pivot.X, pivot.Y,
            border.X, border.Y, border.Z, border.W, pixelsPerUnit,
        ];
        foreach (var number in numbers) writer.Write(number);
        return buffer.ToArray();
    }

    static Sprite Read(AssetSource source) => Read(source.Bytes, source.Find<Texture>);

    public static Sprite Read(byte[] file, Func<string, Texture?> findTexture)
    {
        using var reader = new BinaryReader(new MemoryStream(file));
        // The finder may return null; the sprite then still gets a texture to be cut from.
        var texture = findTexture(reader.ReadString()) ?? TextureFile.Missing;
        var pixels = new Rect(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle());
        // Initializers run in the order they are written, so these lines follow the file: putting
        // Border above Pivot would give it the pivot's numbers. Bytes that end too early throw an
        // EndOfStreamException.
        return new Sprite(texture, pixels)
        {
            Pivot = new Vector2(reader.ReadSingle(), reader.ReadSingle()),
            Border = new Vector4(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle()),
            PixelsPerUnit = reader.ReadSingle(),
        };
    }
}
