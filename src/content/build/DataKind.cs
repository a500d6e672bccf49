using System.Runtime.CompilerServices;
using Tessary.Master;
using Vantrel.Assets;

namespace Vantrel.Content.Build;

/// <summary>Data assets as JSON; the game reads the same form.</summary>
sealed class DataKind : ISourceKind
{
    /// <summary>Classes are only found in what is loaded, and so are the game's.</summary>
    static DataKind() => RuntimeHelpers.RunModuleConstructor(typeof(MasterConst).Module.ModuleHandle);

    public string Extension => ".asset";

    public bool IsNamedByPath => true;

    public IEnumerable<AssetItem> Compile(BuildScope scope, IReadOnlyList<SourceFile> files)
    {
        foreach (var file in files)
        {
            var needs = new List<NeededAsset>();
            DataAsset.Read(file.Bytes, file.Place, (name, type) =>
            {
                var kind = AssetKinds.Find(type) ?? throw new FormatException($"no asset gives a {type.Name}");
                needs.Add(new NeededAsset(kind.Name, name, file.Place, file.LineOf(name)));
                return null;
            });
            yield return new AssetItem(file.Stem, "data", file.Bytes, needs);
        }
    }
}
