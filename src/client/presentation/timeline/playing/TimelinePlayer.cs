/*
 * Steps one level of a clip tree frame by frame and hands each clip that falls due to the
 * processor or the owner. Init must come before Setup, which also builds the players of nested
 * segments, and UpdateMe does nothing until Start. Each UpdateMe starts due tracks, steps the
 * child players and runs the countdowns for motion, sounds, backgrounds and moves. A level closes
 * by itself through End, once its frames are walked through and any motion it waits for is over,
 * or from outside through Stop, which with clear also empties the player and returns it to the
 * processor.
 */
using Tessary.Battle.Bullet;

namespace Ovrane.Timeline;

/// <summary>
/// Plays one level of a clip tree: the main timeline, a segment in it or a layer. It starts the level's clips, its
/// "tracks", when their frame comes, and on ending stops what was to last only as long as the level.
/// </summary>
public sealed partial class TimelinePlayer(TimelineProcessor processor)
{
    enum PlayState { NotStarted, Playing, Ended }

    record struct ManagedClip(TLGeneralClip clip, int frame);

    record struct ManagedSound(uint reqId, int length);

    readonly List<TLBaseClip> parallelClips = [];
    readonly List<TimelinePlayer> children = [];
    readonly List<int> managedBullets = [];
    readonly List<ManagedClip> managedClips = [];
    readonly List<ManagedSound> managedSounds = [];
    LayerInfo layerInfo;
    ITLUnit? owner;
    TLBaseClip? timeline;
    TLBaseClip[] tracks = [];
    TLEventClip? events;
    /// <summary>
    /// Sort sets the first to the level's last enabled motion, PlayMotion the second to the one
    /// begun latest.
    /// </summary>
    TLMotionClip? lastMotionClip, currentMotionClip;
    PlayState playState;
    /// <summary>
    /// False while playState is still Playing means that no more clips start and the level only
    /// waits to end.
    /// </summary>
    bool playingTimeline;
    /// <summary>
    /// Counted from the level's own start; startFrame + frame gives the run's frame.
    /// </summary>
    int frame;
    int currentIndex;
    int lastEventIndex;
    int lastEventChildIndex;
    int lastMotionLength;
    int lastMoveFrame;
    bool shouldBeWaitMotion;
    bool requiredMotionEndEvent;

    /// <summary>Unique within the run.</summary>
    public int iid { get; private set; }
    public ITLUnit? targUnit { get; private set; }
    /// <summary>The frame of the run at which this level's frame 0 lies.</summary>
    public int startFrame { get; private set; }
    public int lastFrame { get; private set; }
    public string? timelineName => timeline?.name;

    /// <summary>
    /// Tested before UpdateMe adds one, so a level with lastFrame 10 entered at 0 still plays frame
    /// 10 and takes 11 steps. A track or event lying past lastFrame keeps the level going until its
    /// turn has come.
    /// </summary>
    bool IsWalkedThrough => currentIndex >= tracks.Length && frame >= lastFrame
        && (events == null || lastEventIndex >= events.numEvents && lastEventChildIndex >= events.numChildren);

    public bool IsPlaying() => playState == PlayState.Playing;

    public TimelinePlayer? FindPlayerByIID(int wanted)
    {
        var found = iid == wanted ? this : null;
        foreach (var child in children) found ??= child.FindPlayerByIID(wanted);
        return found;
    }

    public TLBaseClip? FindClipByGUID(int clipGuid) => timeline?.FindByGUID(clipGuid);

    /// <summary>
    /// Resets counters and flags only. The lists, events and lastMotionClip are left alone, so Stop
    /// must have emptied them before the player is used again.
    /// </summary>
    internal void Init(int id, LayerInfo layer, ITLUnit? unit, ITLUnit? target)
    {
        iid = id;
        layerInfo = layer;
        owner = unit;
        targUnit = target;
        playState = PlayState.NotStarted;
        playingTimeline = shouldBeWaitMotion = requiredMotionEndEvent = false;
        currentMotionClip = null;
        lastEventIndex = lastEventChildIndex = lastMotionLength = lastMoveFrame = 0;
    }

