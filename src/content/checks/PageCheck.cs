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

    /// <summary>What a page may ask of the game, and the table that has the number behind it.</summary>
    static readonly Dictionary<string, string?> ways = new()
    {
        ["close"] = null, ["gachaTop"] = null, ["eventTop"] = null, ["exchange"] = null, ["inquiry"] = null,
        ["event"] = "QUEST_MST", ["stories"] = "UNIT_DRESS_MST",
    };

    /// <summary>Links that lead nowhere.</summary>
    public static IEnumerable<ContentException> Run(World world, MasterTables master) =>
        from page in world.Files
        where page.Place.StartsWith(Pages, StringComparison.Ordinal) && page.Extension == ".html"
        from line in page.Text.Split('\n').Index()
        from link in Link().Matches(line.Item)
        let way = link.Groups[1].Value
        where !ways.TryGetValue(way, out var table)
            || (table is not null && !(int.TryParse(link.Groups[2].Value, out var id) && master.Has(table, id)))
        select new ContentException(page.Place, line.Index + 1,
            $"{link.Value} leads nowhere" + Likeness.Hint(way, ways.Keys.Except([way])));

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

    [GeneratedRegex(@"(?<=href=""?)app:(\w+)/?(\w*)")]
    private static partial Regex Link();

    /// <summary>Not those of other sites.</summary>
    [GeneratedRegex(@"(?<![\w:/.-])/?\w[\w/-]*\.(png|html)")]
    private static partial Regex Name();
}
