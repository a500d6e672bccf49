namespace Vantrel.Audio;

/// <summary>Any stretch of a clip as floats. Keeps the last two blocks, for stretches that overlap a little.</summary>
sealed class ClipReader
{
    readonly short[][] blocks = [new short[Adpcm.BlockFrames * 2], new short[Adpcm.BlockFrames * 2]];
    readonly int[] held = [-1, -1];
    AudioClip? clip;
    int turn;

    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (ReferenceEquals(clip, value)) return;
            clip = value;
            held[0] = held[1] = -1;
        }
    }

    /// <summary>The channels side by side. Behind the end it goes on in the loop, or is silent.</summary>
    public void Read(long frame, Span<float> samples, LoopRegion? loop)
    {
        var channels = clip!.Channels;
        var end = loop?.End ?? clip.Frames;
        while (samples.Length > 0)
        {
            if (loop is { } region) frame = region.Wrap(frame);
            else if (frame >= end)
            {
                samples.Clear();
                return;
            }
            var (block, offset) = Math.DivRem((int)frame, Adpcm.BlockFrames);
            var count = Math.Min(Math.Min(Adpcm.BlockFrames - offset, end - (int)frame), samples.Length / channels);
            var source = Get(block).AsSpan(offset * channels, count * channels);
            for (var i = 0; i < source.Length; i++) samples[i] = source[i] * (1f / 32768);
            samples = samples[source.Length..];
            frame += count;
        }
    }

    short[] Get(int block)
    {
        if (held[0] == block) return blocks[0];
        if (held[1] == block) return blocks[1];
        turn ^= 1;
        held[turn] = block;
        clip!.ReadBlock(block, blocks[turn].AsSpan(0, Adpcm.BlockFrames * clip.Channels));
        return blocks[turn];
    }
}