    /// <param name="skipFrame">Where the level is entered; what began before that and still lasts is caught up.</param>
    internal void Setup(TLBaseClip level, int start, int skipFrame)
    {
        timeline = level;
        tracks = level.childs;
        // Sort places the child levels by startFrame and frame, so both are set before it runs.
        startFrame = start;
        frame = skipFrame;
        lastFrame = level.len;
        // Needs the tracks in order of start. With starts 0, 5 and 12 and a skip of 8 the index
        // stops at 2, and only the clip at 12 is still to come.
        currentIndex = 0;
        while (currentIndex < tracks.Length && tracks[currentIndex].start < skipFrame) currentIndex++;
        foreach (var clip in tracks) Sort(clip);
        // The last motion may outlast the level's len. One that starts at 20 and plays 30 frames
        // fills 20 to 49, so lastFrame becomes at least 20 + 30 - 1 = 49.
        if (lastMotionClip is { } last && TimelineProcessor.CalcMotionLength(owner, last.motionId, last.len, last.loop,
            last.startFrame, last.endFrame, 0) is var length and >= 1)
        {
            var played = TimelineProcessor.CalcMotionLengthByCurve(length, last.speed, skipFrame);
            lastFrame = Math.Max(lastFrame, last.start + played - 1);
        }
        // Has to come before the index may go back to 0, as LastSkipped searches downwards from
        // it.
        if (currentIndex > 0) CatchUp();
        // A branch that comes after all its frames still has its bullets and shakes.
        if (currentIndex == tracks.Length) currentIndex = 0;
    }

    internal void Start()
    {
        playState = PlayState.Playing;
        playingTimeline = true;
    }

    internal void AddChild(TimelinePlayer child) => children.Add(child);

    internal void AddManagedBullet(BulletController bullet) => managedBullets.Add(bullet.buid);

    /// <summary>
    /// In frames of the run, which a child's result already is. A level from 30 with lastFrame 50
    /// gives 80; a child from 60 with lastFrame 40 raises that to 100.
    /// </summary>
    internal int GetLastFrame()
    {
        var last = startFrame + lastFrame;
        foreach (var child in children) last = Math.Max(last, child.GetLastFrame());
        return last;
    }

    /// <summary>The level's last camera clip, unless that has begun before the frame.</summary>
    internal TLCameraClip? GetFinalCamera(int fromFrame) =>
        tracks.OfType<TLCameraClip>().LastOrDefault() is { } clip && clip.start >= fromFrame ? clip : null;

    internal void UpdateMe()
    {
        if (!IsPlaying()) return;
        if (playingTimeline)
        {
            UpdateTimeline();
            CountDownClips();
            if (IsWalkedThrough) playingTimeline = false;
        }
        // The step that starts a motion already counts, so 20 frames begun at frame 30 run out in
        // the step of frame 49. IsPlaying is asked again because a clip may have stopped the
        // player in UpdateTimeline.
        if (lastMotionLength > 0 && --lastMotionLength == 0 && requiredMotionEndEvent && IsPlaying())
        {
            requiredMotionEndEvent = false;
            processor.OnMotionEnd();
        }
        CountDownSounds();
        if (lastMoveFrame > 0 && --lastMoveFrame == 0) owner?.StopMoveEvent();
        frame++;
        // Comes after the countdowns, so a level that waits for its motion ends in the very step
        // in which that runs out.
        if (IsPlaying() && !playingTimeline && !(shouldBeWaitMotion && lastMotionLength > 0)) End();
    }

    /// <summary>Ends at once. Bullets, moves and backgrounds are left to whoever stops the run.</summary>
    internal void Stop(bool clear)
    {
        if (IsPlaying()) playState = PlayState.Ended;
        foreach (var child in children) child.Stop(clear);
        StopManagedSounds();
        // Without clear the level keeps its clips, and FindClipByGUID and GetLastFrame still
        // answer.
        if (!clear) return;
        // Has to be reported while owner and timeline are still set.
        if (owner != null && timeline is TLGeneralClip { type: TLClipType.Layer } layer)
            processor.OnFinishLayer(layer, owner);
        owner = null;
        targUnit = null;
        timeline = null;
        tracks = [];
        events = null;
        lastMotionClip = currentMotionClip = null;
        children.Clear();
        parallelClips.Clear();
        managedBullets.Clear();
        managedClips.Clear();
        triggerEvents.Clear();
        processor.ReturnPlayer(this);
    }

    /// <summary>The level and all below it end in their next step, or when their motion has run out.</summary>
    internal void StopHierarchy(bool waitForMotion)
    {
        playingTimeline = false;
        if (!waitForMotion || lastMotionLength > 0) shouldBeWaitMotion = waitForMotion;
        foreach (var child in children) child.StopHierarchy(waitForMotion);
    }

