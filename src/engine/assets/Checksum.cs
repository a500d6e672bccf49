using System.Buffers.Binary;

namespace Vantrel.Assets;

static class Checksum
{
    /// <param name="sum">Of what stands before; its length is a multiple of 8.</param>
    public static uint Of(ReadOnlySpan<byte> bytes, uint sum = uint.MaxValue)
    {
        for (; bytes.Length >= 8; bytes = bytes[8..])
            sum = BitOperations.Crc32C(sum, BinaryPrimitives.ReadUInt64LittleEndian(bytes));
        foreach (var one in bytes) sum = BitOperations.Crc32C(sum, one);
        return sum;
    }
}
