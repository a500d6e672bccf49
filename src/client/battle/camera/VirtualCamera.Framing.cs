/*
 * Reconfigures the camera when the battle changes its view. Most methods here call Begin, which
 * switches the rig camera off and restores defaults, load `setting`, let SetSetting pass it to the
 * rig's stages and pick the traced target, and finish with End or Enable. Begin zeroes balance,
 * towardToTarg, muzzle and noFollowBody in `setting`, so a preset that relies on them has to be
 * loaded after it. UpdateMe then works from the state left here.
 */
using Ovrane.Timeline;

namespace Tessary.Battle;

/// <summary>Sets the camera up for each of the manager's views.</summary>
public sealed partial class VirtualCamera
{
    const float SelectBlendTime = 0.2f, FreeDamping = 0.1f, FreeZone = 0.1f, LongestSample = 100;

    /// <summary>The soft zone by the dead zone.</summary>
    static readonly Vector2 SoftZoneScale = new(2, 2.5f);

    /// <summary>How much closer the fight is seen in a window that is twice as wide as the field is high.</summary>
    const float WideCloseness = 0.18f;

    /// <summary>Presets are made for narrow windows, where fighters need the room beside them.</summary>
    Vector3 PresetBodyOfs => (manager.BossCameraMode ? setting.bossBodyOfs : setting.bodyOfs)
        * (1 - WideCloseness * Clamp01(manager.GetMainCamera().Aspect - 1));

    /// <summary>Puts the setting in force, with another body offset.</summary>
    public void SetSetting(ICameraUnit? unit, Vector3 bodyOfs, bool bossMode, TLCameraParam option)
    {
        // Expects `setting` to be loaded and the offset to be mirrored already. `setting.bodyOfs`
        // keeps the offset as passed, while reservedBodyOfs gets what CalcTowardToTarget leaves of
        // it; the flag makes UpdateMe call ApplyBodyOfs.
        setting.bodyOfs = bodyOfs;
        SetAimOfs(bossMode ? setting.bossAimOfs : setting.aimOfs);
        // The soft zone is capped at 1: a dead zone of 0.1 by 0.1 gives 0.2 by 0.25, one of 0.5 by
        // 0.5 gives 1 by 1.
        SetAimStage(setting.aimDamping, setting.deadZone, Vector2.Min(setting.deadZone * SoftZoneScale, Vector2.One));
        composer.ScreenY = manager.GetScreenY();
        CalcTowardToTarget(1, ref bodyOfs);
        reservedBodyOfs = bodyOfs;
        shouldBeApplyBodyOfs = true;
        transposer.Damping = setting.bodyDamping;
        SetTarget(unit, setting.targType, option);
    }

    public void SetIdleParam(ICameraUnit? unit, in CameraSetting.Setting settingParam, bool disableSmoothBlend)
    {
        Begin();
        if (unit is null) traceType = TraceType.Fixed;
        else
        {
            setting = settingParam;
            // PresetBodyOfs and Muzzle read `setting`, so it is loaded first. At an aspect of 1.5
            // the offset shrinks to 1 − 0.18 × 0.5 = 0.91 of its length; from 2 upwards it stays
            // at 0.82.
            SetSetting(unit, Mirror(PresetBodyOfs, Facing(unit)), manager.BossCameraMode, new() { muzzle = Muzzle });
        }
        if (disableSmoothBlend) ClearSmoothBlend();
        End(BodyAdjustType.Normal);
    }

    /// <summary>
    /// Needs a freshly loaded `setting`, and a caller that does Begin and Enable around it. The
    /// mirrored offsets are stored back, so a second call would start from values that are changed
    /// already.
    /// </summary>
    public void SetFollowParam(ICameraUnit unit, bool applyUnitDir)
    {
        var body = PresetBodyOfs;
        if (applyUnitDir)
        {
            direction = -Facing(unit);
            setting.aimOfs = Mirror(setting.aimOfs, direction);
            body = Mirror(body, direction);
        }
        bodyAdjustType = BodyAdjustType.Normal;
        SetSetting(unit, body, manager.BossCameraMode, new() { muzzle = Muzzle });
        SetRotateLimit();
    }

    public void SetFollowParam(ICameraUnit unit, Vector3 bodyOfs, Vector3 aimOfs, bool applyUnitDir, Vector2 aimDamping,
        Vector2 deadZone)
    {
        // Fields that aren't set below, such as bodyDamping and aimGroundY, carry over from the
        // view before.
        Begin();
        setting.targType = CameraTargetType.Owner;
        setting.bodyOfs = bodyOfs;
        setting.aimOfs = aimOfs;
        setting.aimDamping = aimDamping;
        setting.deadZone = deadZone;
        SetFollowParam(unit, applyUnitDir);
        Enable();
    }

    public void SetOperationParam(ICameraUnit unit)
    {
        Begin();
        setting = manager.GetCameraSetting("operation");
        SetFollowParam(unit, true);
        Enable();
    }

