using Vantrel.Content.Build;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Checks;

/// <summary>
/// The assets that master rows speak of, each with its archive. The game loads them by these names and waits for as
/// long as it takes.
/// </summary>
static class AssetCheck
{
    /// <summary>Where the column with the archive's id and the one with the asset's name stand.</summary>
    static readonly (string Table, string Archive, string Name)[] places =
    [
        ("RESOURCE_MST", "ASSETBUNDLE_ID", "FILE_NAME"),
        ("CHARACTER_MST", "RINDLE_AB_ID", "RINDLE_FILE_NAME"),
        ("CHARACTER_MST", "RINDLE_AB_ID", "RINDLE_UI_FILE_NAME"),
        ("CHARACTER_MST", "UNIT_SS_AB_ID", "UNIT_SS_FILE_NAME"),
        ("CHARACTER_MST", "UNIT_SS_AB_ID", "CUTIN_FILE_NAME"),
        ("ARK_MST", "ARK_SS_AB_ID", "ARK_SS_FILE_NAME"),
        ("ADVENTURE_MST", "AB_ID", "FILE_NAME"),
    ];

    public static IEnumerable<(string Table, NeededAsset Asset)> Run(MasterTables master) =>
        from place in places
        from row in master[place.Table]
        where row[place.Name].Length > 0
        let archive = master.Find("ASSETBUNDLE_MST", row.Number(place.Archive))
        where archive is not null
        select (place.Table, new NeededAsset("", row[place.Name], row.File,
            row.Line) { Archive = archive["FILE_NAME"] });
}
