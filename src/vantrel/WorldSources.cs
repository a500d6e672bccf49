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
        var (program, library) = (Environment.ProcessPath!, typeof(ContentBuilder).Assembly.Location);
        string[] words = ["build", folder, Folders.Data];
        using var builder = Path.GetFileNameWithoutExtension(program) == "dotnet"
            ? Process.Start(program, [library, .. words])
            : Process.Start(Path.ChangeExtension(library, null) + Path.GetExtension(program), words);
        builder.WaitForExit();
        return builder.ExitCode == 0;
    }
}
