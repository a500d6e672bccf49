using Vantrel.Content.Sheets;

namespace Vantrel.Content.Build;

/// <summary>
/// Files that the game reads in the form they are written in. The check runs the game's own reader and names the assets
/// that it asks for.
/// </summary>
sealed class FileKind(string extension, string kind,
    Func<SourceFile, IEnumerable<(string Kind, string Name)>>? check = null) : ISourceKind
{
    public string Extension => extension;

    public bool IsNamedByPath => true;

    /// <summary>The game asks for such files with their ending.</summary>
    public bool KeepsExtension { get; init; }

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        var items = new List<AssetItem>();
        var mistakes = new MistakeList();
        foreach (var file in files)
            mistakes.Try(() => items.Add(new AssetItem(KeepsExtension ? file.Stem + extension : file.Stem, kind,
                file.Bytes, [.. (check?.Invoke(file) ?? []).Select(need =>
                    new NeededAsset(need.Kind, need.Name, file.Place, file.LineOf(need.Name)))])));
        mistakes.ThrowAny();
        return items;
    }
}
