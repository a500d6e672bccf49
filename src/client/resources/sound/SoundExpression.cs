namespace Ovrane.Sound;

/// <summary>How one playing differs from what the sound's own data say.</summary>
public struct SoundExpression()
{
    float delayTime;

    public float VolumeGain { get; set; } = 1;
    public float VolumeOffset { get; set; }

    /// <summary>Share of the sound's own pitch that stays.</summary>
    public float PitchGain { get; set; }

    /// <summary>In cents.</summary>
    public int PitchOffset { get; set; }

    public float Pan { get; set; }

    /// <summary>In seconds. Once set, it counts in place of the sound's own delay.</summary>
    public float DelayTime
    {
        get => delayTime;
        set
        {
            delayTime = value;
            IsSetDelayTime = true;
        }
    }

    public bool IsSetDelayTime { get; private set; }

    public void Clear() => this = new();
}
