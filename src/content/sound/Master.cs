/*
 * Scales finished samples to the score's level in place, and cuts the quiet end off a recording.
 */
using Vantrel.Audio;

namespace Vantrel.Content.Sound;

/// <summary>Brings recordings to the same loudness.</summary>
static class Master
{
    public static void Level(float[] samples, Score score)
    {
        var loudness = score.Loops ? Loudness.Overall(samples) : Loudness.LoudestMoment(samples);
        if (!float.IsFinite(loudness)) return;
        var gain = MathF.Pow(10, (score.Level - loudness) / 20);
        foreach (ref var sample in samples.AsSpan()) sample = SoftLimit.Apply(sample * gain);
    }

    public static float[] Trim(float[] samples)
    {
        // The last index is made odd to keep whole left-right pairs: 4 keeps 6 samples, and -1 for
        // silence none.
        var last = Array.FindLastIndex(samples, static sample => MathF.Abs(sample) > 0.0003f);
        return samples[..Math.Min(samples.Length, (last | 1) + 1)];
    }
}
