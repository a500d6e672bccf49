namespace Tessary.Resources;

/// <summary>
/// Knows every archive by name: where its file lies, whether it must be fetched or deleted, who holds it open and which
/// others it needs.
/// </summary>
public sealed partial class AssetBundleVirtualStorage : IDisposable
{
    [Flags]
    public enum Option : byte
    {
        None = 0,
        /// <summary>The server has listed its archives: addresses carry versions, and stale files go.</summary>
        HasVersion = 1,
        /// <summary>Downloads are taken as they are, whatever the list says.</summary>
        ForceNoCompressed = 2,
        /// <summary>Packed downloads are unpacked within the frame.</summary>
        NoThreadsDecodeLzma = 4,
    }

    readonly OrderedDictionary<string, AssetBundleVirtualFileDetail> fileDetails = [];
    readonly List<AssetBundleLoadOperation> inProgressOperations = [];
    readonly Option options;
    readonly SimpleThreadPool? threadPool;

    /// <param name="baseDownloadingURL1">The server, with a slash at the end.</param>
    /// <param name="baseDownloadingURL2">The platform's folder, with a slash at the end.</param>
    public AssetBundleVirtualStorage(string localRootDir, string baseDownloadingURL1, string baseDownloadingURL2,
        Option options)
    {
        LocalRootDir = localRootDir;
        BaseDownloadingURL1 = baseDownloadingURL1;
        BaseDownloadingURL2 = baseDownloadingURL2;
        this.options = options;
        if (!options.HasFlag(Option.NoThreadsDecodeLzma)) threadPool = new SimpleThreadPool();
    }

    public string LocalRootDir { get; }
    public string BaseDownloadingURL1 { get; }
    public string BaseDownloadingURL2 { get; }

    /// <summary>None until the manifest has been read; nothing can be opened before.</summary>
    public IAssetBundleManifest? AssetBundleManifestObject { get; private set; }

    public bool HasVersion => options.HasFlag(Option.HasVersion);

    /// <summary>A store holds either files with a version or files without one.</summary>
    public bool IsTargetFile(int directoryVersion) => HasVersion == (directoryVersion != 0);

    public AssetBundleVirtualFileDetail? GetFileDetail(string assetBundleName) =>
        fileDetails.GetValueOrDefault(assetBundleName);

    public bool IsAssetBundleExist(string assetBundleName) => GetFileDetail(assetBundleName) is { IsExists: true };

    public bool IsAssetBundleDownloadRequired(string assetBundleName) =>
        GetFileDetail(assetBundleName) is { IsDownloadRequired: true };

    /// <summary>
    /// False when the manifest isn't there or can't be read. An unreadable one counts as missing: it is fetched anew.
    /// </summary>
    public bool LoadManifest(string manifestName)
    {
        if (GetFileDetail(manifestName) is not { IsExists: true } detail) return false;
        try
        {
            var manifest = new AssetBundleSingleManifest(File.ReadAllBytes(detail.FullPath));
            if (manifest.GetAllAssetBundles().Length == 0) throw new InvalidDataException("it lists no archive");
            AssetBundleManifestObject = manifest;
            return true;
        }
        catch (Exception fault) when (fault is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{manifestName}: {fault.Message}");
            return detail.IsExists = false;
        }
    }

    /// <summary>Once a frame. An operation leaves when it has nothing more to do here.</summary>
    public void Update()
    {
        for (var i = 0; i < inProgressOperations.Count;)
            if (inProgressOperations[i].Update()) i++;
            else inProgressOperations.RemoveAt(i);
    }

    /// <summary>Closes all archives; what was loaded from them stays valid.</summary>
    public void Dispose()
    {
        threadPool?.Destroy();
        foreach (var operation in inProgressOperations) operation.Dispose();
        inProgressOperations.Clear();
        foreach (var detail in fileDetails.Values) detail.Dispose();
        fileDetails.Clear();
    }

    T Start<T>(T operation) where T : AssetBundleLoadOperation
    {
        if (operation.Update()) inProgressOperations.Add(operation);
        return operation;
    }
}
