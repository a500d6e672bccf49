namespace Vantrel.Tests;

/// <summary>The sample world as the game gets it, built anew where its sources have changed.</summary>
static class SampleWorld
{
    static readonly Lazy<string> built = new(static () => SharedWorld.Get("sample", static _ => FindSources()));

    /// <summary>As the program's own data folder.</summary>
    public static string Folder => built.Value;

    /// <summary>Gives a fresh engine the built-in resources.</summary>
    public static void Open() => BuiltIn.Source = Archives.TryOpen(Path.Combine(built.Value, "builtin"));

    /// <summary>An archive beside them.</summary>
    public static Archive Open(string archive) => Archives.TryOpen(Path.Combine(built.Value, "archives", archive))!;

    public static string FindSources()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!File.Exists(Path.Combine(folder.FullName, "world/palette.txt"))) folder = folder.Parent!;
        return Path.Combine(folder.FullName, "world");
    }
}
