/*
 * Copies the received flag into DataManager, in place of the previous value.
 */
using Tessary.Data;

namespace Tessary.Connect;

public sealed class OperationSettingResponse : RecordResponse<T_OPERATION_SETTING, OperationSetting>
{
    public override void Receive() => DataManager.Instance.DonwloadSceneCustomFlag = Row.DownloadSceneCustomFlag;
}
