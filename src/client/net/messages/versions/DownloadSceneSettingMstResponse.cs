/*
 * Names DataManager's list of download scenes as the target for the rows.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class DownloadSceneSettingMstResponse : ListResponse<T_DOWNLOAD_SCENE_SETTING_MST, DownloadSceneMst>
{
    protected override List<DownloadSceneMst> Target => DataManager.Instance.DownloadSceneSettingMst;
}
