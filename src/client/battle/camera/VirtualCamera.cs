using Ovrane.Timeline;
using Vantrel.Rig;

namespace Tessary.Battle;

/// <summary>
/// Leads one camera of the rig: finds the point that it aims at and the place of its body. The rig does the damping.
/// </summary>
public sealed partial class VirtualCamera : CustomComponent
{
    public const int BasePriority = 10;

    const float DefaultDamping = 10, DefaultSoftZone = 0.1f;

    /// <summary>Which limit holds the body.</summary>
    public enum BodyAdjustType
    {
        None = 0,
        Normal = 1,
        BossCamera = 2,
    }

    public struct Setting2
    {
        /// <summary>May aim beyond the stage's ends.</summary>
        public bool noLimitX;

        public bool noLimitDist;

        /// <summary>An opponent farther away counts as this far.</summary>
        public float maxLimitDist;
    }

    /// <summary>Steps a clip's curve in whole frames and carries the rest.</summary>
    public struct VectorCurveEvaluator
    {
        public TLVectorCurve? curv;

        /// <summary>For the axes that have no curve.</summary>
        public Vector3 ofs;

        public float duration, time;
        public bool enabled;
        public int frames;
        public float fraction;

        public void Setup(TLVectorCurve curve, Vector3 ofs, int len, int elapsed) => this = new()
        {
            curv = curve,
            ofs = ofs,
            frames = elapsed,
            duration = len * BattleConstants.Fps,
            time = elapsed * BattleConstants.Fps,
            enabled = true,
        };

        public void Clear()
        {
            curv = null;
            enabled = false;
        }

        /// <returns>It has run out.</returns>
        public bool AddTime(float delta)
        {
            var passed = (fraction + delta) / BattleConstants.Fps;
            frames += (int)passed;
            fraction = BattleConstants.Fps * (passed % 1);
            time = BattleConstants.Fps * frames;
            if (duration < time) enabled = false;
            return duration < time;
        }

        public readonly Vector3 Evaluate() => curv?.Evaluate(time, ofs) ?? ofs;
    }

    [Authored] public Vector3 DefaultFollowOffset = new(0, 6, -15);
    [Authored] RigCamera vcam;
    [Authored("moved to the traced point; must not lie below the camera")] Transform target;

    public CameraSetting.Setting setting;
    public Setting2 setting2;

    BattleCameraManager manager;
    AimStage composer;
    BodyStage transposer;
    bool initialized;

    VectorCurveEvaluator aimCv, bodyCv;

    /// <summary>1 or −1: mirrors the offsets for the way that the unit faces.</summary>
    float direction;

    /// <summary>The shake that the manager is handed at each update.</summary>
    Vector3 targetOffset;

    Vector3 lastAimOfs, lastAimPos;

    public Transform Trans => Transform;

    /// <summary>Reads where the target stands, and writes where it is to go.</summary>
    public Vector3 TargetPosition
    {
        get => lastPosition;
        set => targPosition = value;
    }

    public void Init(BattleCameraManager mng)
    {
        manager = mng;
        SetDefaultParam();
        Disable();
    }

    /// <returns>The rig camera lacks a stage.</returns>
    public bool InitComposer()
    {
        if (initialized) return false;
        if (vcam.Aim == null || vcam.Body == null) return true;
        composer = vcam.Aim;
        transposer = vcam.Body;
        vcam.Priority = BasePriority;
        vcam.Follow = vcam.LookAt = target;
        initialized = true;
        return false;
    }

    public void SetDefaultParam()
    {
        if (InitComposer()) return;
        Clear();
        SetAimOfs(Vector3.Zero);
        SetAimStage(new(DefaultDamping), Vector2.Zero, new(DefaultSoftZone));
        composer.ScreenX = 0.5f;
        composer.ScreenY = manager.GetScreenY();
        composer.BiasX = 0;
        composer.BiasY = 0;
        transposer.FollowOffset = reservedBodyOfs = DefaultFollowOffset;
        transposer.Damping = new(DefaultDamping);
        transposer.BindingMode = BindingMode.AsAssigned;
        setting = setting with { balance = 0, towardToTarg = 0, muzzle = 0, noFollowBody = false };
        TargetExtents = Vector3.Zero;
        shouldBeUpdateTrans = true;
    }

