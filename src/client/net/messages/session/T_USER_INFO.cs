/*
 * Describes the player and the device in one table, used in both directions. GetJson joins the
 * stored user info with what the platform and the graphics device report, and UserInfoResponse
 * copies a reply onto the stored user info. The four graphics columns have no field and so are
 * sent but not kept from a reply.
 */
using static Tessary.ConnectkeyConst;

namespace Tessary.Connect;

[Wire("5Euzqo1c")]
public sealed class T_USER_INFO() : RecordTable<T_USER_INFO, UserInfo>(
    Column(P_USER_ID, (ref r) => ref r.UserID),
    Column(P_HANDLE_NAME, (ref r) => ref r.HandleName),
    Column(P_PLATFORM, (ref r) => ref r.Platform),
    Column(P_MODEL, (ref r) => ref r.Model),
    Column(P_APP_VERSION, (ref r) => ref r.AppVersion),
    Column(P_DEVICE_ID, (ref r) => ref r.DeviceID),
    Column(P_OS_VERSION, (ref r) => ref r.OSVersion),
    Column(P_DEVICE_TOKEN, (ref r) => ref r.DeviceToken),
    Column(P_LOGIN_STATUS, (ref r) => ref r.LoginStatus),
    Column(P_FRIEND_ID, (ref r) => ref r.FriendID),
    Column(P_GRAPHIC_TYPE),
    Column(P_VENDOR),
    Column(P_CHIPSET),
    Column(P_GPU),
    Column(P_REGISTER_ID, (ref r) => ref r.RegisterID),
    Column(P_REGISTER_PASS, (ref r) => ref r.RegisterPass),
    Column(P_REGISTER_DATE, (ref r) => ref r.RegisterDate))
{
    /// <summary>The player and the device, with which nearly every request begins.</summary>
    public static JsonKeyValue GetJson()
    {
        var user = DataManager.Instance.UserInfo;
        // The 17 values must follow the order of the declared columns. The empty ninth stands for
        // the login status; the graphics device's version goes out as P_CHIPSET and its name as
        // P_GPU.
        return Row(
            user.UserID, user.HandleName, PlatformUtil.GetPlatform(), PlatformUtil.GetModel(), EnvConst.GetAppVersion(),
            PlatformUtil.GetDeviceId(), PlatformUtil.GetOS(), PlatformUtil.GetDeviceToken(), "", user.FriendID,
            ScreenDpiController.GraphicsDeviceTier, ScreenDpiController.GraphicsDeviceVendor,
            ScreenDpiController.GraphicsDeviceVersion, ScreenDpiController.GraphicsDeviceName,
            user.RegisterID, user.RegisterPass, user.RegisterDate);
    }
}

public sealed class UserInfoResponse : RecordResponse<T_USER_INFO, UserInfo>
{
    public override void Receive()
    {
        var user = DataManager.Instance.UserInfo;
        // Copies onto the present user info and not onto a blank one, as UserInfo also has members
        // without a column, such as UserIDInt.
        CopyTo(ref user);
        // Has to follow CopyTo to see the new id. An id that is empty, not a whole number or too
        // large for an int gives 0 and does not throw.
        _ = int.TryParse(user.UserID, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out user.UserIDInt);
    }
}
