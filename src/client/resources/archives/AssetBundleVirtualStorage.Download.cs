namespace Tessary.Resources;

public sealed partial class AssetBundleVirtualStorage
{
    /// <summary>Sent with every download; none until one is set.</summary>
    public Dictionary<string, string>? RequestHeaders { get; private set; }

    public void SetRequestHeader(string key, string value) => (RequestHeaders ??= [])[key] = value;

    public int CountDownload() => fileDetails.Values.Count(static detail => detail.IsDownloadRequired);

    /// <summary>What stands before an archive's name in its address.</summary>
    public string GetAssetBundleBaseDownloadingURL(string assetBundleName) =>
        HasVersion && GetFileDetail(assetBundleName) is { FileInfo: { } info }
            ? $"{BaseDownloadingURL1}{info.DirectoryWithVersion}/{BaseDownloadingURL2}"
            : BaseDownloadingURL1 + BaseDownloadingURL2;

    /// <summary>Starts to fetch every file that is wanted and missing; none when there is nothing to fetch.</summary>
    /// <param name="timeout">Seconds for one file; 0 sets no limit.</param>
    /// <param name="useStreamBufferThreshold">From this size on, files come through one buffer of their own.</param>
    /// <param name="connectingTimeout">Seconds without a byte before a transfer counts as stalled.</param>
    public AssetBundleSmartDownloadOperation? SyncDownload(int timeout, uint useStreamBufferThreshold,
        int streamBufferSize, int connectingTimeout)
    {
        var parts = new List<AssetBundleSmartDownloadOperation.Part>();
        foreach (var (name, detail) in fileDetails)
        {
            if (!detail.IsDownloadRequired) continue;
            detail.IsDownloading = true;
            parts.Add(new(name, GetAssetBundleBaseDownloadingURL(name) + name, detail));
        }
        if (parts.Count == 0) return null;
        return Start(new AssetBundleSmartDownloadOperation(parts, threadPool, timeout, RequestHeaders,
            useStreamBufferThreshold, streamBufferSize, options.HasFlag(Option.ForceNoCompressed), connectingTimeout));
    }
}
