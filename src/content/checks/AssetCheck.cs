using Tessary.Master;
using Vantrel.Content.Build;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>
/// The assets that master rows speak of, each with its archive. The game loads them by these names and waits for as
/// long as it takes.
/// </summary>
static class AssetCheck
{
    public static IEnumerable<(string Table, NeededAsset Asset)> Run(MasterTables master) =>
        from schema in SheetSchema.All.Values
        from column in schema.SourceColumns
        let word = column.Word as AssetAttribute
        where word is not null
        from row in master[schema.SheetName]
        where row[column.Name].Length > 0
        let archive = master.Find("ASSETBUNDLE_MST", row.Number(word.Archive))
        where archive is not null
        from ending in word.With is null ? [""] : new[] { "", word.With }
        select (schema.SheetName,
            new NeededAsset("", row[column.Name] + ending, row.File, row.Line) { Archive = archive["FILE_NAME"] });
}
