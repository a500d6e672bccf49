using System.Buffers.Binary;
using SharpCompress.Compressors.LZMA;

namespace Tessary.Resources;

/// <summary>Files packed with LZMA: properties, unpacked length (−1 when unknown), then the data.</summary>
static class LzmaFile
{
    const int PropertiesLength = 5;

    /// <exception cref="Exception">The file is damaged or cut off; the decoder says so in many ways.</exception>
    public static void Decode(string path, HashedFile target)
    {
        using var source = File.OpenRead(path);
        Span<byte> header = stackalloc byte[PropertiesLength + sizeof(long)];
        source.ReadExactly(header);
        var length = BinaryPrimitives.ReadInt64LittleEndian(header[PropertiesLength..]);
        using var decoder = LzmaStream.Create(header[..PropertiesLength].ToArray(), source,
            source.Length - header.Length, length, leaveOpen: false);
        var buffer = new byte[65536];
        for (int count; (count = decoder.Read(buffer, 0, buffer.Length)) > 0;) target.Write(buffer.AsSpan(0, count));
    }
}
