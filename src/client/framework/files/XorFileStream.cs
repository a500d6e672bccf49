namespace Ovrane.Experimental;

/// <summary>
/// A file whose bytes are scrambled with a repeating key, counted from the start of the file. Reading removes the
/// scramble; writing passes through unchanged.
/// </summary>
public class XorFileStream : FileStream
{
    byte[] xorCode = [];
    int alignMinusOne;

    /// <param name="key">A power of two of bytes; copied.</param>
    public XorFileStream(byte[] key, string path, FileMode mode, FileAccess access = FileAccess.ReadWrite,
        FileShare share = FileShare.Read, int bufferSize = 4096)
        : base(path, mode, access, share, bufferSize)
        => SetXorCode(key);

    public void SetXorCode(byte[] key)
    {
        ArgumentOutOfRangeException.ThrowIfZero(key.Length);
        xorCode = [.. key];
        alignMinusOne = key.Length - 1;
    }

    // The base class routes spans and asynchronous reads through this one too.
    public override int Read(byte[] buffer, int offset, int count)
    {
        var start = (int)(Position & alignMinusOne);
        var read = base.Read(buffer, offset, count);
        var bytes = buffer.AsSpan(offset, read);
        for (var i = 0; i < bytes.Length; i++)
            bytes[i] ^= xorCode[start + i & alignMinusOne];
        return read;
    }

    public override int ReadByte()
    {
        var start = (int)(Position & alignMinusOne);
        var value = base.ReadByte();
        return value < 0 ? value : value ^ xorCode[start];
    }

    public override void CopyTo(Stream destination, int bufferSize)
    {
        var buffer = new byte[bufferSize];
        for (int read; (read = Read(buffer, 0, buffer.Length)) > 0;)
            destination.Write(buffer, 0, read);
    }
}
