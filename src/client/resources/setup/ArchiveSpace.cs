using Vantrel.Platform;

namespace Tessary.Resources;

/// <summary>What the archives take on the disk, in bytes.</summary>
/// <param name="FreeSpace">Negative when the disk doesn't tell.</param>
/// <param name="TotalRequireSize">Of all archives.</param>
/// <param name="RequireSize">Of the missing ones, and of the largest packed one while it is unpacked.</param>
/// <param name="DownloadSize">What is still to come.</param>
public readonly record struct ArchiveSpace(long FreeSpace, long TotalRequireSize, long RequireSize, long DownloadSize)
{
    /// <summary>Files take whole sectors.</summary>
    const long SectorSize = 16384;

    public bool HasEnoughSpace => FreeSpace < 0 || RequireSize < FreeSpace;

    /// <summary>Archives that the server doesn't offer take none.</summary>
    public static ArchiveSpace Of(AssetBundleVirtualStorage storage)
    {
        var total = 0L;
        var required = 0L;
        var download = 0L;
        var largestPacked = 0L;
        foreach (var name in storage.GetAllAssetBundleNames(includeVariant: true) ?? [])
        {
            if (storage.GetFileDetail(name) is not { FileInfo: { } info } detail) continue;
            var aligned = (info.Size + SectorSize - 1) / SectorSize * SectorSize;
            total += aligned;
            if (detail.IsExists) continue;
            download += info.Size;
            required += aligned;
            if (info.Compression != 0) largestPacked = Math.Max(largestPacked, aligned);
        }
        return new ArchiveSpace(GetFreeSpace(storage.LocalRootDir), total, required + largestPacked, download);
    }

    static long GetFreeSpace(string folder)
    {
        try
        {
            return SystemFacts.GetFreeSpace(folder);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            return -1;
        }
    }
}
