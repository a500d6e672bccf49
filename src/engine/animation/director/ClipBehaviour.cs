namespace Vantrel.Animation;

/// <summary>A clip as one director plays it.</summary>
public abstract class ClipBehaviour
{
    public Director Director { get; internal set; }

    /// <summary>Seconds since the clip's start; 0 until it has played.</summary>
    public float Time { get; internal set; }
    public float Duration { get; internal set; }
    /// <summary>Its part in the track, 0 to 1.</summary>
    public float Weight { get; internal set; }

    internal bool IsPlaying;

    protected internal virtual void OnPlay() { }
    /// <summary>Every frame while the play head is inside.</summary>
    protected internal virtual void OnFrame() { }
    /// <summary>
    /// The play head has left, or the director stopped. Setting the director's time here takes effect at once.
    /// </summary>
    protected internal virtual void OnStop() { }
    protected internal virtual void OnDestroyed() { }
}
