/*
 * Sets the ring's views during a fight. A typical setter ends manual mode and any zoom, takes the
 * next camera with NextCamera, gives it its parameters and blends over from the previous one.
 * lastCameraMode records the kind of view, while inLastAttack and useSkillCamera keep resets and
 * other views away. A delayed reset waits in resetTimer, which StateMain counts down before it
 * calls ResetCamera.
 */
using Ovrane.Timeline;
using Vantrel.Rig;

namespace Tessary.Battle;

/// <summary>The views of a running fight.</summary>
public sealed partial class BattleCameraManager
{
    const string IdleSetting = "idle";

    /// <summary>The aim reaches a choice in this share of the blend.</summary>
    const float SelectAimShare = 0.75f;

    readonly LeaderZoom zoom = new();
    readonly FreeFlight flight;

    /// <summary>Camera updates until the camera goes back to the operated unit.</summary>
    int resetTimer;

    /// <summary>
    /// Serves one reset: ResetCamera passes it on as an argument before the overload clears it.
    /// Null stands for IdleSetting.
    /// </summary>
    string? resetSettingName;

    /// <summary>A skill or a unit's way to its opponent owns the view.</summary>
    bool useSkillCamera;

    /// <summary>A last attack, a win or the free camera owns the view.</summary>
    bool inLastAttack;

    /// <summary>The one timeline that may move the camera meanwhile.</summary>
    int lockedPuid;

    /// <summary>Back to the unit that the battle is about, unless the view is locked.</summary>
    public void ResetCamera(float blendTime = SettingBlendTime, int blendType = SettingBlendType, bool forced = false)
    {
        // Even a forced reset stops at the lock; forced only skips the test for an idle view of
        // the same unit.
        if (!inLastAttack) ResetCamera(manager.GetFocusedCameraUnit(), resetSettingName, blendTime, blendType, forced);
    }

    public void ResetCamera(ICameraUnit? unit, string? settingName, float blendTime = SettingBlendTime,
        int blendType = SettingBlendType, bool forced = false)
    {
        resetSettingName = null;
        ClearHold();
        // Another unit's wish keeps the view. The hold and the delayed name are gone by now all
        // the same.
        if (MayShowFirst() && wishes.First.owner != unit) return;
        if (!forced && lastCameraMode == CameraMode.Idle && GetMainVcam().TraceTargetUnit == unit) return;
        finishCamera = false;
        SetIdleCamera(unit, GetCameraSetting(settingName ?? IdleSetting), blendTime, blendType);
    }

    /// <summary>
    /// Counts only steps of StateMain without hit stop, lock, skill camera or idle view. With 3
    /// frames the third such step resets; 0 calls a waiting reset off.
    /// </summary>
    public void ResetCameraDelayed(int frames, string? settingName)
    {
        resetTimer = frames;
        resetSettingName = settingName;
    }

    public void SetIdleCamera(ICameraUnit? unit, in CameraSetting.Setting setting, float blendTime = SettingBlendTime,
        int blendType = SettingBlendType)
    {
        resetTimer = 0;
        IsEnemySkillCamera = false;
        // Read before manual mode ends, so that the blend can start from the manual camera.
        // EndManualMode must not reset here, or it would set an idle view of its own first.
        var previous = ReadCamera();
        EndManualMode(resets: false);
        NextCamera(out _);
        var vcam = GetMainVcam();
        vcam.SetIdleParam(unit, setting, previous.Index < 0);
        // A negative type takes the setting's blend mode, and a time of LongestBlendTime or more
        // takes its blend time.
        var style = blendType < 0 ? vcam.setting.blendMode : (BlendStyle)blendType;
        if (blendTime >= LongestBlendTime) blendTime = vcam.setting.blendTime;
        var distance = DistanceFrom(previous);
        // With the default settings a blend of 0.5 seconds over a distance of 15 takes 0.6, and
        // over 8 it stays at 0.5. Cuts and zero times stay instant.
        if (blendTime > 0 && style != BlendStyle.Cut && distance >= cameraSetting.interpMinDist)
            blendTime += cameraSetting.interpAddTime;
        BlendFrom(previous, style, blendTime, distance, setting.smoothBlend);
        lastCameraMode = CameraMode.Idle;
    }

