using Tessary.Data;
using Vantrel.Platform;

namespace Tessary.Util;

/// <summary>What the game tells servers about the device.</summary>
public static class PlatformUtil
{
    /// <summary>This platform in the master tables and to the server.</summary>
    public const int DiamondMstPlatformType = 2;

    public static int GetPlatform() => DiamondMstPlatformType;

    public static string GetOS() => SystemFacts.OperatingSystem;

    public static string GetModel() => SystemFacts.Model;

    /// <summary>Tells devices apart, for advertisers as well.</summary>
    public static string GetAdvId() => SystemFacts.InstallationId;

    public static string GetDeviceToken() => GetAdvId();

    /// <summary>The id that the player's record has, or else gets now; empty before there is a record.</summary>
    public static string GetDeviceId()
    {
        if (DataManager.InstanceOrNull is not { } store) return "";
        if (string.IsNullOrEmpty(store.UserInfo.DeviceID)) store.UserInfo.DeviceID = GetAdvId();
        return store.UserInfo.DeviceID;
    }
}
