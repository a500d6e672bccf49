using Vantrel.Templates;

namespace Vantrel.Content.Build;

/// <summary>A scene is a file: its top-level objects in order.</summary>
sealed class SceneKind : ISourceKind
{
    public string Extension => ".scene";

    public bool IsNamedByPath => false;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        foreach (var file in files)
            yield return TemplateKind.ItemOf(file.Stem, "scene",
                TemplateText.Read(file.Text, file.Place).Select(scope.Flatten).ToArray());
    }
}
