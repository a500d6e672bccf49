/*
 * Fills spans with samples of one wave; SetFrequency must come before Play for saw and square,
 * whose phase runs on from one span to the next.
 */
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
        // A copy is kept, so the caller's source moves on by just the one number drawn for the
        // phase.
        this.noise = noise;
    }

    public void SetFrequency(float frequency) => step = frequency / Synth.Rate;

    public void Play(Span<float> samples)
    {
        if (wave == Wave.Noise)
        {
            foreach (ref var sample in samples) sample = noise.Next();
            return;
        }
        var at = phase;
        foreach (ref var sample in samples)
        {
            at = Turn(at + step);
            sample = wave == Wave.Saw
                ? 2 * at - 1 - Round(at)
                : (at < 0.5f ? 1 : -1) + Round(at) - Round(Turn(at + 0.5f));
        }
        phase = at;
    }

    static float Turn(float at) => at >= 1 ? at - 1 : at;

    /// <summary>
    /// Softens a jump within one step of 0 or 1: −1 at 0, nearly 1 just below 1, so a saw crosses 0
    /// there.
    /// </summary>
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
