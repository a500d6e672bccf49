namespace Vantrel.Animation;

/// <summary>Sees all clips of a track together, with their weights.</summary>
public abstract class TrackMixer
{
    public IReadOnlyList<ClipBehaviour> Inputs { get; internal set; } = [];

    /// <summary>What the track acts on, if it is there.</summary>
    public object? Binding { get; internal set; }

    protected internal abstract void OnFrame();
    protected internal virtual void OnDestroyed() { }
}
