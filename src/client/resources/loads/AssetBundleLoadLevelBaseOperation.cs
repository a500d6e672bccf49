namespace Tessary.Resources;

/// <summary>
/// The load of a scene; the scene is open when it is done. It holds the archive open until it is disposed.
/// </summary>
public abstract class AssetBundleLoadLevelBaseOperation(string assetBundleName, string levelName, bool isAdditive)
    : AssetBundleLoadOperation
{
    public string AssetBundleName { get; } = assetBundleName;
    public string LevelName { get; } = levelName;
    public bool IsAdditive { get; } = isAdditive;
}
