namespace Vantrel.Content.Build;

/// <summary>Files that the game reads in the form they are written in; the check runs the game's own reader.</summary>
sealed class FileKind(string extension, string kind, Action<SourceFile>? check = null) : ISourceKind
{
    public string Extension => extension;

    public bool IsNamedByPath => true;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        foreach (var file in files)
        {
            check?.Invoke(file);
            yield return new AssetItem(file.Stem, kind, file.Bytes);
        }
    }
}
