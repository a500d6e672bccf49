using System.Text;
using Vantrel.Templates;

namespace Vantrel.Content.Build;

/// <summary>Templates become texts that stand alone; the game reads the same form.</summary>
sealed class TemplateKind : ISourceKind
{
    public const string FileExtension = ".ui";

    public string Extension => FileExtension;

    public IEnumerable<AssetItem> Compile(World world, IReadOnlyList<SourceFile> files)
    {
        foreach (var file in files)
            foreach (var node in TemplateText.Read(file.Text, file.Place))
                yield return new AssetItem(node.Name, "template", Encoding.UTF8.GetBytes(TemplateText.Write([world.Flatten(node)])));
    }
}
