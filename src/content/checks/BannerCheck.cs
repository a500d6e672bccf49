using System.Text.RegularExpressions;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>The game asks for a missing banner again and again, so each that a table names must be served.</summary>
static partial class BannerCheck
{
    const string Column = "ICON_PATH";

    /// <param name="served">The folder of the built pictures.</param>
    /// <exception cref="ContentException">One is missing.</exception>
    public static void Run(string worldFolder, string served)
    {
        foreach (var file in Directory.EnumerateFiles(worldFolder, "*.tsv", SearchOption.AllDirectories))
        {
            var table = new TableSource(file);
            if (!table.Columns.Contains(Column)) continue;
            foreach (var row in table.Rows)
                foreach (Match banner in Banner().Matches(table.Cell(row, Column)))
                    if (!File.Exists(Path.Combine(served, banner.Value)))
                        throw table.Mistake(row.Line, $"no banner \"{banner.Value}\" among the notice pages");
        }
    }

    [GeneratedRegex(@"[\w-]+\.png")]
    private static partial Regex Banner();
}
