using Vantrel.Content.Checks;
using Vantrel.Content.Sheets;

namespace Vantrel.Content.Build;

/// <summary>
/// All text tables of the master data together become its sheets, empty ones included. Tables elsewhere are sheets of
/// their own.
/// </summary>
sealed class MasterKind : ISourceKind
{
    public string Extension => ".tsv";

    public bool IsNamedByPath => true;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        if (!files[0].Place.StartsWith("master/", StringComparison.Ordinal))
            return files.Select(
                static file => new AssetItem(file.Stem + ".bin", "text", SheetCompiler.CompileTable(file.FullPath)));
        var sheets = scope.Master;
        var master = new MasterTables(sheets.Rows);
        foreach (var mistake in MasterCheck.Run(master)) sheets.Mistakes.Add(mistake);
        sheets.Mistakes.ThrowAny();
        var needs = AssetCheck.Run(master).Concat(IconCheck.Run(master))
            .ToLookup(static need => need.Table, static need => need.Asset);
        return sheets.Files.Select(
            sheet => new AssetItem(sheet.Key + ".bin.bytes", "text", sheet.Value, [.. needs[sheet.Key]]));
    }
}
