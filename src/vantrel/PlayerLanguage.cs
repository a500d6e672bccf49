using System.Runtime.InteropServices;

namespace Vantrel.Program;

/// <summary>Tells the player's language without the game's libraries, since any may be missing.</summary>
static partial class PlayerLanguage
{
    const int Japanese = 0x11, PrimaryLanguage = 0x3ff;

    /// <summary>
    /// What was asked for in this run, or else once before. Who has never chosen reads their system's language, or what
    /// most others can read.
    /// </summary>
    public static string Find(string[] arguments) =>
        ValueOf("--language", arguments) ?? FindSaved(ValueOf("--data", arguments)) ?? (IsSystemJapanese ? "ja" : "en");

    static string? ValueOf(string option, string[] arguments) =>
        Array.IndexOf(arguments, option) is >= 0 and var at && at + 1 < arguments.Length ? arguments[at + 1] : null;

    static string? FindSaved(string? folder)
    {
        folder ??= Path.Combine(Environment.GetFolderPath(
            Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "vantrel");
        try
        {
            var settings = File.ReadAllText(Path.Combine(folder, "files", "preferences.json"));
            return settings.Contains("\"LangId\":1") ? "ja" : settings.Contains("\"LangId\":2") ? "en" : null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    static bool IsSystemJapanese => OperatingSystem.IsWindows()
        ? (GetUserDefaultUILanguage() & PrimaryLanguage) == Japanese
        : Array.Find(["LC_ALL", "LC_MESSAGES", "LANG"], IsSet) is { } name
            && Environment.GetEnvironmentVariable(name)!.StartsWith("ja");

    static bool IsSet(string name) => !string.IsNullOrEmpty(Environment.GetEnvironmentVariable(name));

    [LibraryImport("kernel32")]
    private static partial ushort GetUserDefaultUILanguage();
}