    /// <param name="newUnit">Is operated from now on.</param>
    /// <param name="skillPuid">
    /// Of the skill that came with the change, which gets the zoom for its camera; or 0.
    /// </param>
    /// <param name="zoomMode">Goes close to the unit for a moment.</param>
    public void ChangeOperationUnit(ICameraUnit? newUnit, int skillPuid, bool zoomMode)
    {
        wishes.OnNewLeader(newUnit, skillPuid);
        ignorePuid = skillPuid;
        // The wishes and ignorePuid follow the new leader even under an enemy's camera; only the
        // view is left alone.
        if (IsEnemySkillCamera) return;
        if (skillPuid != 0)
        {
            var setting = GetCameraSetting("charaChangeSkill");
            resetSettingName = null;
            finishCamera = false;
            // SetIdleCamera leaves the hold alone, whereas ResetCamera would end it. A blend of
            // 0.5 and the default zoomTime of 1.5 hold for 2 seconds.
            zoom.Hold(setting.blendTime + cameraSetting.zoomTime);
            SetIdleCamera(newUnit, setting);
            return;
        }
        var name = zoomMode ? "charaChange" : null;
        ResetCamera(newUnit, name);
        // Comes after ResetCamera, which ends any zoom, and is left out where a skill or a wish
        // may still own the view.
        if (zoomMode && !useSkillCamera && !MayShowFirst()) zoom.Begin(GetCameraSetting(name).blendTime);
    }

    public void ResetZoom(ICameraUnit? unit)
    {
        // A held zoom survives only when the unit is given and isn't the focused one.
        if (!zoom.IsHeld || unit is null || unit == manager.GetFocusedCameraUnit()) ClearHold();
    }

    public void ClearHold() => zoom.End();

    public void CancelAccess()
    {
        ClearHold();
        ResetCamera();
    }

    public void SetAccessStateCamera(ICameraUnit unit, AccessMode access, IntVector start, IntVector goal)
    {
        if (IsEnemySkillCamera || inLastAttack) return;
        resetSettingName = null;
        EndManualMode();
        ResetZoom(unit);
        if (NextCamera(out var previous).SetAccessParam(unit, access, start, goal))
            BlendAsSet(previous, DistanceFrom(previous));
        else
        {
            FreezeAs(previous);
            ResetBlendSetting();
        }
        resetTimer = 0;
        // Set after EndManualMode, which clears it. While it is true, StateMain doesn't count
        // resetTimer down.
        useSkillCamera = true;
        lastCameraMode = CameraMode.Access;
    }

    public void SetOperationStateCamera(ICameraUnit unit)
    {
        if (IsEnemySkillCamera || inLastAttack || lastCameraMode == CameraMode.Operation) return;
        TakeView(CameraMode.Operation);
        NextCamera(out var previous).SetOperationParam(unit);
        BlendAsSet(previous, 0);
    }

    public void ChangeMainToSelectCamera(float blendTime, Vector2 screenOfs)
    {
        TakeView(CameraMode.Select);
        var vcam = NextCamera(out var previous);
        vcam.SetSelectParam(manager.GetFocusedPosition(out var offset), offset, screenOfs);
        SetBlendSetting(previous.Index, mainVcamIndex, BlendStyle.EaseIn, blendTime);
        // The aim arrives before the body: in a blend of 0.4 seconds it takes 0.3.
        vcam.SetTargetBlend(BlendStyle.EaseIn, blendTime * SelectAimShare, previous.Target);
    }

    /// <summary>A special skill keeps its own camera.</summary>
    public VirtualCamera SetBreakCamera(ICameraUnit unit, bool isSpecialSkill)
    {
        if (isSpecialSkill) return GetMainVcam();
        resetSettingName = null;
        ClearHold();
        SetIdleCamera(unit, GetCameraSetting("break"));
        // Replaces the Idle that SetIdleCamera has just written; otherwise a later reset to the
        // same unit would count as done and return.
        lastCameraMode = CameraMode.Break;
        return GetMainVcam();
    }

    public void SetFixedCamera()
    {
        NextCamera(out var previous);
        FreezeAs(previous);
        SetBlendSetting(previous.Index, mainVcamIndex, BlendStyle.Cut, 0);
        UnlockCamera();
        resetTimer = 0;
        IsEnemySkillCamera = false;
        lastCameraMode = CameraMode.Fixed;
    }

