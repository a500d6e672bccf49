using System.Globalization;

namespace Vantrel.Server.Rules;

/// <summary>Reads the number lists that tables and requests hold as texts.</summary>
public static class Numbers
{
    /// <summary>What is no number counts as 0; an empty text holds none.</summary>
    public static int[] List(string? text, char separator) =>
        string.IsNullOrEmpty(text) ? [] : Array.ConvertAll(text.Split(separator), Parse);

    /// <summary>A list of lists.</summary>
    public static IEnumerable<int[]> Lists(string? text, char outer, char inner) =>
        string.IsNullOrEmpty(text) ? [] : text.Split(outer).Select(entry => List(entry, inner));

    public static string Append(string? list, int number) =>
        string.IsNullOrEmpty(list) ? $"{number}" : $"{list},{number}";

    public static int Parse(string? text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
