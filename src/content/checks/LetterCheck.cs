using SkiaSharp;
using Vantrel.Content.Build;

namespace Vantrel.Content.Checks;

/// <summary>The game shows a letter that no font has as an empty box.</summary>
public static class LetterCheck
{
    static readonly string[] texts = [".tsv", ".ui", ".scene", ".story"];

    /// <summary>Where their own font lacks a letter, texts on the screen take it from these.</summary>
    static readonly string[] fallbacks = ["fonts/Mplus1-Medium.otf", "fonts/VLGothic-Supplement.ttf"];

    public static IEnumerable<ContentException> Run(World world)
    {
        SKFont[] fonts =
        [
            .. world.Files.Where(static file => fallbacks.Contains(file.Place))
                .Select(static file => new SKFont(SKTypeface.FromFile(file.FullPath))),
        ];
        // Small worlds, such as those of tests, do without.
        if (fonts.Length == 0) return [];
        var known = new HashSet<int>();
        return from file in world.Files
               where texts.Contains(file.Extension)
               from line in file.Text.Split('\n').Index()
               where !line.Item.TrimStart().StartsWith('#')
               let letter = FindMissing(line.Item, fonts, known)
               where letter is not null
               select new ContentException(file.Place, line.Index + 1, Describe(letter.Value));
    }

    /// <summary>For a text that is painted, and so has this one font alone; null when all is there.</summary>
    public static string? FaultOf(string text, SKFont font) =>
        FindMissing(text, [font], []) is { } letter ? Describe(letter) : null;

    static int? FindMissing(string text, SKFont[] fonts, HashSet<int> known)
    {
        foreach (var rune in text.EnumerateRunes())
        {
            if (rune.Value < ' ' || known.Contains(rune.Value)) continue;
            if (!Array.Exists(fonts, font => font.GetGlyph(rune.Value) != 0)) return rune.Value;
            known.Add(rune.Value);
        }
        return null;
    }

    static string Describe(int letter) => $"the font has no \"{char.ConvertFromUtf32(letter)}\" (U+{letter:X4})";
}
