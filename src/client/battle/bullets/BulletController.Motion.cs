/*
 * Moves a bullet frame by frame and turns and scales its object. TakeMotion copies the clip's
 * settings, SetAimData or StartRound gives the first direction or circle, and UpdateMove then
 * advances by action type. The place is the sum of SavePosition, which accumulates travel or
 * follows the muzzle, Offset, which holds the point on the circle, and the move curve, read afresh
 * each time. ApplyTrans builds the rotation and scale from their base values, so nothing adds up
 * there between frames.
 */
using Ovrane.Timeline;

namespace Tessary.Battle.Bullet;

public partial class BulletController
{
    /// <summary>Scene units a second at speed 1.</summary>
    public const float BaseVelocity = 5;
    /// <summary>Degrees a second at speed 1.</summary>
    public const float BaseRoundVelocity = 72;
    /// <summary>
    /// Steps have a fixed length per frame, whatever time has really passed.
    /// </summary>
    const float StepSeconds = 1f / TLUtil.FramesPerSecond;

    /// <summary>
    /// Direction times BaseVelocity; the speed curve is not in it but is applied at each step.
    /// </summary>
    public Vector3 MoveVec;

    protected BulletActionType actionType;
    /// <summary>A following bullet stays behind after this frame; 0 for never.</summary>
    protected int attachFrame;
    protected TLVectorCurve? RotateCv;
    protected TLVectorCurve? ScaleCv;
    protected bool HasRotateCv;
    protected bool HasScaleCv;
    protected Vector3 BaseScale;
    protected Quaternion BaseRotation;
    /// <summary>Faces along the circle.</summary>
    protected Quaternion RoundRotation = Quaternion.Identity;
    protected bool billboardX;
    protected bool billboardY;
    /// <summary>Its positions are in the camera's space.</summary>
    protected bool cameraAttached;
    protected Transform? cameraTrans;

    TLFloatCurve? SpeedCv;
    TLFloatCurve? RadiusCv;
    TLVectorCurve? MoveCv;
    HomingParam homingParam;
    float roundPhase;
    float roundDir;
    Quaternion roundAxis;
    bool roundAttach;
    bool deleteOnGround;
    bool lookForward;
    bool reverseRotY;
    bool inheritMoveScale;
    bool inheritSpeedScale;

    bool IsAiming => actionType
        is BulletActionType.Aim or BulletActionType.Homing or BulletActionType.Spark or BulletActionType.FixedDir;

    /// <summary>
    /// Curves are read at the end of the current frame, so frame 0 already shows the value for
    /// frame 1.
    /// </summary>
    float CurveTime => FrameToTime(frame + 1);

    /// <summary>
    /// Without a speed curve this is 0: an aimed bullet stays put and a circling one does not turn.
    /// </summary>
    float Speed => (SpeedCv?.Evaluate(CurveTime, 0) ?? 0) * Scale(inheritSpeedScale);

    public void SetCameraTrans(Transform? camera) => cameraTrans = camera;

    public void UpdateMove()
    {
        unitScale = ownerUnit?.UnitScale ?? 1;
        // Aims anew before moving, so that the new direction already counts in this frame.
        if (actionType == BulletActionType.Homing && homingParam.AddTime()) SetAimData(false);
        if (IsAiming) MoveToAim();
        else if (actionType == BulletActionType.Following) Following();
        else if (actionType == BulletActionType.Rotation) Rotation();

        // A bullet that stays gets no step above, but its move curve still shifts it.
        var point = SavePosition + Offset + MoveCurve();
        Place(point);
        ApplyAttachedPosition();
        ApplyTrans();
        if (point.Y < 0 && deleteOnGround) Burst();
    }

    public void ApplyAttachedPosition()
    {
        // Position itself remains in the camera's space; just the object is put into the world.
        if (cameraAttached && cameraTrans != null) Trans.Position = cameraTrans.ToWorld(Position.ToVector3());
    }

