/*
 * Cuts one logical line into names and values for TemplateText. All methods advance the same
 * position, so they must be called in the order in which the parts stand in the line. As this is a
 * struct with changing state, it has to stay in one variable; a copy would advance on its own.
 * Errors carry the file and line given at the start.
 */
namespace Vantrel.Templates;

/// <summary>Cuts a line into words; quotes, "[…]" and "{…}" hold blanks together.</summary>
struct WordReader(string text, string file, int line)
{
    int at;

    /// <summary>
    /// Passes the blanks even when the sign is not there; only the sign itself is left for the next
    /// call.
    /// </summary>
    public bool Skip(char sign)
    {
        SkipBlanks();
        if (at >= text.Length || text[at] != sign) return false;
        at++;
        return true;
    }

    public string ReadName(string expected)
    {
        SkipBlanks();
        if (at >= text.Length) throw new ContentException(file, line, $"expected {expected}");
        if (text[at] == '"') return TextValue.Unquote(ReadValue());
        var start = at;
        while (at < text.Length && text[at] is not (' ' or ':' or '=')) at++;
        // Nothing was read because a separator stands where the name should begin, as in "=5".
        if (at == start) throw new ContentException(file, line, $"expected {expected} before \"{text[at]}\"");
        return text[start..at];
    }

    /// <summary>
    /// Appends to the list, so a component can gather its members over several lines.
    /// </summary>
    public void ReadAll(List<TemplateWord> words)
    {
        for (SkipBlanks(); at < text.Length; SkipBlanks())
        {
            var name = ReadName("a word");
            var value = "";
            // The "=" must touch the name. In "a =1" the a is a word without value, and the "="
            // after the blank then fails as a name.
            if (at < text.Length && text[at] == '=')
            {
                at++;
                value = ReadValue();
                if (value.Length == 0) throw new ContentException(file, line, $"expected a value after \"{name}=\"");
            }
            words.Add(new TemplateWord(name, value, file, line));
        }
    }

    string ReadValue()
    {
        var start = at;
        var depth = 0;
        for (; at < text.Length; at++)
        {
            switch (text[at])
            {
                case '"':
                    // Jumps to the closing quote, which the loop then steps over. Blanks and
                    // brackets between are never looked at.
                    at = EndOfQuote(at);
                    break;
                case '[' or '{':
                    depth++;
                    break;
                case ']' or '}':
                    depth--;
                    break;
                case ' ' when depth == 0:
                    return text[start..at];
            }
        }
        // Blanks don't end a value while a bracket is open, so an unclosed one takes in the rest
        // of the line and ends here.
        if (depth != 0) throw new ContentException(file, line, "a bracket is not closed");
        return text[start..at];
    }

    readonly int EndOfQuote(int start)
    {
        for (var i = start + 1; i < text.Length; i++)
        {
            // Skips the escaped sign, so that \" does not end the quote.
            if (text[i] == '\\') i++;
            else if (text[i] == '"') return i;
        }
        throw new ContentException(file, line, "a quote is not closed");
    }

    void SkipBlanks()
    {
        while (at < text.Length && text[at] == ' ') at++;
    }
}
