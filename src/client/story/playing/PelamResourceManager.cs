/*
 * Collects assets by bundle and name, then loads those not yet in a group as one group. Register
 * only notes an asset; LoadStart queues a callback, and OnUpdate, which has to be called each
 * frame, starts the group, takes its assets when it is done and runs the callbacks. One group
 * loads at a time, and later requests wait for the next. The sound loader below keeps a plain list
 * of ids instead.
 */
using Tessary.Resources;

namespace Ovrane.Pelam;

/// <summary>The assets that a story keeps from its start to its end, loaded in numbered groups.</summary>
public sealed class PelamResourceManager
{
    sealed record PelamResource(string BundleName, string AssetName, Type AssetType)
    {
        /// <summary>It belongs to a group.</summary>
        public bool IsRegister;
        public bool IsLoaded;
        public object? ResourceData;
    }

    /// <summary>
    /// The type isn't part of the key: a second Register with another type changes nothing.
    /// </summary>
    readonly Dictionary<(string Archive, string Asset), PelamResource> resources = [];
    readonly List<string> groupList = [];
    /// <summary>
    /// Callbacks of the group that is loading, and those for the group after it.
    /// </summary>
    Action? executeList, waitList;
    AssetBundleLoadAssetContainerOperation? operationGroup;

    static ResourceGroupManager Groups => AppManager.Instance.ResourceGroupManager;

    public bool IsLoaded => operationGroup is null;

    /// <returns>It is new.</returns>
    public bool Register(string bundleName, string assetName, Type assetType) =>
        resources.TryAdd((bundleName, assetName), new(bundleName, assetName, assetType));

    /// <param name="after">At once when there is nothing new.</param>
    public void LoadStart(Action after)
    {
        if (resources.Values.All(static resource => resource.IsRegister)) after();
        else waitList += after;
    }

    public void OnUpdate()
    {
        // Taken before the check below, so a waiting group can start in the same frame.
        if (operationGroup is { IsDone: true } group) Take(group);
        if (IsLoaded && waitList is not null) LoadOrderExecute();
    }

    /// <summary>
    /// Null if the asset was never registered, isn't loaded yet or isn't a T.
    /// </summary>
    public T? GetResource<T>(string bundleName, string assetName) where T : class =>
        resources.GetValueOrDefault((bundleName, assetName))?.ResourceData as T;

    public void Clear()
    {
        // Names start again at Adv0 once the list is empty, so the old groups have to go first.
        foreach (var group in groupList) Groups.RemoveGroup(group);
        groupList.Clear();
        resources.Clear();
        operationGroup = null;
        executeList = null;
        waitList = null;
    }

    void LoadOrderExecute()
    {
        var name = $"Adv{groupList.Count}";
        foreach (var resource in resources.Values.Where(static resource => !resource.IsRegister))
        {
            Groups.Add(name, resource.BundleName, resource.AssetName, resource.AssetType);
            resource.IsRegister = true;
        }
        groupList.Add(name);
        operationGroup = Groups.LoadGroupAsync(name);
        executeList = waitList;
        waitList = null;
    }

    void Take(AssetBundleLoadAssetContainerOperation group)
    {
        // As groups load one by one, whatever is registered but not loaded belongs to this group.
        foreach (var resource in resources.Values.Where(static resource => resource.IsRegister && !resource.IsLoaded))
        {
            resource.IsLoaded = true;
            resource.ResourceData = group.GetAsset<object>(resource.BundleName, resource.AssetName);
        }
        // The fields are cleared before the callbacks run, so these find IsLoaded true and may ask
        // for another group.
        var loaded = executeList;
        executeList = null;
        operationGroup = null;
        loaded?.Invoke();
    }
}

/// <summary>The sounds that a story's commands will ask for.</summary>
public sealed class PelamSoundLoader
{
    readonly List<uint> registerIds = [];

    public void Register(uint soundId)
    {
        // 0 stands for no sound, and an id is kept once however many commands name it.
        if (soundId != 0 && !registerIds.Contains(soundId)) registerIds.Add(soundId);
    }

    /// <summary>
    /// Doesn't wait for the sounds; the headquarters watches GameSound.IsReady.
    /// </summary>
    public void Load() => registerIds.ForEach(GameSound.RequestLoadAudio);

    public void Destroy()
    {
        registerIds.Clear();
        GameSound.UnloadAudio([GameSound.LoadType.Adv, GameSound.LoadType.AdvCommon]);
    }
}
