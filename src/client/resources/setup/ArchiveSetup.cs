using Ovrane.Localization;
using Vantrel.Platform;

namespace Tessary.Resources;

/// <summary>
/// Brings the archives of the server's version onto the disk. Whatever goes wrong on the way is told to the player, and
/// tried again.
/// </summary>
public sealed class ArchiveSetup(IArchiveSetupHost application)
{
    const int downloadStreamBufferSize = 131072;
    const uint useDownloadStreamBufferThreshold = uint.MaxValue;
    /// <summary>Seconds between a closed message and the next try.</summary>
    const float retryTimeBase = 3;

    static readonly string[] earlyArchives = [AssetBundleManager.ManifestName, "bg_loading", "mst"];

    Routine? storageSetup, download;
    bool isOpenDialog;

    /// <summary>The store knows all archives.</summary>
    public bool IsAssetBundleManagerInitialized { get; private set; }

    /// <summary>The disk holds all archives.</summary>
    public bool IsDownloadedAssetBundles { get; private set; }

    /// <summary>The store holds what an earlier run has left, and no server was asked yet.</summary>
    public bool IsUsedEarlyAssetBundleManager { get; private set; }

    /// <summary>Bytes that were missing when the store was made.</summary>
    public long DownloadSize { get; private set; }

    static IConnectHost Host => ConnectHost.Current;

    static ConstConfig.Body Config => Host.ConstConfig.Current;

    /// <summary>The folder below which archives are kept.</summary>
    public static string GetAssetBundleCachePath() => Folders.Persistent;

    /// <summary>Makes the store and fetches the manifest. Further calls wait for the same.</summary>
    public Routine SetupAssetBundleManager() => storageSetup ??= application.StartRoutine(SetupStorage());

    /// <summary>Fetches what is missing, after the store was set up. Further calls wait for the same.</summary>
    /// <param name="showDisp">Shows progress and errors; without it, errors are tried again silently.</param>
    public Routine SetupDownloadAssetBundles(bool showDisp) =>
        download ??= application.StartRoutine(DownloadMissing(showDisp));

    /// <summary>Forgets the store; the next set-up makes it anew.</summary>
    public void DestroyAssetBundleManager()
    {
        application.StopRoutine(storageSetup);
        application.StopRoutine(download);
        storageSetup = download = null;
        IsAssetBundleManagerInitialized = IsDownloadedAssetBundles = IsUsedEarlyAssetBundleManager = false;
        AssetBundleManager.Destroy();
    }

    /// <summary>Opens the cache as it is, when it has enough for a loading stage of its own.</summary>
    public void SetupEarlyAssetBundleManager()
    {
        var storage = AssetBundleManager.Initialize(GetAssetBundleCachePath(), serverUrl: null, streamingAssets: null,
            hasVersion: false, forceNoCompressed: false, noThreadsDecodeLzma: true);
        IsUsedEarlyAssetBundleManager = Array.TrueForAll(earlyArchives, storage.IsAssetBundleExist)
            && AssetBundleManager.LoadManifest();
    }

    IEnumerator SetupStorage()
    {
        while (!application.IsInitialized) yield return null;
        IsUsedEarlyAssetBundleManager = false;
        var data = DataManager.Instance;
        var listed = data.ABVersionDataMst;
        var storage = AssetBundleManager.Initialize(GetAssetBundleCachePath(),
            listed == null ? null : Config.ResourceURI,
            streamingAssets: null, hasVersion: listed != null, forceNoCompressed: false, noThreadsDecodeLzma: true);
        storage.ExcludeBundles =
            [.. (Config.ExcludeAssetBundles ?? []).Union(LanguageManager.Instance.GetExcludeLanguageNames() ?? [])];
        if (listed == null)
        {
            storage.UpdateFileInfo(AssetBundleManager.ManifestName, CreateDeliveredFileInfo());
        }
        else
        {
            var versions = data.UnifiedVersionInfo;
            storage.SetRequestHeader("Token", versions.Token);
            storage.RefreshFromAssetBundleFileInfos(
                ArchiveVersions.CreateVersionFileInfos(versions.MstVersion, versions.RscVersion, listed,
                    storage.ExcludeBundles), out _);
        }
        yield return FetchManifest(storage);
        if (listed == null)
            foreach (var name in storage.GetAllAssetBundleNames(includeVariant: true)!)
                storage.UpdateFileInfo(name, CreateDeliveredFileInfo());
        IsAssetBundleManagerInitialized = true;

        var space = ArchiveSpace.Of(storage);
        DownloadSize = space.DownloadSize;
        if (space.HasEnoughSpace) yield break;
        DiskNotice.TellAndReboot();
        // Whoever waits for the store goes no further: the reboot ends all this.
        while (true) yield return null;
    }

