namespace Vantrel.Animation;

/// <summary>A stretch of a track with what content says about it.</summary>
public abstract class SequenceClip
{
    /// <summary>In seconds.</summary>
    public float Start { get; internal set; }
    public float End { get; internal set; }
    public float Duration => End - Start;

    /// <summary>Made anew for each director that plays it: references are resolved here.</summary>
    public abstract ClipBehaviour CreateBehaviour(Director director);
}