    public void Clear()
    {
        enableAdjust = false;
        keepsWhole = false;
        adjTarget = null;
        bodyAdjustType = BodyAdjustType.None;
        interpTarget = false;
        bullet = null;
        TraceTargetUnit = null;
        farther = 1;
        ClearCurves();
        timelineOption.Clear();
    }

    public void Dispose()
    {
        Clear();
        TraceOpponentUnit = null;
    }

    public void Disable()
    {
        DisableInternal();
        updateOffset = false;
        targetOffset = Vector3.Zero;
        ClearCurves();
    }

    public void DisableInternal() => vcam.Enabled = false;

    public void Enable() => vcam.Enabled = true;

    /// <summary>Puts it in its place without damping.</summary>
    public void EnableCamera()
    {
        DisableInternal();
        SetRotateLimit();
        Enable();
    }

    public void SetFov(float fov) => vcam.FieldOfView = fov;

    public void SetAimOfs(Vector3 ofs) => composer.TrackedOffset = lastAimOfs = ofs;

    public void SetTargetOffset(Vector3 ofs) => targetOffset = ofs;

    public void ClearSmoothBlend() => setting.smoothBlend = false;

    /// <param name="deltaTime">Of the frame.</param>
    /// <param name="applyTrans">Also places the body, where that isn't left to the rig.</param>
    /// <param name="hitStop">Holds the curves; the target is still followed.</param>
    public void UpdateMe(float deltaTime, bool applyTrans, bool hitStop)
    {
        if (!hitStop) UpdateCurves(deltaTime);
        Trace();
        LeanToFight(deltaTime);
        UpdateTargetBlend(deltaTime);
        UpdateBody(deltaTime);
        if (keepsWhole) composer.TrackedOffset = lastAimOfs;
        if (!setting2.noLimitX) LimitAimToStage();
        if (shouldBeApplyBodyOfs || keepsWhole) ApplyBodyOfs();
        if (keepsWhole) KeepWhole(deltaTime);
        lastAimPos = lastPosition + composer.TrackedOffset;
        if (applyTrans && (shouldBeUpdateTrans || !enableAdjust && updateOffset))
        {
            shouldBeUpdateTrans = false;
            Place(BodyBase + transposer.FollowOffset);
        }
        manager.Shakes.SetOffset(targetOffset);
    }

    void UpdateCurves(float deltaTime)
    {
        if (bodyCv.enabled)
        {
            bodyCv.AddTime(deltaTime);
            cvBodyOfs = Mirror(bodyCv.Evaluate(), direction);
            SetBodyOfs(cvBodyOfs);
        }
        if (!aimCv.enabled) return;
        aimCv.AddTime(deltaTime);
        SetAimOfs(Mirror(aimCv.Evaluate(), direction));
    }

    void LimitAimToStage()
    {
        var x = targPosition.X + lastAimOfs.X;
        var limited = Math.Max(manager.StageLimitMin.X, Math.Min(x, manager.StageLimitMax.X));
        composer.TrackedOffset = lastAimOfs + new Vector3(limited - x, 0, 0);
    }

    void ClearCurves()
    {
        aimCv.Clear();
        bodyCv.Clear();
    }

    void SetAimStage(Vector2 damping, Vector2 deadZone, Vector2 softZone)
    {
        composer.HorizontalDamping = damping.X;
        composer.VerticalDamping = damping.Y;
        composer.DeadZoneWidth = deadZone.X;
        composer.DeadZoneHeight = deadZone.Y;
        composer.SoftZoneWidth = softZone.X;
        composer.SoftZoneHeight = softZone.Y;
    }

    void Place(Vector3 position)
    {
        Trans.Position = position;
        // A live camera is turned by the rig, from where it looked before.
        if (!vcam.Enabled) Trans.LookAt(lastAimPos);
    }

    static Vector3 Mirror(Vector3 offset, float sign) => offset with { X = offset.X * sign };

    static float Clamp01(float value) => Math.Clamp(value, 0, 1);
}