    /// <summary>A damaged manifest is fetched again, like one that didn't come.</summary>
    IEnumerator FetchManifest(AssetBundleVirtualStorage storage)
    {
        while (true)
        {
            if (SyncDownload(storage) is { } operation)
                for (; !operation.IsDone; Retry(operation, showDisp: true)) yield return null;
            if (AssetBundleManager.LoadManifest()) break;
            ErrorDialog(static () => { }, showDisp: true);
            while (isOpenDialog) yield return null;
        }
    }

    IEnumerator DownloadMissing(bool showDisp)
    {
        yield return SetupAssetBundleManager();
        var storage = AssetBundleManager.VirtualStorage!;
        storage.AllAssetBundleStoreToStorage();
        if (SyncDownload(storage) is { } operation)
        {
            if (showDisp) application.ShowProgress(true);
            for (; !operation.IsDone; Retry(operation, showDisp))
            {
                yield return null;
                if (!showDisp || isOpenDialog) continue;
                var status = operation.GetDownloadStatus();
                application.SetProgress(operation.Progress, status.DownloadedSize, status.TotalSize);
            }
            Host.Analytics.AnalyticsTrak(AdSdk.TrackList.FirstDownloadFinish, null);
            application.ShowProgress(false);
        }
        storage.DeleteUnnessaryFiles();
        IsDownloadedAssetBundles = true;
    }

    void Retry(AssetBundleSmartDownloadOperation operation, bool showDisp)
    {
        if (operation.Error.Length == 0 || isOpenDialog) return;
        if (!operation.IsDiskFault && !operation.IsRefused)
        {
            ErrorDialog(operation.ResetErrorAndRetry, showDisp);
            return;
        }
        // It stays open for good: the reboot ends all this.
        isOpenDialog = true;
        if (operation.IsDiskFault) DiskNotice.TellAndReboot();
        else
            ShowMessage(UiBuiltInMsg.MSG_BUILTIN_ERROR_001, UiBuiltInMsg.MSG_BUILTIN_ERROR_002,
                UiBuiltInMsg.MSG_BUILTIN_CMN_10000003, Host.RebootGame);
    }

    /// <summary>Calls back some time after the player has closed the message.</summary>
    void ErrorDialog(Action retry, bool showDisp)
    {
        if (isOpenDialog) return;
        isOpenDialog = true;
        if (showDisp)
            ShowMessage(UiBuiltInMsg.MSG_BUILTIN_ERROR_001, UiBuiltInMsg.MSG_BUILTIN_ERROR_003,
                UiBuiltInMsg.MSG_BUILTIN_ERROR_004, Close);
        else Close();

        void Close() => Tweens.After(retryTimeBase, () =>
        {
            isOpenDialog = false;
            retry();
        });
    }

    static void ShowMessage(UiBuiltInMsg title, UiBuiltInMsg text, UiBuiltInMsg button, Action closed) =>
        Host.ShowMessageBox(Host.GetUiMsg(title), Host.GetUiMsg(text), Host.GetUiMsg(button), noClose: false, closed);

    static AssetBundleSmartDownloadOperation? SyncDownload(AssetBundleVirtualStorage storage) =>
        storage.SyncDownload((int)Config.DownloadTimeout, useDownloadStreamBufferThreshold, downloadStreamBufferSize,
            (int)Config.DownloadConnectionTimeout);

    /// <summary>For archives that no server lists: they come from the program's own folder.</summary>
    static AssetBundleFileInfo CreateDeliveredFileInfo() =>
        new(AssetBundleFileInfo.State.StoreLocalStorage, "", 0, "", 0);
}
