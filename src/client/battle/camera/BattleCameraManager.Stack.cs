using Ovrane.Timeline;
using Vantrel.Rig;
using static Tessary.Battle.Unit.BattleUnit;

namespace Tessary.Battle;

/// <summary>A timeline's wish for the camera.</summary>
public struct TLCameraStackEntry
{
    public int puid;
    public TLCameraUsage usage;

    /// <summary>Counts the wishes.</summary>
    public int seq;

    /// <summary>Frames left of the clip; goes on below 0.</summary>
    public int limitTime;

    public UnitState lastOwnerState;

    /// <summary>The owner was operated when it asked.</summary>
    public bool isImportant;

    public bool deleteOnStateChange;

    /// <summary>It ends with its clip: from the start, or since its owner has asked again.</summary>
    public bool hasLimit, canExpire;

    public ICameraUnit? owner;
    public TLCameraClip data;
    public TLCameraParam param;

    /// <summary>The lowest wins.</summary>
    public int priority;

    public readonly bool isForced => param.cameraCtrl == TLCameraCtrl.Forced;
}

/// <summary>
/// Skills run side by side and all want the camera: their wishes stand in a list, and the first one shows.
/// </summary>
public sealed partial class BattleCameraManager
{
    const int NeverShown = 99;

    /// <summary>Of the blend into a clip that is running already: seconds by the way that the body goes.</summary>
    const float TakeOverMinTime = 0.2f, TakeOverMaxTime = 0.4f, TakeOverMinDist = 7, TakeOverMaxDist = 16;

    readonly List<TLCameraStackEntry> tlCameraStack = [];
    int newTLCameraSeq;

    /// <summary>Of the entry that shows.</summary>
    int lastSeq;

    /// <summary>The skill that came with the last change of the operated unit; the zoom is its camera.</summary>
    int ignorePuid;

    int TopSeq => tlCameraStack.Count > 0 ? tlCameraStack[0].seq : -1;

    bool IsZoomHeld => holdMode && lastCameraMode == CameraMode.Idle;

    public int NewTLCameraSeq() => ++newTLCameraSeq;

    public void SetTimelineCamera(ICameraUnit? unit, TLCameraClip clip, TLCameraUsage usage,
        TLCameraParam param)
    {
        resetSettingName = null;
        var puid = param.processor?.puid ?? 0;
        if (puid != 0 && puid == ignorePuid) return;
        RemoveCameraStackByPUID(puid, true);
        var seq = NewTLCameraSeq();
        tlCameraStack.Add(new()
        {
            puid = puid,
            usage = usage,
            seq = seq,
            limitTime = clip.len,
            lastOwnerState = clip.deleteOnStateChange ? StateOf(unit) : UnitState.None,
            isImportant = unit is { IsOperationUnit: true },
            deleteOnStateChange = clip.deleteOnStateChange,
            hasLimit = clip.deleteOnStateChange || IsForced(usage),
            owner = unit,
            data = clip,
            param = param,
        });
        MarkCanExpire(unit, puid);
        if (SortCameraStack() == seq) SetTimelineCameraInternal(false);
    }

    /// <summary>Unless forced, the timeline keeps its strongest wish.</summary>
    public void EndTimelineCamera(int puid, bool forced)
    {
        if (puid == ignorePuid) ignorePuid = 0;
        if (inLastAttack) return;
        var oldTop = TopSeq;
        RemoveCameraStackByPUID(puid, forced);
        if (IsActiveStack())
        {
            if (SortCameraStack() == oldTop) return;
            if (IsZoomHeld && tlCameraStack[0].owner == manager.GetFocusedCameraUnit()) return;
            if (IsZoomHeld) ClearHold();
            if (SetTimelineCameraInternal(true)) return;
        }
        ReleaseSkillCamera();
    }

    public void RemoveCameraStackByPUID(int puid, bool forced)
    {
        var keepsOne = !forced;
        for (var i = 0; i < tlCameraStack.Count; i++)
        {
            if (tlCameraStack[i].puid != puid) continue;
            if (!keepsOne) tlCameraStack.RemoveAt(i--);
            keepsOne = false;
        }
    }

    /// <returns>There was something on the stack.</returns>
    public bool ChangeOperationUnitForTLStack(ICameraUnit? unit, int puid)
    {
        if (tlCameraStack.Count == 0) return false;
        for (var i = tlCameraStack.Count - 1; i >= 0; i--)
        {
            ref var entry = ref EntryAt(i);
            if (entry.owner == unit || puid != 0 && entry.puid == puid) tlCameraStack.RemoveAt(i);
            else entry.isImportant = false;
        }
        return true;
    }

    public void ClearCameraStack()
    {
        tlCameraStack.Clear();
        useSkillCamera = false;
    }

    public void ClearAllStack()
    {
        tlCameraStack.Clear();
        SetFixedCamera();
    }

    public void EndBreakCamera()
    {
        if (!IsActiveStack() || !SetTimelineCameraInternal(true)) SetFixedCamera();
    }

    /// <summary>The first wish may have the view.</summary>
    public bool IsActiveStack()
    {
        if (tlCameraStack.Count == 0) return false;
        ref var top = ref EntryAt(0);
        if (top.priority == NeverShown || IsZoomHeld && top.owner == GetMainVcam().TraceTargetUnit) return false;
        return top.usage switch
        {
            TLCameraUsage.BossUnit => !EnableUnitSkillCamera,
            TLCameraUsage.PlayerUnit => top.isImportant,
            _ => true,
        };
    }

