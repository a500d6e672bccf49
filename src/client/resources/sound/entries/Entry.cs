namespace Ovrane.Sound;

/// <summary>A sound to play, or what to do with those that play.</summary>
struct Entry
{
    public SoundKey Key;
    public SoundCommand Command;

    /// <summary>What plays, or the waiting sound that a command is for.</summary>
    public Element? Element;

    public Coord Coord;
    public SoundExpression? Expression;
    public SoundComplete? CallbackSoundComplete;

    /// <summary>Owners of a pause, a bit each.</summary>
    public uint Flag;
    public float FadeTime, TargetVolume;
    public SoundFadeComplete? FadeCallback;
}
