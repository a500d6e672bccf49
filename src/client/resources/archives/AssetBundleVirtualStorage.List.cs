namespace Tessary.Resources;

public sealed partial class AssetBundleVirtualStorage
{
    /// <summary>
    /// Applies the server's list: what it doesn't name is to be deleted. Gives the number of new archives.
    /// </summary>
    /// <param name="unlisted">Archives that the server no longer offers.</param>
    public int RefreshFromAssetBundleFileInfos(IReadOnlyDictionary<string, AssetBundleFileInfo> listed,
        out int unlisted)
    {
        var updated = listed.Count(file => UpdateFileInfo(file.Key, file.Value));
        unlisted = 0;
        foreach (var (name, detail) in fileDetails)
        {
            if (detail.FileInfo == null || detail.IsStreamingAssets || detail.IsUnnessary || listed.ContainsKey(name))
                continue;
            detail.IsUnnessary = true;
            unlisted++;
        }
        return updated;
    }

    /// <summary>True when the file is new, or another one than the archive had before.</summary>
    public bool UpdateFileInfo(string assetBundleName, AssetBundleFileInfo info)
    {
        if (!IsPlainName(assetBundleName, info))
        {
            Log.Once($"The list names an archive that no file can have: \"{assetBundleName}\".");
            return false;
        }
        var held = GetFileDetail(assetBundleName);
        if (held is { IsStreamingAssets: true }) return false;
        if (held is { FileInfo: { } known } && known.IsSameFile(info))
        {
            known.MergeFrom(info);
            held.IsUnnessary = false;
            return false;
        }
        fileDetails[assetBundleName] = new AssetBundleVirtualFileDetail(info,
            MakeLocalStorageFullPath(assetBundleName, info));
        if (held != null)
        {
            held.IsUnnessary = true;
            fileDetails[held.FullPath] = held;
        }
        return true;
    }

    /// <summary>Wants these archives in the cache; false when one isn't known.</summary>
    public bool SelectAssetBundleStoreToLocalStorageDirect(IReadOnlyCollection<string> names)
    {
        var isAllKnown = true;
        foreach (var name in names)
            if (GetFileDetail(name) is { FileInfo: { } info }) info.StateStoreLocalStorage();
            else isAllKnown = false;
        return isAllKnown;
    }

    /// <summary>The same for those that the manifest lists; false without a manifest.</summary>
    public bool SelectedAssetBundleStoreToStorage(IReadOnlyCollection<string> names) =>
        names.Count > 0 && GetAllAssetBundleNames(includeVariant: true) is { } listed
        && SelectAssetBundleStoreToLocalStorageDirect(Array.FindAll(listed, names.Contains));

    /// <summary>The same for all that the manifest lists; false without a manifest.</summary>
    public bool AllAssetBundleStoreToStorage() =>
        GetAllAssetBundleNames(includeVariant: true) is { } listed
            && SelectAssetBundleStoreToLocalStorageDirect(listed);

    /// <summary>Whether all that the manifest lists is known, and there as far as it is wanted.</summary>
    public bool IsAllAssetBundleStoreToLocalStorage() =>
        GetAllAssetBundleNames(includeVariant: true) is { } listed
            && Array.TrueForAll(listed, name => GetFileDetail(name) is { } detail
            && (detail.FileInfo?.StateValue != AssetBundleFileInfo.State.StoreLocalStorage
                || detail is { IsExists: true, IsUnnessary: false }));
}
