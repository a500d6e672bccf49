/*
 * Holds a sheet file's bytes and decodes rows, texts and arrays from them on demand. Open has to
 * run first: it reads the header, then the body block, and checks the bounds that the later int
 * arithmetic relies on. String and array cells reach the getters as a uint, with a body offset in
 * the low 24 bits and, for arrays, a count in the top 8. Find halves the key column, so it depends
 * on the ascending order that DeepValidation tests and Open does not.
 */
using System.Runtime.CompilerServices;
using System.Text;
using Ovrane.Localization;

namespace Ovrane.BinarySheet;

/// <summary>
/// The bytes of one sheet file and everything that does not depend on the row type. Nothing is parsed up
/// front; opening only makes sure that the rows and the key's description lie inside the file.
/// </summary>
public abstract class SheetReader(int rowBytes) : IAccessHelper, IDisposable
{
    SheetFormat.Header header;
    SheetFormat.Body sheet;
    /// <summary>
    /// Filled only when primaryKeyIndex is 0 or more, so Find and DeepValidation test that sign
    /// before using it.
    /// </summary>
    SheetFormat.ColumnInfo keyColumn;
    byte[] binary = [];

    /// <summary>
    /// Open does not look at the magic; a file with another one opens and is told apart here.
    /// </summary>
    public bool IsValid => header.magic == SheetFormat.Magic;
    public string? SheetName => GetString(sheet.sheetNameOffset);
    public int NumOfRows => (int)sheet.numRows;
    public int NumOfColumns => (int)sheet.numColumns;

    /// <summary>Whether a <see cref="Bilingual"/> text reads in the player's language. The server wants both.</summary>
    public bool PicksLanguage { get; set; }

    ReadOnlySpan<byte> Body => binary.AsSpan((int)header.size);

    /// <summary>Keeps the file's bytes without copying them: they must not change any more.</summary>
    /// <exception cref="InvalidDataException">The file is cut off or no sheet.</exception>
    internal void Open(byte[] file)
    {
        if (file.Length < Unsafe.SizeOf<SheetFormat.Header>())
            throw new InvalidDataException($"A sheet file of {file.Length} bytes has no header.");
        header = MemoryMarshal.Read<SheetFormat.Header>(file);
        // The subtraction is done in long and can't wrap: 40 bytes with a header size of 16 leave
        // 24, too few for the 32-byte body block.
        if (header.size > file.Length || file.Length - header.size < Unsafe.SizeOf<SheetFormat.Body>())
            throw new InvalidDataException($"A sheet file of {file.Length} bytes has no body at {header.size}.");

        // Body slices binary at header.size, so both must be set before the next line reads
        // through it.
        binary = file;
        sheet = MemoryMarshal.Read<SheetFormat.Body>(Body);
        if (sheet.numRows != 0 && sheet.columnBytes < rowBytes)
            throw new InvalidDataException($"The sheet has rows of {sheet.columnBytes} bytes, not {rowBytes}.");
        // The ulong keeps the product from wrapping: 65,536 rows of 65,536 bytes would be 0 in 32
        // bits and pass.
        if (sheet.sheetOffset + (ulong)sheet.numRows * sheet.columnBytes > (ulong)Body.Length)
            throw new InvalidDataException($"The sheet ends before the last of its {sheet.numRows} rows.");
        if (sheet.primaryKeyIndex >= 0) keyColumn = ReadColumn(sheet.primaryKeyIndex);
    }

    /// <summary>
    /// The count is the top byte, so at most 255: 0x03000040 is 3 elements at offset 64.
    /// </summary>
    public static int GetArrayLength(uint offset) => (int)(offset >> 24);

    public bool IsSameVersion(uint version) => version == header.version;

    public string? GetString(uint offset)
    {
        offset &= SheetFormat.OffsetMask;
        if (offset == 0) return null;
        var text = Cells.TextAt(Body, offset);
        return Encoding.UTF8.GetString(PicksLanguage ? Bilingual.Pick(text) : text);
    }

    /// <summary>Compares a string cell without making a text of it. An empty cell equals nothing.</summary>
    public bool HasText(uint offset, ReadOnlySpan<byte> utf8Text)
    {
        // Compares the stored bytes whole, whatever PicksLanguage says.
        offset &= SheetFormat.OffsetMask;
        return offset != 0 && Cells.TextAt(Body, offset).SequenceEqual(utf8Text);
    }

    /// <summary>
    /// The result needs room for the whole count, which GetArrayLength gives beforehand; slots past
    /// it stay as they were.
    /// </summary>
    public int GetStringArray(uint offset, string?[] result)
    {
        var cells = ArrayAt(offset, sizeof(uint), out var count);
        for (var k = 0; k < count; k++)
        {
            var cell = MemoryMarshal.Read<uint>(cells[(k * sizeof(uint))..]);
            // A zero cell leaves its slot untouched, so null stands there only if the array came
            // in with it.
            if (cell != 0) result[k] = GetString(cell);
        }
        return count;
    }

