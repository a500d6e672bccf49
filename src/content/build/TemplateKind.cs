/*
 * Reads the templates of all given files, flattens each through the scope and writes it as text,
 * along with the references of its roots.
 */
using System.Text;
using Vantrel.Content.Sheets;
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
        var items = new List<AssetItem>();
        var mistakes = new MistakeList();
        // Each template has a Try of its own, and ThrowAny follows the loop, so it comes before
        // any item is returned.
        foreach (var node in files.SelectMany(static file => TemplateText.Read(file.Text, file.Place)))
            mistakes.Try(() => items.Add(ItemOf(node.Name, "template", [scope.Flatten(node)])));
        mistakes.ThrowAny();
        return items;
    }

    public static AssetItem ItemOf(string name, string kind, TemplateNode[] roots) =>
        new(name, kind, Encoding.UTF8.GetBytes(TemplateText.Write(roots)), References.Of(roots));
}
