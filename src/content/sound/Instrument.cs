using Vantrel.Templates;

namespace Vantrel.Content.Sound;

public enum Wave { Sine, Triangle, Saw, Square, Pluck, Noise }

/// <summary>How one note sounds. Times in seconds.</summary>
public sealed class Instrument
{
    public string Name { get; private init; } = "";
    public Wave Wave { get; private set; }
    public float Attack { get; private set; } = 0.01f;
    public float Decay { get; private set; } = 0.1f;
    public float Sustain { get; private set; } = 0.6f;
    public float Release { get; private set; } = 0.15f;
    public float Volume { get; private set; } = 0.5f;
    /// <summary>−1 left to 1 right.</summary>
    public float Pan { get; private set; }
    /// <summary>Low-pass, in Hz at the attack; it closes to half while the note lasts.</summary>
    public float Cutoff { get; private set; } = 12000;
    /// <summary>Half tones that the pitch moves through while the note lasts.</summary>
    public float Slide { get; private set; }
    /// <summary>Cents that a second voice is out of tune; 0 has one voice.</summary>
    public float Detune { get; private set; }
    public float Vibrato { get; private set; }
    /// <summary>Share that comes back as an echo after three eighths of a beat.</summary>
    public float Echo { get; private set; }

    public static Instrument Read(TemplateNode node)
    {
        var made = new Instrument { Name = node.Name };
        foreach (var word in node.Words)
        {
            try
            {
                if (word.Name == "wave")
                {
                    made.Wave = (Wave)TextValue.Parse(word.Value, typeof(Wave), static (_, _) => null)!;
                    continue;
                }
                var value = TextValue.Numbers(word.Value, 1, 1)[0];
                switch (word.Name)
                {
                    case "attack": made.Attack = value; break;
                    case "decay": made.Decay = value; break;
                    case "sustain": made.Sustain = value; break;
                    case "release": made.Release = value; break;
                    case "volume": made.Volume = value; break;
                    case "pan": made.Pan = value; break;
                    case "cutoff": made.Cutoff = value; break;
                    case "slide": made.Slide = value; break;
                    case "detune": made.Detune = value; break;
                    case "vibrato": made.Vibrato = value; break;
                    case "echo": made.Echo = value; break;
                    default: throw new FormatException("unknown word for an instrument");
                }
            }
            catch (FormatException fault)
            {
                throw word.Mistake($"{word.Name}: {fault.Message}");
            }
        }
        return made;
    }

    /// <summary>Loudness at a time of a note that is held for some seconds.</summary>
    public float Envelope(float time, float held)
    {
        if (time >= held) return Envelope(held - 1e-4f, held + 1) * Math.Max(0, 1 - (time - held) / Math.Max(Release, 0.001f));
        if (time < Attack) return time / Attack;
        var fall = Math.Min(1, (time - Attack) / Math.Max(Decay, 0.001f));
        return 1 + (Sustain - 1) * fall;
    }
}
