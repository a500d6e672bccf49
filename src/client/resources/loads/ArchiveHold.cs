namespace Tessary.Resources;

/// <summary>One load's hold on an archive: the archive closes with the last one.</summary>
sealed class ArchiveHold(AssetBundleVirtualStorage storage, string assetBundleName) : IDisposable
{
    bool isHeld = storage.LoadAssetBundle(assetBundleName);

    public void Dispose()
    {
        if (isHeld) storage.UnloadAssetBundleOptional(assetBundleName, false, false, forceUnload: false);
        isHeld = false;
    }
}
