using System.Numerics;

namespace Vantrel.Rendering;

/// <summary>A part of a texture.</summary>
/// <param name="texture">The sheet it is cut from.</param>
/// <param name="pixels">In pixels from the bottom left.</param>
public sealed class Sprite(Texture texture, Rect pixels) : EngineObject
{
    public Texture Texture { get; } = texture;
    public Rect PixelRect { get; } = pixels;

    /// <summary>As a share of the size.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Unstretched margins in pixels: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>How many pixels cover one unit of the world.</summary>
    public float PixelsPerUnit { get; init; } = 100;

    public Vector2 Size => PixelRect.Size;

    public Rect Uv => new(PixelRect.Min / TextureSize, PixelRect.Size / TextureSize);

    Vector2 TextureSize => new(Texture.Width, Texture.Height);
}
