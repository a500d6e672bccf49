using Ovrane.Timeline;

namespace Tessary.Common.Rindle;

/// <summary>
/// Shows one unit's figure and plays its motions. Its owner steps it, a frame of 1/60 s at a time. A motion is an
/// animation of the skeleton and, under the same name, a clip of the figure's timeline that moves its points along.
/// </summary>
public sealed partial class RindlePlayer : Component
{
    public enum ControllerTypes { Battle, Adv, Max }

    public delegate void CollisionUpdate(Vector3 center, float height, float radius, int direction);

    public const string IdleMotionName = "idle_left", AdvIdleMotionName = "ev0000_00";
    public const float FramesPerSecond = 60;

    /// <summary>Has no animation: only its clip runs.</summary>
    const string InitMotionName = "init";

    static readonly Vector3 DefaultColliderSize = Vector3.UnitX;

    public ITLUnit? owner;

    /// <summary>The frame shown is its floor.</summary>
    float frameCount;
    int motionIndex, animLength;

    public Transform Trans => Transform;
    public bool IsLoop { get; private set; } = true;

    /// <summary>Frames a step; 0 holds the motion.</summary>
    public float MotionSpeed { get; set; } = 1;

    /// <summary>Follows when a motion that doesn't loop has ended.</summary>
    public string? NextAnime { get; private set; }
    public bool NextLoop { get; private set; }
    public int LoopFrame { get; private set; }
    public int EndFrame { get; private set; }
    public bool IsPlayEnd { get; private set; }

    /// <summary>Nothing goes on, not even a fade.</summary>
    public bool IsPause { get; set; }
    public CollisionUpdate? OnCollisionUpdate { get; set; }
    public int FrameCount => (int)MathF.Floor(frameCount);

    TLBaseClip? CurrentClip =>
        Timeline is { } timeline && motionIndex < timeline.numChildren ? timeline.childs[motionIndex] : null;

    public new void OnUpdate()
    {
        if (!isReady || IsPause) return;
        UpdateFader();
        if (IsPlayEnd) return;
        UpdateAnimation();
        UpdateTimelineEvent();
        frameCount += MotionSpeed;
        CheckFrameEnd();
        MoveProc();
    }

    /// <summary>Shows the frame it stands at.</summary>
    public void UpdateAnimation()
    {
        var controller = Controller;
        if (controller == null) return;
        controller.SetAnimationFrame(FrameCount);
        controller.UpdateController(default);
    }

    public void ResetFrame(float frame) => frameCount = frame;

    public void SkipRindle(int frame)
    {
        frameCount = frame;
        Controller.IfExists?.SetAnimationFrame(frame);
    }

    public void PlayAnim(AnimationType type, bool loop, int startFrame = 0, int loopFrame = 0, int endFrame = 0)
    {
        if (RindleAnimeUtil.GetAnimationName(type) is { Length: > 0 } name)
            PlayAnim(name, loop, startFrame, ControllerTypes.Battle, loopFrame, endFrame);
    }

    /// <param name="endFrame">0 for the animation's own end.</param>
    public void PlayAnim(string animeName, bool loop, int startFrame = 0, ControllerTypes type = ControllerTypes.Battle,
        int loopFrame = 0, int endFrame = 0)
    {
        if (IsLoading || !isReady) return;
        NextAnime = null;
        var clip = GetTimeline(animeName, out var index, type);
        SetControllerIndex(type);
        if (clip != null) StartClip(clip, index, startFrame);
        if (animeName == InitMotionName)
        {
            animLength = Math.Max(clip != null && owner != null ? clip.len : 0, 1);
            IsPlayEnd = IsLoop = false;
            return;
        }
        var controller = Controller;
        if (controller == null || !controller.IsExistAnimation(animeName) || !controller.IsValid()) return;
        controller.PlayAnimation(animeName, loop);
        animLength = ToFrames(controller.GetAnimationLength());
        if (endFrame >= 1)
        {
            endFrame = Math.Max(endFrame, loopFrame);
            animLength = Math.Min(endFrame, animLength);
        }
        IsPlayEnd = false;
        frameCount = startFrame;
        IsLoop = loop;
        LoopFrame = loopFrame;
        EndFrame = endFrame;
    }

    public void PlayAnimDefault(bool loop)
    {
        var name = controllerIndex == ControllerTypes.Adv ? AdvIdleMotionName : IdleMotionName;
        if (!isPlayDefaultAnime || !IsExistAnime(name)) return;
        if (Timeline != null) PlayAnim(name, loop, 0, controllerIndex);
        else PlaySimpleAnim(name, loop);
    }