    /// <summary>
    /// TElement must be as wide as the stored elements, since its size sets the step between them.
    /// </summary>
    public int GetIntegerArray<TElement>(uint offset, TElement[] result) where TElement : unmanaged
    {
        var width = Unsafe.SizeOf<TElement>();
        var cells = ArrayAt(offset, width, out var count);
        for (var k = 0; k < count; k++)
            result[k] = MemoryMarshal.Read<TElement>(cells[(k * width)..]);
        return count;
    }

    public int GetInt24Array(uint offset, int[] result)
    {
        var cells = ArrayAt(offset, 3, out var count);
        for (var k = 0; k < count; k++)
            result[k] = Cells.Int24(cells[(k * 3)..]);
        return count;
    }

    public int GetUInt24Array(uint offset, uint[] result)
    {
        var cells = ArrayAt(offset, 3, out var count);
        for (var k = 0; k < count; k++)
            result[k] = Cells.UInt24(cells[(k * 3)..]);
        return count;
    }

    /// <summary>
    /// Stops at the first failure. A sheet without a key skips the order test, and a null preCrc
    /// skips the checksums.
    /// </summary>
    public bool DeepValidation(byte[]? preCrc) =>
        IsValid && (sheet.primaryKeyIndex < 0 || KeysAscend()) && (preCrc == null || ChecksumsHold(preCrc));

    /// <summary>Ends every reading, also for those who still hold the accessor.</summary>
    public void Dispose()
    {
        binary = [];
        header = default;
    }

    protected ReadOnlySpan<byte> RowAt(int index)
    {
        // As a uint, -1 becomes 4,294,967,295, so one comparison rejects negative indexes too.
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual((uint)index, sheet.numRows, nameof(index));
        return Body.Slice(CellAt(index, 0), (int)sheet.columnBytes);
    }

    /// <summary>The index of a row with that key, or -1.</summary>
    private protected int Find<TOrder>(TOrder key) where TOrder : IKeyOrder, allows ref struct
    {
        if (sheet.primaryKeyIndex < 0) throw new InvalidOperationException("The sheet has no key to search by.");

        var body = Body;
        var low = 0;
        var high = NumOfRows - 1;
        // With keys 10 to 50 in five rows, 40 is compared with row 2 (30), then found at row 3. An
        // empty sheet starts with high at -1 and falls through. Among repeated keys, whichever row
        // is hit first is returned.
        while (low <= high)
        {
            var middle = (low + high) >>> 1;
            var order = key.CompareTo(body, CellAt(middle, keyColumn.columnOffset));
            if (order == 0) return middle;
            if (order > 0) low = middle + 1;
            else high = middle - 1;
        }
        return -1;
    }

    /// <summary>
    /// For a row below numRows, Open's bounds check keeps the row's start within int.
    /// </summary>
    int CellAt(int row, int offset) => (int)sheet.sheetOffset + row * (int)sheet.columnBytes + offset;

    SheetFormat.ColumnInfo ReadColumn(int index)
    {
        var size = Unsafe.SizeOf<SheetFormat.ColumnInfo>();
        var offset = sheet.columnInfoOffset + (long)index * size;
        if (offset + size > Body.Length)
            throw new InvalidDataException($"The sheet ends before the description of column {index}.");
        return MemoryMarshal.Read<SheetFormat.ColumnInfo>(Body[(int)offset..]);
    }

    ReadOnlySpan<byte> ArrayAt(uint cell, int width, out int count)
    {
        count = GetArrayLength(cell);
        // An empty array returns before its offset is looked at; otherwise Slice throws when the
        // elements run past the body.
        return count == 0 ? default : Body.Slice((int)(cell & SheetFormat.OffsetMask), count * width);
    }

    bool KeysAscend()
    {
        var compare = KeyColumn.ComparerOf((DataType)keyColumn.dataType);
        if (compare == null) return false;
        // Only a descending pair fails; equal neighbours pass, as rows may share a key.
        for (var i = 1; i < NumOfRows; i++)
            if (compare(Body, CellAt(i - 1, keyColumn.columnOffset), CellAt(i, keyColumn.columnOffset)) > 0)
                return false;
        return true;
    }

    bool ChecksumsHold(byte[] preCrc)
    {
        var crc = new CRC32();
        for (var i = 0; i < NumOfRows; i++)
        {
            // The checksum covers preCrc followed by the row without its last four bytes: of a
            // 20-byte row, 16 are summed and the rest is the expected value.
            var row = RowAt(i);
            var end = row.Length - sizeof(uint);
            if (crc.Begin().InputData(preCrc).InputData(row[..end]).End().Value != MemoryMarshal.Read<uint>(row[end..]))
                return false;
        }
        return true;
    }
}
