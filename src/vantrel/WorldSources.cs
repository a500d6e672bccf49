using System.Diagnostics;
using Vantrel.Content.Build;
using Vantrel.Platform;

namespace Vantrel.Program;

/// <summary>The text sources, when the program runs from where it is made.</summary>
static class WorldSources
{
    /// <summary>The nearest folder "world" above the program; none in an installed copy.</summary>
    public static string? Folder
    {
        get
        {
            for (var at = new DirectoryInfo(AppContext.BaseDirectory); at is not null; at = at.Parent)
                if (File.Exists(Path.Combine(at.FullName, "world", "palette.txt")))
                    return Path.Combine(at.FullName, "world");
            return null;
        }
    }

    /// <summary>
    /// Builds what has changed in a process of its own, which takes its memory with it. False with mistakes, which are
    /// told.
    /// </summary>
    public static bool Build()
    {
        if (Folder is not { } folder || new ContentBuilder(folder, Folders.Data).IsCurrent) return true;
        var program = Environment.ProcessPath!;
        var isHosted = Path.GetFileNameWithoutExtension(program) == "dotnet";
        using var builder = Process.Start(program,
            isHosted ? [typeof(WorldSources).Assembly.Location, "--build"] : (string[])["--build"]);
        builder.WaitForExit();
        return builder.ExitCode == 0;
    }

    public static bool BuildHere()
    {
        if (Folder is not { } folder) return true;
        var builder = new ContentBuilder(folder, Folders.Data) { CacheFolder = ContentBuilder.CacheBeside(folder) };
        var told = 0;
        builder.Progressed += (done, count) =>
        {
            // In quarters: a line for each archive would bury the mistakes.
            if (done * 4 / count > told) Log.Info($"  {(told = done * 4 / count) * 25} %");
        };
        builder.Waiting += static () => Log.Info("Another start is building the world. Waiting for it …");
        Log.Info("Building the world …");
        if (builder.Run()) return true;
        foreach (var mistake in builder.Mistakes) Log.Error(mistake.Message);
        return false;
    }
}
