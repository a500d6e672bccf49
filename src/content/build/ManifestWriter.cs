/*
 * Lays out the manifest as a header, the rows of all archives and a pool of texts. Rows refer to
 * texts by their offset from the pool's start, so rows and pool grow side by side and are joined
 * behind the header at the end.
 */
using System.Text;

namespace Vantrel.Content.Build;

/// <summary>The file that tells the game every archive with its hash and the archives that it needs open.</summary>
public static class ManifestWriter
{
    /// <summary>
    /// The header's length: 4 + 12 + 4 + 4 + 4 + 4 bytes. A field added there must change it too.
    /// </summary>
    const int FirstRow = 32;

    public static byte[] Write(IReadOnlyList<BuiltArchive> archives)
    {
        var pool = new MemoryStream();
        var offsets = new Dictionary<string, uint>();
        uint Place(string text)
        {
            // Equal texts share one offset.
            if (offsets.TryGetValue(text, out var known)) return known;
            var offset = offsets[text] = (uint)pool.Length;
            pool.Write(Encoding.UTF8.GetBytes(text));
            pool.WriteByte(0);
            return offset;
        }

        var rows = new MemoryStream();
        using var row = new BinaryWriter(rows);
        foreach (var archive in archives)
        {
            row.Write(0u);
            row.Write(Place(archive.Name));
            row.Write(Place(archive.Hash));
            row.Write((uint)archive.Needs.Count);
            foreach (var need in archive.Needs) row.Write(Place(need));
        }

        var file = new MemoryStream();
        using var header = new BinaryWriter(file);
        header.Write("irvo"u8);
        header.Write(new byte[12]);
        header.Write(FirstRow);
        header.Write(archives.Count);
        header.Write((uint)rows.Length);
        header.Write(0u);
        header.Write(rows.ToArray());
        header.Write(pool.ToArray());
        return file.ToArray();
    }
}
