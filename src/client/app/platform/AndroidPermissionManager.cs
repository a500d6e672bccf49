using Vantrel.Platform;

namespace Tessary;

/// <summary>What the game may do on the player's device.</summary>
public static class AndroidPermissionManager
{
    const int ApiLevelMarshmallow = 23;

    static readonly string[] requisite = ["android.permission.READ_EXTERNAL_STORAGE"];

    public static IAndroidPermissions Device { get; set; } = new NoPermissionsNeeded();

    /// <summary>Older systems grant everything with the installation.</summary>
    public static bool IsApiLevelMarshmallow => AndroidPluginHelper.IsApiLevelEqualOrGreater(ApiLevelMarshmallow);

    public static IReadOnlyList<string> GetRequisitePermissionNames() => SystemFacts.IsDebugBuild ? [] : requisite;

    public static bool IsPermitted() => GetRequisitePermissionNames().All(Device.IsGranted);

    public static bool IsPermitted(string permission) => Device.IsGranted(permission);

    public static bool ShouldShowRequestPermissionRationale() =>
        GetRequisitePermissionNames().Any(Device.ShouldExplain);

    /// <summary>The answer shows later in <see cref="IsPermitted()"/>.</summary>
    public static void RequestPermissions() => Device.Request(GetRequisitePermissionNames());

    public static void OpenDeviceSetting() => Device.OpenSettings();
}

/// <summary>A desktop asks for no permissions.</summary>
sealed class NoPermissionsNeeded : IAndroidPermissions
{
    public bool IsGranted(string permission) => true;

    public bool ShouldExplain(string permission) => false;

    public void Request(IReadOnlyList<string> permissions) { }

    public void OpenSettings() { }
}
