namespace Vantrel.UI;

/// <summary>One character's shape, measured in shares of the font size from the pen on the baseline.</summary>
sealed class Glyph(FontAsset font, ushort id, float advance, Rect ink)
{
    public FontAsset Font { get; } = font;
    public ushort Id { get; } = id;
    public float Advance { get; } = advance;

    /// <summary>Empty for blanks.</summary>
    public Rect Ink { get; } = ink;

    /// <summary>Its texels in the atlas, margins included, while <see cref="AtlasStamp"/> is the atlas's own.</summary>
    public Rect Uv { get; set; }
    public int AtlasStamp { get; set; }
}
