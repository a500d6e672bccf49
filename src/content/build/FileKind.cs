namespace Vantrel.Content.Build;

/// <summary>
/// Files that the game reads in the form they are written in. The check runs the game's own reader and names the sprites
/// that it asks for.
/// </summary>
sealed class FileKind(string extension, string kind, Func<SourceFile, IEnumerable<string>>? check = null) : ISourceKind
{
    public string Extension => extension;

    public bool IsNamedByPath => true;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        foreach (var file in files)
        {
            var sprites = check?.Invoke(file) ?? [];
            yield return new AssetItem(file.Stem, kind, file.Bytes, [.. sprites.Select(name => new NeededAsset("sprite", name, file.Place, 0))]);
        }
    }
}
