using System.Runtime.InteropServices;

namespace Vantrel.Audio;

/// <summary>
/// A sound or a piece of music, one or two channels. It stays in its file, and is read and decoded while it plays.
/// </summary>
public sealed class AudioClip : EngineObject
{
    readonly StoredBytes data;
    readonly SoundEncoding encoding;

    /// <param name="samples">The channels side by side.</param>
    public AudioClip(ReadOnlySpan<short> samples, int channels, int rate)
        : this(new StoredBytes(MemoryMarshal.AsBytes(samples).ToArray()), SoundEncoding.Plain, channels, rate,
            samples.Length / channels) { }

    internal AudioClip(StoredBytes data, SoundEncoding encoding, int channels, int rate, int frames)
    {
        this.data = data;
        this.encoding = encoding;
        Channels = channels;
        Rate = rate;
        Frames = frames;
        DataState = data.Length >= NeededLength ? AudioDataState.Loaded : AudioDataState.Failed;
    }

    public int Channels { get; }

    /// <summary>Frames in a second.</summary>
    public int Rate { get; }

    /// <summary>A frame has one sample for each channel.</summary>
    public int Frames { get; }

    /// <summary>In seconds.</summary>
    public float Length => (float)Frames / Rate;

    /// <summary>Content marks long pieces so; the game plays them apart from short sounds.</summary>
    public bool IsStreamed { get; init; }

    /// <summary>What of it repeats when it loops, in frames. An end of 0 is that of the clip.</summary>
    public (int Start, int End) Loop { get; init; }

    public AudioDataState DataState { get; private set; }

    int NeededLength => encoding == SoundEncoding.Plain
        ? Frames * Channels * sizeof(short)
        : (Frames + Adpcm.BlockFrames - 1) / Adpcm.BlockFrames * Adpcm.BlockLength(Channels);

    public void LoadData()
    {
        if (DataState == AudioDataState.Unloaded) DataState = AudioDataState.Loaded;
    }

    /// <summary>Players must ask for the data again. The memory goes back once nothing refers to the clip.</summary>
    public void UnloadData()
    {
        if (DataState == AudioDataState.Loaded) DataState = AudioDataState.Unloaded;
    }

    /// <summary>Gives <see cref="Adpcm.BlockFrames"/> frames; what lies behind the end is silent.</summary>
    internal void ReadBlock(int block, Span<short> samples)
    {
        if (encoding == SoundEncoding.Compact)
        {
            Span<byte> packed = stackalloc byte[Adpcm.BlockLength(Channels)];
            data.Read(block * packed.Length, packed);
            Adpcm.Decode(packed, Channels, samples);
        }
        else data.Read(block * Adpcm.BlockFrames * Channels * sizeof(short), MemoryMarshal.AsBytes(samples));
    }
}
