/*
 * Collects the rows of one sheet and lays them out as header, body record, column infos, texts and
 * rows. The constructor reserves the front of the body and stores the column names; callers turn
 * texts into cells with Text, put them into rows and hand these to Add. ToArray then fills in
 * composite keys, sorts by the first column and closes each row with its checksum. Offsets count
 * from the end of the header, so a text's place in head is already its cell.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;
using Ovrane;
using Ovrane.BinarySheet;

namespace Vantrel.Content.Sheets;

/// <summary>
/// Writes one sheet file. Rows may come in any order; rows of the same key keep theirs. Composite keys and
/// checksums are filled in here.
/// </summary>
public sealed class SheetWriter
{
    const uint Version = 1;

    readonly SheetSchema schema;
    readonly Dictionary<string, uint> texts = [];
    /// <summary>
    /// The body up to the rows. It may only grow at its end, or the offsets that Text has handed
    /// out go wrong.
    /// </summary>
    readonly List<byte> head = [];
    readonly List<byte[]> rows = [];
    readonly uint sheetName;

    public SheetWriter(SheetSchema schema)
    {
        this.schema = schema;
        var columnInfos = new SheetFormat.ColumnInfo[schema.Columns.Length];
        // Room for the fixed records must be taken before Text appends the first name. It also
        // keeps any text from lying at offset 0, which is why 0 can mean none.
        CollectionsMarshal.SetCount(head,
            Unsafe.SizeOf<SheetFormat.Body>() + columnInfos.Length * Unsafe.SizeOf<SheetFormat.ColumnInfo>());
        for (var i = 0; i < columnInfos.Length; i++)
        {
            var column = schema.Columns[i];
            columnInfos[i].dataType = (byte)column.Type;
            columnInfos[i].columnOffset = (ushort)column.Offset;
            columnInfos[i].nameOffset = Text(column.Name);
        }
        // Copied after the loop, since each new name may move head's storage. The body record in
        // front waits for ToArray.
        MemoryMarshal.AsBytes(columnInfos.AsSpan())
            .CopyTo(CollectionsMarshal.AsSpan(head)[Unsafe.SizeOf<SheetFormat.Body>()..]);
        sheetName = Text(schema.SheetName);
    }

    /// <summary>The cell that stands for a text; 0 for none. Equal texts are stored once.</summary>
    public uint Text(string? text)
    {
        if (string.IsNullOrEmpty(text)) return 0;
        if (texts.TryGetValue(text, out var offset)) return offset;

        offset = (uint)head.Count;
        if (offset > SheetFormat.OffsetMask)
            throw new InvalidDataException($"The texts of {schema.SheetName} are longer than a cell can tell.");
        head.AddRange(Encoding.UTF8.GetBytes(text));
        head.Add(0);
        texts.Add(text, offset);
        return offset;
    }

    public void Add<T>(T row) where T : unmanaged => Add(MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in row)));

    /// <summary>A row as it lies in memory, its texts given as cells of this sheet.</summary>
    public void Add(ReadOnlySpan<byte> row)
    {
        if (row.Length != schema.RowBytes)
            throw new ArgumentException($"A row of {schema.SheetName} has {schema.RowBytes} bytes.", nameof(row));
        // ToArray writes keys and checksums into this copy, never into the caller's memory.
        rows.Add(row.ToArray());
    }

    public byte[] ToArray()
    {
        // Sorting and checksums both read the key, so it must be there first.
        if (schema.HasCompositeKey) FillCompositeKeys();

        // Rows start at a multiple of four within the body: after 103 bytes one zero follows, and
        // they start at 104.
        while (head.Count % sizeof(uint) != 0)
            head.Add(0);
        var headerBytes = Unsafe.SizeOf<SheetFormat.Header>();
        var file = new byte[headerBytes + head.Count + rows.Count * schema.RowBytes];
        MemoryMarshal.Write(file, new SheetFormat.Header
        {
            magic = SheetFormat.Magic,
            version = Version,
            size = (uint)headerBytes,
        });

        var body = file.AsSpan(headerBytes);
        CollectionsMarshal.AsSpan(head).CopyTo(body);
        MemoryMarshal.Write(body, new SheetFormat.Body
        {
            sheetOffset = (uint)head.Count,
            columnBytes = (uint)schema.RowBytes,
            numRows = (uint)rows.Count,
            numColumns = (uint)schema.Columns.Length,
            columnInfoOffset = (uint)Unsafe.SizeOf<SheetFormat.Body>(),
            sheetNameOffset = sheetName,
        });

        var at = head.Count;
        foreach (var row in SortedRows())
        {
            // The checksum takes the last four bytes and covers all before them, the finished key
            // included.
            var cells = row.AsSpan(..^sizeof(uint));
            BinaryPrimitives.WriteUInt32LittleEndian(row.AsSpan(cells.Length), CRC32.Compute(cells));
            row.CopyTo(body[at..]);
            at += row.Length;
        }
        return file;
    }

    /// <summary>
    /// The two columns after the key make it up. Where the second is a text, the rows of one first column are
    /// numbered in their order instead.
    /// </summary>
    void FillCompositeKeys()
    {
        var first = schema.Columns[1];
        var second = schema.Columns[2];
        var numbers = new Dictionary<uint, uint>();
        // Rows are still in the order of Add here, and that decides the numbers. First 7 and
        // second 3 give 7 << 32 | 3 = 30064771075; with a text as second, the third row of 7 gets
        // that key.
        foreach (var row in rows)
        {
            var primary = BinaryPrimitives.ReadUInt32LittleEndian(row.AsSpan(first.Offset));
            numbers[primary] = numbers.GetValueOrDefault(primary) + 1;
            var secondary = second.Type == DataType.String
                ? numbers[primary]
                : BinaryPrimitives.ReadUInt32LittleEndian(row.AsSpan(second.Offset));
            BinaryPrimitives.WriteUInt64LittleEndian(row, (ulong)primary << 32 | secondary);
        }
    }

    /// <summary>
    /// OrderBy is stable, so rows of the same key stay in order. Text keys compare by their UTF-8
    /// bytes, because the cell is only an offset that depends on which text was stored first.
    /// </summary>
    IEnumerable<byte[]> SortedRows() => schema.Columns[0].Type switch
    {
        DataType.Int32 => rows.OrderBy(row => BinaryPrimitives.ReadInt32LittleEndian(row)),
        DataType.UInt64 => rows.OrderBy(row => BinaryPrimitives.ReadUInt64LittleEndian(row)),
        _ => rows.OrderBy(KeyBytes, Comparer<byte[]>.Create((a, b) => a.AsSpan().SequenceCompareTo(b))),
    };

    byte[] KeyBytes(byte[] row)
    {
        var start = (int)BinaryPrimitives.ReadUInt32LittleEndian(row);
        if (start == 0) throw new InvalidDataException($"A row of {schema.SheetName} has no {schema.Columns[0].Name}.");
        return [.. head[start..head.IndexOf(0, start)]];
    }
}
