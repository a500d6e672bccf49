namespace Ovrane.BinarySheet;

/// <summary>Reads the cells that .NET has no type for. All of them fail at the end of the body.</summary>
static class Cells
{
    public static int Int24(ReadOnlySpan<byte> cell) => (sbyte)cell[2] << 16 | cell[1] << 8 | cell[0];

    public static uint UInt24(ReadOnlySpan<byte> cell) => (uint)(cell[2] << 16 | cell[1] << 8 | cell[0]);

    /// <summary>The text that the string cell at an offset points to, without the 0 that ends it.</summary>
    public static ReadOnlySpan<byte> Text(ReadOnlySpan<byte> body, int cell) =>
        TextAt(body, MemoryMarshal.Read<uint>(body[cell..]));

    public static ReadOnlySpan<byte> TextAt(ReadOnlySpan<byte> body, uint offset)
    {
        if (offset < body.Length)
        {
            var text = body[(int)offset..];
            var length = text.IndexOf((byte)0);
            if (length >= 0) return text[..length];
        }
        throw new ArgumentOutOfRangeException(nameof(offset), offset, "The sheet has no text there.");
    }
}
