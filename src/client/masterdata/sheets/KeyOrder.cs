namespace Ovrane.BinarySheet;

/// <summary>Tells where a key stands against the key cell at an offset of the body.</summary>
interface IKeyOrder
{
    /// <summary>Below 0 when the key comes before the cell, above 0 when it comes after it.</summary>
    int CompareTo(ReadOnlySpan<byte> body, int cell);
}

readonly struct NumberOrder<TNumber>(TNumber key) : IKeyOrder where TNumber : unmanaged, IComparable<TNumber>
{
    public int CompareTo(ReadOnlySpan<byte> body, int cell) =>
        key.CompareTo(MemoryMarshal.Read<TNumber>(body[cell..]));
}

readonly struct Int24Order(int key) : IKeyOrder
{
    public int CompareTo(ReadOnlySpan<byte> body, int cell) => key.CompareTo(Cells.Int24(body[cell..]));
}

readonly struct UInt24Order(uint key) : IKeyOrder
{
    public int CompareTo(ReadOnlySpan<byte> body, int cell) => key.CompareTo(Cells.UInt24(body[cell..]));
}

readonly ref struct TextOrder(ReadOnlySpan<byte> utf8Key) : IKeyOrder
{
    readonly ReadOnlySpan<byte> key = utf8Key;

    public int CompareTo(ReadOnlySpan<byte> body, int cell) => key.SequenceCompareTo(Cells.Text(body, cell));
}
