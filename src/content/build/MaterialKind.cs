/*
 * Writes each material node back as template text and lists the textures it needs. Compile makes
 * each material only to hear which textures it asks for.
 */
using System.Text;
using Vantrel.Templates;

namespace Vantrel.Content.Build;

sealed class MaterialKind : ISourceKind
{
    public string Extension => ".material";

    public bool IsNamedByPath => false;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        foreach (var file in files)
            foreach (var node in TemplateText.Read(file.Text, file.Place))
            {
                var needs = new List<NeededAsset>();
                // The callback notes each name and gives no texture; the made material is dropped.
                MaterialFile.Make(node, (name, _) =>
                {
                    needs.Add(new NeededAsset("texture", name, node.File, node.Line));
                    return null;
                });
                yield return new AssetItem(node.Name, "material", Encoding.UTF8.GetBytes(TemplateText.Write([node])),
                    needs);
            }
    }
}
