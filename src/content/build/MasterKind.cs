using Vantrel.Content.Sheets;

namespace Vantrel.Content.Build;

/// <summary>All text tables together become the master sheets, empty ones included.</summary>
sealed class MasterKind : ISourceKind
{
    public string Extension => ".tsv";

    public bool IsNamedByPath => true;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        var folder = Path.Combine(scope.WorldFolder, "master");
        return SheetCompiler.Compile(folder).Files.Select(static sheet => new AssetItem(sheet.Key + ".bin.bytes", "text", sheet.Value));
    }
}
