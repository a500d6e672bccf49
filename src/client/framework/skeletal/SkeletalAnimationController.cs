using Vantrel.Skeletal;

namespace Tessary.Common;

/// <summary>
/// Plays the animations of a figure. Between two marks inside an animation it goes round until it is let on, and what
/// is asked for before the figure is there plays as soon as it is.
/// </summary>
public sealed partial class SkeletalAnimationController : Component
{
    readonly record struct PlayParameter(int Index, string Name, bool Loop, float Delay, float StartTime);

    SkeletonGraphic? skeletonGraphic;
    SkeletonRenderer? skeletonAnimation;
    SkeletonTracks? animState;
    TrackEntry? currentEntry;
    PlayParameter? playStack;

    /// <summary>The events of what plays.</summary>
    public Action<TrackEntry, SkeletonEvent>? EventCallback { get; set; }

    /// <summary>Only figures of the interface count.</summary>
    public bool IsValid => skeletonGraphic != null && skeletonGraphic.Figure.IsValid;

    /// <summary>Until the end of the first pass.</summary>
    public bool IsPlaying => currentEntry is { IsComplete: false };

    Figure? Figure => skeletonGraphic != null ? skeletonGraphic.Figure
        : skeletonAnimation != null ? skeletonAnimation.Figure : null;

    /// <param name="startTime">Seconds into the animation.</param>
    public void Play(int trackIndex, string name, bool loop, float delay = 0, float startTime = 0)
    {
        if (animState != null) PlayAndEntry(trackIndex, name, loop, delay, startTime);
        else playStack = new PlayParameter(trackIndex, name, loop, delay, startTime);
    }

    public void Play(string name, bool loop, float delay = 0, float startTime = 0) =>
        Play(0, name, loop, delay, startTime);

    /// <summary>None while there is no figure.</summary>
    public TrackEntry? PlayAndEntry(int trackIndex, string name, bool loop, float delay, float startTime)
    {
        DetachEventCallback();
        if (animState is not { } tracks) return null;
        var entry = tracks.Set(trackIndex, name, loop);
        if (delay > 0) entry.Delay = delay;
        if (startTime > 0 && StartTimeOf(entry.Animation) is null) entry.Time = startTime;
        return entry;
    }

    /// <summary>Leads the track back to the pose at rest.</summary>
    public void Stop(int trackIndex, float mixDuration)
    {
        playStack = null;
        DetachEventCallback();
        animState?.MixOut(trackIndex, mixDuration);
    }

    /// <summary>Leaves the first pose of what played.</summary>
    public void ForceStop(int trackIndex)
    {
        playStack = null;
        DetachEventCallback();
        if (animState?[trackIndex] is not { } entry) return;
        entry.Time = 0;
        animState.Clear(trackIndex);
    }

    /// <summary>Stops all tracks where they are.</summary>
    public void Clear()
    {
        playStack = null;
        DetachEventCallback();
        animState?.Clear();
    }

    public void Freeze(bool freeze)
    {
        if (Figure is { } figure) figure.IsFrozen = freeze;
    }

    public void Pause() => Freeze(true);

    public void Resume() => Freeze(false);

    /// <summary>Lets what was just set take effect within this frame.</summary>
    public void ForceUpdate() => Figure?.Step(0);

    public void SetSkin(string skinName)
    {
        if (Figure is not { } figure) return;
        figure.Skin = skinName;
        figure.Skeleton?.SetSlotsToRest();
    }

    public void SetTimeScale(float scale) => skeletonGraphic.IfExists?.Figure.TimeScale = scale;

    public void SetColor(Color color) => skeletonGraphic.IfExists?.Color = color;

    /// <param name="opacity">0 shows it whole, 1 not at all.</param>
    public void SetOpacity(float opacity)
    {
        if (skeletonGraphic != null) skeletonGraphic.Color = skeletonGraphic.Color with { A = 1 - opacity };
    }

    /// <summary>Of track 0, in seconds.</summary>
    public float GetTime() => animState?[0]?.Time ?? 0;

    public void SetTime(float seconds)
    {
        if (animState?[0] is { } entry) entry.Time = seconds;
    }

    public SkeletonGraphic? GetSkeletalGraphic()
    {
        if (skeletonGraphic == null) SetupSkeleton(Get<SkeletonGraphic>());
        return skeletonGraphic;
    }

    public SkeletonRenderer? GetSkeletalAnimation()
    {
        if (skeletonAnimation == null) SetupSkeleton(Get<SkeletonRenderer>());
        return skeletonAnimation;
    }

    /// <summary>Takes another figure in place of the one before.</summary>
    public void SetupSkeleton(SkeletonGraphic? graphic)
    {
        if (graphic == null) return;
        Release();
        skeletonGraphic = graphic;
        Initialize();
    }

    public void SetupSkeleton(SkeletonRenderer? animation)
    {
        if (animation == null) return;
        Release();
        skeletonAnimation = animation;
        Initialize();
    }

    /// <summary>Lets go of the figure.</summary>
    public void Dispose()
    {
        Release();
        EventCallback = null;
    }

    protected override void OnCreated() => Initialize();

    protected override void OnUpdate() => Initialize();

    protected override void OnDestroyed() => Dispose();

    /// <summary>Figures may come late, and be built anew.</summary>
    void Initialize()
    {
        if (Figure is null)
        {
            skeletonGraphic = Get<SkeletonGraphic>();
            if (skeletonGraphic == null) skeletonAnimation = Get<SkeletonRenderer>();
        }
        var tracks = Figure?.Tracks;
        if (tracks == animState) return;
        Forget();
        animState = tracks;
        if (tracks is null) return;
        tracks.Started += OnStarted;
        if (tracks[0] is { } entry) OnStarted(entry);
        if (playStack is { } play) PlayAndEntry(play.Index, play.Name, play.Loop, play.Delay, play.StartTime);
        playStack = null;
    }

    void Release()
    {
        Forget();
        skeletonGraphic = null;
        skeletonAnimation = null;
    }

    void Forget()
    {
        animState?.Started -= OnStarted;
        currentEntry?.EventRaised -= OnEvent;
        animState = null;
        currentEntry = null;
    }
}
