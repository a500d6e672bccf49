using System.Reflection;
using Vantrel.Templates;

namespace Vantrel.Content.Sound;

/// <summary>How one note sounds. Times in seconds. A line of a score sets these by their names.</summary>
public sealed class Instrument
{
    public Wave Wave { get; private set; }

    public string Partials
    {
        get;
        private set
        {
            field = value;
            Sines = Partial.ReadAll(value);
        }
    } = "1";

    internal Partial[] Sines { get; private set; } = Partial.ReadAll("1");

    public float Attack { get; private set; } = 0.005f;
    /// <summary>Until the sustained loudness; until silence for a plucked string.</summary>
    public float Decay { get; private set; } = 1;
    public float Sustain { get; private set; } = 1;
    public float Release { get; private set; } = 0.2f;

    public float Volume { get; private set; } = 0.5f;
    /// <summary>−1 left to 1 right.</summary>
    public float Pan { get; private set; }
    /// <summary>Low-pass, in Hz at the attack; it closes to half while the note lasts.</summary>
    public float Cutoff { get; private set; } = 16000;

    /// <summary>Half tones that the pitch moves through while the note lasts.</summary>
    public float Slide { get; private set; }
    /// <summary>Half tones up and down; it sets in after the attack.</summary>
    public float Vibrato { get; private set; }

    /// <summary>How many play the same note, cents apart and spread over the room.</summary>
    public float Voices { get; private set; } = 1;
    public float Detune { get; private set; } = 10;

    /// <summary>Noise of a blown pipe, and of something that is struck.</summary>
    public float Breath { get; private set; }
    public float Knock { get; private set; }

    /// <summary>Share that comes back as an echo after three quarters of a beat, and from the room.</summary>
    public float Echo { get; private set; }
    public float Room { get; private set; }

    public static Instrument Read(TemplateNode node)
    {
        var made = new Instrument();
        foreach (var word in node.Words)
        {
            var property = typeof(Instrument)
                .GetProperty(word.Name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase)
                ?? throw word.Mistake($"instruments have no \"{word.Name}\"");
            try
            {
                var value = TextValue.Parse(word.Value, property.PropertyType, static (_, _) => null);
                property.SetValue(made, value, BindingFlags.DoNotWrapExceptions, null, null, null);
            }
            catch (FormatException fault)
            {
                throw word.Mistake($"{word.Name}: {fault.Message}");
            }
        }
        return made;
    }

    /// <summary>Gives a note that is held for some seconds its loudness from attack to release.</summary>
    public void Shape(Span<float> samples, float held)
    {
        var at = 0;
        var level = 1f;
        for (; at < samples.Length && TimeOf(at) is var time && time < held && time < Attack; at++)
            samples[at] *= time / Attack;
        if (Wave != Wave.Pluck)
        {
            for (; at < samples.Length && TimeOf(at) is var time && time < held && time - Attack < Fall; at++)
                samples[at] *= Held(time);
            level = Sustain;
        }
        for (; at < samples.Length && TimeOf(at) < held; at++) samples[at] *= level;
        level = Held(held);
        for (; at < samples.Length; at++)
        {
            var left = Math.Max(0, 1 - (TimeOf(at) - held) / Math.Max(Release, 0.001f));
            samples[at] *= level * left * left;
        }
    }

    float Fall => Math.Max(Decay, 0.001f);

    static float TimeOf(int sample) => sample / (float)Synth.Rate;

    float Held(float time)
    {
        if (time < Attack) return time / Attack;
        return Wave == Wave.Pluck ? 1 : float.Lerp(1, Sustain, Math.Min(1, (time - Attack) / Fall));
    }
}
