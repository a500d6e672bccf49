/*
 * Tests how Accessor reads a binary sheet: lookups by key, texts and arrays by offset, validation,
 * and its answers to cut, damaged or foreign bytes. The sheets come from HandSheet, either the
 * fixed one with keys 3 and 7 or one built through Rows, where the first cell of a row is its key.
 * A lookup returns the row's index and hands out the row, or returns -1, so tests place rows by
 * hand and check the index. Offsets count from the start of the body, where the texts begin at 64.
 */
using System.Text;
using Ovrane;
using Ovrane.BinarySheet;

namespace Vantrel.Tests;

public class AccessorTests
{
    /// <summary>
    /// Matches the 12 bytes of a row in the file; NAME holds the offset of a text, which GetString
    /// resolves.
    /// </summary>
    struct Named
    {
        public int ID;
        public uint NAME;
        public uint crc32;
    }

    /// <summary>
    /// An 8-byte key covers First and Second together.
    /// </summary>
    struct Cells
    {
        public uint First;
        public uint Second;
        public uint Third;
    }

    /// <summary>
    /// xUnit creates the class anew for each test, so a test may dispose this accessor without
    /// affecting the others.
    /// </summary>
    readonly Accessor<Named> named = new(HandSheet.Named());

    [Fact]
    public void ReadsTheBytesOfASheet()
    {
        Assert.True(named.IsValid);
        Assert.True(named.IsSameVersion(5));
        Assert.Equal(("T", 2, 3), (named.SheetName, named.NumOfRows, named.NumOfColumns));
        Assert.Equal(1, named.FindInt32(7, out var row));
        // The name cell of row 7 is 0xFF000045; without its top byte it is offset 69, where "あ"
        // lies.
        Assert.Equal((7, "あ"), (row.ID, named.GetString(row.NAME)));
        Assert.Equal([3, 7], named.Select(each => each.ID));
        // Offset 0 means that there is no text, so the result is null and not an error.
        Assert.Null(named.GetString(0));
    }

    /// <summary>
    /// With keys 3 and 7 in the sheet, these miss below the first, between the two and above the
    /// last.
    /// </summary>
    [Theory]
    [InlineData(int.MinValue), InlineData(2), InlineData(5), InlineData(8), InlineData(int.MaxValue)]
    public void AMissGivesTheZeroRow(int key)
    {
        // Starts at 1, so that the zero read below must come from the lookup.
        var row = new Named { ID = 1 };
        Assert.Equal(-1, named.FindInt32(key, out row));
        Assert.Equal(0, row.ID);
    }

    [Fact]
    public void ACutFileIsRefusedAtEveryLength()
    {
        // The whole file has 116 bytes; the constructor itself must refuse the prefixes of 0 to
        // 115 bytes.
        var file = HandSheet.Named();
        for (var length = 0; length < file.Length; length++)
            Assert.Throws<InvalidDataException>(() => new Accessor<Named>(file[..length]));
    }

    /// <summary>Whatever one byte becomes, reading gives an answer or one of the reader's own errors.</summary>
    [Fact]
    public void ADamagedFileIsNeverReadPastItsEnd()
    {
        var file = HandSheet.Named();
        // In the top byte of an int, 0x7F gives a huge positive number and 0x80 a hugely negative
        // one, so sizes and offsets are pushed to both ends.
        for (var at = 0; at < file.Length; at++)
            foreach (var value in (byte[])[0, 1, 0x7F, 0x80, 0xFF])
            {
                var damaged = file.ToArray();
                damaged[at] = value;
                // Null stands for a read without an exception. Type names are compared exactly, so
                // an IndexOutOfRangeException would fail the test.
                var fault = Record.Exception(() => ReadEverything(damaged))?.GetType().Name;
                Assert.Contains(fault, (string?[])
                    [null, "InvalidDataException", "InvalidOperationException", "ArgumentOutOfRangeException"]);
            }
    }

