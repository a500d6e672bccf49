/*
 * Reads and computes formulas in one pass, by recursive descent. Fill copies the text between
 * formulas and makes an instance for each, whose field "at" is the reading place that the methods
 * share and that tells Fill where to go on. Write tells a single value from a range. Sum, Product,
 * Power and Value call each other from the loosest binding to the tightest.
 */
using System.Globalization;
using System.Text;

namespace Vantrel.Content.Sheets;

/// <summary>
/// Works out the formulas in a cell: "$(LV * 50)" names columns of its row, "$(1..60: 20 + 5 * n ^ 2)" makes a list
/// joined by ",". Results are whole numbers.
/// </summary>
sealed class CellFormula(string text, int begin, Func<string, string> cellOf)
{
    const string Opening = "$(";
    const string Counter = "n";
    const int MostNumbers = 10_000;

    double count;
    int at = begin;

    /// <param name="cellOf">The text of another cell of the row by its column.</param>
    /// <exception cref="FormatException">A formula is wrong.</exception>
    public static string Fill(string text, Func<string, string> cellOf)
    {
        var start = text.IndexOf(Opening, StringComparison.Ordinal);
        if (start < 0) return text;
        var result = new StringBuilder(text, 0, start, text.Length * 2);
        while (start >= 0)
        {
            var formula = new CellFormula(text, start + Opening.Length, cellOf);
            formula.Write(result);
            start = text.IndexOf(Opening, formula.at, StringComparison.Ordinal);
            result.Append(text, formula.at, (start < 0 ? text.Length : start) - formula.at);
        }
        return result.ToString();
    }

    void Write(StringBuilder result)
    {
        var first = Sum();
        if (!Take('.'))
        {
            Expect(')');
            Append(result, first);
            return;
        }
        Expect('.');
        var last = Sum();
        Expect(':');
        if (last - first > MostNumbers) throw new FormatException($"a list has {MostNumbers} numbers at most");
        // The body is read anew for each number, with the place set back and the counter moved on:
        // "$(1..3: n ^ 2)" gives "1,4,9".
        var body = at;
        for (count = first; count <= last; count++)
        {
            at = body;
            if (count > first) result.Append(',');
            Append(result, Sum());
        }
        Expect(')');
    }

    static void Append(StringBuilder result, double value)
    {
        // Also catches a division by zero, which in doubles gives infinity or NaN and no
        // exception. The cast below needs a value that an int can hold.
        if (Math.Abs(value) > int.MaxValue || double.IsNaN(value))
            throw new FormatException($"a formula gives {value}");
        // Only the result is rounded, not the steps before it: 2.5 gives 3 and -2.5 gives -3.
        result.Append(CultureInfo.InvariantCulture, $"{(int)Math.Round(value, MidpointRounding.AwayFromZero)}");
    }

    double Sum()
    {
        // Works from left to right, so 10 - 3 - 2 is 5.
        var value = Product();
        while (true)
        {
            if (Take('+')) value += Product();
            else if (Take('-')) value -= Product();
            else return value;
        }
    }

    double Product()
    {
        var value = Power();
        while (true)
        {
            if (Take('*')) value *= Power();
            else if (Take('/')) value /= Power();
            else return value;
        }
    }

    double Power()
    {
        var value = Value();
        // Calls itself for the exponent, so 2 ^ 3 ^ 2 is 2 ^ 9 = 512.
        return Take('^') ? Math.Pow(value, Power()) : value;
    }

    double Value()
    {
        // The sign binds less than the power: -2 ^ 2 is -4. An exponent may have one too, so 2 ^
        // -1 is 0.5.
        if (Take('-')) return -Power();
        if (Take('('))
        {
            var inside = Sum();
            Expect(')');
            return inside;
        }
        // IsPoint keeps "1.5" in one word but ends the word after the 1 in "1..60", which leaves
        // both dots to Write.
        var start = at;
        while (at < text.Length && (char.IsAsciiLetterOrDigit(text[at]) || text[at] == '_' || IsPoint())) at++;
        var word = text[start..at];
        if (word == Counter) return count;
        // The column's text then has to be a number itself, so an empty cell or a word in it
        // throws.
        if (word.Length > 0 && char.IsAsciiLetterUpper(word[0])) word = cellOf(word);
        return double.TryParse(word, CultureInfo.InvariantCulture, out var number)
            ? number
            : throw new FormatException($"a formula expects a number or a column with one at \"{text[start..]}\"");
    }

    /// <summary>Not the dots of a range.</summary>
    bool IsPoint() =>
        text[at] == '.' && at + 1 < text.Length && char.IsAsciiDigit(text[at + 1]) && (at == 0 || text[at - 1] != '.');

    bool Take(char sign)
    {
        while (at < text.Length && text[at] == ' ') at++;
        // Spaces stay skipped even when another sign follows; Value relies on that to begin right
        // at its word.
        if (at >= text.Length || text[at] != sign) return false;
        at++;
        return true;
    }

    void Expect(char sign)
    {
        if (!Take(sign))
            throw new FormatException($"a formula expects \"{sign}\" at \"{text[Math.Min(at, text.Length)..]}\"");
    }
}
