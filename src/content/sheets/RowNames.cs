using System.Globalization;
using System.Text;

namespace Vantrel.Content.Sheets;

/// <summary>
/// The names that sources give to rows, such as "unit.hero", and the numbers they stand for. Any text may write
/// "@unit.hero" in place of the number.
/// </summary>
public sealed class RowNames
{
    readonly Dictionary<string, int> numbers = [];

    /// <summary>False when the name is taken.</summary>
    public bool Add(string name, int number) => numbers.TryAdd(name, number);

    /// <summary>Of a cell that names a single row or none; one that names nothing stays as it is.</summary>
    public string ValueOf(string cell) => numbers.TryGetValue(cell.TrimStart('@'), out var number) ? $"{number}" : cell;

    /// <summary>Words joined by dots, a small letter first.</summary>
    public static bool IsName(string text) => NameLength(text) == text.Length && text.Length > 0;

    /// <summary>Puts the numbers for the names; "\n", "\t", "\\" and "\@" stand for the signs themselves.</summary>
    /// <exception cref="FormatException">Tells the name that no row has, or the "\" that means nothing.</exception>
    public string Resolve(string text)
    {
        if (text.AsSpan().IndexOfAny('@', '\\') < 0) return text;

        var result = new StringBuilder(text.Length);
        for (var i = 0; i < text.Length; i++)
        {
            var length = text[i] == '@' ? NameLength(text.AsSpan(i + 1)) : 0;
            if (length > 0)
            {
                result.Append(CultureInfo.InvariantCulture, $"{NumberOf(text.Substring(i + 1, length))}");
                i += length;
            }
            else result.Append(text[i] == '\\' ? Escaped(text.AsSpan(++i)) : text[i]);
        }
        return result.ToString();
    }

    int NumberOf(string name) => numbers.TryGetValue(name, out var number) ? number
        : throw new FormatException($"no row is named {name}"
            + (Likeness.Hint(name, numbers.Keys) is { Length: > 0 } hint ? hint : "; write \\@ for the sign itself"));

    static char Escaped(ReadOnlySpan<char> rest) => rest switch
    {
        ['n', ..] => '\n',
        ['t', ..] => '\t',
        ['\\' or '@', ..] => rest[0],
        _ => throw new FormatException("after a \\ only n, t, \\ or @ may stand"),
    };

    static int NameLength(ReadOnlySpan<char> text)
    {
        if (text.IsEmpty || !char.IsAsciiLetterLower(text[0])) return 0;
        var length = 1;
        var dots = 0;
        for (; length < text.Length; length++)
        {
            if (text[length] == '.' && length + 1 < text.Length && IsWord(text[length + 1])) dots++;
            else if (!IsWord(text[length])) break;
        }
        return dots > 0 ? length : 0;
    }

    static bool IsWord(char sign) => char.IsAsciiLetterOrDigit(sign) || sign == '_';
}
