using Ovrane.Timeline;
using Vantrel.Rig;

namespace Tessary.Battle;

/// <summary>The views of skills: the first of their wishes shows, unless something else has the view.</summary>
public sealed partial class BattleCameraManager
{
    /// <summary>Of the blend into a clip that is running already: seconds by the way that the body goes.</summary>
    const float TakeOverMinTime = 0.2f, TakeOverMaxTime = 0.4f, TakeOverMinDist = 7, TakeOverMaxDist = 16;

    readonly CameraWishes wishes;

    /// <summary>Of the wish that shows.</summary>
    int lastSeq;

    /// <summary>The skill that came with the last change of the operated unit; the zoom is its camera.</summary>
    int ignorePuid;

    bool IsZoomHeld => zoom.IsHeld && lastCameraMode == CameraMode.Idle;

    public void SetTimelineCamera(ICameraUnit? unit, TLCameraClip clip, TLCameraUsage usage, TLCameraParam param)
    {
        resetSettingName = null;
        var puid = param.processor?.puid ?? 0;
        if (puid != 0 && puid == ignorePuid) return;
        if (wishes.Add(unit, clip, usage, param, puid)) ShowFirst(inMiddle: false);
    }

    /// <summary>Unless forced, the timeline keeps its strongest wish.</summary>
    public void EndTimelineCamera(int puid, bool forced)
    {
        if (puid == ignorePuid) ignorePuid = 0;
        if (inLastAttack) return;
        var oldFirst = wishes.FirstSeq;
        wishes.Remove(puid, all: forced);
        if (MayShowFirst())
        {
            if (wishes.Sort() == oldFirst) return;
            if (IsZoomHeld && wishes.First.owner == manager.GetFocusedCameraUnit()) return;
            if (IsZoomHeld) ClearHold();
            if (ShowFirst(inMiddle: true)) return;
        }
        ReleaseSkillCamera();
    }

    public void ClearCameraStack()
    {
        wishes.Clear();
        useSkillCamera = false;
    }

    public void ClearAllStack()
    {
        wishes.Clear();
        SetFixedCamera();
    }

    public void EndBreakCamera()
    {
        if (!MayShowFirst() || !ShowFirst(inMiddle: true)) SetFixedCamera();
    }

    bool MayShowFirst()
    {
        if (wishes.AreNone) return false;
        ref readonly var first = ref wishes.First;
        if (first.priority == CameraWishes.NeverShown
            || IsZoomHeld && first.owner == GetMainVcam().TraceTargetUnit)
            return false;
        return first.usage switch
        {
            TLCameraUsage.BossUnit => !EnableUnitSkillCamera,
            TLCameraUsage.PlayerUnit => first.isImportant,
            _ => true,
        };
    }

    void UpdateTimelineStack()
    {
        // Nothing else may ask for the view for long.
        if (IsZoomHeld) UpdateHeldZoom();
        else if (zoom.IsHeld) ClearHold();
        if (wishes.AreNone) return;
        var oldFirst = wishes.FirstSeq;
        wishes.Step();
        // What moves up may be a wish that doesn't show; the view must not stay with the one that has ended.
        if (wishes.FirstSeq != oldFirst && !ShowFirst(inMiddle: true)) ReleaseSkillCamera();
    }

    void ReleaseSkillCamera()
    {
        if (!useSkillCamera) return;
        useSkillCamera = false;
        resetTimer = cameraSetting.resetTimer;
    }

    /// <param name="inMiddle">Its clip has been running for a while.</param>
    /// <returns>False when it may not have the view.</returns>
    bool ShowFirst(bool inMiddle)
    {
        if (wishes.AreNone) return false;
        var first = wishes.First;
        if (inLastAttack && first.puid != lockedPuid) return true;
        if (!MayShowFirst()) return false;
        ClearHold();
        if (first.data.targType == CameraTargetType.ForceReset)
        {
            wishes.Remove(first.puid, all: true);
            if (lastCameraMode != CameraMode.Idle)
                ResetCamera(first.data.blendTime, (int)first.data.blendType, first.isForced);
            return true;
        }
        if (mainVcamIndex < 0 || lastCameraMode != CameraMode.Timeline || lastSeq != first.seq) Show(first, inMiddle);
        resetTimer = 0;
        useSkillCamera = true;
        return true;
    }

    void Show(in TLCameraStackEntry wish, bool inMiddle)
    {
        var clip = wish.data;
        var wasLocked = inLastAttack;
        EndManualMode();
        inLastAttack = wasLocked;
        IsEnemySkillCamera = CameraWishes.IsForced(wish.usage)
            || wish.usage == TLCameraUsage.BossUnit && !EnableUnitSkillCamera;
        var vcam = NextCamera(out var previous);
        if (clip.targType == CameraTargetType.Fixed) FreezeAs(previous);
        else vcam.SetTimelineCamera(wish.owner, wish.usage, clip, wish.param, previous.Target,
            clip.len - wish.limitTime);
        var distance = DistanceFrom(previous);
        if (wish.param.ignoreBlend || inMiddle)
        {
            var share = Smooth(BoxStep(TakeOverMinDist, TakeOverMaxDist, distance));
            var time = wish.param.ignoreBlend ? 0 : float.Lerp(TakeOverMinTime, TakeOverMaxTime, share);
            BlendFrom(previous, BlendStyle.HardOut, time, distance, false);
        }
        else BlendFrom(previous, clip.blendType, clip.blendTime, distance, clip.smoothBlend);
        lastCameraMode = CameraMode.Timeline;
        lastSeq = wish.seq;
    }
}
