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

    /// <summary>Builds what has changed. False with mistakes, which are told.</summary>
    public static bool Build()
    {
        if (Folder is not { } folder) return true;
        var builder = new ContentBuilder(folder, Folders.Data);
        if (builder.IsCurrent) return true;
        Log.Info("Building the world …");
        if (builder.Run()) return true;
        foreach (var mistake in builder.Mistakes) Log.Error(mistake.Message);
        return false;
    }
}
