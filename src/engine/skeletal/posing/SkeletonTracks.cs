namespace Vantrel.Skeletal;

/// <summary>What a figure plays: an animation on each track, higher tracks over lower ones.</summary>
public sealed class SkeletonTracks
{
    readonly SkeletonData data;
    readonly List<TrackEntry?> entries = [];

    internal SkeletonTracks(SkeletonData data)
    {
        this.data = data;
        Skeleton = new Skeleton(data, this);
    }

    internal Skeleton Skeleton { get; }

    /// <summary>Before the call that plays returns.</summary>
    public event Action<TrackEntry>? Started;
    public event Action<TrackEntry, SkeletonEvent>? EventRaised;
    /// <summary>At the end of each pass.</summary>
    public event Action<TrackEntry>? Completed;

    /// <summary>What plays on a track, if anything.</summary>
    public TrackEntry? this[int track] => track < entries.Count ? entries[track] : null;

    /// <summary>Poses stay as they are while nothing plays.</summary>
    internal bool IsPosing => entries.Exists(static entry => entry is { Delay: <= 0 });

    /// <summary>
    /// Plays at once in place of what the track holds. An unknown name is told once and is over at once.
    /// </summary>
    public TrackEntry Set(int track, string animation, bool loops, float mixDuration = 0) =>
        Start(new TrackEntry(this, Find(animation), track, loops) { MixDuration = mixDuration });

    /// <summary>
    /// As <see cref="Set"/>, for those who want no entry of their own: the track's goes on with the animation.
    /// </summary>
    public void Play(int track, string animation, bool loops)
    {
        if (this[track] is not { IsReusable: true } entry)
        {
            Set(track, animation, loops);
            return;
        }
        entry.Begin(Find(animation), loops);
        Started?.Invoke(entry);
    }

    /// <summary>Plays when the track's last animation has ended its pass; at once when nothing moves there.</summary>
    public TrackEntry Queue(int track, string animation, bool loops, float delay = 0, float mixDuration = 0)
    {
        var entry = new TrackEntry(this, Find(animation), track, loops) { Delay = delay, MixDuration = mixDuration };
        if (this[track] is not { } last) return Start(entry);
        if (last is { IsComplete: true, Loops: false }) return Start(entry);
        while (last.Next is { } next) last = next;
        last.Next = entry;
        return entry;
    }

    /// <summary>The pose stays.</summary>
    public void Clear(int track)
    {
        if (this[track] is null) return;
        Skeleton.Settle();
        Remove(track);
    }

    public void Clear()
    {
        Skeleton.Settle();
        for (var track = 0; track < entries.Count; track++) Remove(track);
    }

    /// <summary>Leads the track back to the pose at rest.</summary>
    public void MixOut(int track, float seconds)
    {
        if (this[track] is not null)
            Start(new TrackEntry(this, SkeletonAnimation.Empty, track, false) { MixDuration = seconds });
    }

    void Remove(int track)
    {
        entries[track]?.Halt();
        entries[track] = null;
    }

    SkeletonAnimation Find(string name)
    {
        if (data.FindAnimation(name) is { } animation) return animation;
        Log.Once($"{data.Name} has no animation \"{name}\".");
        return new SkeletonAnimation(name, 0, [], [], []);
    }

    TrackEntry Start(TrackEntry entry)
    {
        while (entries.Count <= entry.Track) entries.Add(null);
        var former = entries[entry.Track];
        former?.Halt();
        // The caller may still ask for a mix.
        entry.Former = former;
        if (former is not null) former.Former = null;
        entries[entry.Track] = entry;
        MarkOld();
        Started?.Invoke(entry);
        return entry;
    }

    internal void MarkOld() => Skeleton.MarkOld();

    internal void TellEvent(TrackEntry entry, SkeletonEvent mark) => EventRaised?.Invoke(entry, mark);

    internal void TellCompleted(TrackEntry entry)
    {
        Completed?.Invoke(entry);
        if (entry.Next is { } next && ReferenceEquals(this[entry.Track], entry)) Start(next);
    }

    internal void Step(float seconds)
    {
        var hasMoved = false;
        // Handlers may clear tracks or play on them.
        for (var track = 0; track < entries.Count; track++)
            hasMoved |= entries[track] is { } entry && entry.Step(seconds);
        if (hasMoved) MarkOld();
    }

    internal void Pose(Bone[] bones, Slot[] slots)
    {
        foreach (var entry in entries)
        {
            if (entry is null or { Delay: > 0 }) continue;
            var mix = entry.IsMixing ? entry.Mixed / entry.MixDuration : 1;
            if (entry.IsMixing)
                entry.Former!.Animation.Apply(bones, slots, entry.Former.Shown, 1 - mix, entry.Animation);
            entry.Animation.Apply(bones, slots, entry.Shown, mix);
        }
    }
}
