/*
 * Computes 64-bit checksums a byte at a time through one of two tables, each built once from its
 * polynomial. Compute is the ECMA form; both forms start from all ones and invert the result, so
 * they differ in the table alone. Empty data gives 0.
 */
namespace Ovrane;

/// <summary>CRC-64 in its two common forms. Characters count by their low byte alone.</summary>
public static class CRC64
{
    const ulong Crc64Mask = 0xFFFFFFFFFFFFFFFF;
    const ulong ISO = 0xD800000000000000;
    const ulong ECMA = 0xC96C5795D7870F42;

    static readonly ulong[] isoTable = BuildTable(ISO);
    static readonly ulong[] ecmaTable = BuildTable(ECMA);

    public static ulong Compute(ReadOnlySpan<byte> data) => ComputeEcma(data);

    public static ulong Compute(ReadOnlySpan<char> data) => ComputeEcma(data);

    public static ulong ComputeEcma(ReadOnlySpan<byte> data) => inputData(ecmaTable, data, Crc64Mask, Crc64Mask);

    public static ulong ComputeEcma(ReadOnlySpan<char> data) => inputData(ecmaTable, data, Crc64Mask, Crc64Mask);

    public static ulong ComputeIso(ReadOnlySpan<byte> data) => inputData(isoTable, data, Crc64Mask, Crc64Mask);

    public static ulong ComputeIso(ReadOnlySpan<char> data) => inputData(isoTable, data, Crc64Mask, Crc64Mask);

    static ulong inputData(ulong[] table, ReadOnlySpan<byte> data, ulong initial, ulong final)
    {
        var crc = initial;
        foreach (var value in data)
            crc = table[(byte)crc ^ value] ^ crc >> 8;
        return crc ^ final;
    }

    /// <summary>
    /// The cast keeps the low byte, so characters 256 apart count alike: U+0141 gives the same
    /// checksum as U+0041, the letter A.
    /// </summary>
    static ulong inputData(ulong[] table, ReadOnlySpan<char> data, ulong initial, ulong final)
    {
        var crc = initial;
        foreach (var value in data)
            crc = table[(byte)crc ^ (byte)value] ^ crc >> 8;
        return crc ^ final;
    }

    static ulong[] BuildTable(ulong polynomial)
    {
        var entries = new ulong[256];
        for (var i = 0; i < entries.Length; i++)
        {
            var crc = (ulong)i;
            // Both polynomials are written bit-reversed, so the lowest bit goes first and the
            // register shifts right.
            for (var bit = 0; bit < 8; bit++)
                crc = (crc & 1) != 0 ? crc >> 1 ^ polynomial : crc >> 1;
            entries[i] = crc;
        }
        return entries;
    }
}
