namespace Tessary.Resources;

/// <summary>How far a download is, in bytes.</summary>
public readonly record struct DownloadStatus(ulong TotalSize, ulong DownloadedSize, int NumberOfFiles,
    int CurrentFileIndex,
    ulong CurrentFileSize, ulong CurrentFileDownloadedSize);
