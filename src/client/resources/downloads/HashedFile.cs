using System.Security.Cryptography;

namespace Tessary.Resources;

/// <summary>A new file, measured while it is written.</summary>
/// <param name="expected">What it has to be in the end.</param>
sealed class HashedFile(string path, AssetBundleFileInfo expected) : IDisposable
{
    // Without a buffer, nothing is left to be written when the disk is full and the file is to go.
    readonly FileStream file = File.Create(path, bufferSize: 0);
    readonly IncrementalHash md5 = IncrementalHash.CreateHash(HashAlgorithmName.MD5);

    /// <exception cref="InvalidDataException">The file grows longer than it may.</exception>
    public void Write(ReadOnlySpan<byte> bytes)
    {
        file.Write(bytes);
        md5.AppendData(bytes);
        if (expected.Size != 0 && file.Length > expected.Size)
            throw new InvalidDataException($"more than {expected.Size} bytes came");
    }

    /// <summary>All of it is on the disk afterwards.</summary>
    /// <exception cref="InvalidDataException">It isn't the file that was expected.</exception>
    public void Complete()
    {
        file.Flush(flushToDisk: true);
        if (expected.Size != 0 && file.Length != expected.Size)
            throw new InvalidDataException($"{file.Length} bytes came, not {expected.Size}");
        if (expected.HasHash
            && !Convert.ToHexString(md5.GetCurrentHash()).Equals(expected.Hash, StringComparison.OrdinalIgnoreCase))
            throw new InvalidDataException("the hash is wrong");
    }

    public void Dispose()
    {
        file.Dispose();
        md5.Dispose();
    }
}
