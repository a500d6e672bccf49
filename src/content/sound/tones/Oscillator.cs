namespace Vantrel.Content.Sound;

/// <summary>Saw, square or noise. Rounded where it jumps, so that high notes stay clean.</summary>
sealed class Oscillator : ITone
{
    readonly Wave wave;
    NoiseSource noise;
    float phase, step;

    public Oscillator(Wave wave, ref NoiseSource noise)
    {
        this.wave = wave;
        phase = 0.5f + 0.5f * noise.Next();
        this.noise = noise;
    }

    public void SetFrequency(float frequency) => step = frequency / Synth.Rate;

    public float Next()
    {
        if (wave == Wave.Noise) return noise.Next();
        phase += step;
        if (phase >= 1) phase -= 1;
        if (wave == Wave.Saw) return 2 * phase - 1 - Round(phase);
        return (phase < 0.5f ? 1 : -1) + Round(phase) - Round((phase + 0.5f) % 1);
    }

    float Round(float at)
    {
        if (at < step)
        {
            at /= step;
            return at + at - at * at - 1;
        }
        if (at <= 1 - step) return 0;
        at = (at - 1) / step;
        return at * at + at + at + 1;
    }
}
