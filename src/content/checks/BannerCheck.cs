/*
 * Gathers the names that the notice pages serve, then looks up each banner that a table's
 * ICON_PATH names among them.
 */
using System.Text.RegularExpressions;
using Vantrel.Content.Art;
using Vantrel.Content.Build;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>The game asks for a missing banner again and again, so each that a table names must be served.</summary>
static partial class BannerCheck
{
    const string Column = "ICON_PATH", Pages = "server/pages/notice/";

    public static IEnumerable<ContentException> Run(World world)
    {
        // A drawing file counts with one ".png" name for each drawing in it, any other file with
        // its path below the pages' folder.
        var served = world.Files.Where(static file => file.Place.StartsWith(Pages, StringComparison.Ordinal))
            .SelectMany(static file => file.Extension == DrawingKind.FileExtension
                ? Drawing.Read(file.Text, file.Place).Select(static drawing => $"{drawing.Name}.png")
                : [file.Place[Pages.Length..]]).ToHashSet();
        return
            from table in world.Tables()
            where table.Columns.Contains(Column)
            from row in table.Rows
            from banner in Banner().Matches(table.Cell(row, Column))
            where !served.Contains(banner.Value)
            select table.Mistake(row.Line, $"no banner \"{banner.Value}\" among the notice pages"
                + Likeness.Hint(banner.Value, served));
    }

    /// <summary>
    /// Takes the bare names out of a longer cell: "7:sale-a.png@8:b.png" gives "sale-a.png" and
    /// "b.png".
    /// </summary>
    [GeneratedRegex(@"[\w-]+\.png")]
    private static partial Regex Banner();
}
