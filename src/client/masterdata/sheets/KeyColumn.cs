namespace Ovrane.BinarySheet;

/// <summary>Compares two key cells of the same column, each given by its offset in the body.</summary>
static class KeyColumn
{
    public delegate int BothCmpareFunc(ReadOnlySpan<byte> body, int cell, int next);

    /// <summary>Null for a type that cannot be a key.</summary>
    public static BothCmpareFunc? ComparerOf(DataType type) => type switch
    {
        DataType.Int8 => Numbers<sbyte>,
        DataType.Int16 => Numbers<short>,
        DataType.Int24 => (body, cell, next) => Cells.Int24(body[cell..]).CompareTo(Cells.Int24(body[next..])),
        DataType.Int32 => Numbers<int>,
        DataType.Int64 => Numbers<long>,
        DataType.UInt8 => Numbers<byte>,
        DataType.UInt16 => Numbers<ushort>,
        DataType.UInt24 => (body, cell, next) => Cells.UInt24(body[cell..]).CompareTo(Cells.UInt24(body[next..])),
        DataType.UInt32 => Numbers<uint>,
        DataType.UInt64 => Numbers<ulong>,
        DataType.String => (body, cell, next) => Cells.Text(body, cell).SequenceCompareTo(Cells.Text(body, next)),
        _ => null,
    };

    static int Numbers<TNumber>(ReadOnlySpan<byte> body, int cell, int next)
        where TNumber : unmanaged, IComparable<TNumber> =>
        MemoryMarshal.Read<TNumber>(body[cell..]).CompareTo(MemoryMarshal.Read<TNumber>(body[next..]));
}
