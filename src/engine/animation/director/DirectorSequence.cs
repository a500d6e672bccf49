namespace Vantrel.Animation;

/// <summary>Tracks of clips along one time, for a director to play.</summary>
public sealed class DirectorSequence(IReadOnlyList<SequenceTrack> tracks, float length) : EngineObject
{
    public IReadOnlyList<SequenceTrack> Tracks { get; } = tracks;

    /// <summary>In seconds.</summary>
    public float Length { get; } = length;
}
