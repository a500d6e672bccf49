namespace Tessary.Resources;

/// <summary>The load of a scene; the scene is open when it is done.</summary>
public abstract class AssetBundleLoadLevelBaseOperation(string assetBundleName, string levelName, bool isAdditive)
    : AssetBundleLoadOperation
{
    public string AssetBundleName { get; } = assetBundleName;
    public string LevelName { get; } = levelName;
    public bool IsAdditive { get; } = isAdditive;
}
