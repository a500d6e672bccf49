namespace Tessary.Resources;

/// <summary>Archived assets that are loaded and released together under one name.</summary>
public sealed class ResourceGroupManager : ILoadGroups
{
    sealed class ABNode
    {
        /// <summary>Archives, and the types of their assets by name, in the order they were added.</summary>
        public readonly OrderedDictionary<string, OrderedDictionary<string, Type>> Archives = [];
        public AssetBundleLoadAssetContainerOperation? Operation;
        public bool IsLoadCalled;
    }

    readonly Dictionary<string, ABNode> groups = [];

    /// <summary>False for an asset that the group holds already.</summary>
    /// <param name="assetName">None only makes the archive known.</param>
    public bool Add(string groupName, string assetBundleName, string? assetName, Type assetType)
    {
        if (!groups.TryGetValue(groupName, out var group)) groups[groupName] = group = new ABNode();
        if (!group.Archives.TryGetValue(assetBundleName, out var assets))
            group.Archives[assetBundleName] = assets = new(StringComparer.OrdinalIgnoreCase);
        return string.IsNullOrEmpty(assetName) || assets.TryAdd(assetName, assetType);
    }

    /// <summary>True when none was there before.</summary>
    public bool AddArray(string groupName, string assetBundleName, IEnumerable<string> assetNames, Type assetType)
    {
        var areAllNew = true;
        foreach (var name in assetNames) areAllNew &= Add(groupName, assetBundleName, name, assetType);
        return areAllNew;
    }

    public bool HasGroup(string groupName) => groups.ContainsKey(groupName);

    /// <summary>
    /// None for a group without assets. A group loads once: what is added afterwards waits until it was unloaded.
    /// </summary>
    public AssetBundleLoadAssetContainerOperation? LoadGroupAsync(string groupName)
    {
        if (!groups.TryGetValue(groupName, out var group)) return null;
        if (group.Operation != null) return group.Operation;
        group.IsLoadCalled = true;
        var nodes = new List<AssetBundleManager.AssetContainerNode>();
        foreach (var (archive, assets) in group.Archives)
            foreach (var (asset, type) in assets) nodes.Add(new(archive, asset, type));
        return nodes.Count == 0 ? null : group.Operation = AssetBundleManager.LoadAssetContainerAsync([.. nodes]);
    }

    /// <summary>Releases what the group has loaded and empties it. One that was never loaded keeps its list.</summary>
    public bool UnloadGroup(string groupName)
    {
        if (!groups.TryGetValue(groupName, out var group)) return false;
        if (!group.IsLoadCalled) return true;
        group.Operation?.ReleaseArchives();
        groups[groupName] = new ABNode();
        return true;
    }

    public bool RemoveGroup(string groupName) => UnloadGroup(groupName) && groups.Remove(groupName);

    ILoadedGroup? ILoadGroups.LoadGroupAsync(string groupName) => LoadGroupAsync(groupName);
}
