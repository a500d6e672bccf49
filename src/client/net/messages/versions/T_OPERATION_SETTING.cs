/*
 * Reads the one-column operation setting table and passes its flag on to DataManager.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("NUyviSs1")]
public sealed class T_OPERATION_SETTING()
    : RecordTable<T_OPERATION_SETTING, OperationSetting>(
    Column(P_DOWNLOAD_SCENE_CUSTOM_FLAG, (ref r) => ref r.DownloadSceneCustomFlag));

public sealed class OperationSettingResponse : RecordResponse<T_OPERATION_SETTING, OperationSetting>
{
    /// <summary>
    /// A table without the column reads as 0, which then replaces the stored flag.
    /// </summary>
    public override void Receive() => DataManager.Instance.DonwloadSceneCustomFlag = Row.DownloadSceneCustomFlag;
}
