namespace Tessary.Common;

public static class StringExtensions
{
    /// <summary>How often the words occur in the text; occurrences of one word don't overlap.</summary>
    public static int CountOf(this string text, params ReadOnlySpan<string> words)
    {
        var count = 0;
        foreach (var word in words) count += text.AsSpan().Count(word);
        return count;
    }
}
