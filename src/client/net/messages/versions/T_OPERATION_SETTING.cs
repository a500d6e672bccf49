using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

public sealed class T_OPERATION_SETTING()
    : RecordTable<T_OPERATION_SETTING, OperationSetting>(ConnectkeyConst.T_OPERATION_SETTING,
    Column(P_DOWNLOAD_SCENE_CUSTOM_FLAG, (ref r) => ref r.DownloadSceneCustomFlag));

public sealed class OperationSettingResponse : RecordResponse<T_OPERATION_SETTING, OperationSetting>
{
    public override void Receive() => DataManager.Instance.DonwloadSceneCustomFlag = Row.DownloadSceneCustomFlag;
}
