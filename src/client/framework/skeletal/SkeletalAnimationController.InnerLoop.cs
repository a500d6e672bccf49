using Vantrel.Skeletal;

namespace Tessary.Common;

public sealed partial class SkeletalAnimationController
{
    const float None = -1;

    [Authored("goes round between the two marks of an animation")] public bool innerLoop = true;
    [Authored("leads to the end when something else plays")] public bool stopLoopEnd = true;
    [Authored("runs on past the second mark")] public bool noLoop;

    /// <summary>Where the marks of the current animation are, in seconds; negative without them.</summary>
    float loopSt = None, loopEd = None;
    string loopStartName = "loop_st", loopEndName = "loop_ed";

    /// <summary>
    /// Where new animations start, the first that is set: anywhere, at their end, or at their first mark.
    /// </summary>
    [Authored] public bool StartRandom { get; set; }
    [Authored] public bool StartToEnd { get; set; }
    [Authored] public bool StartAtLoopStart { get; set; }

    public void SetInnerLoop(bool isOn) => innerLoop = isOn;

    public void SetLoopName(string start, string end)
    {
        loopStartName = start;
        loopEndName = end;
    }

    /// <summary>Lets it run on past the second mark.</summary>
    public void StopInnerLoop() => loopSt = None;

    public float GetLoopStFrame() => Math.Max(loopSt, 0);

    /// <summary>0 without such an animation, and for one without marks.</summary>
    public float GetLoopStFrame(string animation) =>
        Figure?.Skeleton?.Data.FindAnimation(animation) is { } found ? Math.Max(TimeOf(found, loopStartName), 0) : 0;

    /// <summary>In seconds, up to the second mark if it goes round.</summary>
    public float GetDuration() => currentEntry is null ? 0 : EndOf(currentEntry.Animation);

    /// <summary>Forgets what plays, which comes to its end by itself.</summary>
    public void DetachEventCallback()
    {
        if (currentEntry is not { } entry) return;
        entry.EventRaised -= OnEvent;
        currentEntry = null;
        if (!stopLoopEnd || loopEd < 0) return;
        entry.Time = loopEd;
        entry.Loops = false;
    }

    void OnStarted(TrackEntry entry)
    {
        currentEntry?.EventRaised -= OnEvent;
        currentEntry = entry;
        entry.EventRaised += OnEvent;
        loopSt = innerLoop ? TimeOf(entry.Animation, loopStartName) : None;
        loopEd = innerLoop ? TimeOf(entry.Animation, loopEndName) : None;
        if (StartTimeOf(entry.Animation) is { } time) entry.Time = time;
    }

    void OnEvent(TrackEntry entry, SkeletonEvent mark)
    {
        if (innerLoop && !noLoop && loopSt >= 0 && ValueOf(mark) == loopEndName) entry.Time = loopSt;
        EventCallback?.Invoke(entry, mark);
    }

    /// <summary>None for its beginning.</summary>
    float? StartTimeOf(SkeletonAnimation animation)
    {
        if (StartRandom) return Rng.Range(0, EndOf(animation));
        if (StartToEnd) return EndOf(animation);
        return StartAtLoopStart && loopSt >= 0 ? loopSt : null;
    }

    float EndOf(SkeletonAnimation animation) => innerLoop && loopEd >= 0 ? loopEd : animation.Duration;

    static float TimeOf(SkeletonAnimation animation, string value)
    {
        foreach (var mark in animation.Events)
            if (ValueOf(mark) == value) return mark.Time;
        return None;
    }

    static string ValueOf(SkeletonEvent mark) => mark.Text.Length > 0 ? mark.Text : mark.Name;
}
