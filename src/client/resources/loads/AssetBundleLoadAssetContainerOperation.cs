namespace Tessary.Resources;

/// <summary>The load of many assets, a few at a time.</summary>
public sealed class AssetBundleLoadAssetContainerOperation : AssetBundleLoadOperation, ILoadedGroup
{
    public const int ThreadMax = 8;

    readonly AssetBundleVirtualStorage storage;
    // Whoever listed an asset first chose how its name is written.
    readonly Dictionary<string, AssetBundleLoadAssetOperation> loadOperations = new(StringComparer.OrdinalIgnoreCase);
    readonly List<AssetBundleLoadAssetOperation> pending = new(ThreadMax);
    readonly List<string> heldArchives = [];
    int index;

    public AssetBundleLoadAssetContainerOperation(AssetBundleVirtualStorage storage,
        AssetBundleManager.AssetContainerNode[] nodes)
    {
        (this.storage, ContainerNodes) = (storage, nodes);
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

    /// <summary>
    /// Releases each archive as often as it was loaded from, and loads no more. What was loaded stays to be read.
    /// </summary>
    public void ReleaseArchives()
    {
        Stop();
        foreach (var name in heldArchives) storage.UnloadAssetBundleOptional(name, false, false, forceUnload: false);
        heldArchives.Clear();
    }

    public override void Dispose()
    {
        base.Dispose();
        Stop();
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
            heldArchives.Add(operation.AssetBundleName);
            if (!operation.IsDone) pending.Add(operation);
        }
    }

    void Stop()
    {
        index = ContainerNodes.Length;
        pending.Clear();
    }
}
