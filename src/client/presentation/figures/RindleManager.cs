using Ovrane.Timeline;
using Tessary.Common.Rindle;
using Tessary.Resources;
using Vantrel.Assets;
using static Tessary.Common.Rindle.RindlePlayer;

namespace Tessary;

/// <summary>
/// Makes the players of figures, and loads and keeps what they show. Requests are loaded in batches; those that come
/// meanwhile wait for the next.
/// </summary>
public sealed class RindleManager : SingletonComponentFast<RindleManager>
{
    /// <param name="Timeline">None for a figure that was asked for without.</param>
    public sealed record RindleResource(SceneObject Object, TLData? Timeline);

    enum ItemTypes { Rindle, Effect }

    /// <param name="hash">Of a figure's name, or an effect's id.</param>
    readonly record struct WaitItem(ItemTypes type, string name, string abName, int hash, bool ignoreTimeline);

    const string TimelineDataPostfix = "_timeline.asset";
    const string ABGroupResource = "rindleRes", FigureArchive = "character";
    const int ResourceMax = 48, LoadAssetMax = 32;

    readonly List<RindlePlayer> rindlePlayerList = [];
    readonly Dictionary<int, RindleResource> resourceDict = new(ResourceMax);
    readonly Dictionary<int, SceneObject?> effectDict = new(ResourceMax);
    readonly List<WaitItem> loadingList = new(LoadAssetMax), waitingList = new(LoadAssetMax);
    AssetBundleLoadAssetContainerOperation? operationGroup;
    SceneObject? rindlePlayerInstance;
    Material? rindleShadowMaterial;
    bool pauseLoad;

    public bool IsDone { get; private set; }

    static ResourceGroupManager Groups => AppManager.Instance.ResourceGroupManager;

    public static void Create()
    {
        if (!IsValid) new SceneObject(nameof(RindleManager)) { Tag = "GameController" }.Add<RindleManager>();
    }

    /// <summary>For scenes that end; during a reboot the manager may be gone before them.</summary>
    public static void Release()
    {
        if (IsValid) Instance.ReleaseAssets();
    }

    /// <summary>No new batch begins meanwhile.</summary>
    public void PauseLoad(bool pause) => pauseLoad = pause;

    /// <param name="rindleEffect">Effects on the figure: "slot:bone:effect id", joined by ",".</param>
    public RindlePlayer CreateRindle(string name, string? rindleEffect, Transform? parent, bool isPlayDefaultAnime) =>
        Dress(CreateRindle(parent, isPlayDefaultAnime), name, rindleEffect, ignoreTimeline: false);

    public RindlePlayer CreateRindleIgnoreTimeline(string name, string? rindleEffect, Transform? parent) =>
        Dress(CreateRindle(parent, true), name, rindleEffect, ignoreTimeline: true);

    /// <summary>The same figures, without their effects.</summary>
    public RindlePlayer CloneRindle(RindlePlayer src, Transform? parent)
    {
        var player = CreateRindle(parent, true);
        player.LoadResourceHash(src, false);
        return player;
    }

    /// <summary>For stories and screens. Either id may be 0.</summary>
    public RindlePlayer CreateRindleAdv(int charaId, int advCharaId, Transform? parent)
    {
        var player = CreateRindle(parent, true);
        player.InitShadow(sticker: true);
        if (charaId != 0)
        {
            var row = MasterUtil.GetCharacterMst(charaId);
            var texts = MasterUtil.GetCharacterMstAccessor();
            Dress(player, row.RINDLE_FILE_NAMEValue(texts) ?? "", row.RINDLE_EFFECTValue(texts), ignoreTimeline: false);
        }
        if (advCharaId != 0)
        {
            var file = MasterUtil.GetAdvCharacterMst(advCharaId)
                .FILE_NAMEValue();
            LoadRindleResource(player, ControllerTypes.Adv, file ?? "", ignoreTimeline: false);
        }
        return player;
    }

    public void LoadRindleResource(RindlePlayer player, ControllerTypes type, string name, bool ignoreTimeline)
    {
        var hash = (int)CRC32.Compute(name);
        LoadResource(name, hash, ignoreTimeline);
        player.LoadResourceHash(type, hash);
        Watch(player);
    }

