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
        where column.Word is AssetAttribute
        from row in master[schema.SheetName]
        where row[column.Name].Length > 0
        let archive = master.Find("ASSETBUNDLE_MST", row.Number(((AssetAttribute)column.Word!).Archive))
        where archive is not null
        select (schema.SheetName,
            new NeededAsset("", row[column.Name], row.File, row.Line) { Archive = archive["FILE_NAME"] });
}
