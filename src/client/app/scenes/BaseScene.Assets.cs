using Tessary.Resources;

namespace Tessary;

/// <summary>Archived assets that live as long as the scene. They form a load group named after its object.</summary>
public abstract partial class BaseScene
{
    /// <summary>An asset that a scene wants loaded.</summary>
    public readonly record struct SceneAssets(string AssetBundleName, string AssetName, Type AssetType);

    static ResourceGroupManager Groups => AppManager.Instance.ResourceGroupManager;

    public void AddLoadRequest(string assetBundleName, string assetName, Type assetType) =>
        Groups.Add(Name, assetBundleName, assetName, assetType);

    /// <summary>None when nothing was asked for.</summary>
    public AssetBundleLoadAssetContainerOperation? LoadStart() => LoadOperation = Groups.LoadGroupAsync(Name);

    public void RemoveLoadAsset()
    {
        Groups.RemoveGroup(Name);
        LoadOperation = null;
    }
}
