using System.Runtime.InteropServices;
using System.Runtime.Versioning;
using static System.Environment;

namespace Vantrel.Platform;

/// <summary>Where the program's files lie. No path ends in a slash.</summary>
public static partial class Folders
{
    /// <summary>All rights of the group and of others.</summary>
    const int OthersMode = 0b111_111;

    static readonly string own =
        Path.Combine(GetFolderPath(SpecialFolder.LocalApplicationData, SpecialFolderOption.DoNotVerify), "vantrel");

    /// <summary>What the program was delivered with; never written to.</summary>
    public static string Data { get; set; } = Path.Combine(AppContext.BaseDirectory, "data");

    /// <summary>What must outlive the program.</summary>
    public static string Persistent { get; set; } = Path.Combine(own, "files");

    /// <summary>What may be lost between two runs.</summary>
    public static string Temporary { get; set; } = Path.Combine(own, "temporary");

    /// <summary>Keeps all that the program writes below one folder.</summary>
    public static void UseOwn(string folder)
    {
        Persistent = Path.Combine(folder, "files");
        Temporary = Path.Combine(folder, "temporary");
    }

    /// <exception cref="IOException">With the folder that can't be made.</exception>
    internal static void Prepare()
    {
        if (!OperatingSystem.IsWindows()) _ = SetCreationMask(OthersMode);
        foreach (var folder in (string[])[Persistent, Temporary])
        {
            Directory.CreateDirectory(folder);
            if (!OperatingSystem.IsWindows()) CloseToOthers(new DirectoryInfo(folder));
        }
    }

    /// <summary>Once: what an older program has left open. With its ids anybody could play as the player.</summary>
    [UnsupportedOSPlatform("windows")]
    static void CloseToOthers(DirectoryInfo folder)
    {
        if (((int)folder.UnixFileMode & OthersMode) == 0) return;
        try
        {
            foreach (var file in folder.EnumerateFileSystemInfos("*", SearchOption.AllDirectories))
                if (file.LinkTarget is null) file.UnixFileMode &= ~(UnixFileMode)OthersMode;
            folder.UnixFileMode &= ~(UnixFileMode)OthersMode;
        }
        // Some disks know no rights.
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"Others can read {folder}: {fault.Message}");
        }
    }

    /// <summary>For all that the program makes from now on.</summary>
    [LibraryImport("libc", EntryPoint = "umask")]
    private static partial int SetCreationMask(int mode);
}
