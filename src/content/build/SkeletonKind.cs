using System.Text;

namespace Vantrel.Content.Build;

/// <summary>Skeletons stand alone in archives, whatever they start from in their sources.</summary>
sealed class SkeletonKind : ISourceKind
{
    public const string FileExtension = ".skeleton";

    public string Extension => FileExtension;

    public bool IsNamedByPath => true;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        foreach (var file in files)
        {
            var figure = scope.FigureOf(file);
            var skins = figure.Data.Skins;
            yield return new AssetItem(file.Stem, "skeleton", Encoding.UTF8.GetBytes(figure.Text),
                [.. figure.Data.SpriteNames.Select(Need)])
            {
                Figures =
                    [.. skins.Select(skin => skin.Over(skins[0]).Select(part => Need(part.SpriteName)).ToList())],
            };

            // Those that it has from another skeleton bear its own prefix.
            NeededAsset Need(string sprite) => new("sprite", sprite, file.Place, file.LineOf(sprite, "parts", "from"));
        }
    }
}
