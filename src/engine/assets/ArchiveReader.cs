using System.Runtime.CompilerServices;
using System.Text;

namespace Vantrel.Assets;

/// <summary>The directory of an archive file, and its bytes on demand from any thread.</summary>
public sealed class ArchiveReader : IDisposable
{
    internal const int Version = 1;
    const int HeaderLength = 28, BlockLength = 1 << 16;

    /// <summary>Files from which something is read bit by bit: they outlive their readers.</summary>
    static readonly ConditionalWeakTable<Stream, ArchiveReader> shared = [];

    readonly Stream source;
    readonly long dataStart;

    ArchiveReader(Stream source)
    {
        this.source = source;
        source.Position = 0;
        using var reader = new BinaryReader(source, Encoding.UTF8, leaveOpen: true);
        if (!reader.ReadBytes(Signature.Length).AsSpan().SequenceEqual(Signature))
            throw new InvalidDataException("not an archive");
        if (source.Length < HeaderLength) throw new InvalidDataException("the file is cut off");
        var version = reader.ReadInt32();
        if (version != Version) throw new InvalidDataException($"archive version {version}, not {Version}");
        var directoryLength = reader.ReadInt32();
        var checksum = reader.ReadUInt32();
        var dataLength = reader.ReadInt64();
        dataStart = HeaderLength + directoryLength;
        if (directoryLength < 0 || dataLength < 0 || source.Length - dataStart != dataLength)
            throw new InvalidDataException("the file is cut off");
        var directory = reader.ReadBytes(directoryLength);
        if (Checksum.Of(directory) != checksum) throw new InvalidDataException("the directory is damaged");
        try
        {
            Entries = ReadDirectory(directory);
        }
        catch (Exception fault) when (fault is IOException or FormatException or ArgumentException)
        {
            throw new InvalidDataException("the directory can't be read", fault);
        }
        if (Entries.Any(entry => entry.Length < 0 || entry.Offset < 0 || entry.Offset > dataLength - entry.Length))
            throw new InvalidDataException("an entry lies outside of the file");
    }

    /// <summary>The first 8 bytes of every archive file.</summary>
    public static ReadOnlySpan<byte> Signature => "VANTREL\0"u8;

    public IReadOnlyList<ArchiveEntry> Entries { get; }

    /// <summary>
    /// An update may delete the file meanwhile: what still plays holds it open. Windows would refuse that.
    /// </summary>
    /// <exception cref="InvalidDataException">This is no archive, or it is cut off or damaged.</exception>
    public static ArchiveReader Open(string path) =>
        Open(new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete));

    /// <summary>Takes the stream over: it is closed with the reader, or at once when it can't be read.</summary>
    /// <exception cref="InvalidDataException">This is no archive, or it is cut off or damaged.</exception>
    public static ArchiveReader Open(Stream source)
    {
        try
        {
            return new ArchiveReader(source);
        }
        catch
        {
            source.Dispose();
            throw;
        }
    }

    /// <summary>Whether there is an archive of which every byte can be read.</summary>
    public static bool IsWhole(string path)
    {
        try
        {
            using var reader = Open(path);
            var block = new byte[BlockLength];
            return reader.Entries.All(entry => reader.IsWhole(entry, block));
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            return false;
        }
    }

    bool IsWhole(ArchiveEntry entry, byte[] block)
    {
        var sum = uint.MaxValue;
        source.Position = dataStart + entry.Offset;
        for (var left = entry.Length; left > 0; left -= block.Length)
        {
            var part = block.AsSpan(0, Math.Min(left, block.Length));
            source.ReadExactly(part);
            sum = Checksum.Of(part, sum);
        }
        return sum == entry.Checksum;
    }

    /// <exception cref="InvalidDataException">The bytes are damaged.</exception>
    /// <exception cref="ObjectDisposedException">The archive was closed.</exception>
    public byte[] Read(ArchiveEntry entry)
    {
        var bytes = new byte[entry.Length];
        lock (source)
        {
            ObjectDisposedException.ThrowIf(IsClosed, this);
            source.Position = dataStart + entry.Offset;
            source.ReadExactly(bytes);
        }
        if (Checksum.Of(bytes) != entry.Checksum) throw new InvalidDataException("the bytes are damaged");
        return bytes;
    }

    /// <summary>For bytes that are read bit by bit, also when the archive is closed.</summary>
    /// <exception cref="ObjectDisposedException">The archive was closed.</exception>
    internal StoredBytes Leave(ArchiveEntry entry)
    {
        lock (source)
        {
            ObjectDisposedException.ThrowIf(IsClosed, this);
            shared.TryAdd(source, this);
        }
        return new StoredBytes(source, dataStart + entry.Offset, entry.Length);
    }

    public bool IsClosed { get; private set; }

    public void Dispose()
    {
        lock (source)
        {
            IsClosed = true;
            // What was left in the file holds it open, until nothing refers to that any more.
            if (!shared.TryGetValue(source, out _)) source.Dispose();
        }
    }

    /// <summary>When nothing plays any more.</summary>
    internal static void CloseShared()
    {
        foreach (var (file, _) in shared) file.Dispose();
        shared.Clear();
    }

    static ArchiveEntry[] ReadDirectory(byte[] directory)
    {
        using var reader = new BinaryReader(new MemoryStream(directory));
        var entries = new ArchiveEntry[ReadCount(reader)];
        for (var i = 0; i < entries.Length; i++)
            entries[i] = new ArchiveEntry(reader.ReadString(), reader.ReadString(), reader.ReadInt64(),
                reader.ReadInt32(), reader.ReadUInt32(), ReadNeeds(reader));
        return entries;
    }

    static ArchiveNeed[] ReadNeeds(BinaryReader reader)
    {
        var count = ReadCount(reader);
        if (count == 0) return [];
        var needs = new ArchiveNeed[count];
        for (var i = 0; i < count; i++) needs[i] = new ArchiveNeed(reader.ReadString(), reader.ReadString());
        return needs;
    }

    /// <summary>A claim: whatever is counted takes a byte at least.</summary>
    static int ReadCount(BinaryReader reader)
    {
        var count = reader.ReadInt32();
        var left = reader.BaseStream.Length - reader.BaseStream.Position;
        return count >= 0 && count <= left ? count : throw new InvalidDataException($"{count} entries");
    }
}
