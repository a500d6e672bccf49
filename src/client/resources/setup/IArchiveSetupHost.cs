namespace Tessary.Resources;

/// <summary>What the set-up of the archives asks of the running application.</summary>
public interface IArchiveSetupHost
{
    /// <summary>Nothing starts before.</summary>
    bool IsInitialized { get; }

    Routine StartRoutine(IEnumerator steps);
    void StopRoutine(Routine? routine);

    /// <summary>Of the download: a bar with numbers.</summary>
    void ShowProgress(bool active);

    /// <param name="rate">0 to 1.</param>
    /// <param name="downloadedSize">In bytes.</param>
    void SetProgress(float rate, ulong downloadedSize, ulong totalSize);
}
