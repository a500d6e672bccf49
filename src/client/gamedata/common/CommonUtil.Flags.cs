namespace Tessary.Util;

/// <summary>
/// Flag texts and parameter lists. A flag text is a row of hexadecimal digits with four flags each, the highest bit
/// first: flag n is bit 3 − n mod 4 of digit n / 4.
/// </summary>
public static partial class CommonUtil
{
    const string HexStrings = "0123456789ABCDEF";

    /// <summary>The set flags in ascending order; null for an empty text.</summary>
    public static int[]? FlagDecryptor(string? data)
    {
        if (string.IsNullOrEmpty(data)) return null;
        var flags = new List<int>();
        for (var i = 0; i < data.Length * 4; i++)
            if (CheckDecryptor(data, i)) flags.Add(i);
        return [.. flags];
    }

    /// <summary>The text with the listed flags set; null when none is listed.</summary>
    public static string? FlagEncryptor(int[]? switches)
    {
        if (switches is null or []) return null;
        var digits = new int[switches.Max() / 4 + 1];
        foreach (var flag in switches)
            digits[flag / 4] |= 8 >> (flag % 4);
        return string.Concat(digits.Select(digit => HexStrings[digit]));
    }

    public static bool CheckDecryptor(string? data, int index) =>
        index >= 0 && index / 4 < data?.Length && (Digit(data[index / 4]) & (8 >> (index % 4))) != 0;

    /// <summary>The text with one more flag set.</summary>
    public static string WriteDecrypter(string? data, int index)
    {
        var digits = (data ?? "").PadRight(index / 4 + 1, '0').ToCharArray();
        var digit = Digit(digits[index / 4]) | (8 >> (index % 4));
        digits[index / 4] = char.ToLowerInvariant(HexStrings[digit]);
        return new(digits);
    }

    /// <summary>The numbers of a list, 0 for a piece that is none; null for an empty text.</summary>
    public static int[]? SplitParamString(string? str, char separator) =>
        string.IsNullOrEmpty(str)
            ? null
            : Array.ConvertAll(
                str.Split(separator),
                piece => int.TryParse(piece, CultureInfo.InvariantCulture, out var number) ? number : 0);

    public static int[]? SplitSwitchString(string? str) => SplitParamString(str, ',');

    static int Digit(char digit) => char.IsAsciiHexDigit(digit) ? Convert.ToInt32(digit.ToString(), 16) : 0;
}