    void Sort(TLBaseClip clip)
    {
        // Comes before the disabled test, so a disabled conditional layer is registered too.
        if (clip.type == TLClipType.ConditionalLayer) processor.RegisterConditionalLayer(clip);
        if (clip.disabled) return;
        switch (clip.type)
        {
            case TLClipType.Generic or TLClipType.Timeline or TLClipType.Segment:
                // Setup sorts in turn, so nested segments are built all the way down before the
                // first step. With this level entered at 50, a segment from 30 is entered at its
                // own frame 20, and one from 80 at 0.
                var segment = processor.NewPlayer(processor.NewPlayerID(), layerInfo, owner, processor.Target);
                segment.Setup(clip, startFrame + clip.start, Math.Max(frame - clip.start, 0));
                children.Add(segment);
                break;
            case TLClipType.Layer: processor.CreateChildLayer(this, clip, frame); break;
            case TLClipType.Event: events = clip as TLEventClip; break;
            case TLClipType.Motion: lastMotionClip = clip as TLMotionClip; break;
            case TLClipType.Collider or TLClipType.Anchor or TLClipType.Muzzle or TLClipType.Shadow:
            // The condition belongs to this label only; the four types above are added without it.
            case TLClipType.TimeStop when processor.AllowsTimeStop(clip):
                parallelClips.Add(clip);
                break;
        }
    }

    void CatchUp()
    {
        if (LastSkipped(TLClipType.Hang, false) is TLGeneralClip hang) processor.SetHang(frame - hang.start, hang);
        // Needs no test whether the motion still lasts: for one that is over the length comes out
        // as 0 and the unit is left as it is.
        if (LastSkipped(TLClipType.Motion, false) is TLMotionClip motion) PlayMotion(motion, frame - motion.start);
        if (LastSkipped(TLClipType.Move, true) is TLMoveClip move) PlayMove(move, frame - move.start);
        if (LastSkipped(TLClipType.UnitScale, true) is TLGeneralClip scale)
            processor.EventScale(scale, owner, frame - scale.start);
    }

    /// <summary>
    /// Searches backwards, so the latest clip of the type wins. With stillLasting the end counts as
    /// inside: a clip from 10 with len 5 is found at frame 15, not at 16.
    /// </summary>
    TLBaseClip? LastSkipped(TLClipType type, bool stillLasting)
    {
        for (var i = currentIndex - 1; i >= 0; i--)
            if (tracks[i] is { disabled: false } clip && clip.type == type
                && (!stillLasting || frame <= clip.start + clip.len))
                return clip;
        return null;
    }