    /// <returns>False for a way of moving that has no camera of its own.</returns>
    public bool SetAccessParam(ICameraUnit unit, AccessMode access, IntVector start, IntVector goal)
    {
        // Set before Begin, which leaves the opponent alone. The side is the sign of the way to
        // the opponent along X: from 3 to −2 it is −1. Without an opponent the unit's facing
        // decides.
        TraceOpponentUnit = Present(unit.GetCameraTarget());
        var side = TraceOpponentUnit is { } opponent
            ? MathF.CopySign(1, (opponent.GetTransPosition() - unit.GetTransPosition()).X)
            : Facing(unit);
        setting = manager.cameraSetting.DefaultCameraSetting;
        Begin();
        var way = start - goal;
        // A way of 4 along X and 1 along Z is across; equal parts count as along Z.
        var isAcross = Math.Abs(way.z) < Math.Abs(way.x);
        var label = access switch
        {
            AccessMode.LineMatch or AccessMode.LineMatchForMove => "accessLineMatch",
            AccessMode.Leave => isAcross ? "accessLeaveX" : "accessLeaveZ",
            AccessMode.Approach => isAcross ? "accessApproachX" : "accessApproachZ",
            _ => null,
        };
        // The camera is still switched on, resting on fixedTransPos with the default setting.
        if (label is null) SetTrace(unit, TraceType.Fixed, default);
        else
        {
            setting = manager.GetCameraSetting(label);
            SetSetting(unit, Mirror(PresetBodyOfs, side), manager.BossCameraMode, default);
        }
        End(BodyAdjustType.Normal);
        return label is not null;
    }

    /// <param name="unit">Whose timeline it is.</param>
    /// <param name="usage">Tells which limits hold.</param>
    /// <param name="data">The clip.</param>
    /// <param name="option">What came with it.</param>
    /// <param name="curPos">The target of the camera before.</param>
    /// <param name="elapsed">Frames of the clip that are over already.</param>
    public void SetTimelineCamera(ICameraUnit? unit, TLCameraUsage usage, TLCameraClip data, TLCameraParam option,
        Vector3 curPos, int elapsed)
    {
        Begin();
        direction = unit is null ? 1 : -Facing(unit);
        // After Begin, which would zero some of what is taken over, and before the offsets, which
        // replace or complete it.
        TakeOver(data);
        setting.aimOfs = StartCurve(ref aimCv, data.aimCv, data.aimOfs);
        cvBodyOfs = StartCurve(ref bodyCv, data.bodyCv, data.bodyOfs);
        // The body starts from the earlier target and doesn't jump to the new one.
        if (setting.noFollowBody) lastPosition = savePos = curPos;

        var type = setting.targType;
        // For these types targId names a muzzle. The option gets it too, since SetTarget takes the
        // muzzle for Owner and Target from there.
        if (type is CameraTargetType.Owner or CameraTargetType.Target or CameraTargetType.Target2)
            Muzzle = option.muzzle = MuzzleUtil.MuzzleToMuzzleAim((BulletMuzzle)data.targId);
        // For types other than these three the stage limit is lifted, whatever the clip says.
        setting2.noLimitX =
            data.noLimitX
                || type is not (CameraTargetType.Owner or CameraTargetType.Between or CameraTargetType.Bullet);
        setting2.noLimitDist = data.noLimitDist || type != CameraTargetType.Between;
        if (type == CameraTargetType.Between) setting2.maxLimitDist = data.maxLimitDist;

        keepsWhole = data.keepWhole;
        enableAdjust = data.isAdjust;
        if (enableAdjust)
        {
            // With an objective: the option's target, else the unit's own camera target. Without
            // one, or if neither exists, the unit itself.
            adjTarget = (data.objective != 0 ? option.target ?? unit?.GetCameraTarget() : null) ?? unit;
            adjMinSample = data.minSample;
            adjMinDist = data.minDistance;
            adjMaxDist = data.maxDistance;
            // Keeps the range from being empty: 20 to 500 becomes 20 to 100, and 30 to 30 becomes
            // 30 to 31. The lower end wins over LongestSample.
            adjMaxSample = Math.Max(Math.Min(data.maxSample, LongestSample), data.minSample + 1);
        }
        SetSetting(unit, cvBodyOfs, false, option);
        End(usage switch
        {
            TLCameraUsage.CameraTL => BodyAdjustType.None,
            TLCameraUsage.BossCameraTL => BodyAdjustType.BossCamera,
            _ => BodyAdjustType.Normal,
        });

        // Evaluates at once, so that a clip entered midway starts on its curve. The evaluator
        // keeps unmirrored values, because UpdateCurves mirrors after evaluating. Without a curve
        // it stays disabled, as Begin left it.
        Vector3 StartCurve(ref VectorCurveEvaluator evaluator, TLVectorCurve? curve, Vector3 ofs)
        {
            if (curve is not { IsEmpty: false }) return Mirror(ofs, direction);
            evaluator.Setup(curve, ofs, data.len, elapsed);
            evaluator.ofs = evaluator.Evaluate();
            return Mirror(evaluator.ofs, direction);
        }
    }

