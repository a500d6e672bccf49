using Tessary.Battle;

namespace Ovrane.Timeline;

public enum TimelineEvent { Finish = 1, MotionEnd = 2, OnPreview = 3, CameraInt = 4, Stop = 5 }

/// <summary>The ids of the segments below a timeline's root.</summary>
public enum TimeLineId
{
    Standby = 1, Main = 2, Remove = 3, Effectiveness = 4, Segment5, Segment6, Segment7, Segment8, Segment9, Segment10,
}

/// <param name="option">The cue of a <see cref="TimelineEvent.CameraInt"/>, else the run's frame.</param>
public delegate void TimelineCallback(TimelineProcessor player, TimelineEvent ev, int option);

/// <summary>
/// Runs one timeline for one unit, a frame a step: a skill, a camera sequence or a figure's motion. It is used again
/// and again. Without a host it runs whatever needs none.
/// </summary>
public sealed partial class TimelineProcessor(ITimelineControlHost? manager) : IDisposable
{
    public struct SetupParam
    {
        public ITLUnit? owner;
        public ITLUnit? target;
        /// <summary>0 for a run without a skill.</summary>
        public int skillId;
        public int skillLv;
        /// <summary>Frames a step; 0 stands for 1.</summary>
        public float speed;
        public int funcNo;
        /// <summary>Frames added to pauses.</summary>
        public int pauseAdd;
        /// <summary>Stretches pauses, in 1/10000 of the whole run.</summary>
        public int pauseMul;
        public int actionID;
        public float skillPrvSp;
        public float skillAftSp;
        /// <summary>The run is not in the log: it fires its own bullets in a replay, too.</summary>
        public bool direct;
    }

    readonly List<int> blockPuids = [];
    readonly Stack<TimelinePlayer> sparePlayers = [];
    SetupParam setupParam;
    TimelineCallback? callBackFunc;
    TimelinePlayer? player;
    int newPlayerID;
    float speed = 1;
    float speedFraction;
    int pauseFrame;
    bool indexMode;
    bool calledFinish;
    BattleUnit.UnitState lastOwnerState;
    // Callbacks may end a run and begin the next in the middle of a step: its rest then must not touch the new one.
    int runNumber;
    bool isStepping;

    /// <summary>Names the run to the host and in blocks.</summary>
    public int puid { get; set; }
    public int ruid { get; set; }
    /// <summary>The run's own play id, or its source's for a detached layer.</summary>
    public int familyGuid { get; private set; }
    public uint RandSeed { get; set; }
    public SkillMst? SkillMst { get; private set; }
    public int frame { get; private set; }
    public int lastFrame { get; private set; }
    public bool isPlaying { get; private set; }
    public bool hasTimeStop { get; private set; }
    public bool hasCamera { get; private set; }
    public bool ownerStateChanged { get; private set; }
    /// <summary>It was stopped before its end.</summary>
    public bool IsCutOff { get; private set; }

    public bool timelinePaused => pauseFrame > 0;
    public ITLUnit? Owner => setupParam.owner;
    public ITLUnit? Target => setupParam.target;
    public int SkillLv => setupParam.skillLv;
    public int SkillID => SkillMst?.SkillId ?? 0;
    public TLCameraCtrl TLCameraCtrl => (TLCameraCtrl)(SkillMst?.TLCameraCtrl ?? 0);

    public int GetFuncNo() => setupParam.funcNo;

    public int GetOwnerID() => UniqueIdOf(Owner);

    public int GetTargetID() => UniqueIdOf(Target);

    public void GetSkillSp(out float prvSp, out float aftSp)
    {
        prvSp = setupParam.skillPrvSp;
        aftSp = setupParam.skillAftSp;
    }

    public bool IsAvailable() => player != null;

    public bool IsPlayback() => manager is { IsPlayback: true };

    public int NewPlayerID() => ++newPlayerID;

    public uint MakeRand()
    {
        var drawn = RandSeed;
        RandSeed = BattleUtils.MakeRand(drawn);
        return drawn;
    }

    public void Setup(in SetupParam param, TLBaseClip timeline, int startFrame, TimelineCallback? callback)
    {
        if (player != null) ClearRun();
        runNumber++;
        setupParam = param;
        callBackFunc = callback;
        lastOwnerState = Owner is BattleUnit unit ? unit.GetUnitState() : BattleUnit.UnitState.None;
        speed = param.speed > 0 ? param.speed : 1;
        speedFraction = 0;
        frame = startFrame;
        pauseFrame = 0;
        newPlayerID = 0;
        familyGuid = puid;
        ownerStateChanged = hasCamera = calledFinish = false;
        isPlaying = true;
        blockPuids.Clear();
        timeStopInfo.Clear();
        SkillMst = param.skillId != 0 ? MstManager.Instance.GetSkillMst(param.skillId) : null;
        indexMode = SkillMst is { IndexMode: true };

        player = NewPlayer(NewPlayerID(), default, Owner, Target);
        player.Setup(timeline, 0, startFrame);
        lastFrame = player.GetLastFrame();
        hasTimeStop = SkillMst != null && HasTimeStop(timeline);
        player.Start();
    }

