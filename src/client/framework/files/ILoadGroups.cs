namespace Tessary.Resources;

/// <summary>Archived assets that are loaded and released together under one name.</summary>
public interface ILoadGroups
{
    /// <summary>False for an asset that the group holds already.</summary>
    bool Add(string groupName, string assetBundleName, string assetName, Type assetType);

    /// <summary>Null for a group without assets.</summary>
    ILoadedGroup? LoadGroupAsync(string groupName);

    bool RemoveGroup(string groupName);
}
