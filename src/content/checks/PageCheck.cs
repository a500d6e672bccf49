using System.Text.RegularExpressions;
using Vantrel.Content.Art;
using Vantrel.Content.Build;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>
/// The banners and pages that tables name must be served: the game asks for a missing banner again and again, and a
/// missing page stays white.
/// </summary>
static partial class PageCheck
{
    const string Pages = "server/pages", Notices = "/notice/";

    public static IEnumerable<ContentException> Run(World world)
    {
        var served = world.Files.Where(static file => file.Place.StartsWith(Pages, StringComparison.Ordinal))
            .SelectMany(static file => file.Extension == DrawingKind.FileExtension
                ? Drawing.Read(file.Text, file.Place).Select(drawing => $"{FolderOf(file)}{drawing.Name}.png")
                : [file.Place[Pages.Length..]]).ToHashSet();
        return
            from table in world.Tables()
            from column in table.Columns
            where column == "ICON_PATH" || column.StartsWith("URL", StringComparison.Ordinal)
            from row in table.Rows
            from name in Name().Matches(table.Cell(row, column))
            let address = name.Value[0] == '/' ? name.Value : Notices + name.Value
            where !served.Contains(address)
            select table.Mistake(row.Line, $"{column}: no \"{address}\" among the server's pages"
                + Likeness.Hint(address, served));
    }

    static string FolderOf(SourceFile file) => file.Place[Pages.Length..(file.Place.LastIndexOf('/') + 1)];

    /// <summary>Not those of other sites.</summary>
    [GeneratedRegex(@"(?<![\w:/.-])/?\w[\w/-]*\.(png|html)")]
    private static partial Regex Name();
}
