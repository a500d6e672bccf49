/*
 * Smooths samples in two equal steps, each going a share of the way to its input; until SetCutoff
 * is called, all output is 0.
 */
namespace Vantrel.Content.Sound;

/// <summary>Twelve decibels an octave, without resonance.</summary>
struct LowPass
{
    float share, first, second;

    public void SetCutoff(float frequency) =>
        share = 1 - MathF.Exp(-2 * MathF.PI * Math.Min(frequency * 1.55f, Synth.Rate) / Synth.Rate);

    public float Next(float sample)
    {
        // From rest, a share of 0.5 and an input of 1 give 0.5, then 0.25.
        first += share * (sample - first);
        second += share * (first - second);
        return second;
    }
}
