using Vantrel.Audio;

namespace Vantrel.Content.Sound;

/// <summary>Brings recordings to the same loudness.</summary>
static class Master
{
    /// <summary>Of the window in which the ear adds up loudness.</summary>
    const float WindowSeconds = 0.4f;

    /// <summary>Gives the loudest moment a level in decibels.</summary>
    public static void Level(float[] samples, float level)
    {
        var loudest = LoudestMoment(samples);
        if (loudest <= 0) return;
        var gain = MathF.Pow(10, level / 20) / loudest;
        foreach (ref var sample in samples.AsSpan()) sample = SoftLimit.Apply(sample * gain);
    }

    public static float[] Trim(float[] samples)
    {
        var last = Array.FindLastIndex(samples, static sample => MathF.Abs(sample) > 0.0003f);
        return samples[..Math.Min(samples.Length, (last | 1) + 1)];
    }

    static float LoudestMoment(float[] samples)
    {
        var window = (int)(WindowSeconds * Synth.Rate) * 2;
        double power = 0, most = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            power += samples[i] * samples[i];
            if (i >= window) power -= samples[i - window] * samples[i - window];
            most = Math.Max(most, power);
        }
        return (float)Math.Sqrt(most / window);
    }
}
