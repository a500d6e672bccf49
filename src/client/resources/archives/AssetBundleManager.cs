using Vantrel.Platform;
using Option = Tessary.Resources.AssetBundleVirtualStorage.Option;

namespace Tessary.Resources;

/// <summary>
/// The way to all downloaded art, sound, scenes and tables. Without a store every load ends at once, with nothing.
/// </summary>
public sealed partial class AssetBundleManager : Component
{
    /// <summary>One asset of a container load.</summary>
    public readonly record struct AssetContainerNode(string AssetBundleName, string AssetName, Type Type)
    {
        public string ConcatKey => GetConcatKey(AssetBundleName, AssetName);

        public static string GetConcatKey(string assetBundleName, string assetName) => $"{assetBundleName}:{assetName}";
    }

    public const string ManifestHeaderBinFileName = "manifestheader.bin.bytes";

    /// <summary>Stands in while there is no store.</summary>
    static readonly AssetBundleVirtualStorage none = new("", "", "", Option.NoThreadsDecodeLzma);
    static AssetBundleManager? instance;
    static bool m_HiDetailAssetBundle, m_ForceLowDetailAssetBundle;

    public static AssetBundleVirtualStorage? VirtualStorage { get; private set; }

    public static string ManifestName => ManifestHeaderBinFileName;

    /// <summary>What the program was delivered with.</summary>
    public static string StreamingAssetsPath => Folders.Data;

    /// <summary>Whether the archives for large screens are used.</summary>
    public static bool HiDetailAssetBundle
    {
        get => m_HiDetailAssetBundle && !m_ForceLowDetailAssetBundle;
        set => m_HiDetailAssetBundle = value;
    }

    public static bool RawHiDetailAssetBundle => m_HiDetailAssetBundle;

    public static bool ForceLowDetailAssetBundle { set => m_ForceLowDetailAssetBundle = value; }

    static AssetBundleVirtualStorage Storage => VirtualStorage ?? none;

    /// <summary>Makes the store anew, from what lies in the cache.</summary>
    /// <param name="rootDir">Where the cache's folders are.</param>
    /// <param name="serverUrl">Empty for the archives that the program was delivered with.</param>
    /// <param name="streamingAssets">The archives that are never downloaded.</param>
    /// <param name="hasVersion">The server's list will follow.</param>
    public static AssetBundleVirtualStorage Initialize(string rootDir, string? serverUrl, string[]? streamingAssets,
        bool hasVersion, bool forceNoCompressed, bool noThreadsDecodeLzma)
    {
        if (instance == null)
        {
            instance = new SceneObject(nameof(AssetBundleManager)).Add<AssetBundleManager>();
            Scenes.KeepAlive(instance.Owner);
        }
        var platform = Utility.GetPlatformWithDetailName();
        var server = string.IsNullOrEmpty(serverUrl) ? StreamingAssetsPath : serverUrl;
        var options = Option.None;
        if (hasVersion) options |= Option.HasVersion;
        if (forceNoCompressed) options |= Option.ForceNoCompressed;
        if (noThreadsDecodeLzma) options |= Option.NoThreadsDecodeLzma;
        VirtualStorage?.Dispose();
        VirtualStorage = new AssetBundleVirtualStorage(Path.Combine(rootDir, platform), server.TrimEnd('/') + "/",
            platform + "/", options);
        VirtualStorage.RefreshFromPhysicalStorage(streamingAssets, platform, out _);
        return VirtualStorage;
    }

    public static void Destroy()
    {
        VirtualStorage?.Dispose();
        VirtualStorage = null;
        if (instance != null) Destroy(instance.Owner);
        instance = null;
    }

    public static bool LoadManifest() => Storage.LoadManifest(ManifestName);

    /// <summary>The load holds the archive open until it is disposed.</summary>
    /// <param name="type">None takes any asset of that name.</param>
    /// <param name="silently">Has no effect.</param>
    public static AssetBundleLoadAssetOperation LoadAssetAsync(string assetBundleName, string assetName, Type? type,
        bool silently = false) =>
        Storage.LoadAssetAsync(assetBundleName, assetName, type);

    /// <summary>The load holds the archive open until it is disposed.</summary>
    public static AssetBundleLoadLevelBaseOperation LoadLevelAsync(string assetBundleName, string levelName,
        bool isAdditive) =>
        Storage.LoadLevelAsync(assetBundleName, levelName, isAdditive);

    public static AssetBundleLoadAssetContainerOperation LoadAssetContainerAsync(AssetContainerNode[] nodes) =>
        Storage.LoadAssetContainerAsync(nodes);

    /// <summary>Releases one load that nobody will dispose. What was loaded stays valid.</summary>
    public static void UnloadAssetBundle(string assetBundleName) =>
        UnloadAssetBundleOptional(assetBundleName, false, false, forceUnload: false);

    public static void UnloadAssetBundleOptional(string assetBundleName, bool unloadAllLoadedObjects,
        bool unloadAllLoadedObjectsForDependencies, bool forceUnload) =>
        Storage.UnloadAssetBundleOptional(assetBundleName, unloadAllLoadedObjects,
            unloadAllLoadedObjectsForDependencies, forceUnload);

    public static void ForceUnloadAssetBundleOptional(string assetBundleName, bool unloadAllLoadedObjects,
        bool unloadAllLoadedObjectsForDependencies) =>
        UnloadAssetBundleOptional(assetBundleName, unloadAllLoadedObjects, unloadAllLoadedObjectsForDependencies,
            forceUnload: true);

    public static void UnloadAll() => Storage.UnloadAll();

    public static bool IsCached(string assetBundleName) =>
        Storage.GetFileDetail(assetBundleName) is { IsExists: true, IsUnnessary: false };

    public static string[]? GetAllAssetBundleNames() => Storage.GetAllAssetBundleNames(includeVariant: true);

    /// <summary>Deletes all downloaded archives. The store has to be made anew afterwards.</summary>
    public static void ClearCache(string rootDir)
    {
        VirtualStorage?.UnloadCache();
        ClearCacheCore(rootDir);
    }

    /// <summary>Deletes the archives' folders, as far as that is possible.</summary>
    public static void ClearCacheCore(string rootDir)
    {
        try
        {
            string[] platforms = [Utility.GetPlatformWithDetailName(), Utility.GetPlatformName()];
            foreach (var platform in platforms.Distinct())
            {
                var root = Path.Combine(rootDir, platform);
                if (!Directory.Exists(root)) continue;
                foreach (var folder in Directory.GetDirectories(root)) Directory.Delete(folder, recursive: true);
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The archive cache can't be cleared: {fault.Message}");
        }
    }

    protected override void OnUpdate() => VirtualStorage?.Update();
}
