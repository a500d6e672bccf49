/*
 * Follows the tags of one text at a time and keeps the style that they add up to. Begin sets the
 * starting style, then Read is called wherever a tag may begin; it applies the tag and tells its
 * length, or returns 0 and leaves the style as it was. Colours and sizes nest by way of stacks.
 * Bold, italics and line height don't: one closing tag ends them, however many were opened.
 */
using System.Globalization;

namespace Vantrel.UI;

/// <summary>
/// Reads the tags of rich texts: color, size, line-height, b and i with their closing forms. Anything else in angle
/// brackets is text.
/// </summary>
sealed class TextMarkup
{
    /// <summary>
    /// Looks names up by span, without making a string for each tag. Case doesn't matter here, but
    /// it does in the names of the tags.
    /// </summary>
    static readonly Dictionary<string, Color32>.AlternateLookup<ReadOnlySpan<char>> colorNames =
        new Dictionary<string, Color32>(StringComparer.OrdinalIgnoreCase)
        {
            ["black"] = new(0, 0, 0),
            ["white"] = new(255, 255, 255),
            ["gray"] = new(128, 128, 128),
            ["grey"] = new(128, 128, 128),
            ["red"] = new(255, 0, 0),
            ["green"] = new(0, 128, 0),
            ["blue"] = new(0, 0, 255),
            ["lightblue"] = new(173, 216, 230),
            ["yellow"] = new(255, 235, 4),
            ["orange"] = new(255, 128, 0),
            ["purple"] = new(160, 32, 240),
        }.GetAlternateLookup<ReadOnlySpan<char>>();

    /// <summary>
    /// What was in force before each open tag; null stands for the text's own colour.
    /// </summary>
    readonly Stack<Color32?> colors = new();
    readonly Stack<float> sizes = new();
    float baseSize, baseHeight;
    TextStyle style;

    /// <summary>What the tags read so far add up to.</summary>
    public TextStyle Style => style;

    /// <param name="size">The text's own font size.</param>
    /// <param name="lineHeight">Of that size, in units.</param>
    public void Begin(float size, float lineHeight)
    {
        baseSize = size;
        baseHeight = lineHeight;
        style = new TextStyle(size);
        // Tags that the last text left open must not reach into this one.
        colors.Clear();
        sizes.Clear();
    }

    /// <summary>The length of the tag that the text begins with; 0 without one.</summary>
    public int Read(ReadOnlySpan<char> text)
    {
        var end = text.IndexOf('>');
        // Covers a missing bracket as well as "<>". The caller has made sure that the text begins
        // with '<'.
        if (end < 2) return 0;
        var tag = text[1..end];
        var equals = tag.IndexOf('=');
        // Quotes around the value are optional. "<size=70%>" becomes "size" and "70%", and the
        // result is 10.
        var isKnown = equals < 0 ? Apply(tag) : Apply(tag[..equals], tag[(equals + 1)..].Trim('"'));
        return isKnown ? end + 1 : 0;
    }

    bool Apply(ReadOnlySpan<char> tag)
    {
        switch (tag)
        {
            case "b": style.Bold = true; break;
            case "/b": style.Bold = false; break;
            case "i": style.Italic = true; break;
            case "/i": style.Italic = false; break;
            case "/line-height": style.LineHeight = null; break;
            // A closing tag too many is still taken as a tag and goes back to the text's own
            // colour, or size below.
            case "/color": style.Color = colors.TryPop(out var color) ? color : null; break;
            case "/size": style.Size = sizes.TryPop(out var size) ? size : baseSize; break;
            default: return false;
        }
        return true;
    }

    bool Apply(ReadOnlySpan<char> name, ReadOnlySpan<char> value)
    {
        switch (name)
        {
            // The value is tested before anything changes, so a tag with an unreadable one is
            // shown as text.
            case "color" when TryColor(value, out var color):
                colors.Push(style.Color);
                style.Color = color;
                return true;
            case "size" when TryLength(value, baseSize, out var size):
                sizes.Push(style.Size);
                style.Size = size;
                return true;
            case "line-height" when TryLength(value, baseHeight, out var height):
                style.LineHeight = height;
                return true;
            default:
                return false;
        }
    }

    static bool TryColor(ReadOnlySpan<char> value, out Color32 color)
    {
        if (!value.StartsWith('#')) return colorNames.TryGetValue(value, out color);
        var isColor = Color.TryParse(value, out var parsed);
        color = parsed;
        return isColor;
    }

    /// <summary>"30", "+8", "-3" or "70%", the latter ones from the whole.</summary>
    static bool TryLength(ReadOnlySpan<char> value, float whole, out float length)
    {
        var isShare = value.EndsWith('%');
        var isChange = value.StartsWith('+') || value.StartsWith('-');
        if (!float.TryParse(isShare ? value[..^1] : value, NumberStyles.Float, CultureInfo.InvariantCulture,
            out length))
            return false;
        // From a whole of 20, "30" gives 30, "+8" 28, "-3" 17 and "70%" 14, while "-30" stops at
        // 0. A percent sign wins over a plus or minus: "+10%" is 2.
        length = Math.Max(0, isShare ? whole * length / 100 : isChange ? whole + length : length);
        // The parser also accepts infinity and NaN, which would spoil the layout.
        return float.IsFinite(length);
    }
}
