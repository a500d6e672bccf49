using System.Text;

namespace Vantrel.Platform;

/// <summary>Files that are never seen half-written, whenever the program or the machine stops.</summary>
public static class WholeFile
{
    const string Draft = ".new", Agreement = "agreed";

    /// <exception cref="IOException">The former file is still there.</exception>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        WriteDraft(path, bytes);
        File.Move(path + Draft, path, overwrite: true);
    }

    /// <summary>
    /// Files of one folder that belong together: all are replaced or none, once <see cref="Finish"/> was called after
    /// a crash.
    /// </summary>
    /// <inheritdoc cref="Write(string, ReadOnlySpan{byte})"/>
    public static void Write(string folder, IReadOnlyCollection<(string Name, byte[] Bytes)> files)
    {
        var agreement = Path.Combine(folder, Agreement);
        File.Delete(agreement);
        foreach (var (name, bytes) in files) WriteDraft(Path.Combine(folder, name), bytes);
        var names = string.Join('\n', files.Select(static file => file.Name));
        if (files.Count > 1) Write(agreement, Encoding.UTF8.GetBytes(names));
        foreach (var (name, _) in files) Replace(folder, name);
        File.Delete(agreement);
    }

    /// <summary>Replaces what a program that was stopped had written, but not replaced yet.</summary>
    public static void Finish(string folder)
    {
        var agreement = Path.Combine(folder, Agreement);
        if (!File.Exists(agreement)) return;
        foreach (var name in File.ReadAllLines(agreement))
            if (File.Exists(Path.Combine(folder, name + Draft))) Replace(folder, name);
        File.Delete(agreement);
    }

    static void Replace(string folder, string name) =>
        File.Move(Path.Combine(folder, name + Draft), Path.Combine(folder, name), overwrite: true);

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
