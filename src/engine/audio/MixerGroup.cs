namespace Vantrel.Audio;

/// <summary>A bus: what plays through it shares a volume, and a reverb where it has one.</summary>
public sealed class MixerGroup
{
    /// <summary>From here down nothing is heard.</summary>
    public const float Silence = -80;

    readonly float[] bus = new float[SoundMixer.ChunkFrames * 2];
    float volume, gain = 1, heardGain = 1;
    bool isUsed;

    internal MixerGroup(string name, MixerGroup? parent, bool hasReverb)
    {
        Name = name;
        Parent = parent;
        Reverb = hasReverb ? new Reverb() : null;
    }

    public string Name { get; }

    public MixerGroup? Parent { get; }

    /// <summary>In decibels.</summary>
    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            gain = value <= Silence ? 0 : MathF.Pow(10, value / 20);
        }
    }

    internal Reverb? Reverb { get; }

    internal Span<float> Use()
    {
        isUsed = true;
        return bus;
    }

    /// <summary>Hands on what was mixed since the last call.</summary>
    internal void Flush(Span<float> output)
    {
        if (!isUsed && Reverb is not { IsRinging: true }) return;
        var own = bus.AsSpan(0, output.Length);
        Reverb?.Process(own);
        var target = Parent is null ? output : Parent.Use()[..output.Length];
        var ramp = new GainRamp(heardGain, heardGain, gain, gain, output.Length / 2);
        for (var i = 0; i < own.Length; i += 2)
        {
            target[i] += own[i] * ramp.Left;
            target[i + 1] += own[i + 1] * ramp.Right;
            ramp.Advance();
        }
        own.Clear();
        heardGain = gain;
        isUsed = false;
    }
}