    /// <summary>One step of the battle.</summary>
    /// <returns>True when the run is over.</returns>
    public bool UpdateMe()
    {
        if (player == null) return true;
        if (IsBlocked()) return false;
        if (lastOwnerState != BattleUnit.UnitState.None && IsOwnerChanged(Owner, lastOwnerState))
        {
            lastOwnerState = BattleUnit.UnitState.None;
            ownerStateChanged = true;
        }

        speedFraction += speed;
        var due = (int)speedFraction;
        if (due == 0) return false;
        speedFraction -= due;

        var run = runNumber;
        var firstFrame = frame;
        var wasPaused = timelinePaused;
        var hasLayers = false;
        // The step that ends a pause always runs a frame.
        for (; due > 0 && SpendPause(ref due); due--)
        {
            hasLayers |= RunFrame(player);
            if (run != runNumber || player == null) return player == null;
            frame++;
        }

        UpdateBulletHitUnit(frame - firstFrame);
        UpdateDelayedAttractEntries(frame - firstFrame);
        if (timelinePaused != wasPaused) PauseManagedBullets(timelinePaused);
        if (timelinePaused || player.IsPlaying() || hasLayers) return false;
        Kill();
        return run == runNumber || player == null;
    }

    /// <summary>Stretches the run to what its pause and the run's parameters ask for together.</summary>
    public void EventPause(int eventFrames)
    {
        var stretch = setupParam.pauseMul * 0.0001f + 1;
        var whole = (int)MathF.Ceiling(stretch * (lastFrame + eventFrames + setupParam.pauseAdd));
        pauseFrame = Math.Max(whole - lastFrame, 0);
    }

    /// <summary>A family never blocks itself.</summary>
    public void SetBlock(int id)
    {
        if (id != familyGuid) blockPuids.Add(id);
    }

    public void ResetBlock(int id) => blockPuids.Remove(id);

    public bool IsBlocked() => blockPuids.Count > 0;

    /// <summary>Going on from one part of an action to the next is no change.</summary>
    public static bool IsOwnerChanged(ITLUnit? unit, BattleUnit.UnitState lastOwnerState) =>
        unit is BattleUnit owner && owner.GetUnitState() is var state && state != lastOwnerState
        && state is not (BattleUnit.UnitState.Idle or BattleUnit.UnitState.Standby or BattleUnit.UnitState.Main
            or BattleUnit.UnitState.Wait);

    public void ForceEndFrame()
    {
        if (player != null) Kill();
    }

    public void Kill()
    {
        var run = runNumber;
        TellEnd(TimelineEvent.Finish);
        if (run == runNumber) manager?.OnTimelineEvent(this, TimelineEvent.MotionEnd);
        if (run == runNumber) Stop(false);
    }

    /// <param name="clear">Also forgets the run, so that the processor is as good as new.</param>
    public void Stop(bool clear)
    {
        var owner = Owner;
        player?.Stop(false);
        StopRunningLayers();
        if (manager != null && isPlaying)
        {
            isPlaying = false;
            IsCutOff = !calledFinish;
            TellEnd(TimelineEvent.Stop);
            EndTimeStops(manager, owner);
            manager.OnStopTimeline(this);
            manager.ResetBg(puid);
        }
        if (!clear) return;
        ClearRun();
        setupParam.owner = null;
        setupParam.target = null;
        callBackFunc = null;
        SkillMst = null;
    }

    public void Dispose()
    {
        Stop(true);
        manager = null;
    }

    internal void OnMotionEnd()
    {
        callBackFunc?.Invoke(this, TimelineEvent.MotionEnd, frame);
        manager?.OnTimelineEvent(this, TimelineEvent.MotionEnd);
    }

    internal TimelinePlayer NewPlayer(int iid, LayerInfo layerInfo, ITLUnit? owner, ITLUnit? target)
    {
        if (!sparePlayers.TryPop(out var spare)) spare = new TimelinePlayer(this);
        spare.Init(iid, layerInfo, owner, target);
        return spare;
    }

    /// <summary>One that is cleared in the middle of a step may still be at work further up the call.</summary>
    internal void ReturnPlayer(TimelinePlayer cleared)
    {
        if (!isStepping) sparePlayers.Push(cleared);
    }

    /// <returns>False when the pause takes all frames that are due.</returns>
    bool SpendPause(ref int due)
    {
        var outlasts = pauseFrame > due;
        var spent = Math.Min(pauseFrame, due);
        pauseFrame -= spent;
        due -= spent;
        return !outlasts;
    }

    /// <returns>True while layers run.</returns>
    bool RunFrame(TimelinePlayer main)
    {
        isStepping = true;
        main.UpdateMe();
        var hasLayers = UpdateRunningLayers();
        UpdateTimeStops();
        isStepping = false;
        return hasLayers;
    }

    void TellEnd(TimelineEvent how)
    {
        if (calledFinish) return;
        calledFinish = true;
        callBackFunc?.Invoke(this, how, frame);
    }

    void ClearRun()
    {
        var main = player;
        player = null;
        main?.Stop(true);
        StopRunningLayers();
        ClearLayers();
        ClearBullets();
        ClearTriggers();
    }

    static int UniqueIdOf(ITLUnit? unit) => unit?.GetStatus().UniqueID ?? 0;
}
