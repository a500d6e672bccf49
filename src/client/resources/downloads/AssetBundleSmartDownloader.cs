using Vantrel.Platform;

namespace Tessary.Resources;

/// <summary>
/// Brings one archive file into the cache. It gets its own name there only when all of it has come and is what the list
/// tells; until then it is a stray file, which the next clean-up deletes.
/// </summary>
public sealed class AssetBundleSmartDownloader : IDisposable
{
    public enum State
    {
        Standby = 0,
        Downloading = 1,
        Error = 2,
        Decoding = 3,
        Succeed = 4,
    }

    const int RequestTimeout = 408, TooManyRequests = 429;

    readonly string uri, fullPath, downloadFullPath, unpackedFullPath;
    readonly AssetBundleFileInfo info;
    readonly SimpleThreadPool? threadPool;
    readonly byte[]? buffer;
    readonly bool isPacked;
    HttpRequest? request;
    volatile State state;
    int connectingTimeout;
    TransferSilence silence;
    float oldProgress;

    /// <param name="threadPool">Unpacks beside the frame; without one, the frame waits.</param>
    /// <param name="buffer">For the transfer; none uses a common size.</param>
    public AssetBundleSmartDownloader(string uri, string fullPath, AssetBundleFileInfo info, bool isPacked,
        SimpleThreadPool? threadPool, byte[]? buffer)
    {
        this.uri = uri;
        this.fullPath = fullPath;
        this.info = info;
        this.isPacked = isPacked;
        this.threadPool = threadPool;
        this.buffer = buffer;
        var folder = Path.GetDirectoryName(fullPath)!;
        downloadFullPath = Path.Combine(folder, Path.GetRandomFileName());
        unpackedFullPath = isPacked ? Path.Combine(folder, Path.GetRandomFileName()) : downloadFullPath;
    }

    public State StateValue => state;

    /// <summary>Why it stands; empty while it doesn't.</summary>
    public string Error { get; private set; } = "";

    /// <summary>No byte came for too long.</summary>
    public bool IsTimeout { get; private set; }

    /// <summary>The disk doesn't take it.</summary>
    public bool IsDiskFault { get; private set; }

    /// <summary>The server has answered that it won't send the file.</summary>
    public bool IsRefused { get; private set; }

    /// <summary>Just short of 1 until the file is in its place.</summary>
    public float Progress
    {
        get
        {
            if (state == State.Succeed) return 1;
            if (request != null) oldProgress = request.Progress;
            return Math.Min(oldProgress, 0.99999f);
        }
    }

    /// <param name="timeout">Seconds for all of it; 0 sets no limit.</param>
    /// <param name="connectingTimeout">Seconds without a byte.</param>
    public void Send(int timeout, IReadOnlyDictionary<string, string>? headers, int connectingTimeout)
    {
        this.connectingTimeout = connectingTimeout;
        Error = "";
        silence = default;
        IsTimeout = IsRefused = IsDiskFault = false;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(fullPath)!);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            IsDiskFault = true;
            Fail(fault.Message);
            return;
        }
        SendInternal(timeout, headers);
        state = State.Downloading;
    }

    public void UpdateState()
    {
        if (state != State.Downloading || !UpdateStateInternal()) return;
        request = null;
        oldProgress = 1;
        if (!isPacked || threadPool == null)
        {
            Store();
            return;
        }
        state = State.Decoding;
        threadPool.AddTask(static downloader => ((AssetBundleSmartDownloader)downloader!).Store(), this);
    }

    /// <summary>Ready to be sent again from the start.</summary>
    public void ResetError()
    {
        CancelDownloading();
        state = State.Standby;
    }

    public void Dispose() => CancelDownloading();

    void SendInternal(int timeout, IReadOnlyDictionary<string, string>? headers)
    {
        HttpReceiver receiver = isPacked
            ? new HttpFile(downloadFullPath)
            : new StreamDownloadHandler(downloadFullPath, info, buffer);
        request = new HttpRequest(uri) { Timeout = timeout, Receiver = receiver };
        if (headers != null)
            foreach (var (name, value) in headers) request.Headers[name] = value;
        request.Send();
    }

    /// <summary>True once all of the file has come.</summary>
    bool UpdateStateInternal()
    {
        if (!request!.IsDone)
        {
            IsTimeout = silence.IsLongerThan(connectingTimeout, request.ReceivedBytes);
            if (IsTimeout) Fail("the transfer stands still");
            return false;
        }
        if (request.Error.Length == 0) return true;
        IsDiskFault = request.IsDiskError;
        IsRefused = request.Status is >= 400 and < 500 and not (RequestTimeout or TooManyRequests);
        Fail(request.Error);
        return false;
    }

    /// <summary>Runs on the worker for packed files, when there is one.</summary>
    void Store()
    {
        try
        {
            if (isPacked) LzmaDecode();
            File.Move(unpackedFullPath, fullPath, overwrite: true);
            state = State.Succeed;
        }
        catch (Exception fault)
        {
            IsDiskFault = fault is UnauthorizedAccessException or IOException and not EndOfStreamException;
            Fail(fault.Message);
        }
    }

    void LzmaDecode()
    {
        using var unpacked = new HashedFile(unpackedFullPath, info);
        LzmaFile.Decode(downloadFullPath, unpacked);
        unpacked.Complete();
        File.Delete(downloadFullPath);
    }

    void Fail(string reason)
    {
        Error = reason;
        CancelDownloading();
        state = State.Error;
    }

    void CancelDownloading()
    {
        request?.Dispose();
        request = null;
        DeleteDownloadingFile(downloadFullPath);
        DeleteDownloadingFile(unpackedFullPath);
    }

    static void DeleteDownloadingFile(string path)
    {
        try
        {
            File.Delete(path);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // It stays a stray file.
        }
    }
}
