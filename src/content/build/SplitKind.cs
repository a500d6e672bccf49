using System.Text;

namespace Vantrel.Content.Build;

/// <summary>Files that hold several assets, each of which the game reads in the form it is written in.</summary>
sealed class SplitKind(string extension, string kind, Action<string, string> check,
    Func<string, string, IEnumerable<(string Name, string Text)>> split) : ISourceKind
{
    public string Extension => extension;

    public bool IsNamedByPath => true;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        foreach (var file in files)
        {
            check(file.Text, file.Place);
            foreach (var (name, text) in split(file.Text, file.Place))
                yield return new AssetItem(name, kind, Encoding.UTF8.GetBytes(text));
        }
    }
}
