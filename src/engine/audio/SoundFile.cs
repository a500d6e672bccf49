using System.Runtime.InteropServices;

namespace Vantrel.Audio;

/// <summary>Sounds in archives, in our own form or as WAV files.</summary>
public static class SoundFile
{
    public static AssetKind Kind { get; } = AssetKind.Beside("sound",
        static source => Read(source.Bytes, source.Stored));

    const int HeaderLength = 20;

    /// <param name="samples">The channels side by side.</param>
    /// <param name="loop">What repeats, in frames; an end of 0 is the sound's.</param>
    public static byte[] Write(ReadOnlySpan<short> samples, int channels, int rate, SoundEncoding encoding,
        bool streamed, (int Start, int End) loop = default)
    {
        var buffer = new MemoryStream();
        using var writer = new BinaryWriter(buffer);
        writer.Write((byte)encoding);
        writer.Write((byte)channels);
        // Two bytes, so that the samples begin at an even place and are played where they lie.
        writer.Write((short)(streamed ? 1 : 0));
        writer.Write(rate);
        writer.Write(samples.Length / channels);
        writer.Write(loop.Start);
        writer.Write(loop.End);
        writer.Write(encoding == SoundEncoding.Plain
            ? MemoryMarshal.AsBytes(samples)
            : Adpcm.Encode(samples, channels));
        return buffer.ToArray();
    }

    /// <exception cref="InvalidDataException">The file is cut off or of another form.</exception>
    public static AudioClip Read(byte[] file) => Read(file, new StoredBytes(file));

    static AudioClip Read(byte[] file, StoredBytes stored)
    {
        if (WaveFile.IsWave(file))
        {
            var wave = WaveFile.Read(file);
            return new AudioClip(wave.Samples, wave.Channels, wave.Rate);
        }
        using var reader = new BinaryReader(new MemoryStream(file));
        var encoding = (SoundEncoding)reader.ReadByte();
        var channels = reader.ReadByte();
        var streamed = reader.ReadInt16() != 0;
        var rate = reader.ReadInt32();
        var frames = reader.ReadInt32();
        var clip = new AudioClip(stored.From(HeaderLength), encoding, channels, rate, frames)
        {
            IsStreamed = streamed,
            Loop = (reader.ReadInt32(), reader.ReadInt32()),
        };
        return clip is { DataState: AudioDataState.Loaded, Channels: 1 or 2, Rate: > 0 }
            ? clip
            : throw new InvalidDataException("the sound is cut off");
    }
}
