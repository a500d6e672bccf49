using System.Text;
using System.Text.RegularExpressions;
using Ovrane.UI;
using Vantrel.Assets;
using Vantrel.Content.Art;
using Vantrel.Platform;
using Vantrel.Rendering;

namespace Vantrel.Content.Build;

/// <summary>
/// Drawings that the game asks for by names it makes up, in collections with textures and materials of their own. A
/// file named "…Collection" is one; the icons of others go by their names: "ot_unit_icon_101001" belongs to
/// "ot_unit_iconCollection".
/// </summary>
sealed partial class CollectionKind : ISourceKind
{
    const string Ending = "Collection";

    /// <summary>In pixels. Larger pictures are shown one at a time: none brings the others with it.</summary>
    const int LongestIcon = 512;

    public string Extension => ".icons";

    public bool IsNamedByPath => true;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        var collections =
            from file in files
            from drawing in Drawing.Read(file.Text, file.Place)
            group drawing by file.Stem.EndsWith(Ending, StringComparison.Ordinal)
                ? file.Stem
                : Number().Replace(drawing.Name, "") + Ending;
        return BuildWork.LongestFirst([.. collections], static collection => collection.Sum(DrawingKind.CountBytes),
                collection => Compile(scope, collection.Key, [.. collection]).ToArray())
            .SelectMany(static items => items);
    }

    [GeneratedRegex(@"_\d+$")]
    private static partial Regex Number();

    static IEnumerable<AssetItem> Compile(BuildScope scope, string collection, List<Drawing> drawings)
    {
        var sprites = new List<SpriteCollection.SpriteInfo>();
        var materials = new List<string>();
        // Each texture comes before its sprites.
        foreach (var item in DrawingKind.Pack(scope, drawings, collection, LongestIcon))
        {
            if (item.Kind == TextureFile.Kind.Name)
            {
                var name = $"{collection}-{materials.Count}";
                materials.Add(name);
                yield return item with { Name = name };
                yield return new AssetItem(name, "material",
                    Encoding.UTF8.GetBytes($"{name} shader=\"{Shader.Plain.Name}\" _MainTex=@{name}"),
                    new NeededAsset(item.Kind, name, drawings[0].Source.File, 0));
                continue;
            }
            var sprite = SpriteFile.Read(item.Bytes, static _ => null);
            sprites.Add(new()
            {
                Key = item.Name, RectValue = sprite.PixelRect, PivotValue = sprite.Pivot, Border = sprite.Border,
                MaterialIndex = materials.Count - 1,
            });
        }
        var json = Json.Write(new SpriteCollection { spriteInfos = [.. sprites], materialInfos = [.. materials] });
        yield return new AssetItem(collection, "data",
            Encoding.UTF8.GetBytes($"{{\"asset\":\"{nameof(SpriteCollection)}\",{json[1..]}"))
        {
            Keys = sprites.ConvertAll(static sprite => sprite.Key),
        };
    }
}
