using System.Text;

namespace Vantrel.Platform;

/// <summary>
/// One exchange with a server, polled or waited for: a GET, or a POST when there is a body. Disposing breaks it off.
/// </summary>
public sealed class HttpRequest(string url, byte[]? body = null) : Operation, IDisposable
{
    readonly Lock gate = new();
    CancellationTokenSource? end;
    long received, length = -1;
    volatile bool isOver;

    public static IHttp Carrier { get; set; } = new SystemHttp();

    public string Url { get; } = url;
    public byte[]? Body { get; } = body;
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Seconds for the whole exchange; 0 sets no limit.</summary>
    public int Timeout { get; init; }

    public HttpReceiver Receiver { get; init; } = new HttpMemory();

    public override bool IsDone => isOver;

    public override float Progress => isOver ? 1 : length > 0 ? (float)ReceivedBytes / length : 0;

    public long ReceivedBytes => Interlocked.Read(ref received);

    /// <summary>The server's; 0 until the end, and when the connection failed.</summary>
    public int Status { get; private set; }

    /// <summary>No whole reply came: no connection, a broken one, time-out or abort.</summary>
    public bool IsNetworkError { get; private set; }

    /// <summary>The reply has come, but couldn't be written.</summary>
    public bool IsDiskError { get; private set; }

    /// <summary>The server refused.</summary>
    public bool IsHttpError => Status >= 400;

    /// <summary>Empty when all went well.</summary>
    public string Error { get; private set; } = "";

    /// <summary>The reply, when it was received in memory.</summary>
    public byte[] Data => isOver && Receiver is HttpMemory memory ? memory.Data : [];

    public string Text => Encoding.UTF8.GetString(Data);

    public HttpRequest Send()
    {
        end = Timeout > 0
            ? new CancellationTokenSource(TimeSpan.FromSeconds(Timeout), Clock.Source)
            : new CancellationTokenSource();
        _ = Exchange(end.Token);
        return this;
    }

    /// <summary>Takes effect at once: the receiver gets no further call.</summary>
    public void Abort()
    {
        Fail("aborted");
        end?.Cancel();
    }

    public void Dispose() => Abort();

    async Task Exchange(CancellationToken aborted)
    {
        try
        {
            using var reply = await Carrier.Send(this, aborted).ConfigureAwait(false);
            await Receive(reply, aborted).ConfigureAwait(false);
        }
        catch (OperationCanceledException)
        {
            Fail("timed out");
        }
        catch (Exception fault)
        {
            Fail(fault.Message);
        }
    }

    async Task Receive(HttpReply reply, CancellationToken aborted)
    {
        length = reply.Length ?? -1;
        if (!Tell(() => Write(() => Receiver.OnStart(reply.Status, length)))) return;
        var buffer = Receiver.Buffer ?? new byte[65536];
        int count;
        while ((count = await reply.Content.ReadAsync(buffer, aborted).ConfigureAwait(false)) > 0)
        {
            Interlocked.Add(ref received, count);
            var isWanted = false;
            if (!Tell(() => Write(() => isWanted = Receiver.OnChunk(buffer.AsSpan(0, count))))) return;
            if (!isWanted) throw new IOException("the receiver refused the content");
        }
        Tell(() =>
        {
            Write(Receiver.OnEnd);
            Status = reply.Status;
            if (IsHttpError) Error = $"HTTP status {Status}";
            isOver = true;
        });
    }

    void Write(Action call)
    {
        try
        {
            call();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            IsDiskError = true;
            throw;
        }
    }

    /// <summary>False when the request is over.</summary>
    bool Tell(Action call)
    {
        lock (gate)
        {
            if (isOver) return false;
            call();
            return true;
        }
    }

    void Fail(string reason) => Tell(() =>
    {
        try
        {
            Receiver.OnFail();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The rest of a broken download stays: {fault.Message}");
        }
        IsNetworkError = true;
        Error = reason;
        isOver = true;
    });
}
