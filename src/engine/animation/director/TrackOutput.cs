namespace Vantrel.Animation;

/// <summary>A track as one director plays it. Changes count from the director's next start or rebuild.</summary>
public sealed class TrackOutput
{
    internal TrackOutput(SequenceTrack track) => Track = track;

    public SequenceTrack Track { get; }
    public string Name => Track.Name;
    public bool IsMuted { get; set; }

    /// <summary>Takes the place of what the content binds; null leaves that.</summary>
    public object? Binding { get; set; }
}
