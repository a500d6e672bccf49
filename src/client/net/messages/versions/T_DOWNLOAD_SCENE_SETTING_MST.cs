/*
 * Maps the download scene table to its records, with a list of hours packed into one cell, and
 * names the list that takes them.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("bXh71Eqb")]
public sealed class T_DOWNLOAD_SCENE_SETTING_MST()
    : RecordTable<T_DOWNLOAD_SCENE_SETTING_MST, DownloadSceneMst>(
    Column(P_DOWNLOAD_SCENE_SETTING_ID, (ref r) => ref r.Id),
    Column(P_NAME, (ref r) => ref r.Name),
    Column(P_BATTLE_BG_ID, (ref r) => ref r.BattleBgId),
    Column(P_HOUR_ZONE_INFO, (ref r) => ref r.HourZoneInfo, ReadHours,
        hours => string.Join(UtilityConst.Connma, hours)),
    Column(P_SWITCH_NEED, (ref r) => ref r.switchNeed),
    Column(P_SWITCH_FORBIDDEN, (ref r) => ref r.switchForbidden))
{
    /// <summary>
    /// A column that the table lacks arrives as an empty text. That splits into one empty piece, so
    /// the result is a single 0 and not an empty array.
    /// </summary>
    static int[] ReadHours(string cell) => Array.ConvertAll(cell.Split(UtilityConst.Connma), JsonKeyValue.ToInt);
}

[PassedOver]
public sealed class DownloadSceneSettingMstResponse : ListResponse<T_DOWNLOAD_SCENE_SETTING_MST, DownloadSceneMst>
{
    protected override List<DownloadSceneMst> Target => DataManager.Instance.DownloadSceneSettingMst;
}
