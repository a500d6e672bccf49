namespace Tessary.Master;

/// <summary>What a master load asks of the load groups that fetch archived assets.</summary>
public interface IMasterLoadGroups
{
    /// <summary>Queues one asset; its bytes are wanted.</summary>
    bool Add(string groupName, string assetBundleName, string assetName);

    /// <summary>Null for a group without assets.</summary>
    IMasterLoadOperation? LoadGroupAsync(string groupName);

    bool RemoveGroup(string groupName);
}

public interface IMasterLoadOperation
{
    bool IsDone();

    /// <summary>The file's bytes; null when the archive lacks it.</summary>
    byte[]? GetAsset(string assetBundleName, string assetName);
}
