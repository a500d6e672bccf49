namespace Vantrel.Assets;

/// <summary>Bytes that stay in their file and are read bit by bit, from any thread.</summary>
sealed class StoredBytes(Stream file, long start, int length)
{
    public StoredBytes(byte[] bytes) : this(new MemoryStream(bytes), 0, bytes.Length) { }

    public int Length => length;

    public StoredBytes From(int offset) => new(file, start + offset, length - offset);

    /// <summary>What lies behind the end, or can't be read any more, is zero.</summary>
    public void Read(int offset, Span<byte> target)
    {
        var wanted = target[..Math.Clamp(length - offset, 0, target.Length)];
        var count = 0;
        try
        {
            lock (file)
            {
                file.Position = start + offset;
                count = file.ReadAtLeast(wanted, wanted.Length, throwOnEndOfStream: false);
            }
        }
        catch (IOException fault)
        {
            Log.Once($"A file can't be read any more: {fault.Message}");
        }
        target[count..].Clear();
    }
}
