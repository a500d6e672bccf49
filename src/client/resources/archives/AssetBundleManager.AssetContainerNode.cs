/*
 * Names one asset to load and joins archive and asset name into a key such as "ui:icon"; the type
 * isn't part of it.
 */
namespace Tessary.Resources;

public sealed partial class AssetBundleManager
{
    /// <summary>One asset of a container load.</summary>
    public readonly record struct AssetContainerNode(string AssetBundleName, string AssetName, Type Type)
    {
        public string ConcatKey => GetConcatKey(AssetBundleName, AssetName);

        public static string GetConcatKey(string assetBundleName, string assetName) => $"{assetBundleName}:{assetName}";
    }
}
