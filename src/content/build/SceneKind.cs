using System.Text;
using Vantrel.Templates;

namespace Vantrel.Content.Build;

/// <summary>A scene is a file: its top-level objects in order.</summary>
sealed class SceneKind : ISourceKind
{
    public string Extension => ".scene";

    public IEnumerable<AssetItem> Compile(World world, IReadOnlyList<SourceFile> files)
    {
        foreach (var file in files)
        {
            var roots = TemplateText.Read(file.Text, file.Place).Select(world.Flatten);
            yield return new AssetItem(file.Stem, "scene", Encoding.UTF8.GetBytes(TemplateText.Write(roots)));
        }
    }
}
