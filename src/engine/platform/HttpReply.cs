namespace Vantrel.Platform;

/// <summary>A server's answer, its content still on the way.</summary>
/// <param name="length">In bytes; none while the server keeps it to itself.</param>
public sealed class HttpReply(int status, Stream content, long? length = null) : IDisposable
{
    public int Status { get; } = status;
    public Stream Content { get; } = content;
    public long? Length { get; } = length;

    public void Dispose() => Content.Dispose();
}
