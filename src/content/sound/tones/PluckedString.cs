namespace Vantrel.Content.Sound;

/// <summary>A string: what the finger put in runs round, and loses its highs and its strength on the way.</summary>
sealed class PluckedString : ITone
{
    /// <summary>Delay of the averaging filter, in samples.</summary>
    const float Damping = 0.15f;

    /// <summary>Where the finger is, as a share of the string.</summary>
    const float Place = 0.19f;

    const float FingerNoise = 0.12f;

    readonly float[] line;
    readonly float gain, tuning;
    float last, tuned, before;
    int at;

    public PluckedString(float frequency, float decay, float loudness, ref NoiseSource noise)
    {
        var period = Synth.Rate / frequency;
        var whole = (int)(period - Damping - 0.1f);
        var rest = period - Damping - whole;
        tuning = (1 - rest) / (1 + rest);
        gain = MathF.Pow(10, -3 * period / (decay * MathF.Sqrt(262 / frequency) * Synth.Rate));
        line = new float[whole];
        Pluck(frequency, loudness, ref noise);
    }

    /// <summary>Strings hold one pitch.</summary>
    public void SetFrequency(float frequency) { }

    public void Play(Span<float> samples)
    {
        foreach (ref var sample in samples)
        {
            sample = line[at];
            var damped = gain * ((1 - Damping) * sample + Damping * last);
            last = sample;
            // Delays by the rest of the period that whole samples can't give.
            tuned = tuning * (damped - tuned) + before;
            before = damped;
            line[at] = tuned;
            if (++at == line.Length) at = 0;
        }
    }

    /// <summary>The string was pulled aside at one place; the finger adds a little noise.</summary>
    void Pluck(float frequency, float loudness, ref NoiseSource noise)
    {
        var pulled = (int)(Place * line.Length);
        for (var i = 0; i < line.Length; i++)
            line[i] = (i < pulled ? 1 - Place : -Place) + FingerNoise * noise.Next();
        var softness = new LowPass();
        softness.SetCutoff((5000 + 6 * frequency) * loudness);
        // The second time it begins as it will end: the string is closed.
        foreach (var sample in line) softness.Next(sample);
        var sum = 0f;
        foreach (ref var sample in line.AsSpan()) sum += sample = softness.Next(sample);
        foreach (ref var sample in line.AsSpan()) sample -= sum / line.Length;
    }
}

/// <summary>Twelve decibels an octave, without resonance.</summary>
struct LowPass
{
    float share, first, second;

    public void SetCutoff(float frequency) =>
        share = 1 - MathF.Exp(-2 * MathF.PI * Math.Min(frequency * 1.55f, Synth.Rate) / Synth.Rate);

    public float Next(float sample)
    {
        first += share * (sample - first);
        second += share * (first - second);
        return second;
    }

    public void Apply(Span<float> samples)
    {
        var filter = this;
        foreach (ref var sample in samples) sample = filter.Next(sample);
        this = filter;
    }
}
