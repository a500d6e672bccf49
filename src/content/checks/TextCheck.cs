/*
 * Compares the two languages of each row in UI_MSG_MST and reports at most one fault a row, the
 * first that FaultOf meets: missing English, then Japanese characters in it, then differing
 * placeholders.
 */
using System.Text.RegularExpressions;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>Each text of the interface has its English, and that is filled with the same values.</summary>
static partial class TextCheck
{
    public static IEnumerable<ContentException> Run(MasterTables master) =>
        from row in master["UI_MSG_MST"]
        let fault = FaultOf(row["PRIMARY"], row["SECONDARY"])
        where fault is not null
        select row.Mistake($"SECONDARY: {fault}");

    static string? FaultOf(string japanese, string english)
    {
        if (english.Length == 0) return japanese.Length == 0 ? null : "the English text is missing";
        if (Japanese().Match(english) is { Success: true } word) return $"\"{word}\" isn't English";
        return PlacesOf(japanese).SetEquals(PlacesOf(english)) ? null : "it needs the same {0}, {1} … as PRIMARY";
    }

    /// <summary>
    /// As a set, so a translation may reorder or repeat its values.
    /// </summary>
    static HashSet<string> PlacesOf(string text) => [.. Place().Matches(text).Select(static place => place.Value)];

    [GeneratedRegex(@"[\p{IsCJKSymbolsandPunctuation}\p{IsHiragana}\p{IsKatakana}\p{IsCJKUnifiedIdeographs}]+")]
    private static partial Regex Japanese();

    /// <summary>
    /// Leaves out the closing brace, so that "{0}" and "{0:N0}" both give "{0" and count as the
    /// same value.
    /// </summary>
    [GeneratedRegex(@"\{\d+")]
    private static partial Regex Place();
}
