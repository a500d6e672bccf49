namespace Vantrel.Content.Sheets;

/// <summary>Finds what a mistyped name was meant to be.</summary>
static class Likeness
{
    const int MostChanges = 2;

    /// <summary>Begins with "; ", or is empty where nothing is like it.</summary>
    public static string Hint(string name, IEnumerable<string> known)
    {
        var most = Math.Min(MostChanges, name.Length / 4);
        var best = known.Where(other => Math.Abs(other.Length - name.Length) <= most)
            .Select(other => (Name: other, Changes: Changes(name, other))).Where(other => other.Changes <= most)
            .OrderBy(static other => other.Changes).ThenBy(static other => other.Name, StringComparer.Ordinal)
            .FirstOrDefault().Name;
        return best is null ? "" : $"; did you mean {best}?";
    }

    /// <summary>How many letters have to be put in, left out or replaced.</summary>
    static int Changes(string from, string to)
    {
        var row = Enumerable.Range(0, to.Length + 1).ToArray();
        for (var i = 1; i <= from.Length; i++)
        {
            var corner = row[0];
            row[0] = i;
            for (var j = 1; j <= to.Length; j++)
            {
                var isSame = char.ToLowerInvariant(from[i - 1]) == char.ToLowerInvariant(to[j - 1]);
                var replaced = corner + (isSame ? 0 : 1);
                corner = row[j];
                row[j] = Math.Min(Math.Min(row[j], row[j - 1]) + 1, replaced);
            }
        }
        return row[^1];
    }
}
