/*
 * Holds a colour as four floats for arithmetic, with conversions from Color32, Vector4 and hex
 * text. Nothing here keeps the channels themselves between 0 and 1: products and scaling can leave
 * that range, and only the conversion to Color32 clamps them.
 */
using System.Globalization;

namespace Vantrel;

/// <summary>Red, green, blue and alpha, 0 to 1 each.</summary>
public record struct Color(float R, float G, float B, float A = 1)
{
    public static Color White => new(1, 1, 1);
    public static Color Black => new(0, 0, 0);
    public static Color Red => new(1, 0, 0);
    public static Color Green => new(0, 1, 0);
    public static Color Blue => new(0, 0, 1);
    public static Color Yellow => new(1, 0.92f, 0.016f);
    public static Color Gray => new(0.5f, 0.5f, 0.5f);
    public static Color Clear => new(0, 0, 0, 0);

    public readonly Color WithAlpha(float alpha) => this with { A = alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    /// <summary>
    /// Scales alpha as well, on which TryParse and the conversion from Color32 rely.
    /// </summary>
    public static Color operator *(Color a, float factor) =>
        new(a.R * factor, a.G * factor, a.B * factor, a.A * factor);

    /// <summary>The share is held between 0 and 1.</summary>
    public static Color Lerp(Color a, Color b, float share) =>
        FromVector(Vector4.Lerp(a.ToVector(), b.ToVector(), Math.Clamp(share, 0, 1)));

    public readonly Vector4 ToVector() => new(R, G, B, A);

    public static Color FromVector(Vector4 v) => new(v.X, v.Y, v.Z, v.W);

    /// <summary>"#RGB", "#RRGGBB" or "#RRGGBBAA", with or without the hash.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Color color)
    {
        // A failed parse leaves white in the result, since every early return comes after this.
        color = White;
        var digits = text.TrimStart('#');
        if (digits.Length is not (3 or 6 or 8)) return false;
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits))
            return false;
        // Doubles each digit, then appends full alpha: "F80" becomes FF8800, then FF8800FF.
        if (digits.Length == 3)
            bits = ((bits >> 8 & 15) * 0x110000 | (bits >> 4 & 15) * 0x1100 | (bits & 15) * 0x11) << 8 | 255;
        else if (digits.Length == 6) bits = bits << 8 | 255;
        // By now all three forms are laid out as RRGGBBAA; the factor brings 255 to 1.
        color = new Color(bits >> 24, bits >> 16 & 255, bits >> 8 & 255, bits & 255) * (1 / 255f);
        return true;
    }

    public static implicit operator Color(Color32 c) => new Color(c.R, c.G, c.B, c.A) * (1 / 255f);
}
