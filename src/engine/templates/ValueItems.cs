/*
 * Splits the inside of a list or record at the blanks that lie outside quotes and inner brackets.
 * Read goes from left to right and lets EndOfValue find where each item stops. Values keep their
 * quotes and brackets, so that TextValue can parse them again by their own type.
 */
namespace Vantrel.Templates;

/// <summary>The items of a list ("a b c") or of a record ("x=1 y=2"); items may be lists and records again.</summary>
readonly struct ValueItems(string text)
{
    public List<(string Name, string Value)> Read(bool named)
    {
        var items = new List<(string, string)>();
        var at = 0;
        while (true)
        {
            while (at < text.Length && text[at] == ' ') at++;
            if (at >= text.Length) return items;
            var name = "";
            if (named)
            {
                // The name is all that stands before the next "=": x=1 y=[2 3] gives (x, 1) and
                // (y, [2 3]). List items get an empty name.
                var equals = text.IndexOf('=', at);
                if (equals < 0) throw new FormatException($"expected name=value, found \"{text[at..]}\"");
                name = text[at..equals];
                at = equals + 1;
            }
            var end = EndOfValue(at);
            items.Add((name, text[at..end]));
            at = end;
        }
    }

    int EndOfValue(int at)
    {
        var depth = 0;
        var quoted = false;
        for (; at < text.Length; at++)
        {
            var sign = text[at];
            if (quoted)
            {
                if (sign == '\\') at++;
                else if (sign == '"') quoted = false;
            }
            else if (sign == '"') quoted = true;
            else if (sign is '[' or '{') depth++;
            else if (sign is ']' or '}') depth--;
            else if (sign == ' ' && depth == 0) break;
        }
        // A backslash at the very end of a quote moves the index past the text, so it is cut back.
        return Math.Min(at, text.Length);
    }
}
