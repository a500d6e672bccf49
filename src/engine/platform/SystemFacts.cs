using System.Runtime.InteropServices;

namespace Vantrel.Platform;

/// <summary>What there is to know about program and machine.</summary>
public static class SystemFacts
{
    public static PlayerPlatform Platform { get; set; } = PlayerPlatform.Android;

    /// <summary>Three numbers joined by dots.</summary>
    public static string ProgramVersion { get; set; } = typeof(Engine).Assembly.GetName().Version!.ToString(3);

    public static bool IsDebugBuild { get; set; }

    public static string Model { get; set; } = Environment.MachineName;

    public static string OperatingSystem { get; set; } = RuntimeInformation.OSDescription;

    /// <summary>Made at random and kept: tells installations apart and nothing else.</summary>
    public static string InstallationId
    {
        get
        {
            const string key = "InstallationId";
            if (!Preferences.Has(key)) Preferences.Set(key, Guid.NewGuid().ToString());
            return Preferences.GetText(key);
        }
    }

    /// <summary>In megabytes.</summary>
    public static int MemorySize => (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>In bytes, on the drive that holds the folder.</summary>
    public static Func<string, long> GetFreeSpace { get; set; } = static folder =>
        new DriveInfo(Path.GetFullPath(folder)).AvailableFreeSpace;
}

/// <summary>What the program passes for. Servers sort archives by it.</summary>
public enum PlayerPlatform { Android, IOS, Windows, MacOS, WebGL }