    public void SetAimData(bool isFirst)
    {
        if (actionType == BulletActionType.FixedDir)
        {
            // Takes its direction from the clip's offset alone, so neither target nor homing
            // matters.
            MoveVec = Mirrored(HomingParam.Unit(aimParam.ofs)) * BaseVelocity;
            return;
        }
        var direction = AimDirection();
        if (!homingParam.available)
        {
            var isBackwards = Dir == DirectionType.Left
                ? direction.X > 0
                : Dir == DirectionType.Right && direction.X < 0;
            // Without homing, a bullet may not fly against its facing: facing left, (3, 0, 1)
            // becomes (-3, 0, 1). Aim and Spark are exempt and may go backwards.
            if (isBackwards && actionType is not (BulletActionType.Aim or BulletActionType.Spark)) direction.X *= -1;
        }
        else if (isFirst) direction = homingParam.CalcPrimary(direction, Dir);
        else if (homingParam.LimitAngle(MoveVec, ref direction)) return;
        // Not reached when LimitAngle returns true; the old direction and the running interval
        // then stand.
        MoveVec = direction * BaseVelocity;
        homingParam.interval = 0;
    }

    /// <summary>Turns and scales its object.</summary>
    public virtual void ApplyTrans()
    {
        // Each later turn is multiplied on the left and so acts after the earlier ones: base,
        // curve, heading, then camera. Swapping them changes the result.
        var rotation = BaseRotation;
        if (HasRotateCv && RotateCv != null)
        {
            var angles = RotateCv.Evaluate(CurveTime);
            // Mirrors the curve for a bullet facing right: (10, 20, 30) becomes (10, 20, -30), or
            // (10, -20, -30) with reverseRotY.
            if (Dir == DirectionType.Right) angles *= new Vector3(1, reverseRotY ? -1 : 1, -1);
            rotation = Angles.ToRotation(angles) * rotation;
        }
        if (actionType == BulletActionType.Rotation) rotation = RoundRotation * rotation;
        else if (actionType == BulletActionType.Homing && lookForward && (MoveVec.X != 0 || MoveVec.Z != 0))
            rotation = Yaw(HeadingDegrees()) * rotation;
        if ((billboardX || billboardY) && cameraTrans != null)
        {
            // Keeps the camera's angles just for the chosen axes; roll is always dropped.
            var turned = new Vector3(billboardX ? 1 : 0, billboardY ? 1 : 0, 0);
            rotation = Angles.ToRotation(cameraTrans.EulerAngles * turned) * rotation;
        }
        Trans.LocalRotation = rotation;
        Trans.LocalScale = HasScaleCv && ScaleCv != null
            ? BaseScale * ScaleCv.Evaluate(CurveTime, Vector3.One)
            : BaseScale;
    }

    void TakeMotion(TLBulletClip clip)
    {
        actionType = clip.actionType;
        muzzleType = MuzzleUtil.MuzzleToMuzzleAim((BulletMuzzle)clip.muzzle.type);
        muzzleLinkage = (BillboardLinkage)clip.muzzle.billboardLinkage;
        aimType = MuzzleUtil.AimToMuzzleAim((BulletAim)clip.aim.type);
        aimLinkage = (BillboardLinkage)clip.aim.billboardLinkage;
        aimParam = clip.aim;
        aimParam.CheckVersion();
        homingParam = new HomingParam(clip);
        lookForward = clip.lookForward;
        roundAttach = clip.roundAttach;
        roundPhase = clip.roundPhase;
        inheritMoveScale = clip.inheritMoveScale;
        inheritSpeedScale = clip.inheritSpeedScale;
        // UpdateRoundPosition writes this only with lookForward, so a turn from an earlier clip
        // would otherwise remain.
        RoundRotation = Quaternion.Identity;
    }

