using Vantrel.Content.Stories;

namespace Vantrel.Content.Build;

/// <summary>Story scripts become the scenarios that the story scene plays.</summary>
sealed class StoryKind : ISourceKind
{
    public string Extension => ".story";

    public bool IsNamedByPath => false;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files) =>
        files.Select(
            static file => new AssetItem(file.Stem + ".bin.bytes", "text", StoryScript.Compile(file.Text, file.Place)));
}
