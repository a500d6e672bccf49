namespace Tessary.Resources;

/// <summary>
/// The load of one asset. It holds the archive open until it is disposed; what it has loaded stays to be read.
/// </summary>
public abstract class AssetBundleLoadAssetOperation(string assetBundleName) : AssetBundleLoadOperation
{
    /// <summary>The variant that was chosen.</summary>
    public string AssetBundleName { get; } = assetBundleName;

    /// <summary>
    /// None while it loads, and when the archive lacks the asset or holds something else under that name.
    /// </summary>
    public abstract T? GetAsset<T>() where T : class;
}
