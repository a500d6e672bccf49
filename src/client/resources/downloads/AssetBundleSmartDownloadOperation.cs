/*
 * Works through a list of parts by repeated calls to Update, with one downloader at a time. Update
 * creates it for the part at currentIndex, sends it from Standby and, on success, lets Finish mark
 * the file as present and drop the downloader, so that the next call begins the next part. After
 * an error the downloader stays, and Update keeps returning true without sending, until
 * ResetErrorAndRetry.
 */
namespace Tessary.Resources;

/// <summary>
/// Fetches archive files one after the other. A failure stops it until <see cref="ResetErrorAndRetry"/>; what has come
/// is kept.
/// </summary>
/// <param name="threadPool">Unpacks beside the frame; without one, the frame waits.</param>
public sealed class AssetBundleSmartDownloadOperation(
    List<AssetBundleSmartDownloadOperation.Part> parts, SimpleThreadPool? threadPool, int timeout,
    IReadOnlyDictionary<string, string>? requestHeaders, uint useStreamBufferThreshold, int streamBufferSize,
    bool forceNoCompressed, int connectingTimeout) : AssetBundleLoadOperation
{
    public readonly record struct Part(string Name, string Uri, AssetBundleVirtualFileDetail File)
    {
        /// <summary>
        /// Needs a detail whose FileInfo is set; a stray file's detail has none and would throw
        /// here.
        /// </summary>
        public uint FileSize => File.FileInfo!.Size;
    }

    /// <summary>
    /// Parts before this index are finished; it equals parts.Count once all are.
    /// </summary>
    int currentIndex;
    byte[]? buffer;
    AssetBundleSmartDownloader? downloader;
    /// <summary>
    /// Update meets the Error state on each call, so this limits the warning to one per attempt;
    /// Send clears it.
    /// </summary>
    bool isErrorTold;

    public IReadOnlyList<Part> Parts => parts;

    public override bool IsDone => currentIndex >= parts.Count;

    /// <summary>
    /// Counted in bytes; when the sizes add up to 0, finished files are counted instead, so 1 of 4
    /// gives 0.25.
    /// </summary>
    public override float Progress
    {
        get
        {
            if (parts.Count == 0) return 1;
            var status = GetDownloadStatus();
            return status.TotalSize > 0
                ? (float)((double)status.DownloadedSize / status.TotalSize)
                : (float)currentIndex / parts.Count;
        }
    }

    /// <summary>Empty while all goes well.</summary>
    public string Error => !HasFailed ? "" : downloader!.Error.Length > 0 ? downloader.Error : "Download Error";

    /// <summary>The failure was a transfer that stood still.</summary>
    public bool IsTimeout => downloader is { IsTimeout: true };

    /// <summary>What came can't be written: the disk is full or read-only.</summary>
    public bool IsDiskFault => downloader is { IsDiskFault: true };

    /// <summary>The token or the version is out of date: asking again won't help.</summary>
    public bool IsRefused => downloader is { IsRefused: true };

    bool HasFailed => downloader is { StateValue: AssetBundleSmartDownloader.State.Error };

    public DownloadStatus GetDownloadStatus()
    {
        var total = 0ul;
        var downloaded = 0ul;
        for (var i = 0; i < parts.Count; i++)
        {
            total += parts[i].FileSize;
            if (i < currentIndex) downloaded += parts[i].FileSize;
        }
        if (parts.Count == 0) return default;
        ulong size = parts[Math.Min(currentIndex, parts.Count - 1)].FileSize;
        // With sizes 100 and 300 and the second file half done, share is 150 and the downloaded
        // sum 100 + 150 = 250 of 400. Once done, the last file is already in the sum, so share
        // isn't added again.
        var share = IsDone ? size : (ulong)(size * (double)(downloader?.Progress ?? 0));
        return new DownloadStatus(total, IsDone ? downloaded : downloaded + share, parts.Count, currentIndex, size,
            share);
    }

    public override bool Update()
    {
        if (disposed || IsDone) return false;
        downloader ??= CreateDownloader(parts[currentIndex]);
        downloader.UpdateState();
        switch (downloader.StateValue)
        {
            case AssetBundleSmartDownloader.State.Standby:
                Send();
                break;
            case AssetBundleSmartDownloader.State.Error when !isErrorTold:
                isErrorTold = true;
                Log.Warn($"The archive {parts[currentIndex].Name} can't be fetched: {Error}");
                break;
            case AssetBundleSmartDownloader.State.Succeed:
                // The index moves on before Finish runs, so the return below gives false in the
                // same call that completes the last part.
                Finish(parts[currentIndex++].File);
                break;
        }
        return !IsDone;
    }

    /// <summary>Fetches the failed file again from its start.</summary>
    public void ResetErrorAndRetry()
    {
        if (!HasFailed) return;
        downloader!.ResetError();
        Send();
    }

    public override void Dispose()
    {
        if (disposed) return;
        base.Dispose();
        downloader?.Dispose();
        downloader = null;
        // Finished parts had their flag cleared in Finish; the others must lose it here, since the
        // storage opens no archive still marked as downloading.
        for (var i = currentIndex; i < parts.Count; i++) parts[i].File.IsDownloading = false;
    }

    AssetBundleSmartDownloader CreateDownloader(Part part)
    {
        var info = part.File.FileInfo!;
        if (buffer == null && streamBufferSize > 0 && part.FileSize >= useStreamBufferThreshold)
            buffer = new byte[streamBufferSize];
        return new AssetBundleSmartDownloader(part.Uri, part.File.FullPath, info,
            info.Compression != 0 && !forceNoCompressed, threadPool,
            part.Uri.Contains("file://") ? null : buffer);
    }

    void Send()
    {
        isErrorTold = false;
        downloader!.Send(timeout, requestHeaders, connectingTimeout);
    }

    void Finish(AssetBundleVirtualFileDetail file)
    {
        file.IsDownloading = false;
        file.IsExists = true;
        downloader!.Dispose();
        downloader = null;
    }
}

/// <summary>How far a download is, in bytes.</summary>
public readonly record struct DownloadStatus(
    ulong TotalSize, ulong DownloadedSize, int NumberOfFiles,
    int CurrentFileIndex, ulong CurrentFileSize, ulong CurrentFileDownloadedSize);
