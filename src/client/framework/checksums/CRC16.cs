/*
 * Computes a 16-bit checksum a byte at a time, through a table made once that holds the effect of
 * each possible top byte. No final inversion follows, so passing a result as defaultCrc continues
 * it with further text.
 */
using System.Text;

namespace Ovrane;

/// <summary>CRC-16 with polynomial 0x1021, most significant bit first (CCITT-FALSE).</summary>
public static class CRC16
{
    const ushort CRC16_MASK = 0xFFFF;

    static readonly ushort[] table = BuildTable(0x1021);

    /// <summary>The checksum of the text's UTF-8 bytes.</summary>
    public static ushort compute(string str, ushort defaultCrc = CRC16_MASK)
    {
        var crc = defaultCrc;
        foreach (var b in Encoding.UTF8.GetBytes(str))
            crc = (ushort)(table[crc >> 8 ^ b] ^ crc << 8);
        return crc;
    }

    static ushort[] BuildTable(int polynomial)
    {
        var entries = new ushort[256];
        for (var i = 0; i < entries.Length; i++)
        {
            var crc = i << 8;
            for (var bit = 0; bit < 8; bit++)
                crc = (crc & 0x8000) != 0 ? crc << 1 ^ polynomial : crc << 1;
            // The cast drops the bits shifted out above the sixteenth.
            entries[i] = (ushort)crc;
        }
        return entries;
    }
}
