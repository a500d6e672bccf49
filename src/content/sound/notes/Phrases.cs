/*
 * Keeps phrases as raw text and writes them out when music is read, so a phrase may name others
 * added later, but all must be there before the words are drawn from Read. Unroll first replaces
 * names, then repeats, and Read cuts the result into words with lengths.
 */
using System.Globalization;

namespace Vantrel.Content.Sound;

/// <summary>
/// Cuts music into its words. A word may name a phrase, "x4 (…)" repeats, and "/2" after a word is its length in beats,
/// which then goes on.
/// </summary>
sealed class Phrases
{
    readonly Dictionary<string, string> byName = [];

    public void Add(string name, string text) => byName[name] = text;

    /// <summary>
    /// Runs only as the words are drawn, and so do its exceptions. "c4/2 e4 r/1" gives the lengths
    /// 2, 2 and 1.
    /// </summary>
    public IEnumerable<(string Word, float Length)> Read(string text)
    {
        var length = 1f;
        foreach (var word in Unroll(text, []).Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            var slash = word.IndexOf('/');
            if (slash >= 0) length = float.Parse(word.AsSpan(slash + 1), CultureInfo.InvariantCulture);
            yield return (slash < 0 ? word : word[..slash], length);
        }
    }

    string Unroll(string text, string[] within)
    {
        // Spaces around brackets let a name next to one be found. Only whole words count as names,
        // so "riff/2" isn't the phrase "riff".
        text = string.Join(' ',
            text.Replace("(", "( ").Replace(")", " )").Split(' ')
                .Select(word => !byName.TryGetValue(word, out var phrase) ? word
                    : within.Contains(word) ? throw new FormatException($"phrase \"{word}\" uses itself")
                    : Unroll(phrase, [.. within, word])));
        while (text.IndexOf('(') is >= 0 and var open)
        {
            var close = text.IndexOf(')', open);
            var times = text.LastIndexOf('x', open);
            if (close < 0 || times < 0 || !int.TryParse(text.AsSpan(times + 1, open - times - 1), out var count))
                throw new FormatException("expected a repeat such as \"x4 (c4 e4)\"");
            text = text[..times] + string.Concat(Enumerable.Repeat(text[(open + 1)..close] + " ", count))
                + text[(close + 1)..];
        }
        return text;
    }
}
