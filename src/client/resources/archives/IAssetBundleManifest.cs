namespace Tessary.Resources;

/// <summary>All archives that exist, and which of them others need.</summary>
public interface IAssetBundleManifest
{
    string[] GetAllAssetBundles();

    string[] GetAllAssetBundlesWithVariant();

    /// <summary>Null for an archive that needs none, or isn't known.</summary>
    string[]? GetAllDependencies(string assetBundleName);

    UInt128 GetAssetBundleHash(string assetBundleName);
}
