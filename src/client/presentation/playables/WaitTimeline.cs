namespace Ovrane.Playables;

/// <summary>A screen's handle on the stretches of a sequence that wait for it.</summary>
public sealed class WaitTimeline : Component
{
    /// <summary>Lets the sequence pass one such stretch, which clears it.</summary>
    public bool trigger { get; set; }

    /// <summary>Called when the sequence has paused.</summary>
    public Action? TriggerCallback { get; set; }

    /// <summary>Lets it go on from there.</summary>
    public Action? AfterCallback { get; set; }
}

public abstract class WaitClip<TBehaviour> : SequenceClip where TBehaviour : WaitBehaviour, new()
{
    [Authored] public SceneReference<WaitTimeline> waitTimeline { get; set; }

    public override ClipBehaviour CreateBehaviour(Director director) =>
        new TBehaviour { waitTimeline = waitTimeline.Resolve(director) };
}

public abstract class WaitBehaviour : ClipBehaviour
{
    public WaitTimeline? waitTimeline { get; init; }

    /// <summary>Without anybody to wait for, all stretches are passed.</summary>
    protected bool TakeTrigger()
    {
        if (waitTimeline == null) return true;
        var wasSet = waitTimeline.trigger;
        waitTimeline.trigger = false;
        return wasSet;
    }

    protected void SkipOnTrigger()
    {
        // A hair more, so that rounding doesn't leave the head inside.
        if (Time != 0 && waitTimeline != null && waitTimeline.trigger) Director.Time += Duration - Time + 1e-5f;
    }
}

/// <summary>Repeats a stretch until the trigger is set.</summary>
public sealed class LoopTimelineTrack : SequenceTrack<LoopTimelineClip>;

public sealed class LoopTimelineClip : WaitClip<LoopTimelineBehaviour>;

public sealed class LoopTimelineBehaviour : WaitBehaviour
{
    protected override void OnFrame() => SkipOnTrigger();

    protected override void OnStop()
    {
        if (!TakeTrigger() && Director.IsPlaying) Director.Time -= Duration;
    }
}

/// <summary>Pauses at a stretch's end, unless the trigger is set.</summary>
public sealed class PauseTimelineTrack : SequenceTrack<PauseTimelineClip>;

public sealed class PauseTimelineClip : WaitClip<PauseTimelineBehaviour>;

public sealed class PauseTimelineBehaviour : WaitBehaviour
{
    protected override void OnStop()
    {
        if (Time == 0 || TakeTrigger() || !Director.IsPlaying) return;
        // First, so that a screen with nothing to show may go on at once.
        Director.Pause();
        waitTimeline!.AfterCallback = Director.Resume;
        waitTimeline.TriggerCallback?.Invoke();
    }
}

/// <summary>Jumps to a stretch's end when the trigger is set.</summary>
public sealed class SkipTimelineTrack : SequenceTrack<SkipTimelineClip>;

public sealed class SkipTimelineClip : WaitClip<SkipTimelineBehaviour>;

public sealed class SkipTimelineBehaviour : WaitBehaviour
{
    protected override void OnFrame() => SkipOnTrigger();

    protected override void OnStop() => TakeTrigger();
}

/// <summary>
/// Lets one of several sequences play within another, in which each has a track of its object's name.
/// </summary>
public sealed class BranchTimeline : Component
{
    [Authored(Optional = true)] public Director? sourceTimeline;
    [Authored] public Director?[] timelines = [];
    [Authored] public int branchIndex;

    /// <param name="index">−1 applies the current one again.</param>
    public void SetBranchIndex(int index)
    {
        if (index != -1) branchIndex = index;
        if (sourceTimeline == null) return;
        for (var i = 0; i < timelines.Length; i++)
            if (timelines[i] != null && sourceTimeline.FindOutput(timelines[i]!.Name) is { } track)
                track.IsMuted = i != branchIndex;
        sourceTimeline.Rebuild();
    }
}
