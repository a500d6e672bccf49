using Tessary.Master;
using Tessary.Resources;

namespace Tessary.Scene;

/// <summary>
/// The scene shown during a download. Where the last run's archives are at hand, the server may have it chosen by the
/// hour and the player's progress.
/// </summary>
public sealed class LoadingStage
{
    static readonly MasterSet.Info[] tables = Array.FindAll(MasterConst.masterInfos, static info => info.Name
        is MasterConst.ResourceMstName or MasterConst.AssetbundleMstName or MasterConst.DownloadSceneSettingMstName
        or MasterConst.BattleBgMstName or MasterConst.SwitchMstName);

    public string loadingMapName { get; private set; } = nameof(SceneTypes.ot_loadingstage_001);

    /// <summary>None for the built-in scene.</summary>
    public string? loadingBundleName { get; private set; }

    /// <summary>Chooses the stage.</summary>
    public IEnumerator StateMapLoaded()
    {
        if (DataManager.Instance.DonwloadSceneCustomFlag != 1 || !AppManager.Instance.IsUsedEarlyAssetBundleManager)
            yield break;
        var masters = new MasterSet(tables);
        MasterManager.Instance.Attach(masters);
        while (!masters.IsDone) yield return null;
        if (TryFind(AppManager.Instance.TimeManager.GetNowHour(), out var scene, out var archive))
        {
            loadingMapName = scene;
            loadingBundleName = archive;
        }
        MasterManager.Instance.Dispose();
    }

    /// <summary>The built-in scene takes the place of one that would have to be downloaded itself.</summary>
    public void DropMissing()
    {
        if (loadingBundleName is not null && !AssetBundleManager.IsCached(loadingBundleName))
        {
            loadingMapName = nameof(SceneTypes.ot_loadingstage_001);
            loadingBundleName = null;
        }
    }

    /// <summary>The first row that holds for this hour and whose scene exists.</summary>
    public static bool TryFind(int hour, out string scene, out string archive)
    {
        var texts = MasterUtil.GetAccessor<DownloadSceneSettingMst>(typeof(DownloadSceneSettingMst),
            MasterConst.DownloadSceneSettingMstCrc32);
        foreach (var row in MasterUtil.GetMstArray(texts))
        {
            if (!DataManager.Instance.IsSwitch(row.SWITCH_NEEDValue(texts), true)
                || DataManager.Instance.IsSwitch(row.SWITCH_FORBIDDENValue(texts), false))
                continue;
            if (CommonUtil.SplitParamString(row.HOUR_ZONE_INFOValue(texts), ',') is not { } hours
                || !hours.Contains(hour))
                continue;
            var background = MasterUtil.GetBattleBgMst(row.BATTLE_BG_ID);
            if (!MasterUtil.GetResourceFile(background.RESOURCE_ID, out var name, out var bundle)
                || string.IsNullOrEmpty(bundle))
                continue;
            scene = name;
            archive = bundle;
            return true;
        }
        scene = "";
        archive = "";
        return false;
    }
}
