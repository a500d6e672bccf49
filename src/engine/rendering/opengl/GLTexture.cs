/*
 * Keeps a texture's pixels and sampling settings on the card in step with the texture object. Of
 * finds or makes the copy; Bind then compares the remembered settings and version with the
 * texture's and sends what differs, either the whole picture or just the changed rows. The upload
 * and settings methods act on whichever texture is bound to the active unit, so they rely on Bind
 * having bound this one first.
 */
using Silk.NET.OpenGL;

namespace Vantrel.Rendering.OpenGL;

/// <summary>The card's copy of a texture.</summary>
sealed unsafe class GLTexture(GL gl, GLTrash trash) : IDeviceCopy
{
    readonly uint name = gl.GenTexture();
    /// <summary>
    /// As long as no texture has version -1, the first Bind uploads the whole picture.
    /// </summary>
    int version = -1;
    (TextureFilter, TextureWrap) look = ((TextureFilter)(-1), 0);

    public uint Name => name;

    public static GLTexture Of(Texture texture, GL gl, GLTrash trash)
    {
        if (texture.DeviceCopy is GLTexture known && known.BelongsTo(trash)) return known;
        var made = new GLTexture(gl, trash);
        texture.DeviceCopy = made;
        return made;
    }

    /// <summary>Binds it to a unit, after bringing it up to date.</summary>
    public void Bind(Texture texture, int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        gl.BindTexture(TextureTarget.Texture2D, name);
        // First of all: drivers make room for smaller copies unless the filter tells that there are none.
        if (look != (texture.Filter, texture.Wrap)) SetLook(texture);
        if (version != texture.Version) Upload(texture);
        else if (!texture.ChangedRows.Equals(default)) UploadRows(texture);
    }

    void Upload(Texture texture)
    {
        version = texture.Version;
        texture.ChangedRows = default;
        // The default of 4 would skew one-byte rows whose width is no multiple of four.
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        var pixels = texture.ForUpload;
        var level = 0;
        var size = (texture.Width, texture.Height);
        // Smaller levels may follow the first: 4 by 2 in RGBA with all of them is 32 + 8 + 4 bytes
        // and takes three rounds. With just the 32 bytes, level ends at 1 and the card makes the
        // rest. Empty pixels still take one round, which reserves the memory.
        do
        {
            pixels = Upload(level++, size, pixels, texture.Format);
            size = Mips.Below(size);
        } while (pixels.Length > 0);
        texture.OnUploaded();
        if (texture.HasMips && level == 1) gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    /// <returns>What is left for the next level.</returns>
    ReadOnlySpan<byte> Upload(int level, (int Width, int Height) size, ReadOnlySpan<byte> pixels, TextureFormat kind)
    {
        var (inner, format, type) = FormatOf(kind);
        fixed (byte* start = pixels)
            gl.TexImage2D(TextureTarget.Texture2D, level, inner, (uint)size.Width, (uint)size.Height, 0,
                format, type, start);
        // Min covers R8 with its one byte a pixel: 8 by 8 has 64 bytes, not 256, and nothing is
        // left.
        return pixels[Math.Min(pixels.Length, size.Width * size.Height * 4)..];
    }

    void UploadRows(Texture texture)
    {
        // Bind comes here only after a whole upload, so the memory exists. With 64 by 32 in RGBA,
        // a row is 8192 / 32 = 256 bytes, and rows 10..14 start at byte 2560.
        var (first, count) = texture.ChangedRows.GetOffsetAndLength(texture.Height);
        texture.ChangedRows = default;
        var (_, format, type) = FormatOf(texture.Format);
        gl.PixelStore(PixelStoreParameter.UnpackAlignment, 1);
        fixed (byte* pixels = texture.Pixels)
            gl.TexSubImage2D(TextureTarget.Texture2D, 0, 0, first, (uint)texture.Width, (uint)count,
                format, type, pixels + first * (texture.Pixels!.Length / texture.Height));
        if (texture.HasMips) gl.GenerateMipmap(TextureTarget.Texture2D);
    }

    void SetLook(Texture texture)
    {
        look = (texture.Filter, texture.Wrap);
        var near = texture.Filter == TextureFilter.Nearest;
        var small = (near, texture.HasMips) switch
        {
            (true, _) => GLEnum.Nearest,
            (false, true) => GLEnum.LinearMipmapLinear,
            _ => GLEnum.Linear,
        };
        var wrap = texture.Wrap == TextureWrap.Repeat ? GLEnum.Repeat : GLEnum.ClampToEdge;
        Set(TextureParameterName.TextureMinFilter, small);
        Set(TextureParameterName.TextureMagFilter, near ? GLEnum.Nearest : GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, wrap);
        Set(TextureParameterName.TextureWrapT, wrap);
    }

    void Set(TextureParameterName parameter, GLEnum value) =>
        gl.TexParameter(TextureTarget.Texture2D, parameter, (int)value);

    /// <summary>
    /// The last two values describe the pixels in memory, the first the card's storage: for Rgba4
    /// and Rgb565 the driver packs four bytes a pixel into two.
    /// </summary>
    static (InternalFormat, PixelFormat, PixelType) FormatOf(TextureFormat format) => format switch
    {
        TextureFormat.Rgba4 => (InternalFormat.Rgba4, PixelFormat.Rgba, PixelType.UnsignedByte),
        TextureFormat.Rgb565 => (InternalFormat.Rgb565, PixelFormat.Rgba, PixelType.UnsignedByte),
        TextureFormat.Rgba16Float => (InternalFormat.Rgba16f, PixelFormat.Rgba, PixelType.Float),
        TextureFormat.R8 => (InternalFormat.R8, PixelFormat.Red, PixelType.UnsignedByte),
        _ => (InternalFormat.Rgba8, PixelFormat.Rgba, PixelType.UnsignedByte),
    };

    bool BelongsTo(GLTrash other) => ReferenceEquals(trash, other);

    public void Dispose()
    {
        trash.Add(GLKind.Texture, name);
        // Otherwise the finalizer would queue the name again, when it might already belong to a
        // new texture.
        GC.SuppressFinalize(this);
    }

    ~GLTexture() => trash.Add(GLKind.Texture, name);
}
