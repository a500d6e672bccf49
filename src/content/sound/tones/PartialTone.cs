using System.Numerics;

namespace Vantrel.Content.Sound;

/// <summary>Sines that die each in its own time.</summary>
sealed class PartialTone : ITone
{
    readonly Partial[] partials;
    readonly float[] falls;

    /// <summary>Where each sine is on its circle, and how it turns and shrinks with each sample.</summary>
    readonly Vector2[] places, turns;

    public PartialTone(Partial[] partials, float frequency, ref NoiseSource noise)
    {
        this.partials = partials;
        places = new Vector2[partials.Length];
        turns = new Vector2[partials.Length];
        // High notes of a struck bar are over sooner.
        var haste = MathF.Sqrt(frequency / 262);
        falls = Array.ConvertAll(partials, partial => MathF.Pow(10, -3 * haste / (partial.Decay * Synth.Rate)));
        for (var i = 0; i < places.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i == 0 ? 0 : 0.6f * noise.Next());
            places[i] = new Vector2(cos, sin) * partials[i].Level;
        }
    }

    public void SetFrequency(float frequency)
    {
        for (var i = 0; i < turns.Length; i++)
        {
            var step = frequency * partials[i].Ratio / Synth.Rate;
            var (sin, cos) = MathF.SinCos(2 * MathF.PI * step);
            // What is too high for the recording is left out.
            turns[i] = step < 0.45f ? new Vector2(cos, sin) * falls[i] : Vector2.Zero;
        }
    }

    public void Play(Span<float> samples)
    {
        samples.Clear();
        for (var i = 0; i < places.Length; i++)
        {
            var x = places[i].X;
            var y = places[i].Y;
            var turn = turns[i];
            foreach (ref var sample in samples)
            {
                var turned = x * turn.X - y * turn.Y;
                y = x * turn.Y + y * turn.X;
                x = turned;
                sample += y;
            }
            places[i] = new Vector2(x, y);
        }
    }
}
