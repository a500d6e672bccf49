using System.Text;
using Ovrane.BinarySheet;

namespace Vantrel.Tests;

/// <summary>Sheet files put together byte by byte: the texts at body offset 64, then the rows.</summary>
static class HandSheet
{
    /// <summary>Two rows of an id, a name and a checksum: 3 "ab" and 7 "あ".</summary>
    public static byte[] Named() =>
    [
        0x74, 0x73, 0x72, 0x79, 5, 0, 0, 0, 16, 0, 0, 0, 0, 0, 0, 0, // "tsry", version 5, body at 16
        76, 0, 0, 0, 12, 0, 0, 0, 2, 0, 0, 0, 3, 0, 0, 0, // rows at 76, 12 bytes each, 2 rows, 3 columns
        32, 0, 0, 0, 64, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, // columns at 32, the sheet's name at 64, key in column 0
        4, 0, 0, 0, 64, 0, 0, 0, 16, 0, 4, 0, 64, 0, 0, 0, // an Int32 at 0, a String at 4
        9, 0, 8, 0, 64, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, // a UInt32 at 8
        (byte)'T', 0, (byte)'a', (byte)'b', 0, 0xE3, 0x81, 0x82, 0, 0, 0, 0, // texts at 64, 66 and 69
        3, 0, 0, 0, 66, 0, 0, 0, 0, 0, 0, 0,
        7, 0, 0, 0, 69, 0, 0, 0xFF, 0, 0, 0, 0, // the top byte of a string cell does not count
    ];

    /// <summary>Rows of 12 bytes that hold the given cells; the first cell is the key.</summary>
    public static byte[] Keyed(DataType key, string texts, params byte[][] rows)
    {
        var textBytes = Encoding.UTF8.GetBytes(texts);
        var body = new List<byte>();
        Add(body, 64 + textBytes.Length, 12, rows.Length, 1, 32, 0, 0, 0, (int)key, 0, 0, 0, 0, 0, 0, 0);
        body.AddRange(textBytes);
        foreach (var row in rows)
            body.AddRange([.. row, .. new byte[12 - row.Length]]);
        return [.. "tsry"u8, 0, 0, 0, 0, 16, 0, 0, 0, 0, 0, 0, 0, .. body];
    }

    static void Add(List<byte> bytes, params int[] values)
    {
        foreach (var value in values)
            bytes.AddRange(BitConverter.GetBytes(value));
    }
}
