using System.Text;
using System.Text.RegularExpressions;
using Ovrane.Localization;

namespace Tessary.Util;

public static partial class CommonUtil
{
    [GeneratedRegex("<.*?>")]
    private static partial Regex Tag { get; }

    /// <summary>A copy in random order.</summary>
    public static List<T> ShuffleList<T>(List<T> list)
    {
        var shuffled = new List<T>(list);
        for (var n = shuffled.Count; n > 1; n--)
        {
            var k = Rng.Range(0, n);
            (shuffled[k], shuffled[n - 1]) = (shuffled[n - 1], shuffled[k]);
        }
        return shuffled;
    }

    /// <summary>
    /// Breaks lines that are longer than so many characters; tags don't count, and a closing mark takes the
    /// character before it along. English is left to the label, which breaks between words.
    /// </summary>
    public static string GetInsertBreakMsgByLength(string origMsg, int lineLength)
    {
        const string ClosingMarks = "。、！？」』）";
        var text = origMsg.Replace("<br>", "\n");
        if (LanguageManager.IsEnglish) return text;
        var result = new StringBuilder(text);
        var tag = Tag.Match(text);
        var inserted = 0;
        var position = 0;
        while (position < text.Length)
        {
            var end = text.IndexOf('\n', position);
            if (end < 0) end = text.Length;
            var earliest = position + 1;
            position += lineLength;
            for (; tag.Success && tag.Index <= position; tag = tag.NextMatch())
                position += tag.Length;
            while (position < end && position > earliest && ClosingMarks.Contains(text[position])
                && text[position - 1] != '>')
                position--;
            if (position < end) result.Insert(position + inserted++, '\n');
            else position = end + 1;
        }
        return result.ToString();
    }
}
