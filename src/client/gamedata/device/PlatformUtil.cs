using Vantrel.Platform;

namespace Tessary.Util;

public enum PlatformType { PlatformAll = 0, PlatformIos = 1, PlatformAndroid = 2, PlatformWindows = 3, PlatformOsx = 4 }

/// <summary>What the game tells servers about the device.</summary>
public static class PlatformUtil
{
    /// <summary>This platform in the master tables and to the server.</summary>
    public const int DiamondMstPlatformType = (int)PlatformType.PlatformAndroid;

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
