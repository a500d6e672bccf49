/*
 * Holds the setting that T_OPERATION_SETTING reads and OperationSettingResponse stores.
 */
namespace Tessary.Connect;

public struct OperationSetting
{
    public int DownloadSceneCustomFlag;
}
