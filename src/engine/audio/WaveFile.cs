/*
 * Turns the bytes of a WAV file into 16-bit samples, a channel count and a rate. Read walks the
 * chunks behind the 12-byte header, keeps what the format chunk says and hands the first data
 * chunk to ReadSamples. The format therefore has to come before the data: with none read, the
 * channel count is still 0 and Read throws.
 */
using System.Buffers.Binary;
using System.Runtime.InteropServices;

namespace Vantrel.Audio;

/// <summary>WAV files of whole numbers, 8 to 32 bits, or of floats; one or two channels.</summary>
public static class WaveFile
{
    const int WholeNumbers = 1, Floats = 3, Extended = 0xFFFE;

    public static bool IsWave(ReadOnlySpan<byte> file) =>
        file.StartsWith("RIFF"u8) && file.Length > 12 && file[8..].StartsWith("WAVE"u8);

    /// <summary>The channels side by side.</summary>
    /// <exception cref="InvalidDataException">With what is wrong.</exception>
    public static (short[] Samples, int Channels, int Rate) Read(ReadOnlySpan<byte> file)
    {
        if (!IsWave(file)) throw new InvalidDataException("not a WAV file");
        int format = 0, channels = 0, rate = 0, bits = 0;
        for (var rest = file[12..]; rest.Length >= 8;)
        {
            // A length beyond the end of the file is cut to the bytes that are there, so a
            // truncated file still gives sound. Compared unsigned, 0xFFFFFFFF can't turn negative.
            var length = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(rest[4..]), (uint)(rest.Length - 8));
            var chunk = rest.Slice(8, length);
            if (rest.StartsWith("fmt "u8) && length >= 16)
            {
                format = BinaryPrimitives.ReadUInt16LittleEndian(chunk);
                channels = BinaryPrimitives.ReadUInt16LittleEndian(chunk[2..]);
                rate = BinaryPrimitives.ReadInt32LittleEndian(chunk[4..]);
                bits = BinaryPrimitives.ReadUInt16LittleEndian(chunk[14..]);
                // The extended form keeps the real format 24 bytes in.
                if (format == Extended && length >= 26) format = BinaryPrimitives.ReadUInt16LittleEndian(chunk[24..]);
            }
            else if (rest.StartsWith("data"u8))
            {
                if (channels is not (1 or 2) || rate <= 0)
                    throw new InvalidDataException($"{channels} channels at {rate} Hz");
                var samples = ReadSamples(chunk, format, bits);
                // Drops an unfinished last frame: 7 stereo samples become 6.
                return (samples[..(samples.Length / channels * channels)], channels, rate);
            }
            // An odd chunk is followed by a pad byte that its length leaves out: 5 bytes move on
            // by 14. The minimum covers a file that ends without the pad.
            rest = rest[Math.Min(rest.Length, 8 + length + (length & 1))..];
        }
        throw new InvalidDataException("no sound in the WAV file");
    }

    static short[] ReadSamples(ReadOnlySpan<byte> data, int format, int bits)
    {
        var bytes = bits / 8;
        if (format == WholeNumbers && bits == 16) return MemoryMarshal.Cast<byte, short>(data).ToArray();
        if (!(format == WholeNumbers && bits is 8 or 24 or 32) && !(format == Floats && bits == 32))
            throw new InvalidDataException($"WAV format {format} with {bits} bits");
        var samples = new short[data.Length / bytes];
        for (var i = 0; i < samples.Length; i++)
        {
            var sample = data.Slice(i * bytes, bytes);
            // 8 bits are unsigned around 128, so 0 becomes -32768 and 255 becomes 32512. A float
            // of 1.0 gives 32768, which the clamp turns to 32767; 24 and 32 bits keep their two
            // upper bytes.
            samples[i] = bits == 8 ? (short)(sample[0] - 128 << 8)
                : format == Floats ? (short)Math.Clamp(BinaryPrimitives.ReadSingleLittleEndian(sample) * 32768,
                    short.MinValue, short.MaxValue)
                : BinaryPrimitives.ReadInt16LittleEndian(sample[^2..]);
        }
        return samples;
    }
}
