/*
 * Registers battle assets in named groups, loads a group and hands out what has arrived through
 * the shared Operation. A caller adds entries, calls LoadStart, waits for IsLoadComplete, takes
 * its assets and then calls Unload. Taking must come before unloading, because GetAsset reads from
 * Operation and Unload clears it. Formations go through these steps here by way of
 * LoadStartFormation and LoadFormation, while the class's timeline code uses the same Operation
 * under its own group key.
 */
using Ovrane.Timeline;
using Tessary.Battle.Effect;
using Tessary.Resources;

namespace Tessary.Battle.Common;

public enum FormationType { Player, Enemy, Win }

/// <summary>
/// Loads what a battle needs before it is used. Assets are registered in a group, the group is loaded, and what has
/// come is taken out. There is one load at a time.
/// </summary>
public sealed partial class AssetManager : Singleton<AssetManager>
{
    sealed record FormationEntry(string bundleName, string assetName, FormationType type)
    {
        /// <summary>
        /// Set once its load has been read, even if the asset did not come; formation then stays
        /// null and is not asked for again.
        /// </summary>
        public bool loaded;
        public FormationData? formation;
    }

    public const string LoadTimeLineKey = "LoadTimeLineKey";
    public const string LoadFormationKey = "LoadFormationKey";
    /// <summary>
    /// Background and timeline cameras share this group, so one load brings both.
    /// </summary>
    public const string CameraKey = "CameraKey";
    public const string BattleKey = "BattleKey";
    public const string DefaultEnemyFormationName = "formation_enemy";
    const string UIArchive = "ui";
    const string SkillArchive = "skill";
    const string FormationArchive = "character";

    /// <summary>
    /// Order matters: the player's and the winners' lookups take the first entry of their type.
    /// </summary>
    readonly List<FormationEntry> formations = [];

    /// <summary>The application's, unless others are given before the first use.</summary>
    public ILoadGroups Rgm { get => field ??= AppManager.Instance.ResourceGroupManager; set; }

    /// <summary>The load that runs or has ended; none after <see cref="Unload"/>.</summary>
    public ILoadedGroup? Operation { get; private set; }

    /// <summary>The name of the formation that the enemies are to stand in.</summary>
    public string? NowEnemyFormation { get; set; }

    public FormationData? EnemyFormation { get; private set; }

    public void Dispose()
    {
        // Also puts the RUID counter back to 0 and ends playback, so the next battle numbers its
        // timelines from the start.
        ClearTimelines();
        formations.Clear();
        Operation = null;
        EnemyFormation = null;
        NowEnemyFormation = null;
    }

    public void LoadAssetEntry<T>(string group, string bundleName, string assetName) =>
        Rgm.Add(group, bundleName, assetName, typeof(T));

    /// <summary>
    /// Replaces Operation, so GetAsset reads from the new load from here on.
    /// </summary>
    public void LoadStart(string group) => Operation = Rgm.LoadGroupAsync(group);

    /// <summary>
    /// Without a load this is true, so waiting ends at once when there was nothing to start.
    /// </summary>
    public bool IsLoadComplete() => Operation?.IsDone ?? true;

    /// <summary>From the load that has ended.</summary>
    public T? GetAsset<T>(string bundleName, string assetName) where T : class =>
        Operation?.GetAsset<T>(bundleName, assetName);

    public void Unload(string group)
    {
        Rgm.RemoveGroup(group);
        Operation?.Dispose();
        Operation = null;
    }

    public void LoadEffect(int effectId)
    {
        // Id 0 means no effect. The row's own id is compared because the lookup may answer with a
        // row other than the one asked for.
        if (effectId != 0 && MstManager.Instance.GetEffectMst(effectId) is var effect && effect.EffectId == effectId)
            EffectManager.Instance.LoadEntry(effect);
    }

    public void LoadBgCamera(string assetName) => LoadAssetEntry<AnimationClip>(CameraKey, UIArchive, assetName);

    public AnimationClip? GetBgCamera(string assetName) => GetAsset<AnimationClip>(UIArchive, assetName);

    public void LoadTimelineCamera(string assetName) => LoadAssetEntry<TLSaveData>(CameraKey, SkillArchive, assetName);

    public TLData? GetTimelineCamera(string assetName) => GetTimeline(SkillArchive, assetName);

    public void LoadDefaultFormation()
    {
        // Forgets which entries were loaded, so the defaults are registered and loaded anew.
        formations.Clear();
        AddFormation(FormationArchive, "formation_player", FormationType.Player, false);
        AddFormation(FormationArchive, DefaultEnemyFormationName, FormationType.Enemy, true);
        AddFormation(FormationArchive, "formation_win", FormationType.Win, false);
    }

    /// <param name="isNow">The enemies are to stand in it once it is loaded.</param>
    public void AddFormation(string bundleName, string assetName, FormationType type, bool isNow)
    {
        // Comes before the check for duplicates, so adding a known formation again can still
        // choose it for the enemies.
        if (type == FormationType.Enemy && isNow) NowEnemyFormation = assetName;
        if (formations.Exists(entry => entry.bundleName == bundleName && entry.assetName == assetName)) return;
        formations.Add(new FormationEntry(bundleName, assetName, type));
        LoadAssetEntry<FormationData>(LoadFormationKey, bundleName, assetName);
    }

    /// <returns>False when there is nothing new to load.</returns>
    public bool LoadStartFormation()
    {
        // Also true for an empty list, so no load starts when nothing was registered.
        if (formations.TrueForAll(static entry => entry.loaded)) return false;
        LoadStart(LoadFormationKey);
        return true;
    }

    /// <summary>Takes the formations from their load.</summary>
    public void LoadFormation()
    {
        foreach (var entry in formations.Where(static entry => !entry.loaded))
        {
            entry.formation = GetAsset<FormationData>(entry.bundleName, entry.assetName);
            entry.loaded = true;
        }
        // Cleared first: if neither the chosen nor the default formation has arrived, none is left
        // over from before.
        EnemyFormation = null;
        if (!SetEnemyFormation(NowEnemyFormation)) SetEnemyFormation(DefaultEnemyFormationName);
        // Last, since GetAsset above needs the Operation that this disposes.
        Unload(LoadFormationKey);
    }

    public bool SetEnemyFormation(string? assetName)
    {
        // Names alone are compared, not bundles or types, and entries whose asset did not arrive
        // are passed over. When nothing fits, EnemyFormation stays as it was.
        var found = formations.Find(entry => entry.assetName == assetName && entry.formation != null);
        if (found != null) EnemyFormation = found.formation;
        return found != null;
    }

    public FormationData? GetPlayerFormation() =>
        formations.Find(static entry => entry.type == FormationType.Player)?.formation;

    public FormationData? GetWinFormation() =>
        formations.Find(static entry => entry.type == FormationType.Win)?.formation;

    /// <summary>
    /// Without a formation the position is the origin.
    /// </summary>
    public Vector3 GetEnemyFormationPosition(int index) =>
        EnemyFormation == null ? default : Packed.At(EnemyFormation.PositionList, index, default);

    /// <summary>
    /// Unwraps the saved asset; null when there is no load or the asset is not in it.
    /// </summary>
    TLData? GetTimeline(string bundleName, string assetName) =>
        GetAsset<TLSaveData>(bundleName, assetName) is var asset && asset != null ? asset.data : null;
}
