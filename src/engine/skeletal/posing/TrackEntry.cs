namespace Vantrel.Skeletal;

/// <summary>An animation as a track plays it.</summary>
public sealed class TrackEntry
{
    readonly SkeletonTracks tracks;
    float time, from = MathF.BitDecrement(0);
    int pass, course;

    internal TrackEntry(SkeletonTracks tracks, SkeletonAnimation animation, int track, bool loops)
    {
        this.tracks = tracks;
        Animation = animation;
        Track = track;
        Loops = loops;
    }

    public SkeletonAnimation Animation { get; private set; }
    public int Track { get; }

    /// <summary>
    /// Seconds since the start; goes on through the passes of a loop. Events up to a written time don't come.
    /// </summary>
    public float Time
    {
        get => time;
        set
        {
            time = value;
            from = value <= 0 ? MathF.BitDecrement(value) : value;
            pass = Animation.Duration > 0 ? (int)(Math.Max(value, 0) / Animation.Duration) : 0;
            course++;
            tracks.MarkOld();
        }
    }

    /// <summary>Seconds until it begins.</summary>
    public float Delay { get; set; }
    public float TimeScale { get; set; } = 1;
    public bool Loops { get; set; }
    /// <summary>Seconds over which it takes over from the one before.</summary>
    public float MixDuration { get; set; }
    /// <summary>One pass is done.</summary>
    public bool IsComplete => time >= Animation.Duration && from >= 0;

    public event Action<TrackEntry, SkeletonEvent>? EventRaised;
    /// <summary>At the end of each pass.</summary>
    public event Action<TrackEntry>? Completed;

    internal TrackEntry? Former, Next;
    internal float Mixed;

    internal bool IsMixing => Former is not null && Mixed < MixDuration;

    internal float Shown =>
        Loops && Animation.Duration > 0 ? time % Animation.Duration : Math.Clamp(time, 0, Animation.Duration);

    /// <summary>True when the pose has changed.</summary>
    internal bool Step(float seconds)
    {
        seconds *= TimeScale;
        if (Delay > 0)
        {
            Delay -= seconds;
            if (Delay > 0) return false;
            seconds = -Delay;
            Delay = 0;
        }
        var wasMoving = Loops || time < Animation.Duration || from < 0;
        var isMixing = IsMixing;
        if (Former is { } former)
        {
            former.time += seconds * former.TimeScale;
            Mixed += seconds;
            if (!IsMixing) Former = null;
        }
        Advance(time + seconds);
        return isMixing || (wasMoving && seconds != 0);
    }

    void Advance(float goal)
    {
        var started = course;
        var duration = Animation.Duration;
        time = goal;
        while (course == started)
        {
            var passStart = Loops ? pass * duration : 0;
            var passEnd = passStart + duration;
            var isFirst = from < passEnd || from < 0;
            Raise(from - passStart, Math.Min(goal, passEnd) - passStart, started);
            if (course != started) return;
            from = Math.Min(goal, passEnd);
            if (goal < passEnd || !isFirst) break;
            pass++;
            Completed?.Invoke(this);
            tracks.TellCompleted(this);
            if (!Loops || duration <= 0) break;
            // What stands at the very start of the next pass still comes.
            from = MathF.BitDecrement(passEnd);
        }
        if (course == started) from = goal;
    }

    void Raise(float after, float upTo, int started)
    {
        for (var i = 0; i < Animation.Events.Count; i++)
        {
            var mark = Animation.Events[i];
            if (mark.Time <= after || mark.Time > upTo) continue;
            EventRaised?.Invoke(this, mark);
            tracks.TellEvent(this, mark);
            if (course != started) return;
        }
    }

    internal void Halt() => course++;

    /// <summary>Nobody waits for anything of it.</summary>
    internal bool IsReusable => EventRaised is null && Completed is null;

    internal void Begin(SkeletonAnimation animation, bool loops)
    {
        Animation = animation;
        Loops = loops;
        Delay = 0;
        TimeScale = 1;
        MixDuration = 0;
        Mixed = 0;
        Former = null;
        Next = null;
        Time = 0;
    }
}
