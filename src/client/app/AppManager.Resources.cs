using Ovrane.Sound;
using Tessary.Master;
using Tessary.Resources;
using Tessary.UI.Unit;

namespace Tessary;

/// <summary>What has to be downloaded and loaded before the home scene.</summary>
public sealed partial class AppManager : IArchiveSetupHost
{
    ArchiveSetup archives;
    Routine? resourceSetup;

    /// <summary>Master tables, sounds and the whole shared interface are there.</summary>
    public bool IsSetupResourcesFinished { get; private set; }

    public bool IsAssetBundleManagerInitialized => archives.IsAssetBundleManagerInitialized;
    public bool IsDownloadedAssetBundles => archives.IsDownloadedAssetBundles;

    /// <summary>Bytes that were missing when the archive store was made.</summary>
    public long DownloadSize => archives.DownloadSize;

    /// <summary>The last run's archives are open; the server wasn't asked yet.</summary>
    public bool IsUsedEarlyAssetBundleManager => archives.IsUsedEarlyAssetBundleManager;

    public void SetupEarlyAssetBundleManager() => archives.SetupEarlyAssetBundleManager();

    public void DestroyEarlyAssetBundleManager() => archives.DestroyAssetBundleManager();

    public void SetupAssetBundleManager() => archives.SetupAssetBundleManager();

    public void DestroyAssetBundleManager() => archives.DestroyAssetBundleManager();

    public void SetupDownloadAssetBundles(bool showDisp) => archives.SetupDownloadAssetBundles(showDisp);

    /// <summary>Downloads what is missing and loads everything. Further calls wait for the same.</summary>
    public void SetupResources() => resourceSetup ??= StartRoutine(LoadResources());

    void IArchiveSetupHost.ShowProgress(bool active) => CommonUIManager.Instance.ShowProgress(active);

    void IArchiveSetupHost.SetProgress(float rate, ulong downloadedSize, ulong totalSize) =>
        CommonUIManager.Instance.SetProgress(rate, (uint)downloadedSize, (uint)totalSize);

    IEnumerator LoadResources()
    {
        yield return IsTutorial
            ? archives.SetupAssetBundleManager()
            : archives.SetupDownloadAssetBundles(showDisp: true);
        // A reboot leaves the tables of the version before.
        ClearMasterData();
        var masters = new MasterSet(IsTutorial ? GetTutorialMasterInfos() : MasterConst.masterInfos);
        MasterManager.Instance.Attach(masters);
        while (!masters.IsDone) yield return null;
        SetDefaults();
        GameSound.Initialize();
        GameConfig.ApplyAll();
        CommonUIManager.Instance.CreateCommonUI();
        while (!CommonUIManager.Instance.IsDone()) yield return null;
        TutorialManager.Instance.LoadAsset();
        while (!TutorialManager.Instance.IsDone()) yield return null;
        FunctionManager.Setup();
        if (!IsTutorial) UIUnitLimitbreakChecker.Setup();
        PostProcessController.Setup();
        while (!PostProcessController.IsDone) yield return null;
        SoundManager.Instance.ReleaseResoucesSound();
        IsSetupResourcesFinished = true;
    }

    /// <summary>For a player who has never chosen.</summary>
    static void SetDefaults()
    {
        var store = DataManager.Instance;
        if (!store.SoundSetting.IsLoaded && TryGetDefine(DefineMstConst.DEFINE_OPTION_SOUND_DEFAULT, out var volume))
            store.SoundSetting.SetDefineMstValue(volume);
        if (!store.BattleSetting.IsLoaded && TryGetDefine(DefineMstConst.DEFINE_OPTION_BATTLE_DEFAULT, out var option))
            store.BattleSetting.SetDefineMstValue(option);
        if (store.WorldID == 0 && TryGetDefine(DefineMstConst.DEFINE_INITIAL_WORLD_ID, out var world))
            store.WorldID = world;
    }

    static bool TryGetDefine(string key, out int value) =>
        int.TryParse(MasterUtil.GetDefineMstValue(key), CultureInfo.InvariantCulture, out value);
}
