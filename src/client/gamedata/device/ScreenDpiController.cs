namespace Tessary;

/// <summary>
/// Rates the graphics hardware, and draws with fewer pixels where it is weak or the screen needlessly fine.
/// </summary>
public static class ScreenDpiController
{
    const int maxGraphicsDeviceTier = 4;
    const int maxGraphicsDpiTier = 3;
    const int minPostEffectTier = 1;

    /// <summary>Dots per inch above which nobody tells the difference.</summary>
    const float baseDpi = 326;

    const float maxResolution = 0.99f;

    /// <summary>The density tier for each graphics tier; the best ones share the last.</summary>
    static readonly int[] dpiTierLevels = [0, 1, 1, 2];

    static readonly float[] resolutionValues = [0.5f, 0.7f, 1];

    static int? graphicsDeviceTier;

    public static float ScreenDpi => Screen.Dpi;
    public static string GraphicsDeviceVersion => Graphics.DeviceVersion;
    public static string GraphicsDeviceVendor => Graphics.DeviceVendor;
    public static string GraphicsDeviceName => Graphics.DeviceName;

    /// <summary>From 0 for the weakest to 4; the two below follow from it.</summary>
    public static int GraphicsDeviceTier
    {
        get => graphicsDeviceTier ??= CalcGraphicsDeviceTier();
        set => graphicsDeviceTier = Math.Clamp(value, 0, maxGraphicsDeviceTier);
    }

    public static int DpiTier => dpiTierLevels[Math.Min(GraphicsDeviceTier, maxGraphicsDpiTier)];

    /// <summary>0 for no post effects.</summary>
    public static int PostEffectTier => Math.Max(0, GraphicsDeviceTier - minPostEffectTier);

    public static void Init() => SetResolution(DpiTier);

    public static void SetResolution(int dpiTier)
    {
        var quality = resolutionValues[Math.Clamp(dpiTier, 0, resolutionValues.Length - 1)];
        var factor = Math.Min(quality * Math.Min(baseDpi / Screen.Dpi, 1), maxResolution);
        Screen.SetResolution((int)(factor * Screen.NativeWidth), (int)(factor * Screen.NativeHeight));
    }

    /// <summary>Only phones can be too weak.</summary>
    public static int CalcGraphicsDeviceTier()
    {
        if (!OperatingSystem.IsAndroid()) return maxGraphicsDeviceTier;
        var performance = Math.Max(0, AndroidGpuPerformance());
        return IsHighPerformanceAndroidGpu() ? performance : Math.Min(performance, maxGraphicsDpiTier);
    }

    public static bool IsHighPerformanceAndroidGpu() => MobileGpu.IsModern(GraphicsDeviceVersion);

    /// <summary>0 to 3; −1 for an unknown processor.</summary>
    public static int AndroidGpuPerformance() => MobileGpu.Rate(GraphicsDeviceName);
}