    public void CreateRindleEffect(RindlePlayer player, string? rindleEffectValue, ControllerTypes type)
    {
        foreach (var entry in (rindleEffectValue ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            if (entry.Split(':') is not [var slot, var bone, var id, ..]) continue;
            if (!int.TryParse(id, CultureInfo.InvariantCulture, out var effectId)) continue;
            var row = MasterUtil.GetEffectMst(effectId);
            if (!MasterUtil.GetResourceFile(row.RESOURCE_ID, out var file, out var archive) || archive == null)
                continue;
            LoadEffectResource(file, archive, effectId);
            player.LoadEffectHash(type, row.SCALE, effectId, bone, slot);
            Watch(player);
        }
    }

    public void LoadResource(string name, int hash, bool ignoreTimeline) =>
        Request(new WaitItem(ItemTypes.Rindle, name, FigureArchive, hash, ignoreTimeline));

    public void LoadEffectResource(string name, string abName, int effectId) =>
        Request(new WaitItem(ItemTypes.Effect, name, abName, effectId, true));

    public bool IsLoadedResource(int hash) => resourceDict.ContainsKey(hash) && !IsRequested(ItemTypes.Rindle, hash);
    public bool IsLoadedEffectResource(int effectId) => effectDict.ContainsKey(effectId);
    public RindleResource GetAssets(int hash) => resourceDict[hash];

    /// <summary>None for an effect that its archive lacks.</summary>
    public SceneObject? GetEffectAssets(int effectId) => effectDict[effectId];

    public bool IsLoading() => loadingList.Count > 0;

    /// <summary>Players keep the figures they have. While one still waits for a part of its own, all stays.</summary>
    public void ReleaseAssets()
    {
        if (rindlePlayerList.Exists(static player => player != null && player.IsLoading)) return;
        resourceDict.Clear();
        effectDict.Clear();
    }

    protected override void OnStart() => StartRoutine(StartUp());

    protected override void OnUpdate()
    {
        if (!IsDone) return;
        if (operationGroup is { IsDone: true } batch) SetAssets(batch);
        else if (operationGroup == null && IsLoading() && !pauseLoad)
            operationGroup = Groups.LoadGroupAsync(ABGroupResource);
        for (var i = 0; i < rindlePlayerList.Count; i++)
            if (rindlePlayerList[i] is var player && (player == null || (player.IsLoading && player.LoadCheck())))
                rindlePlayerList.RemoveAt(i--);
    }

    IEnumerator StartUp()
    {
        Scenes.KeepAlive(Owner);
        var player = BuiltIn.Load<SceneObject>("Common/Rindle/RindlePlayer");
        var shadow = BuiltIn.Load<Material>("Common/Rindle/RindleShadow");
        while (!player.IsDone || !shadow.IsDone) yield return null;
        rindlePlayerInstance = player.Asset as SceneObject;
        rindleShadowMaterial = shadow.Asset as Material;
        IsDone = true;
    }

    RindlePlayer CreateRindle(Transform? parent, bool isPlayDefaultAnime)
    {
        var player = rindlePlayerInstance!.Copy(parent).Get<RindlePlayer>()!;
        player.SetShadowMaterial(rindleShadowMaterial);
        player.Init(isPlayDefaultAnime);
        Watch(player);
        return player;
    }

    RindlePlayer Dress(RindlePlayer player, string name, string? rindleEffect, bool ignoreTimeline)
    {
        LoadRindleResource(player, ControllerTypes.Battle, name, ignoreTimeline);
        CreateRindleEffect(player, rindleEffect, ControllerTypes.Battle);
        return player;
    }

    void Watch(RindlePlayer player)
    {
        if (!rindlePlayerList.Contains(player)) rindlePlayerList.Add(player);
    }

    /// <summary>A figure that is kept without its timeline doesn't serve those who need one.</summary>
    void Request(WaitItem item)
    {
        var isKept = item.type == ItemTypes.Effect
            ? effectDict.ContainsKey(item.hash)
            : resourceDict.TryGetValue(item.hash, out var kept) && (item.ignoreTimeline || kept.Timeline != null);
        if (isKept || loadingList.Contains(item) || loadingList.Contains(item with { ignoreTimeline = false })) return;
        (operationGroup != null ? waitingList : loadingList).Add(item);
        if (operationGroup != null) return;
        Groups.Add(ABGroupResource, item.abName, item.name, typeof(SceneObject));
        if (!item.ignoreTimeline)
            Groups.Add(ABGroupResource, item.abName, item.name + TimelineDataPostfix, typeof(TLSaveData));
    }

    bool IsRequested(ItemTypes type, int hash)
    {
        foreach (var item in loadingList)
            if (item.type == type && item.hash == hash) return true;
        return false;
    }

    void SetAssets(AssetBundleLoadAssetContainerOperation batch)
    {
        foreach (var item in loadingList)
        {
            var template = batch.GetAsset<SceneObject>(item.abName, item.name);
            if (item.type == ItemTypes.Effect)
            {
                effectDict[item.hash] = template;
                continue;
            }
            if (template == null || template.Get<RindleSkeletalController>() == null)
                template = FigureStandIn.Figure(item.name);
            var saved = batch.GetAsset<TLSaveData>(item.abName, item.name + TimelineDataPostfix);
            var timeline = saved != null ? saved.data : null;
            if (timeline == null && !item.ignoreTimeline) timeline = FigureStandIn.Timeline(item.name, template);
            resourceDict[item.hash] = new RindleResource(template, timeline);
        }
        loadingList.Clear();
        Groups.RemoveGroup(ABGroupResource);
        operationGroup = null;
        foreach (var item in waitingList) Request(item);
        waitingList.Clear();
    }
}