    // Any call in here may stop and clear this player, which empties what the loops walk.
    void UpdateTimeline()
    {
        while (currentIndex < tracks.Length && tracks[currentIndex].start <= frame) StartTrack(tracks[currentIndex++]);
        // By index, with Count read anew each turn, because a foreach would throw once a call
        // changes the list. A clip from 10 with len 3 acts in frames 10, 11 and 12.
        for (var i = 0; i < parallelClips.Count; i++)
            if (parallelClips[i] is var clip && clip.start <= frame && frame < clip.start + clip.len)
                processor.ProcClip(clip, startFrame + frame, TLUtil.FrameToTime(frame), owner);
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[i];
            // Started and stepped in the same pass, so a child plays its first frame in the step
            // in which it falls due.
            if (child.playState == PlayState.NotStarted && child.startFrame <= startFrame + frame) child.Start();
            child.UpdateMe();
        }
        // With events null the comparison is false, which also ends the loop after a call has
        // cleared the player. The index starts at 0 whatever the skip, so a level entered at 20
        // fires the events due up to 20 in its first step.
        while (lastEventIndex < events?.numEvents && events.events![lastEventIndex] is var due && due.start <= frame)
        {
            lastEventIndex++;
            if (processor.FireEvent(due, owner) is var sound and not 0 && due.length > 1)
                managedSounds.Add(new ManagedSound(sound, due.length));
        }
        while (lastEventChildIndex < events?.numChildren && events.childs[lastEventChildIndex].start <= frame)
        {
            var child = events.childs[lastEventChildIndex++] as TLGeneralClip;
            if (child?.type == TLClipType.PauseEvent) processor.EventPause(child.pauseFrame);
            else if (child?.type == TLClipType.TriggerEvent) triggerEvents.Add(new TriggerInfo(child));
        }
        if (triggerEvents.Count > 0 && !processor.IsPlayback()) CheckTriggerEvent();
    }

    void StartTrack(TLBaseClip track)
    {
        if (track.disabled) return;
        switch (track)
        {
            case TLBulletClip bullet: processor.EventBullet(this, bullet, owner, targUnit); break;
            // The test keeps a motion that CatchUp entered part-way from starting over when the
            // index was set back to 0.
            case TLMotionClip motion when motion != currentMotionClip: PlayMotion(motion, 0); break;
            case TLMoveClip move: PlayMove(move, 0); break;
            case TLCameraClip camera: processor.EventCamera(camera, targUnit); break;
            case TLColorFadeClip fade: processor.EventColorFade(fade, owner); break;
            // The variable's type picks the overload below, so this does not call itself.
            case TLGeneralClip general: StartTrack(general); break;
        }
    }

    void StartTrack(TLGeneralClip clip)
    {
        switch (clip.type)
        {
            case TLClipType.StopEvent: StopEvent(clip); break;
            case TLClipType.Attract: processor.EventAttract(clip, owner); break;
            case TLClipType.Hang: processor.SetHang(clip.len, clip); break;
            case TLClipType.UnitScale: processor.EventScale(clip, owner, 0); break;
            case TLClipType.Attach: owner?.SetAttachEvent(clip); break;
            case TLClipType.Shake: processor.EventShake(clip); break;
            case TLClipType.HideBg:
                processor.EventShowBg(false, clip);
                managedClips.Add(new ManagedClip(clip, clip.len));
                break;
        }
    }

    void PlayMotion(TLMotionClip clip, int skip)
    {
        currentMotionClip = clip;
        var length = TimelineProcessor.EventMotionChange(clip, owner, skip);
        // The unit was given no new motion, so the countdown of an earlier one goes on.
        if (length < 1) return;
        lastMotionLength = length;
        requiredMotionEndEvent = clip.sendCallback;
        // Segments share their parent's layerInfo, so one in layer 0 waits for its own last motion
        // too.
        if (clip == lastMotionClip && layerInfo.id == 0) shouldBeWaitMotion = true;
    }

    void PlayMove(TLMoveClip clip, int skip)
    {
        processor.EventMove(clip, owner, skip);
        // A move of 20 frames entered at 5 is stopped after 15 steps.
        if (clip.stopAtEndTimeline) lastMoveFrame = clip.len - skip;
    }

    void StopEvent(TLGeneralClip clip)
    {
        var wait = clip.HasFlag(TLGeneralClip.TriggerFlags.WaitForMotion);
        if (clip.stopAction == TLGeneralClip.StopAction.StopTimeline) processor.StopTimeline(wait, false);
        if (clip.stopAction != TLGeneralClip.StopAction.StopLayer) return;
        if (clip.stopMode is TLGeneralClip.StopMode.OtherLayer or TLGeneralClip.StopMode.ThisAndOther)
            processor.StopConditionalLayers(clip.layerName, wait);
        if (clip.stopMode is TLGeneralClip.StopMode.ThisLayer or TLGeneralClip.StopMode.ThisAndOther)
            processor.StopLayer(this, wait, false);
    }

    void CountDownClips()
    {
        // Backwards, so that RemoveAt shifts no entry still to be visited. The span reaches the
        // stored struct, where the list's indexer would give a copy. A len of 3 begun at frame 5
        // is shown again in the step of frame 7.
        for (var i = managedClips.Count - 1; i >= 0; i--)
        {
            if (--CollectionsMarshal.AsSpan(managedClips)[i].frame > 0) continue;
            processor.EventShowBg(true, managedClips[i].clip);
            managedClips.RemoveAt(i);
        }
    }

    void CountDownSounds()
    {
        // Goes on while the level only waits for its motion, unlike CountDownClips, whose
        // remaining entries End deals with.
        for (var i = managedSounds.Count - 1; i >= 0; i--)
        {
            if (--CollectionsMarshal.AsSpan(managedSounds)[i].length > 0) continue;
            processor.StopSound(managedSounds[i].reqId);
            managedSounds.RemoveAt(i);
        }
    }

    void StopManagedSounds()
    {
        foreach (var sound in managedSounds) processor.StopSound(sound.reqId);
        managedSounds.Clear();
    }

    void End()
    {
        playState = PlayState.Ended;
        StopManagedSounds();
        if (managedBullets.Count > 0) processor.StopManagedBullets(managedBullets);
        managedBullets.Clear();
        // Above 0 only while a move with stopAtEndTimeline has not run its length.
        if (lastMoveFrame > 0) owner?.StopMoveEvent();
        lastMoveFrame = 0;
        foreach (var managed in managedClips) processor.EventShowBg(true, managed.clip);
        managedClips.Clear();
    }
}
