namespace Tessary.Resources;

public sealed partial class AssetBundleVirtualStorage
{
    /// <summary>What was opened along with an archive, and closes with it.</summary>
    readonly Dictionary<string, string[]> dependencies = [];

    public AssetBundleLoadAssetOperation LoadAssetAsync(string assetBundleName, string assetName, Type? type) =>
        Start(new AssetBundleLoadAssetFromVsOperation(this, RemapVariantName(assetBundleName), assetName, type));

    public AssetBundleLoadLevelBaseOperation LoadLevelAsync(string assetBundleName, string levelName,
        bool isAdditive) =>
        Start(new AssetBundleLoadLevelOperation(this, RemapVariantName(assetBundleName), levelName, isAdditive));

    public AssetBundleLoadAssetContainerOperation LoadAssetContainerAsync(
        AssetBundleManager.AssetContainerNode[] nodes) =>
        Start(new AssetBundleLoadAssetContainerOperation(this, nodes));

    /// <summary>None unless the archive and all that it needs are open.</summary>
    public AssetBundleVirtualFileDetail? GetLoadedAssetBundle(string assetBundleName) =>
        IsAssetBundleOpened(assetBundleName, includedDependencies: true) ? GetFileDetail(assetBundleName) : null;

    public bool IsAssetBundleOpened(string assetBundleName, bool includedDependencies) =>
        IsOpen(assetBundleName) && (!includedDependencies || IsAllDependenciesOpened(assetBundleName));

    bool IsAllDependenciesOpened(string assetBundleName) =>
        !dependencies.TryGetValue(assetBundleName, out var needed) || Array.TrueForAll(needed, IsOpen);

    /// <summary>
    /// Whether the archive or one that it needs is still on its way. What can't be opened is waited for no longer.
    /// </summary>
    internal bool IsAssetBundleOpening(string assetBundleName) =>
        IsOpening(assetBundleName)
        || (dependencies.TryGetValue(assetBundleName, out var needed) && Array.Exists(needed, IsOpening));

    /// <summary>
    /// Releases one load. The archive closes with its last one, and then releases those that it needs.
    /// </summary>
    /// <param name="forceUnload">Closes the archive whoever still holds it.</param>
    public void UnloadAssetBundleOptional(string assetBundleName, bool unloadAllLoadedObjects,
        bool unloadAllLoadedObjectsForDependencies, bool forceUnload) =>
        Release(RemapVariantName(assetBundleName), unloadAllLoadedObjects, unloadAllLoadedObjectsForDependencies,
            forceUnload);

    /// <summary>Closes every archive that needs one of that variant.</summary>
    public void UnloadVariantAssetbundleOptional(string variantName, bool unloadAllLoadedObjects,
        bool unloadAllLoadedObjectsForDependencies)
    {
        foreach (var (name, needed) in dependencies.ToArray())
        {
            if (!Array.Exists(needed, need => IsVariantName(need, variantName))) continue;
            if (GetFileDetail(name) is not { IsDownloadingOrLoading: false } detail) continue;
            detail.ResetRef();
            UnloadAssetBundleOptional(name, unloadAllLoadedObjects, unloadAllLoadedObjectsForDependencies,
                forceUnload: false);
        }
    }

    /// <summary>Closes all archives, whoever holds them, and destroys what was loaded from them.</summary>
    public void UnloadAll()
    {
        foreach (var detail in fileDetails.Values) detail.ForceUnload(unloadAllLoadedObjects: true);
        dependencies.Clear();
    }

    /// <summary>Opens the archive and all that it needs; false when there is no such archive here.</summary>
    internal bool LoadAssetBundle(string name)
    {
        if (AssetBundleManifestObject is not { } manifest || !LoadAssetBundleInternal(name)) return false;
        if (dependencies.ContainsKey(name) || manifest.GetAllDependencies(name) is not { } needed) return true;
        needed = Array.ConvertAll(Without(ExcludeBundles, needed), RemapVariantName);
        dependencies.Add(name, needed);
        foreach (var need in needed) LoadAssetBundleInternal(need);
        return true;
    }

    /// <summary>False when there is no such archive here.</summary>
    bool LoadAssetBundleInternal(string name)
    {
        if (GetFileDetail(name) is not { IsExists: true, IsDownloading: false } detail)
        {
            Log.Once($"The archive {name} isn't here.");
            return false;
        }
        detail.LoadAsync();
        detail.AddRef();
        return true;
    }

    void Release(string name, bool withObjects, bool withNeededObjects, bool force)
    {
        if (GetFileDetail(name) is not { } detail) return;
        var left = force ? detail.ForceUnload(withObjects) : detail.Release(withObjects);
        if (left > 0 || !dependencies.Remove(name, out var needed)) return;
        foreach (var need in needed) Release(need, withNeededObjects, withNeededObjects, force: false);
    }

    bool IsOpen(string name) => GetFileDetail(name) is { AssetBundleValue: not null };

    bool IsOpening(string name) => GetFileDetail(name) is { IsOpening: true };
}
