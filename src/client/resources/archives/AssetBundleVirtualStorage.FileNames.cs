using Vantrel.Assets;

namespace Tessary.Resources;

/// <summary>
/// A cached file's name says what it is: hash, size, cipher mode, compression and archive, joined by dots. The folder
/// alone is enough to know the cache again.
/// </summary>
public sealed partial class AssetBundleVirtualStorage
{
    /// <summary>Gives the archive's name; none when the path isn't one of a cached file.</summary>
    public static string? CreateFileInfo(string fullPath, string? detail, string? cipherSalt, string? cipherIV,
        out AssetBundleFileInfo? fileInfo)
    {
        fileInfo = null;
        var folder = Path.GetFileName(Path.GetDirectoryName(fullPath));
        var parts = Path.GetFileName(fullPath).Split('.', 5);
        if (string.IsNullOrEmpty(folder) || parts.Length < 5
            || !Parse(parts[1], out var size) || !Parse(parts[2], out var cipherMode)
            || !Parse(parts[3], out var compression))
            return null;
        fileInfo = new AssetBundleFileInfo(AssetBundleFileInfo.State.StoreLocalStorage, folder, 0, parts[0], size,
            detail, cipherMode, cipherSalt, cipherIV, compression);
        return parts[4];
    }

    public static string MakeFilename(string name, AssetBundleFileInfo info) =>
        $"{info.Hash}.{info.Size}.{info.CipherMode}.{info.Compression}.{name}";

    public string MakeLocalStorageFullPath(string name, AssetBundleFileInfo info) =>
        Path.Combine(LocalRootDir, info.Directory, MakeFilename(name, info));

    /// <summary>Whether the file begins like an archive.</summary>
    public static bool IsAssetBundleFile(string fullPath)
    {
        try
        {
            using var file = File.OpenRead(fullPath);
            Span<byte> start = stackalloc byte[ArchiveReader.Signature.Length];
            return file.ReadAtLeast(start, start.Length, throwOnEndOfStream: false) == start.Length
                && start.SequenceEqual(ArchiveReader.Signature);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>Servers send these texts: none may lead out of the cache's folder.</summary>
    static bool IsPlainName(string name, AssetBundleFileInfo info) =>
        IsSegment(MakeFilename(name, info)) && IsSegment(info.Directory) && info.Directory is not ("." or "..");

    static bool IsSegment(string text) => text.AsSpan().IndexOfAny("/\\:\0") < 0;

    static bool Parse(string text, out uint number) =>
        uint.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out number);
}