    /// <summary>The animation alone, from the frame the player stands at.</summary>
    public void PlaySimpleAnim(string animeName, bool loop)
    {
        SetControllerIndex(ControllerTypes.Battle);
        Controller.IfExists?.PlayAnimation(animeName, loop);
        animLength = GetMaxFrame(animeName);
    }

    public void PlayChainAnim(string? animName, bool loop)
    {
        NextAnime = animName;
        NextLoop = loop;
    }

    public void SetMotionLoop(bool loop)
    {
        IsPlayEnd = false;
        IsLoop = loop;
    }

    public bool IsExistAnime(string animeName)
    {
        if (Timeline is { } timeline) return timeline.GetChildByName(animeName) != null;
        if (Controller == null) SetControllerIndex(ControllerTypes.Battle);
        return Controller != null && Controller.IsExistAnimation(animeName);
    }

    public bool IsExistTimeline(string animeName) => GetTimeline(animeName, out _, ControllerTypes.Battle) != null;

    public TLBaseClip? GetTimeline(string animeName, out int motionIndex, ControllerTypes type)
    {
        if (!IsLoading && isReady && slots[(int)type].Timeline is { } timeline)
        {
            for (motionIndex = 0; motionIndex < timeline.numChildren; motionIndex++)
                if (timeline.childs[motionIndex].name == animeName) return timeline.childs[motionIndex];
        }
        motionIndex = -1;
        return null;
    }

    public string? GetCurrentAnimName() => isReady && Controller != null ? Controller.GetCurrentAnimationName() : null;

    public int GetMaxFrame(string motionName, ControllerTypes type = ControllerTypes.Battle)
    {
        var controller = slots[(int)type].Controller;
        return controller != null ? ToFrames(controller.GetAnimationLength(motionName)) : 0;
    }

    public string[] GetAnimeList() =>
        Timeline is { } timeline ? Array.ConvertAll(timeline.childs, static clip => clip.name ?? "") : [];

    public bool IsCurrentAnim(AnimationType type) => CurrentClip?.name == RindleAnimeUtil.GetAnimationName(type);

    public bool IsCurrentIdle() => CurrentClip?.name is IdleMotionName or "idle_up" or "idle_down";

    /// <summary>For the clips that move the figure's points; the owner hands them on from its timelines.</summary>
    public void ProcessTimelineClip(TLBaseClip clip, int absFrame, float localTime)
    {
        switch (clip)
        {
            case TLColliderClip collider: ProcColliderEvent(collider, localTime); break;
            case TLAnchorClip anchor when Controller != null: Controller.UpdateAnchor(anchor, localTime); break;
            case TLMuzzleClip muzzle when Controller != null: Controller.UpdateMuzzle(muzzle, localTime); break;
            case TLShadowClip shade when shadow != null: shadow.UpdateProperty(shade, localTime); break;
        }
    }

    void ProcColliderEvent(TLColliderClip clip, float time)
    {
        if (OnCollisionUpdate == null) return;
        var size = clip.siz?.Evaluate(time, DefaultColliderSize) ?? DefaultColliderSize;
        OnCollisionUpdate(clip.pos?.Evaluate(time) ?? Vector3.Zero, size.Y, size.X, (int)size.Z);
    }

    void StartClip(TLBaseClip clip, int index, int startFrame)
    {
        motionIndex = index;
        if (owner != null)
            (Current.Processor ??= new TimelineProcessor(null))
                .Setup(new() { owner = owner, direct = true }, clip, startFrame, null);
        frameCount = startFrame;
    }

    void UpdateTimelineEvent()
    {
        if (Processor is { } processor) processor.UpdateMe();
        else if (CurrentClip is { } motion)
            foreach (var clip in motion.childs) ProcessTimelineClip(clip, FrameCount, TLUtil.FrameToTime(FrameCount));
    }

    void CheckFrameEnd()
    {
        if (Timeline == null || frameCount < animLength) return;
        frameCount = 0;
        if (IsLoop)
        {
            if (GetCurrentAnimName() is { Length: > 0 } name)
                PlayAnim(name, true, LoopFrame, controllerIndex, LoopFrame, EndFrame);
            return;
        }
        IsPlayEnd = true;
        if (NextAnime is { Length: > 0 } next) PlayAnim(next, NextLoop);
    }

    static int ToFrames(float seconds) => (int)MathF.Round(seconds * FramesPerSecond);
}
