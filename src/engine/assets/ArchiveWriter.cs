/*
 * Gathers assets in memory through Add, then Write puts out a header, the directory and the bytes,
 * in the order of the Add calls. Offsets count from the first asset's byte, not from the start of
 * the file, so the directory doesn't depend on its own size. Writing empties nothing, so the same
 * content can be written again.
 */
using System.Text;

namespace Vantrel.Assets;

/// <summary>
/// Puts assets into one file: signature, directory, then the bytes. The same assets always give the same file.
/// </summary>
public sealed class ArchiveWriter
{
    readonly List<(ArchiveEntry Entry, byte[] Bytes)> items = [];
    readonly HashSet<(string, string)> names = [];
    long length;

    /// <exception cref="ArgumentException">The archive holds an asset of that name and kind.</exception>
    public void Add(string name, string kind, byte[] bytes, params IReadOnlyList<ArchiveNeed> needs)
    {
        // Names are compared without regard to case, kinds exactly. A refused asset leaves the
        // lists and the length as they were.
        if (!names.Add((name.ToLowerInvariant(), kind)))
            throw new ArgumentException($"Two assets of kind {kind} are named \"{name}\".");
        // The array is kept, not copied, but its checksum is taken now, so it mustn't change
        // before Write. Assets of 10 and 5 bytes get the offsets 0 and 10, and length ends at 15.
        items.Add((new ArchiveEntry(name, kind, length, bytes.Length, Checksum.Of(bytes), needs), bytes));
        length += bytes.Length;
    }

    public void Write(string path)
    {
        using var file = File.Create(path);
        Write(file);
    }

    public void Write(Stream target)
    {
        // Built first, because its length and checksum go in front of it.
        var directory = WriteDirectory();
        using var writer = new BinaryWriter(target, Encoding.UTF8, leaveOpen: true);
        writer.Write(ArchiveReader.Signature);
        writer.Write(ArchiveReader.Version);
        writer.Write(directory.Length);
        writer.Write(Checksum.Of(directory));
        writer.Write(length);
        writer.Write(directory);
        foreach (var (_, bytes) in items) writer.Write(bytes);
    }

    byte[] WriteDirectory()
    {
        var buffer = new MemoryStream();
        using var writer = new BinaryWriter(buffer);
        writer.Write(items.Count);
        foreach (var (entry, _) in items)
        {
            writer.Write(entry.Name);
            writer.Write(entry.Kind);
            writer.Write(entry.Offset);
            writer.Write(entry.Length);
            writer.Write(entry.Checksum);
            writer.Write(entry.Needs.Count);
            foreach (var need in entry.Needs)
            {
                writer.Write(need.Kind);
                writer.Write(need.Name);
            }
        }
        return buffer.ToArray();
    }
}
