namespace Ovrane.BinarySheet;

/// <summary>
/// The blocks of a sheet file, all little-endian. The header comes first, the body follows it, and every
/// offset counts from the first byte of the body.
/// </summary>
public static class SheetFormat
{
    /// <summary>"tsry"</summary>
    public const uint Magic = 0x79727374;

    /// <summary>The part of a string or array cell that is an offset; an array cell has its count above it.</summary>
    public const uint OffsetMask = 0xFFFFFF;

    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    public struct Header
    {
        public uint magic;
        public uint version;
        /// <summary>Where the body begins in the file.</summary>
        public uint size;
        public uint pad;
    }

    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    public struct Body
    {
        public uint sheetOffset;
        /// <summary>From one row to the next; the row's checksum is the last four of them.</summary>
        public uint columnBytes;
        public uint numRows;
        public uint numColumns;
        public uint columnInfoOffset;
        public uint sheetNameOffset;
        /// <summary>Negative for a sheet without a key.</summary>
        public int primaryKeyIndex;
        public uint pad;
    }

    [StructLayout(LayoutKind.Sequential, Pack = 1)]
    public struct ColumnInfo
    {
        /// <summary>A <see cref="DataType"/>.</summary>
        public byte dataType;
        public byte pad;
        public ushort columnOffset;
        public uint nameOffset;
    }
}