    static void ReadEverything(byte[] file)
    {
        var accessor = new Accessor<Named>(file);
        // Damage can make the row count zero, negative or huge, hence this guard and the limit of
        // three rows below.
        if (accessor.NumOfRows > 0) accessor.FindInt32(7, out _);
        foreach (var row in accessor.Take(3))
            accessor.GetString(row.NAME);
        accessor.DeepValidation([]);
    }

    [Fact]
    public void AForeignFileReadsButIsNotValid()
    {
        var file = HandSheet.Named();
        // Turns the marker "tsry" into "xsry". Construction and lookups still work, so a caller
        // learns of it only by asking IsValid or DeepValidation.
        file[0] = (byte)'x';
        var accessor = new Accessor<Named>(file);
        Assert.False(accessor.IsValid);
        Assert.Equal(0, accessor.FindInt32(3, out _));
        Assert.False(accessor.DeepValidation(null));
    }

    [Fact]
    public void DisposalEndsAllReading()
    {
        named.Dispose();
        Assert.False(named.IsValid);
        // Row 0, key 3 and the text at 66 can all be read before disposal.
        Assert.Throws<ArgumentOutOfRangeException>(() => named.GetRow(0));
        Assert.Throws<ArgumentOutOfRangeException>(() => named.FindInt32(3, out _));
        Assert.Throws<ArgumentOutOfRangeException>(() => named.GetString(66));
    }

    [Fact]
    public void EachKeyWidthHasItsOwnOrder()
    {
        // As signed keys, FF.. is -1 and sorts before 5; as unsigned keys it is the largest value
        // and sorts after. The fourth byte, 0x55, must stay out of keys of up to 24 bits.
        byte[] low = [0xFF, 0xFF, 0xFF, 0x55], high = [5, 0, 0, 0x55];
        Assert.Equal(0, Rows(DataType.Int8, low, high).FindInt8(-1, out _));
        Assert.Equal(1, Rows(DataType.UInt8, high, low).FindUInt8(0xFF, out _));
        Assert.Equal(0, Rows(DataType.Int16, low, high).FindInt16(-1, out _));
        Assert.Equal(1, Rows(DataType.UInt16, high, low).FindUInt16(0xFFFF, out _));
        Assert.Equal(0, Rows(DataType.Int24, low, high).FindInt24(-1, out _));
        Assert.Equal(1, Rows(DataType.UInt24, high, low).FindUInt24(0xFFFFFF, out _));

        // The two keys lie 4,000,000,000 apart, more than an int holds, so comparing them by
        // subtraction would give the wrong sign.
        byte[] negative = BitConverter.GetBytes(-2_000_000_000), positive = BitConverter.GetBytes(2_000_000_000);
        Assert.Equal(1, Rows(DataType.Int32, negative, positive).FindInt32(2_000_000_000, out _));
        Assert.Equal(1, Rows(DataType.UInt32, positive, negative).FindUInt32(unchecked((uint)-2_000_000_000), out _));
        byte[] minusOne = BitConverter.GetBytes(-1L), one = BitConverter.GetBytes(1L);
        Assert.Equal(0, Rows(DataType.Int64, minusOne, one).FindInt64(-1, out _));
    }

    [Fact]
    public void ACompositeKeyHoldsItsPrimaryPartAbove()
    {
        // Little-endian, the first four bytes are the low half: the keys are 7 << 32 | 3 and 7 <<
        // 32 | 65537. Since 65537 equals 1 in its low 16 bits, the miss for 1 shows that the whole
        // half counts.
        var rows = Rows(DataType.UInt64, [3, 0, 0, 0, 7, 0, 0, 0], [1, 0, 1, 0, 7, 0, 0, 0]);
        Assert.Equal(0, rows.FindCompositeKey(7, 3, out _));
        Assert.Equal(1, rows.FindCompositeKey(7, 65537u, out _));
        Assert.Equal(-1, rows.FindCompositeKey(7, 1, out _));
    }

