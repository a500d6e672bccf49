/*
 * Packs 16-bit samples into four-bit codes and back. Encode picks each code with Choose, then runs
 * Advance just as Decode does, so both sides hold the same value and step and rounding errors
 * don't pile up. A change to Advance or to either table makes data that is already packed decode
 * differently. Blocks are all of one size, so AudioClip finds one by multiplying.
 */
using System.Buffers.Binary;

namespace Vantrel.Audio;

/// <summary>
/// Four bits a sample: each the distance from the sample before, in steps that follow the signal. Blocks begin with
/// their own state, so that playback can start at any of them.
/// </summary>
static class Adpcm
{
    public const int BlockFrames = 1024;
    /// <summary>
    /// Two bytes of value, one of step index, one left at 0, then two codes a byte: 516 bytes for
    /// each channel.
    /// </summary>
    const int HeaderLength = 4, ChannelLength = HeaderLength + BlockFrames / 2;

    static readonly int[] steps = MakeSteps();
    static readonly int[] stepChanges = [-1, -1, -1, -1, 2, 4, 6, 8];

    public static int BlockLength(int channels) => ChannelLength * channels;

    public static byte[] Encode(ReadOnlySpan<short> samples, int channels)
    {
        var frames = samples.Length / channels;
        var blocks = (frames + BlockFrames - 1) / BlockFrames;
        var data = new byte[blocks * BlockLength(channels)];
        for (var channel = 0; channel < channels; channel++)
        {
            // Carried from block to block, so each header holds just what a decoder would have
            // reached by then.
            int value = 0, step = 0;
            for (var block = 0; block < blocks; block++)
            {
                var target = data.AsSpan((block * channels + channel) * ChannelLength, ChannelLength);
                BinaryPrimitives.WriteInt16LittleEndian(target, (short)value);
                target[2] = (byte)step;
                for (var i = 0; i < BlockFrames; i++)
                {
                    var frame = block * BlockFrames + i;
                    // The last block is filled up with silence: 1025 frames take two blocks.
                    var wanted = frame < frames ? samples[frame * channels + channel] : 0;
                    var code = Choose(wanted - value, steps[step]);
                    Advance(code, ref value, ref step);
                    // The even frame takes the low four bits, as Decode expects.
                    target[HeaderLength + i / 2] |= (byte)(code << (i & 1) * 4);
                }
            }
        }
        return data;
    }

    /// <summary>One block, the channels side by side.</summary>
    public static void Decode(ReadOnlySpan<byte> block, int channels, Span<short> samples)
    {
        for (var channel = 0; channel < channels; channel++)
        {
            var source = block.Slice(channel * ChannelLength, ChannelLength);
            int value = BinaryPrimitives.ReadInt16LittleEndian(source);
            int step = source[2];
            var at = channel;
            foreach (var pair in source[HeaderLength..])
            {
                Advance(pair & 15, ref value, ref step);
                samples[at] = (short)value;
                Advance(pair >> 4, ref value, ref step);
                samples[at + channels] = (short)value;
                at += 2 * channels;
            }
        }
    }

    static int Choose(int distance, int step)
    {
        var sign = distance < 0 ? 8 : 0;
        // With a step of 7, a distance of 10 gives 40 / 7 = 5; Advance then moves by 11 * 7 >> 3 =
        // 9 and raises the step index by 4.
        return sign | Math.Min(7, Math.Abs(distance) * 4 / step);
    }

    static void Advance(int code, ref int value, ref int step)
    {
        var size = code & 7;
        var distance = (2 * size + 1) * steps[step] >> 3;
        value = Math.Clamp((code & 8) == 0 ? value + distance : value - distance, short.MinValue, short.MaxValue);
        step = Math.Clamp(step + stepChanges[size], 0, steps.Length - 1);
    }

    /// <summary>From 7 to the whole range, each a tenth larger.</summary>
    static int[] MakeSteps()
    {
        var made = new int[89];
        for (var i = 0; i < made.Length; i++) made[i] = Math.Min(short.MaxValue, (int)(7 * Math.Pow(1.1, i)));
        return made;
    }
}
