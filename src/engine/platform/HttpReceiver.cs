namespace Vantrel.Platform;

/// <summary>
/// Takes the content of a reply. The calls come beside the frame, one after the other, and none after the request is
/// over.
/// </summary>
public abstract class HttpReceiver
{
    /// <param name="buffer">Where the chunks land; its size is the most that one can have.</param>
    protected HttpReceiver(byte[]? buffer = null) => Buffer = buffer;

    internal byte[]? Buffer { get; }

    /// <summary>Before the first chunk. The length is −1 while the server keeps it to itself.</summary>
    protected internal virtual void OnStart(int status, long length) { }

    /// <summary>False refuses the rest: the request fails.</summary>
    protected internal abstract bool OnChunk(ReadOnlySpan<byte> chunk);

    /// <summary>All content has come.</summary>
    protected internal virtual void OnEnd() { }

    /// <summary>The request was aborted or its connection broke: what has come is worth nothing.</summary>
    protected internal virtual void OnFail() { }
}
