using System.Text;

namespace Vantrel.Platform;

/// <summary>Files that are never seen half-written, whenever the program or the machine stops.</summary>
public static class WholeFile
{
    const string Agreement = "agreed";

    /// <summary>What is added to a file's name while it is being written, and where its former state lies.</summary>
    public const string Draft = ".new", Former = ".before";

    /// <exception cref="IOException">The former file is still there.</exception>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        WriteDraft(path, bytes);
        File.Move(path + Draft, path, overwrite: true);
    }

    /// <summary>
    /// Files of one folder that belong together: all are replaced or none, once <see cref="Finish"/> was called after
    /// a crash. What they replace stays beside them.
    /// </summary>
    /// <inheritdoc cref="Write(string, ReadOnlySpan{byte})"/>
    public static void Write(string folder, IReadOnlyCollection<(string Name, byte[] Bytes)> files)
    {
        var agreement = Path.Combine(folder, Agreement);
        File.Delete(agreement);
        foreach (var (name, bytes) in files) WriteDraft(Path.Combine(folder, name), bytes);
        var names = string.Join('\n', files.Select(static file => file.Name));
        if (files.Count > 1) Write(agreement, Encoding.UTF8.GetBytes(names));
        Replace(folder, [.. files.Select(static file => file.Name)]);
        File.Delete(agreement);
    }

    /// <summary>Replaces what a program that was stopped had written, but not replaced yet.</summary>
    public static void Finish(string folder)
    {
        var agreement = Path.Combine(folder, Agreement);
        if (!File.Exists(agreement)) return;
        try
        {
            Replace(folder, File.ReadAllLines(agreement));
            File.Delete(agreement);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"Files of {folder} stay as they were: {fault.Message}");
        }
    }

    /// <summary>When one can't be replaced, the others come back.</summary>
    static void Replace(string folder, string[] names)
    {
        try
        {
            foreach (var path in names.Select(name => Path.Combine(folder, name)))
            {
                if (!File.Exists(path + Draft)) continue;
                if (File.Exists(path)) File.Move(path, path + Former, overwrite: true);
                File.Move(path + Draft, path);
            }
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            File.Delete(Path.Combine(folder, Agreement));
            foreach (var name in names) TakeBack(Path.Combine(folder, name));
            throw;
        }
    }

    static void TakeBack(string path)
    {
        var isReplaced = !File.Exists(path + Draft);
        var hasFormer = File.Exists(path + Former);
        if (hasFormer && (isReplaced || !File.Exists(path))) File.Move(path + Former, path, overwrite: true);
        else if (isReplaced) File.Delete(path);
        File.Delete(path + Draft);
    }

    static void WriteDraft(string path, ReadOnlySpan<byte> bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = File.Create(path + Draft);
        file.Write(bytes);
        file.Flush(flushToDisk: true);
    }

    /// <summary>False on a disk that is full or read-only.</summary>
    public static bool CanWriteIn(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
            using var probe = File.Create(Path.Combine(folder, Path.GetRandomFileName()), 0, FileOptions.DeleteOnClose);
            probe.Write(new byte[64 * 1024]);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
