namespace Vantrel.Platform;

/// <summary>Keeps the content in memory. A reply without an end is refused.</summary>
public class HttpMemory : HttpReceiver
{
    const int Largest = 64 << 20;

    readonly MemoryStream content = new();

    public byte[] Data { get; private set; } = [];

    protected internal override bool OnChunk(ReadOnlySpan<byte> chunk)
    {
        if (content.Length + chunk.Length > Largest) return false;
        content.Write(chunk);
        return true;
    }

    protected internal override void OnEnd() => Data = content.ToArray();
}
