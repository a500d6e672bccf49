/*
 * Packs a colour into four bytes: the conversion from Color clamps and rounds, and multiplication
 * tints channel by channel in whole numbers.
 */
namespace Vantrel;

/// <summary>A colour as vertices carry it, 0 to 255 each.</summary>
public record struct Color32(byte R, byte G, byte B, byte A = 255)
{
    public static Color32 White => new(255, 255, 255);

    public static implicit operator Color32(Color c) => new(Part(c.R), Part(c.G), Part(c.B), Part(c.A));

    public static Color32 operator *(Color32 a, Color32 b) =>
        new(Share(a.R, b.R), Share(a.G, b.G), Share(a.B, b.B), Share(a.A, b.A));

    /// <summary>a × b ÷ 255, rounded.</summary>
    static byte Share(byte a, byte b)
    {
        // Shifts replace the division: 255 × 255 + 128 = 65153, plus 254 is 65407, and >> 8 gives
        // 255.
        var product = a * b + 128;
        return (byte)(product + (product >> 8) >> 8);
    }

    static byte Part(float value) => (byte)(Math.Clamp(value, 0, 1) * 255 + 0.5f);
}
