/*
 * Reads little-endian numbers one after another from byte 32 on, and texts by way of offsets into
 * a pool. The caller has to read the fields in the order of the file, as each read moves the
 * position by four bytes.
 */
using System.Buffers.Binary;
using System.Text;

namespace Tessary.Resources;

/// <summary>
/// Steps through the rows of a manifest file. Whatever points past its end is an <see cref="InvalidDataException"/>.
/// </summary>
ref struct AssetBundleManifestReader
{
    const int binarySheetOffsetIndex = 16;
    const int rowCountOffsetIndex = 20;
    const int stringPoolOffsetIndex = 24;
    const int FirstRow = 32;

    readonly ReadOnlySpan<byte> file;
    readonly long pool;
    long position = FirstRow;

    public AssetBundleManifestReader(ReadOnlySpan<byte> file)
    {
        this.file = file;
        Count = NumberAt(rowCountOffsetIndex);
        // Widened before adding, since two large offsets could overflow a uint.
        pool = (long)NumberAt(binarySheetOffsetIndex) + NumberAt(stringPoolOffsetIndex);
    }

    public uint Count { get; }

    public void SkipNumber() => position += sizeof(uint);

    public uint ReadNumber()
    {
        var number = NumberAt(position);
        position += sizeof(uint);
        return number;
    }

    /// <summary>None for a text that the file's end cuts off.</summary>
    public string? ReadText()
    {
        // The row holds an offset from the pool's start; the text there ends at a zero byte.
        var text = From(pool + ReadNumber());
        var length = text.IndexOf((byte)0);
        return length < 0 ? null : Encoding.UTF8.GetString(text[..length]);
    }

    readonly uint NumberAt(long offset) =>
        BinaryPrimitives.TryReadUInt32LittleEndian(From(offset), out var number) ? number : throw CutOff();

    /// <summary>
    /// An offset equal to the length gives an empty span, in which NumberAt fails and ReadText
    /// finds no end.
    /// </summary>
    readonly ReadOnlySpan<byte> From(long offset) => offset <= file.Length ? file[(int)offset..] : throw CutOff();

    static InvalidDataException CutOff() => new("the manifest is cut off or damaged");
}