    public void SetSelectParam(Vector3 position, Vector3 offset, Vector2 screenOfs)
    {
        // May precede Begin, since the blend fields survive it. The screen offsets have to follow
        // it, as they add to the restored defaults: 0.1 in X gives 0.6.
        setting = manager.cameraSetting.DefaultCameraSetting with
        {
            smoothBlend = true, smoothBlendTime = SelectBlendTime,
        };
        Begin();
        composer.ScreenX += screenOfs.X;
        composer.ScreenY += screenOfs.Y;
        transposer.FollowOffset = reservedBodyOfs = offset;
        SetTrace(null, TraceType.Direct, new() { position = position });
        ApplyBodyPosition();
        Enable();
    }

    public void SetFreeParam()
    {
        Clear();
        HoldWhereItStands();
        SetAimStage(new(FreeDamping), new(FreeZone), new(FreeZone));
        transposer.Damping = new(FreeDamping, 0, FreeDamping);
    }

    public void SetFreePosition(Vector3 bodyPos, Vector3 targetPos)
    {
        // The aim values change together, so none still points at the old place. Place comes last,
        // because it may turn the camera towards lastAimPos.
        transposer.FollowOffset = reservedBodyOfs = bodyPos - targetPos;
        savePos = fixedTransPos = bodyPos;
        target.Position = lastAimPos = targPosition = lastPosition = targetPos;
        composer.TrackedOffset = Vector3.Zero;
        Place(bodyPos);
    }

    /// <summary>Freezes the picture: as another camera shows it, or as this one does.</summary>
    public void SetFixedType(VirtualCamera? src)
    {
        DisableInternal();
        Clear();
        // Before HoldWhereItStands, which derives the fixed point from the copied position and
        // offset.
        if (src != null) CopyPose(src);
        setting.noFollowBody = true;
        vcam.Follow = null;
        HoldWhereItStands();
        // The body may have lagged behind the target: the target comes to it, and the aim stays.
        SetAimOfs(lastAimPos - fixedTransPos);
        // SetTarget has put the former targPosition into lastPosition, so it is set again here.
        target.Position = lastPosition = fixedTransPos;
        reservedBodyOfs = transposer.FollowOffset;
        // Neither a pull towards the target nor the stage limit may shift the frozen aim later.
        setting.towardToTarg = 0;
        setting2.noLimitX = true;
        Enable();
    }

    /// <summary>1 for a unit that faces right, else −1.</summary>
    static float Facing(ICameraUnit unit) => BattleUtils.ConvertDirection(unit.Direction);

    /// <summary>What a clip has lifted holds again for the next view.</summary>
    void Begin()
    {
        // Leaves the stage limit on and the distance limit off. TraceOpponentUnit and the greater
        // part of `setting` stay as they were.
        Disable();
        SetDefaultParam();
        setting2 = new() { noLimitDist = true };
    }

    void End(BodyAdjustType limit)
    {
        bodyAdjustType = limit;
        SetRotateLimit();
        Enable();
    }

    void HoldWhereItStands()
    {
        // Takes the offset off the body's position: a body at (0, 6, −15) with that same offset
        // gives the origin.
        savePos = fixedTransPos = Trans.Position - transposer.FollowOffset;
        SetTarget(null, CameraTargetType.Fixed, default);
    }

    void TakeOver(TLCameraClip data) => setting = setting with
    {
        targType = data.targType,
        bodyOfs = data.bodyOfs,
        noFollowBody = data.noFollowBody,
        aimDamping = data.aimDamping,
        aimGroundY = data.aimGroundY,
        bodyDamping = data.bodyDamping,
        deadZone = data.deadZone,
        balance = data.floatValue1,
        towardToTarg = data.towardToTarg,
        blendTime = data.adjBTmaxTime,
        smoothBlend = data.smoothBlend,
        smoothBlendTime = data.smoothBlendTime,
        adjBlendTime = data.adjBlendTime,
        adjBTminDist = data.adjBTminDist,
        adjBTmaxDist = data.adjBTmaxDist,
        adjBTminTime = data.adjBTminTime,
        adjBTtimeIndex = data.adjBTindex,
    };

    void CopyPose(VirtualCamera src)
    {
        // Before the reads below, so that they see the source brought up to date.
        src.vcam.UpdateNow();
        var aim = src.composer;
        var body = src.transposer;
        SetAimOfs(aim.TrackedOffset);
        SetAimStage(new(aim.HorizontalDamping, aim.VerticalDamping), new(aim.DeadZoneWidth, aim.DeadZoneHeight),
            new(aim.SoftZoneWidth, aim.SoftZoneHeight));
        composer.ScreenX = aim.ScreenX;
        composer.ScreenY = aim.ScreenY;
        composer.BiasX = aim.BiasX;
        composer.BiasY = aim.BiasY;

        transposer.FollowOffset = body.FollowOffset;
        transposer.Damping = body.Damping;
        transposer.BindingMode = body.BindingMode;

        Trans.Position = src.Trans.Position;
        Trans.Rotation = src.Trans.Rotation;
        // A source still in its blend is taken where its target stands, not where it is heading.
        targPosition = src.lastPosition;
        lastAimPos = targPosition + aim.TrackedOffset;
    }
}
