using System.Text;
using Ovrane.UI;
using Vantrel.Assets;
using Vantrel.Platform;
using Vantrel.Rendering;

namespace Vantrel.Content.Build;

/// <summary>
/// Drawings that the game asks for by names it makes up. Each file becomes a collection that bears its name, with
/// textures and materials of its own.
/// </summary>
sealed class CollectionKind : ISourceKind
{
    readonly DrawingKind drawings = new();

    public string Extension => ".icons";

    public bool IsNamedByPath => true;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files) =>
        files.SelectMany(file => Compile(scope, file));

    IEnumerable<AssetItem> Compile(BuildScope scope, SourceFile file)
    {
        var (sprites, materials) = (new List<SpriteCollection.SpriteInfo>(), new List<string>());
        // Each texture comes before its sprites.
        foreach (var item in drawings.Compile(scope, [file]))
        {
            if (item.Kind == TextureFile.Kind.Name)
            {
                var name = $"{file.Stem}-{materials.Count}";
                materials.Add(name);
                yield return item with { Name = name };
                yield return new AssetItem(name, "material",
                    Encoding.UTF8.GetBytes($"{name} shader=\"{Shader.Plain.Name}\" _MainTex=@{name}"),
                    new NeededAsset(item.Kind, name, file.Place, 0));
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
        yield return new AssetItem(file.Stem, "data",
            Encoding.UTF8.GetBytes($"{{\"asset\":\"{nameof(SpriteCollection)}\",{json[1..]}"))
        {
            Keys = sprites.ConvertAll(static sprite => sprite.Key),
        };
    }
}
