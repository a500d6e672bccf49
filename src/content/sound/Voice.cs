/*
 * Makes the samples of one player's note. The constructor picks the tone by the instrument's wave
 * and tunes it; Play then goes through the samples in blocks of 32. For each block, Shape must
 * come first, as it sets the cutoff, noise levels and pitch which the tone, AddNoise and the
 * filter then use. Tone and filters carry their state on from block to block, so a voice serves
 * one note.
 */
namespace Vantrel.Content.Sound;

/// <summary>One player of a note: its tone, noises and filter.</summary>
sealed class Voice
{
    const float BreathTime = 0.08f, KnockTime = 0.02f, VibratoSpeed = 5.2f;

    /// <summary>Samples between two looks at what changes slowly.</summary>
    const int Stride = 32;

    readonly Instrument instrument;
    readonly ITone tone;
    readonly float pitch, loudness, length;
    NoiseSource noise;
    /// <summary>
    /// Not readonly, or each call would change a copy of the struct and the filters would forget
    /// their state.
    /// </summary>
    LowPass filter, breathFilter;
    float breath, knock;

    /// <param name="length">In seconds, with the release.</param>
    /// <param name="seed">The same seed gives the same samples.</param>
    public Voice(Instrument instrument, float pitch, float loudness, float length, uint seed)
    {
        this.instrument = instrument;
        this.pitch = pitch;
        this.loudness = loudness;
        this.length = length;
        noise = new NoiseSource(seed);
        var frequency = Frequency(pitch);
        tone = instrument.Wave switch
        {
            Wave.Pluck => new PluckedString(frequency, instrument.Decay, loudness, ref noise),
            Wave.Partials => new PartialTone(instrument.Sines, frequency, ref noise),
            _ => new Oscillator(instrument.Wave, ref noise),
        };
        tone.SetFrequency(frequency);
        breathFilter.SetCutoff(5 * frequency);
    }

    /// <summary>The whole note, as long as its envelope leaves it.</summary>
    public void Play(Span<float> samples)
    {
        for (var at = 0; at < samples.Length; at += Stride)
        {
            Shape(at / (float)Synth.Rate);
            var part = samples.Slice(at, Math.Min(Stride, samples.Length - at));
            tone.Play(part);
            if (breath > 0 || knock > 0) AddNoise(part);
            filter.Apply(part);
        }
    }

    void AddNoise(Span<float> samples)
    {
        foreach (ref var sample in samples)
        {
            if (breath > 0) sample += breathFilter.Next(noise.Next()) * breath;
            if (knock > 0) sample += noise.Next() * knock;
        }
    }

    void Shape(float time)
    {
        var share = time / length;
        // What is played softly is dull.
        filter.SetCutoff(instrument.Cutoff * loudness * (1 - share / 2));
        // Breath starts at three times its level and settles to one.
        breath = instrument.Breath * (1 + 2 * MathF.Exp(-time / BreathTime));
        // After 0.16 s the knock is down to e^-8, about 0.0003 of its start. A plain 0 from there
        // lets Play skip the noise when there is no breath either.
        knock = time < 8 * KnockTime ? instrument.Knock * MathF.Exp(-time / KnockTime) : 0;
        // The pitch set by the constructor holds for the whole note.
        if (instrument is { Slide: 0, Vibrato: 0 }) return;
        var depth = instrument.Vibrato * Math.Clamp((time - instrument.Attack - 0.15f) / 0.4f, 0, 1);
        // The root makes the slide quick at first: a quarter into the note, half of it is done.
        tone.SetFrequency(
            Frequency(pitch + instrument.Slide * MathF.Sqrt(share)
                + depth * MathF.Sin(time * 2 * MathF.PI * VibratoSpeed)));
    }

    static float Frequency(float pitch) => 440 * MathF.Pow(2, (pitch - 69) / 12);
}
