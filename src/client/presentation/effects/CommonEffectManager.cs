using Tessary.Resources;

namespace Tessary.Battle.Effect;

/// <summary>Loads the templates of one kind of effect and fills the pools with them, a batch at a time.</summary>
public abstract class CommonEffectManager(EffectManager pools)
{
    public enum LoadState { Loading, Loaded, Pooled, Error }

    protected sealed class AssetInfo(string bundleName, string assetName, int numPool)
    {
        public readonly string BundleName = bundleName, AssetName = assetName;
        public readonly int NumPool = numPool;
        public string? RindleEffect;
        public SceneObject? Asset;
        public LoadState State;
    }

    const int BatchSize = 20;

    protected readonly OrderedDictionary<int, AssetInfo> assetList = [];

    readonly List<BaseEffectController> effList = [], loadingEffect = [];

    /// <summary>An id for each effect still to be made; null while none are being made.</summary>
    Queue<int>? createKeys;
    AssetBundleLoadAssetContainerOperation? operation;

    protected EffectManager Pools { get; } = pools;
    protected abstract string LoadKey { get; }

    static ResourceGroupManager Rgm => AppManager.Instance.ResourceGroupManager;

    /// <summary>False for an effect that is known already; its first count holds.</summary>
    public virtual bool LoadEntry(EffectMst row, int numPool)
    {
        if (row.BundleName is not { } archive || row.AssetName is not { } name) return false;
        if (!assetList.TryAdd(row.EffectId, new AssetInfo(archive, name, numPool))) return false;
        Rgm.Add(LoadKey, archive, name, typeof(SceneObject));
        return true;
    }

    public virtual bool LoadStart()
    {
        operation = Rgm.LoadGroupAsync(LoadKey);
        return operation != null;
    }

    public bool IsLoadComplete() => operation?.IsDone ?? true;

    /// <summary>Effects that were asked for since the load began wait for the next one.</summary>
    public void StartCreate()
    {
        if (operation == null) return;
        createKeys ??= [];
        foreach (var (id, info) in assetList)
        {
            if (info.State != LoadState.Loading || !IsInLoad(info)) continue;
            info.Asset = operation.GetAsset<SceneObject>(info.BundleName, info.AssetName);
            info.State = info.Asset != null ? LoadState.Loaded : LoadState.Error;
            for (var i = 0; i < info.NumPool && info.Asset != null; i++) createKeys.Enqueue(id);
        }
        Unload();
        foreach (var info in assetList.Values)
            if (info.State == LoadState.Loading) Rgm.Add(LoadKey, info.BundleName, info.AssetName, typeof(SceneObject));
    }

    /// <summary>Goes on making effects; true when all are there.</summary>
    public bool IsSetUp()
    {
        while (createKeys != null)
        {
            loadingEffect.RemoveAll(IsSettled);
            if (loadingEffect.Count > 0) return false;
            if (createKeys.Count == 0) createKeys = null;
            while (createKeys != null && loadingEffect.Count < BatchSize && createKeys.TryDequeue(out var id))
            {
                var effect = Clone(id)!;
                Pools.AddFreeEffect(effect, addFree: true);
                loadingEffect.Add(effect);
            }
        }
        return true;
    }

    /// <summary>One more, outside the pool. None for an effect without its template.</summary>
    public BaseEffectController? Clone(int effectID)
    {
        if (!assetList.TryGetValue(effectID, out var info) || info.State != LoadState.Loaded) return null;
        var effect = InstantiateAsset(info, Pools.Owner);
        effect.InitEffect(effectID);
        effList.Add(effect);
        return effect;
    }

    public virtual void Dispose()
    {
        foreach (var effect in effList)
            effect.IfExists?.Dispose();
        effList.Clear();
        assetList.Clear();
        createKeys = null;
        if (AppManager.Instance != null) Unload();
    }

    protected abstract BaseEffectController InstantiateAsset(AssetInfo info, SceneObject root);

    /// <summary>A new object with a copy of the template in it.</summary>
    protected static SceneObject Wrap(AssetInfo info, SceneObject root, string name)
    {
        var holder = new SceneObject(name, root);
        info.Asset!.Copy(holder.Transform).Name = name;
        return holder;
    }

    bool IsInLoad(AssetInfo info) => Array.Exists(operation!.ContainerNodes, node =>
        node.AssetBundleName == info.BundleName
            && string.Equals(node.AssetName, info.AssetName, StringComparison.OrdinalIgnoreCase));

    void Unload()
    {
        Rgm.RemoveGroup(LoadKey);
        operation?.Dispose();
        operation = null;
    }

    /// <summary>Puts a loaded effect out of sight, unless it was handed out meanwhile.</summary>
    static bool IsSettled(BaseEffectController effect)
    {
        var isLoaded = effect.IsLoadCompleted(false);
        if (!effect.isUse) effect.SetActive(!isLoaded);
        return isLoaded;
    }
}
