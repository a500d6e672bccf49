namespace Tessary.Resources;

/// <summary>Where the player sees how far a download is.</summary>
public interface IDownloadProgress
{
    void ShowProgress(bool active);

    /// <param name="rate">0 to 1.</param>
    /// <param name="downloadedSize">In bytes.</param>
    void SetProgress(float rate, ulong downloadedSize, ulong totalSize);
}
