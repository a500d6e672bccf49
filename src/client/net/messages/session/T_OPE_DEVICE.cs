/*
 * Serves the requests around transfer ids and reads their reply into DataManager. The builders
 * send a part of the columns, so each names its own list and gives the values in the same order;
 * the account data, such as handle name and friend id, is mapped for the reply.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("ZpQRO28q")]
public sealed class T_OPE_DEVICE() : RecordTable<T_OPE_DEVICE, OpeDevice>(
    Column(P_REGISTER_ID, (ref r) => ref r.RegisterId),
    Column(P_REGISTER_PASSWORD, (ref r) => ref r.RegisterPassword),
    Column(P_DEVICE_ID, (ref r) => ref r.DeviceId),
    Column(P_REGISTER_STATE, (ref r) => ref r.RegisterState),
    Column(P_REGISTER_CNT, (ref r) => ref r.RegisterCnt),
    Column(P_USER_ID, (ref r) => ref r.UserId),
    Column(P_HANDLE_NAME, (ref r) => ref r.HandleName),
    Column(P_FRIEND_ID, (ref r) => ref r.FriendId))
{
    /// <summary>
    /// Shared by the device check and the device registration, which differ in their action and not
    /// in this row.
    /// </summary>
    public static JsonKeyValue GetGeneralJson(string? id, string? password, string? deviceId) =>
        Row([P_REGISTER_ID, P_REGISTER_PASSWORD, P_DEVICE_ID], id, password, deviceId);

    public static JsonKeyValue GetInitializeJson(string? registerId, string? deviceId) =>
        Row([P_REGISTER_ID, P_DEVICE_ID], registerId, deviceId);

    public static JsonKeyValue GetIssueJson(string? password) => Row([P_REGISTER_PASSWORD], password);
}

public sealed class OpeDeviceResponse : RecordResponse<T_OPE_DEVICE, OpeDevice>
{
    public override void Receive() => DataManager.Instance.OpeDevice = Row;
}