    public int UsageToPriority(TLCameraUsage usage, TLCameraCtrl cameraCtrl, bool isImportant)
    {
        var isInvalid = cameraCtrl == TLCameraCtrl.Invalid;
        var second = isImportant ? 0 : 1;
        return usage switch
        {
            TLCameraUsage.CameraTL or TLCameraUsage.BossCameraTL => 0,
            TLCameraUsage.ForcedBossUnit => 2,
            TLCameraUsage.ForcedPlayerUnit => (EnableUnitSkillCamera ? 1 : 3) + second,
            TLCameraUsage.ForcedUnit => 5,
            TLCameraUsage.BossUnit when !isInvalid => 7,
            TLCameraUsage.PlayerUnit when isImportant || !isInvalid => (EnableUnitSkillCamera ? 6 : 7) + second,
            _ => NeverShown,
        };
    }

    /// <summary>By priority; then the newer timeline, then the newer wish.</summary>
    public static int CompareCameraStack(TLCameraStackEntry a, TLCameraStackEntry b) =>
        (a.priority, b.puid, b.seq).CompareTo((b.priority, a.puid, a.seq));

    static bool IsForced(TLCameraUsage usage) =>
        usage is TLCameraUsage.ForcedBossUnit or TLCameraUsage.ForcedPlayerUnit or TLCameraUsage.ForcedUnit;

    static UnitState StateOf(ICameraUnit? unit) => unit is BattleUnit fighter ? fighter.GetUnitState() : UnitState.None;

    ref TLCameraStackEntry EntryAt(int index) => ref CollectionsMarshal.AsSpan(tlCameraStack)[index];

    /// <summary>The unit's older wishes without an end get one: their clip's.</summary>
    void MarkCanExpire(ICameraUnit? unit, int puid)
    {
        for (var i = tlCameraStack.Count - 1; i >= 0; i--)
        {
            ref var entry = ref EntryAt(i);
            if (entry.puid >= puid || entry.hasLimit || entry.owner != unit) continue;
            if (entry.limitTime <= 0) tlCameraStack.RemoveAt(i);
            else entry.canExpire = true;
        }
    }

    int SortCameraStack()
    {
        foreach (ref var entry in CollectionsMarshal.AsSpan(tlCameraStack))
            entry.priority = UsageToPriority(entry.usage, entry.param.cameraCtrl, entry.isImportant);
        tlCameraStack.Sort(CompareCameraStack);
        return TopSeq;
    }

    void UpdateTimelineStack()
    {
        if (tlCameraStack.Count == 0) return;
        if (IsZoomHeld) UpdateHeldZoom();
        else ClearHold();
        var oldTop = TopSeq;
        for (var i = tlCameraStack.Count - 1; i >= 0; i--)
        {
            ref var entry = ref EntryAt(i);
            var isLeft = entry is { deleteOnStateChange: true, owner: ITLUnit owner }
                && TimelineProcessor.IsOwnerChanged(owner, entry.lastOwnerState);
            if (isLeft || --entry.limitTime <= 0 && (entry.hasLimit || entry.canExpire)) tlCameraStack.RemoveAt(i);
        }
        // What moves up may be a wish that doesn't show; the view must not stay with the one that has ended.
        if (TopSeq != oldTop && (tlCameraStack.Count == 0 || !SetTimelineCameraInternal(true))) ReleaseSkillCamera();
    }

    void ReleaseSkillCamera()
    {
        if (useSkillCamera) (useSkillCamera, resetTimer) = (false, cameraSetting.resetTimer);
    }

    /// <summary>Shows the first wish.</summary>
    /// <param name="inMiddle">Its clip has been running for a while.</param>
    /// <returns>False when it may not have the view.</returns>
    bool SetTimelineCameraInternal(bool inMiddle)
    {
        var top = tlCameraStack[0];
        if (inLastAttack && top.puid != lockedPuid) return true;
        if (!IsActiveStack()) return false;
        ClearHold();
        if (top.data.targType == CameraTargetType.ForceReset)
        {
            RemoveCameraStackByPUID(top.puid, true);
            if (lastCameraMode != CameraMode.Idle)
                ResetCamera(top.data.blendTime, (int)top.data.blendType, top.isForced);
            return true;
        }
        if (mainVcamIndex < 0 || lastCameraMode != CameraMode.Timeline || lastSeq != top.seq) Show(top, inMiddle);
        (resetTimer, useSkillCamera) = (0, true);
        return true;
    }

    void Show(in TLCameraStackEntry top, bool inMiddle)
    {
        var (clip, wasLocked) = (top.data, inLastAttack);
        EndManualMode();
        inLastAttack = wasLocked;
        IsEnemySkillCamera = IsForced(top.usage) || top.usage == TLCameraUsage.BossUnit && !EnableUnitSkillCamera;
        var vcam = NextCamera(out var previous);
        if (clip.targType == CameraTargetType.Fixed) FreezeAs(previous);
        else vcam.SetTimelineCamera(top.owner, top.usage, clip, top.param, previous.Target, clip.len - top.limitTime);
        var distance = DistanceFrom(previous);
        if (top.param.ignoreBlend || inMiddle)
        {
            var share = Smooth(BoxStep(TakeOverMinDist, TakeOverMaxDist, distance));
            var time = top.param.ignoreBlend ? 0 : float.Lerp(TakeOverMinTime, TakeOverMaxTime, share);
            BlendFrom(previous, BlendStyle.HardOut, time, distance, false);
        }
        else BlendFrom(previous, clip.blendType, clip.blendTime, distance, clip.smoothBlend);
        (lastCameraMode, lastSeq) = (CameraMode.Timeline, top.seq);
    }
}
