using static System.Environment;

namespace Vantrel.Platform;

/// <summary>Where the program's files lie. No path ends in a slash.</summary>
public static class Folders
{
    static readonly string own =
        Path.Combine(GetFolderPath(SpecialFolder.LocalApplicationData, SpecialFolderOption.DoNotVerify), "vantrel");

    /// <summary>What the program was delivered with; never written to.</summary>
    public static string Data { get; set; } = Path.Combine(AppContext.BaseDirectory, "data");

    /// <summary>What must outlive the program.</summary>
    public static string Persistent { get; set; } = Path.Combine(own, "files");

    /// <summary>What may be lost between two runs.</summary>
    public static string Temporary { get; set; } = Path.Combine(own, "temporary");

    /// <summary>Keeps all that the program writes below one folder.</summary>
    public static void UseOwn(string folder) =>
        (Persistent, Temporary) = (Path.Combine(folder, "files"), Path.Combine(folder, "temporary"));

    /// <exception cref="IOException">With the folder that can't be made.</exception>
    internal static void Prepare()
    {
        Directory.CreateDirectory(Persistent);
        Directory.CreateDirectory(Temporary);
    }
}