    void ForgetCurves()
    {
        // Without these curves speed falls to 0, the radius to 1 and the move offset to nothing.
        SpeedCv = RadiusCv = null;
        MoveCv = RotateCv = ScaleCv = null;
        HasScaleCv = HasRotateCv = false;
    }

    /// <summary>
    /// At Speed 2 a direction of length 1 covers 10 scene units a second.
    /// </summary>
    void MoveToAim() => SavePosition += MoveVec * (Speed * StepSeconds);

    void Following()
    {
        SavePosition = MuzzlePoint();
        // Checked after the position is taken: with 10, frame 11 still follows the muzzle and the
        // bullet stays from frame 12.
        if (attachFrame > 0 && attachFrame < frame) actionType = BulletActionType.Stay;
    }

    Vector3 MoveCurve()
    {
        if (MoveCv == null) return default;
        var offset = Mirrored(MoveCv.Evaluate(CurveTime)) * Scale(inheritMoveScale);
        // With lookForward the curve is turned into the direction of flight, its X axis pointing
        // ahead: for a MoveVec along +Z, an offset of (1, 0, 0) becomes (0, 0, 1).
        return !lookForward ? offset : actionType switch
        {
            BulletActionType.Homing =>
                Vector3.Transform(offset, Yaw(-MathF.Atan2(MoveVec.Z, MoveVec.X) * Angles.ToDegrees)),
            BulletActionType.Rotation => Vector3.Transform(offset, RoundRotation),
            _ => offset,
        };
    }

    float HeadingDegrees()
    {
        if (EventData is { ignoreUnitDir: true }) return MathF.Atan2(-MoveVec.X, -MoveVec.Z) * Angles.ToDegrees;
        // Straight ahead gives 0 on both sides: (1, 0, 0) facing right is -90 + 90, and (-1, 0, 0)
        // facing left is -90 + 90 too.
        var sign = Dir == DirectionType.Left ? -1 : 1;
        return sign * MathF.Atan2(-MoveVec.X, -sign * MoveVec.Z) * Angles.ToDegrees + 90;
    }

    void StartRound()
    {
        var clip = EventData!;
        var turn = clip.roundRevClockWise ? -1 : 1;
        // Replaces the phase from TakeMotion. Phase 30 with an axis Y of 90 starts at 120, or at
        // -60 when reversed.
        roundPhase = clip.roundPhase + turn * clip.roundAxis.Y;
        roundAxis = Angles.ToRotation(clip.roundAxis);
        roundDir = turn * BaseRoundVelocity;
        UpdateRoundCenter();
        // Sets Offset at once, so the bullet is on its circle before the first UpdateMove.
        UpdateRoundPosition(0);
    }

    void Rotation()
    {
        // An attached circle travels with the muzzle; otherwise its centre stays where StartRound
        // put it.
        if (roundAttach) UpdateRoundCenter();
        // Speed 1 turns 72 degrees a second, a full circle in 5 seconds.
        roundPhase += Speed * StepSeconds * roundDir;
        // Does not alter the place on the circle: 365 and 5 are the same yaw.
        if (roundPhase > 360) roundPhase -= 360;
        UpdateRoundPosition(CurveTime);
    }

    void UpdateRoundCenter() => SavePosition = MuzzlePoint() + MuzzleOffset();

    void UpdateRoundPosition(float time)
    {
        var roundRadius = (RadiusCv?.Evaluate(time, 1) ?? 1) * Scale(muzzleParam.inheritRadiusScale);
        // The yaw acts first, within the flat circle, and roundAxis then tilts the result.
        Offset = Mirrored(Vector3.Transform(roundRadius * Vector3.UnitZ, roundAxis * Yaw(roundPhase)));
        // The phase is negated when facing right because the offset above is mirrored while this
        // rotation is not.
        if (lookForward) RoundRotation = roundAxis * Yaw(Dir == DirectionType.Right ? -roundPhase : roundPhase);
    }

    static Quaternion Yaw(float degrees) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, degrees * Angles.ToRadians);
}
