namespace Ovrane;

/// <summary>
/// The CRC-32 of zlib and Ethernet. Characters count by their low byte alone, so an ASCII text has the checksum
/// of its bytes.
/// </summary>
public sealed class CRC32
{
    const uint Crc32Mask = 0xFFFFFFFF;

    static readonly uint[] crcTable = BuildTable(0xEDB88320);

    uint crc = Crc32Mask;

    /// <summary>The running register; the checksum once <see cref="End"/> has been called.</summary>
    public uint Value => crc;

    public CRC32 Begin()
    {
        crc = Crc32Mask;
        return this;
    }

    public CRC32 InputData(byte value)
    {
        crc = Step(crc, value);
        return this;
    }

    public CRC32 InputData(ReadOnlySpan<byte> data)
    {
        crc = Feed(crc, data);
        return this;
    }

    public CRC32 InputData(ReadOnlySpan<char> data)
    {
        crc = Feed(crc, data);
        return this;
    }

    public CRC32 End()
    {
        crc = ~crc;
        return this;
    }

    public static uint Compute(ReadOnlySpan<byte> data) => ~Feed(Crc32Mask, data);

    public static uint Compute(ReadOnlySpan<char> data) => ~Feed(Crc32Mask, data);

    /// <summary>Starting from the complement of a finished checksum continues it.</summary>
    public static uint Compute(string str, uint defaultCrc = Crc32Mask) => ~Feed(defaultCrc, str.AsSpan());

    static uint Feed(uint crc, ReadOnlySpan<byte> data)
    {
        foreach (var value in data)
            crc = Step(crc, value);
        return crc;
    }

    static uint Feed(uint crc, ReadOnlySpan<char> data)
    {
        foreach (var value in data)
            crc = Step(crc, (byte)value);
        return crc;
    }

    static uint Step(uint crc, byte value) => crcTable[(byte)crc ^ value] ^ crc >> 8;

    static uint[] BuildTable(uint polynomial)
    {
        var entries = new uint[256];
        for (var i = 0u; i < entries.Length; i++)
        {
            var crc = i;
            for (var bit = 0; bit < 8; bit++)
                crc = (crc & 1) != 0 ? crc >> 1 ^ polynomial : crc >> 1;
            entries[i] = crc;
        }
        return entries;
    }
}
