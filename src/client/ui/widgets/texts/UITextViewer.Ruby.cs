using System.Text;
using System.Text.RegularExpressions;

namespace Tessary.UI;

public partial class UITextViewer
{
    /// <param name="Text">The reading; it may hold tags of its own.</param>
    /// <param name="StartIndex">Among the characters that show, as the length.</param>
    public readonly record struct RubyInfo(string Text, int StartIndex, int Length);

    const string RubyStartTag = "[ruby=", RubyEndTag = "[/ruby]";

    /// <summary>Of the text that was read last.</summary>
    public List<RubyInfo> rubyInfos { get; } = [];

    [GeneratedRegex("<(color=.+?|size=.+?|b|i|/color|/size|/b|/i)>")]
    private static partial Regex RitchTextReplace { get; }

    [GeneratedRegex(@"\[(ruby=[^\]]*|/ruby)\]")]
    private static partial Regex RubyTagReplace { get; }

    public static string GetReplaceRichTextString(string text, string replace) =>
        RitchTextReplace.Replace(text, replace);

    public static string GetReplaceRubyTagString(string text, string replace) =>
        RubyTagReplace.Replace(text, replace);

    /// <summary>Takes the readings out and gives the text without them. From a broken tag on, all is text.</summary>
    public string ParseRuby(string msg)
    {
        rubyInfos.Clear();
        var text = new StringBuilder();
        var shown = 0;
        var rest = 0;
        while (true)
        {
            var start = msg.IndexOf(RubyStartTag, rest, StringComparison.Ordinal);
            var end = msg.IndexOf(RubyEndTag, rest, StringComparison.Ordinal);
            if (start < 0 || end < start) break;
            var readingEnd = msg.IndexOf(']', start);
            if (readingEnd > end) break;
            var before = msg[rest..start];
            shown += LengthOf(before);
            rest = end + RubyEndTag.Length;
            var below = GetReplaceRubyTagString(msg[start..rest], "");
            text.Append(before).Append(below);
            var reading = msg[(start + RubyStartTag.Length)..readingEnd];
            if (reading != "") rubyInfos.Add(new RubyInfo(reading, shown, LengthOf(below)));
            shown += LengthOf(below);
        }
        return text.Append(msg, rest, msg.Length - rest).ToString();

        static int LengthOf(string text) => GetReplaceRichTextString(text.Replace("<br>", "\n"), "").Length;
    }
}
