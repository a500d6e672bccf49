namespace Vantrel.Program;

/// <summary>
/// What publishing has put into a copy, by size and name. Needs none of the game's libraries, since any may be missing.
/// </summary>
static class PublishedFiles
{
    /// <summary>Its last line tells that it isn't cut off itself.</summary>
    const string List = "files.txt", End = "end";

    /// <summary>Copies have no program that builds the world, since theirs is built.</summary>
    public static bool IsCopy =>
        !File.Exists(Path.Combine(AppContext.BaseDirectory, "Vantrel.Content.runtimeconfig.json"));

    /// <summary>The lines of files that are missing or cut off.</summary>
    public static string[] FindLacking(string folder)
    {
        try
        {
            return File.ReadAllLines(Path.Combine(folder, List)) is [.. var files, End]
                ? Array.FindAll(files, file => !IsWhole(folder, file))
                : [List];
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return [List];
        }
    }

    static bool IsWhole(string folder, string line) =>
        line.Split(' ', 2) is [var size, var name]
            && new FileInfo(Path.Combine(folder, name)) is { Exists: true } file
            && (file.Length.ToString() == size || HasOtherLineEnds(file, size));

    /// <summary>Some programs change them in texts that they copy.</summary>
    static bool HasOtherLineEnds(FileInfo file, string size) =>
        Array.FindAll(File.ReadAllBytes(file.FullName), static letter => letter != '\r').Length.ToString() == size;
}