    public void ChangeMainToLastAttack(int targGuid)
    {
        TakeView(CameraMode.Anim);
        // Has to follow TakeView, which enters StateMain and clears inLastAttack; Lock then sets
        // the flag again. In StateIdle the wishes and the reset timer stand still.
        state.Transition(StateIdle);
        Lock(targGuid);
    }

    public void ChangeWinCamera(int targPuid)
    {
        ClearCameraStack();
        EndManualMode();
        state.Transition(StateIdle);
        Lock(targPuid);
    }

    /// <summary>
    /// Locks without a change of state, so StateMain, if it is running, goes on stepping the
    /// timelines.
    /// </summary>
    public void ChangeOpTimelineCamera(int targPuid)
    {
        finishCamera = false;
        Lock(targPuid);
    }

    /// <summary>
    /// Also drops the locked timeline's wishes. UnlockCamera leaves them in the list, and
    /// ResetLastAttack keeps even lockedPuid.
    /// </summary>
    public void ClearLastAttack()
    {
        if (inLastAttack && lockedPuid != 0)
        {
            wishes.Remove(lockedPuid, all: true);
            lockedPuid = 0;
        }
        inLastAttack = false;
    }

    public void UnlockCamera()
    {
        inLastAttack = false;
        lockedPuid = 0;
    }

    public void ResetLastAttack() => inLastAttack = false;

    public Vector3 GetLastAttackTargetPosition(ICameraUnit unit) => manager.GetLastAttackTargetPosition(unit);

    public void CollectFigures(ICameraUnit unit, VirtualCamera.TraceType view, List<CameraFigure> figures) =>
        manager.CollectFigures(unit, view, figures);

    void TakeView(CameraMode mode)
    {
        EndManualMode();
        ClearHold();
        resetTimer = 0;
        lastCameraMode = mode;
    }

    void Lock(int puid)
    {
        resetTimer = 0;
        lockedPuid = puid;
        IsEnemySkillCamera = false;
        inLastAttack = true;
        lastCameraMode = CameraMode.Anim;
    }

    void UpdateZoom(float time)
    {
        if (!zoom.Step(time, cameraSetting.zoomTime)) return;
        // Read before ClearHold ends the hold. A locked or held view stays as it is; otherwise the
        // reset is forced, because the close view already counts as idle for that unit.
        var stays = inLastAttack || zoom.IsHeld;
        ClearHold();
        if (!stays) ResetCamera(manager.GetFocusedCameraUnit(), null, cameraSetting.zoomOutDuration, forced: true);
    }

    void UpdateHeldZoom()
    {
        var unit = GetMainVcam().TraceTargetUnit;
        if (!zoom.StepHold(DeltaTime, CameraWishes.StateOf(unit))) return;
        ClearHold();
        SetIdleCamera(unit, GetCameraSetting(IdleSetting));
    }

    /// <summary>Whoever watches a replay has it.</summary>
    public void SetFreeCamera()
    {
        inLastAttack = true;
        lockedPuid = 0;
        var (_, aim, body) = ReadCamera();
        // Nothing moves by itself meanwhile.
        state.Transition(null);
        // Cleared by hand, since TakeOver would clear inLastAttack too.
        useSkillCamera = false;
        flight.Begin(aim, body);
        GetMainVcam().SetFreeParam();
        lastCameraMode = CameraMode.Free;
        // Works only after the mode is Free; before that the call returns at once.
        MoveFreeCamera(Vector2.Zero);
    }

    public void MoveFreeCamera(Vector2 screenDelta)
    {
        if (lastCameraMode == CameraMode.Free) flight.Move(screenDelta);
    }

    public void ZoomFreeCamera(float delta)
    {
        if (lastCameraMode == CameraMode.Free) flight.Zoom(delta);
    }

    public void ResetFreeCamera(bool resetCamera)
    {
        if (lastCameraMode != CameraMode.Free) return;
        // Must come before ResetCamera, which does nothing while the flag is set.
        inLastAttack = false;
        if (resetCamera) ResetCamera();
    }

    public void SetTimelineShake(int puid, TLGeneralClip clip)
    {
        // A locked view takes shakes from its own timeline only. Otherwise a boss battle without
        // unit skill cameras drops ordinary clips and keeps those with isForcedVibe.
        var isWanted = inLastAttack
            ? puid == lockedPuid
            : !BossCameraMode || clip.isForcedVibe || !IsEnemySkillCamera && EnableUnitSkillCamera;
        if (isWanted) Shakes.Follow(puid, clip);
    }
}
