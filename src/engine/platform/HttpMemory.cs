namespace Vantrel.Platform;

/// <summary>Keeps the content in memory.</summary>
public class HttpMemory : HttpReceiver
{
    readonly MemoryStream content = new();

    protected ReadOnlySpan<byte> Content => content.GetBuffer().AsSpan(0, (int)content.Length);

    public byte[] Data { get; private set; } = [];

    protected internal override bool OnChunk(ReadOnlySpan<byte> chunk)
    {
        content.Write(chunk);
        return true;
    }

    protected internal override void OnEnd() => Data = content.ToArray();
}