    [Theory]
    [InlineData("ab", 0), InlineData("abc", 1), InlineData("あ", 2), InlineData("abc\0x", 1)]
    [InlineData("a", -1), InlineData("abcd", -1), InlineData("", -1)]
    public void TextKeysCompareByTheirBytes(string key, int index)
    {
        // The cells point at "ab" (64), "abc" (67) and "あ" (71), already in byte order. A key ends
        // at its first zero, so "abc\0x" finds "abc", while a mere prefix such as "a" finds
        // nothing.
        var rows = new Accessor<Cells>(HandSheet.Keyed(DataType.String, "ab\0abc\0あ\0", [64], [67], [71]));
        Assert.Equal(index, rows.FindString(key, out _));
        Assert.True(rows.DeepValidation(null));
    }

    [Fact]
    public void ArrayCellsCountAboveTheirOffset()
    {
        // From offset 64 on: the string cells 72, 0 and the text "b".
        var rows = new Accessor<Cells>(HandSheet.Keyed(DataType.Int32, "\u0048\0\0\0\0\0\0\0b\0"));
        string?[] texts = ["old", "kept"];
        // The top byte is the count, 2, and the rest the offset, 64. The first cell leads to "b"
        // at 72; the second is 0 and leaves its element as it was.
        Assert.Equal(2, rows.GetStringArray(2u << 24 | 64, texts));
        Assert.Equal(["b", "kept"], texts);

        var shorts = new short[5];
        Assert.Equal(5, rows.GetIntegerArray(5u << 24 | 64, shorts));
        Assert.Equal((short[])[0x48, 0, 0, 0, 0x62], shorts);
        Assert.Equal(0, rows.GetIntegerArray(64, shorts));

        var tooShort = new int[1];
        // The target's length is not checked beforehand: the first element is written before the
        // second one fails.
        Assert.Throws<IndexOutOfRangeException>(() => rows.GetIntegerArray(2u << 24 | 64, tooShort));
        Assert.Equal(0x48, tooShort[0]);

        var signed = new int[1];
        var unsigned = new uint[1];
        // Without texts the rows begin at 64, so this array reads the key cell of the first row.
        var ones = Rows(DataType.Int32, [0xFF, 0xFF, 0xFF]);
        ones.GetInt24Array(1u << 24 | 64, signed);
        ones.GetUInt24Array(1u << 24 | 64, unsigned);
        Assert.Equal((-1, 0xFFFFFFu), (signed[0], unsigned[0]));
    }

    [Fact]
    public void ValidationChecksOrderAndChecksums()
    {
        // Equal neighbours are in order; only a falling key is refused. Null leaves the checksums
        // unchecked, which is why the zero cells at the row ends pass.
        Assert.True(Rows(DataType.Int32, [1], [1], [2]).DeepValidation(null));
        Assert.False(Rows(DataType.Int32, [2], [1]).DeepValidation(null));
        // A Boolean key is refused even with a single row, where no order can be broken.
        Assert.False(Rows(DataType.Boolean, [1]).DeepValidation(null));

        byte[] cells = [1, 2, 3, 4, 5, 6, 7, 8];
        // A row's checksum covers the bytes given to DeepValidation, here 9, followed by the row
        // without its last four bytes.
        var checksum = BitConverter.GetBytes(CRC32.Compute([9, .. cells]));
        var rows = Rows(DataType.Int32, [.. cells, .. checksum]);
        Assert.True(rows.DeepValidation([9]));
        // Empty is not the same as null: the checksums are compared, now without the leading 9.
        Assert.False(rows.DeepValidation([]));
    }

    [Fact]
    public void TextsOutsideTheSheetFail()
    {
        // The text has no closing zero and no rows follow it, so reading runs into the end of the
        // sheet.
        var rows = new Accessor<Cells>(HandSheet.Keyed(DataType.Int32, "never ends"));
        Assert.Throws<ArgumentOutOfRangeException>(() => rows.GetString(64));
        Assert.Throws<ArgumentOutOfRangeException>(() => rows.GetString(5000));
    }

    static Accessor<Cells> Rows(DataType key, params byte[][] rows) => new(HandSheet.Keyed(key, "", rows));
}
