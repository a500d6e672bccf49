namespace Tessary.Resources;

/// <summary>The load of many assets, a few at a time.</summary>
public sealed class AssetBundleLoadAssetContainerOperation : AssetBundleLoadOperation, ILoadedGroup
{
    public const int ThreadMax = 8;

    readonly AssetBundleVirtualStorage storage;
    // Whoever listed an asset first chose how its name is written.
    readonly Dictionary<string, AssetBundleLoadAssetOperation> loadOperations = new(StringComparer.OrdinalIgnoreCase);
    readonly List<AssetBundleLoadAssetOperation> pending = new(ThreadMax);
    int index;

    public AssetBundleLoadAssetContainerOperation(AssetBundleVirtualStorage storage,
        AssetBundleManager.AssetContainerNode[] nodes)
    {
        this.storage = storage;
        ContainerNodes = nodes;
        ThrowOperation();
    }

    public AssetBundleManager.AssetContainerNode[] ContainerNodes { get; }

    public override bool IsDone => index == ContainerNodes.Length && pending.Count == 0;

    public override float Progress => 1;

    /// <summary>None while it loads, and when the archive lacks it or holds something else under that name.</summary>
    public T? GetAsset<T>(string assetBundleName, string assetName) where T : class =>
        loadOperations.GetValueOrDefault(
            AssetBundleManager.AssetContainerNode.GetConcatKey(assetBundleName, assetName))?.GetAsset<T>();

    public override bool Update()
    {
        if (!IsDone) ThrowOperation();
        return !IsDone;
    }

    /// <summary>Lets go of the archives and loads no more. What was loaded stays to be read.</summary>
    public void ReleaseArchives()
    {
        index = ContainerNodes.Length;
        pending.Clear();
        foreach (var operation in loadOperations.Values) operation.Dispose();
    }

    public override void Dispose()
    {
        base.Dispose();
        ReleaseArchives();
        loadOperations.Clear();
    }

    void ThrowOperation()
    {
        pending.RemoveAll(static operation => operation.IsDone);
        while (index < ContainerNodes.Length && pending.Count < ThreadMax)
        {
            var node = ContainerNodes[index++];
            if (loadOperations.ContainsKey(node.ConcatKey)) continue;
            var operation = storage.LoadAssetAsync(node.AssetBundleName, node.AssetName, node.Type);
            loadOperations.Add(node.ConcatKey, operation);
            if (!operation.IsDone) pending.Add(operation);
        }
    }
}
