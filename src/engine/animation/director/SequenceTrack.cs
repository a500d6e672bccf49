namespace Vantrel.Animation;

/// <summary>A row of clips of one kind. Content names the kind by the class, without "Track".</summary>
public abstract class SequenceTrack
{
    readonly List<SequenceClip> clips = [];

    public string Name { get; internal set; } = "";

    /// <summary>
    /// What the clips act on, as a path from the director's object; another may be bound at run time.
    /// </summary>
    public string BindingPath { get; internal set; } = "";

    /// <summary>Of the object's components, or the object itself; null for tracks without a binding.</summary>
    public virtual Type? BindingType => null;

    /// <summary>In order of their start.</summary>
    public IReadOnlyList<SequenceClip> Clips => clips;

    /// <summary>Runs every frame over all clips; null when they work alone.</summary>
    public virtual TrackMixer? CreateMixer(int inputCount) => null;

    internal abstract SequenceClip CreateClip();

    internal void Add(SequenceClip clip)
    {
        var index = clips.FindIndex(other => other.Start > clip.Start);
        clips.Insert(index < 0 ? clips.Count : index, clip);
    }

    /// <summary>1 inside a clip, 0 outside; where two overlap, one gives way to the other.</summary>
    internal float WeightAt(int index, float time)
    {
        var clip = clips[index];
        if (time < clip.Start || time >= clip.End) return 0;
        var weight = 1f;
        if (index > 0 && clips[index - 1].End > clip.Start && time < clips[index - 1].End)
            weight = (time - clip.Start) / (clips[index - 1].End - clip.Start);
        if (index < clips.Count - 1 && clips[index + 1].Start < clip.End && time >= clips[index + 1].Start)
            weight *= 1 - (time - clips[index + 1].Start) / (clip.End - clips[index + 1].Start);
        return weight;
    }
}

/// <inheritdoc/>
public abstract class SequenceTrack<TClip> : SequenceTrack where TClip : SequenceClip, new()
{
    internal override SequenceClip CreateClip() => new TClip();
}
