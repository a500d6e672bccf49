/*
 * Holds named colours and a line weight, and works out colour expressions. Read fills a palette
 * from text, With derives a changed copy for a drawing used inside another, and Find resolves what
 * a shape's words ask for. Nothing outside the class can change a palette once it is made, so many
 * shapes can share one.
 */
using System.Globalization;
using SkiaSharp;

namespace Vantrel.Content.Art;

/// <summary>The world's named colours and its line weight: one hand for all drawings.</summary>
public sealed class Palette
{
    /// <summary>
    /// Names are case-sensitive. With copies the dictionary, since writing to a shared one would
    /// recolour the outer drawing, too.
    /// </summary>
    Dictionary<string, SKColor> colours = [];

    /// <summary>Pixels; drawings may say otherwise.</summary>
    public float LineWeight { get; private set; } = 3;

    /// <summary>
    /// The fallback to black holds only here; Find throws if "ink" has no entry.
    /// </summary>
    public SKColor Ink => colours.GetValueOrDefault("ink", SKColors.Black);

    /// <summary>One "name #rrggbb" a line, and "line-weight 3".</summary>
    public static Palette Read(string text, string file)
    {
        var palette = new Palette();
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            // Splitting at all white space also drops the "\r" of Windows line ends. Words after
            // the second are ignored, and a repeated name takes its last colour.
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith('#')) continue;
            if (words.Length < 2) throw new ContentException(file, number, "expected a name and a colour");
            if (words[0] == "line-weight")
                palette.LineWeight = float.TryParse(words[1], CultureInfo.InvariantCulture, out var weight) ? weight
                    : throw new ContentException(file, number, $"expected a number, found \"{words[1]}\"");
            else palette.colours[words[0]] = ParseHex(words[1])
                ?? throw new ContentException(file, number, $"expected a colour, found \"{words[1]}\"");
        }
        return palette;
    }

    /// <summary>With some names standing for other colours.</summary>
    public Palette With(IEnumerable<(string Name, SKColor Colour)> others)
    {
        var palette = new Palette { LineWeight = LineWeight, colours = new Dictionary<string, SKColor>(colours) };
        foreach (var (name, colour) in others) palette.colours[name] = colour;
        return palette;
    }

    /// <summary>A name or "#rrggbb", then maybe "*0.8" (darker, above 1 lighter) and "/0.5" (alpha).</summary>
    public SKColor Find(string text)
    {
        // Alpha is cut off first, so it has to stand last: "leather*0.8/0.5" gives "leather*0.8"
        // and 0.5, then "leather" and 0.8.
        var (rest, alpha) = Split(text, '/', 1);
        var (name, light) = Split(rest, '*', 1);
        var colour = name.StartsWith('#') ? ParseHex(name) : colours.TryGetValue(name, out var named) ? named : null;
        if (colour is not { } found) throw new FormatException($"no colour \"{name}\" in the palette");
        return Lighten(found, light).WithAlpha((byte)(found.Alpha * Math.Clamp(alpha, 0, 1)));
    }

    static SKColor Lighten(SKColor c, float factor)
    {
        // Up to 1 it scales towards black, above 1 towards white: 100 becomes 80 at 0.8, 177 at
        // 1.5 and 255 at 2.
        byte Part(byte value) =>
            (byte)Math.Clamp(factor <= 1 ? value * factor : value + (255 - value) * (factor - 1), 0, 255);
        return new SKColor(Part(c.Red), Part(c.Green), Part(c.Blue), c.Alpha);
    }

    static (string, float) Split(string text, char sign, float otherwise)
    {
        var at = text.LastIndexOf(sign);
        return at < 0
            ? (text, otherwise)
            : (text[..at], float.Parse(text[(at + 1)..], CultureInfo.InvariantCulture));
    }

    static SKColor? ParseHex(string text) =>
        Color.TryParse(text, out var c) && (Color32)c is var b ? new SKColor(b.R, b.G, b.B, b.A) : null;
}
