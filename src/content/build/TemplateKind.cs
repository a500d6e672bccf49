using System.Text;
using Vantrel.Templates;

namespace Vantrel.Content.Build;

/// <summary>Templates become texts that stand alone; the game reads the same form.</summary>
sealed class TemplateKind : ISourceKind
{
    public const string FileExtension = ".ui";

    public string Extension => FileExtension;

    public bool IsNamedByPath => true;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        foreach (var file in files)
            foreach (var node in TemplateText.Read(file.Text, file.Place))
                yield return ItemOf(node.Name, "template", [scope.Flatten(node)]);
    }

    public static AssetItem ItemOf(string name, string kind, TemplateNode[] roots) =>
        new(name, kind, Encoding.UTF8.GetBytes(TemplateText.Write(roots)), References.Of(roots));
}
