namespace Vantrel.Content.Sound;

/// <summary>The oscillators and the filter of one sounding note.</summary>
sealed class Voice
{
    readonly Instrument instrument;
    readonly float pitch;
    readonly float[]? ring;
    double phase, secondPhase;
    float filtered;
    uint noise = 0x9E3779B9;
    int step;

    public Voice(Instrument instrument, float pitch)
    {
        (this.instrument, this.pitch) = (instrument, pitch);
        if (instrument.Wave != Wave.Pluck) return;
        ring = new float[Math.Max(2, (int)(Synth.Rate / Frequency(pitch)))];
        for (var i = 0; i < ring.Length; i++) ring[i] = Noise();
    }

    /// <param name="share">How much of the note has gone by, 0 to 1.</param>
    public float Next(float share)
    {
        var bent = pitch + instrument.Slide * share + instrument.Vibrato * MathF.Sin(step * 34f / Synth.Rate);
        step++;
        var sample = instrument.Wave switch
        {
            Wave.Noise => Noise(),
            Wave.Pluck => Pluck(),
            _ => Oscillate(ref phase, Frequency(bent)),
        };
        if (instrument.Detune > 0 && ring is null)
            sample = (sample + Oscillate(ref secondPhase, Frequency(bent + instrument.Detune / 100))) * 0.6f;
        var cutoff = instrument.Cutoff * (1 - share / 2);
        filtered += (sample - filtered) * Math.Min(1, 2 * MathF.PI * cutoff / Synth.Rate);
        return filtered;
    }

    float Oscillate(ref double at, float frequency)
    {
        at = (at + frequency / Synth.Rate) % 1;
        var p = (float)at;
        return instrument.Wave switch
        {
            Wave.Triangle => 4 * MathF.Abs(p - 0.5f) - 1,
            Wave.Saw => 2 * p - 1,
            Wave.Square => p < 0.5f ? 0.7f : -0.7f,
            _ => MathF.Sin(2 * MathF.PI * p),
        };
    }

    /// <summary>A plucked string: noise that runs round and is averaged each time.</summary>
    float Pluck()
    {
        var at = step % ring!.Length;
        var next = (at + 1) % ring.Length;
        return ring[at] = (ring[at] + ring[next]) * 0.498f;
    }

    float Noise()
    {
        noise ^= noise << 13;
        noise ^= noise >> 17;
        noise ^= noise << 5;
        return noise / (float)uint.MaxValue * 2 - 1;
    }

    static float Frequency(float pitch) => 440 * MathF.Pow(2, (pitch - 69) / 12);
}
