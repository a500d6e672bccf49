namespace Vantrel.Platform;

/// <summary>Files that are never seen half-written, whenever the program or the machine stops.</summary>
public static class WholeFile
{
    const string Draft = ".new";

    /// <exception cref="IOException">The former file is still there.</exception>
    public static void Write(string path, ReadOnlySpan<byte> bytes)
    {
        WriteDraft(path, bytes);
        File.Move(path + Draft, path, overwrite: true);
    }

    /// <summary>Files that belong together: none is replaced before the disk has taken all.</summary>
    /// <inheritdoc cref="Write(string, ReadOnlySpan{byte})"/>
    public static void Write(IReadOnlyCollection<(string Path, byte[] Bytes)> files)
    {
        foreach (var (path, bytes) in files) WriteDraft(path, bytes);
        foreach (var (path, _) in files) File.Move(path + Draft, path, overwrite: true);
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
