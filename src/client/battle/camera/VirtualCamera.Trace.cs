/*
 * Finds the point that the camera aims at. SetTarget and SetTrace record whom or what to trace and
 * call Trace at once, which puts the goal into targPosition; UpdateMe repeats Trace at each
 * update, so moving units are followed. UpdateTargetBlend then derives lastPosition, where the
 * target really stands, and moves the rig's target there. SetTargetBlend has to come after the new
 * target is set, because it measures the jump to it.
 */
using Tessary.Battle.Bullet;
using Vantrel.Rig;

namespace Tessary.Battle;

/// <summary>The point that the camera aims at.</summary>
public sealed partial class VirtualCamera
{
    /// <summary>How far the aim may leave a unit that is on its way to an opponent.</summary>
    const float AccessClipX = 4, AccessClipY = 6;

    /// <summary>The aim arrives this much sooner than its blend ends.</summary>
    const float BlendHaste = 1.2f;

    /// <summary>Longer jumps of the aim take longer, up to twice this far.</summary>
    const float LongJump = 15;

    /// <summary>
    /// SetTarget translates a CameraTargetType into one of these. It has no case for Direct, which
    /// comes through SetTrace.
    /// </summary>
    public enum TraceType
    {
        Fixed = 0,
        Unit = 1,
        Center = 2,
        Between = 3,
        PlayerCenter = 4,
        EnemyCenter = 5,
        Bullet = 6,
        Direct = 7,
        Access = 8,
        Target2 = 9,
    }

    /// <summary>
    /// Clear drops the traced unit but keeps the opponent, which the centre cases of SetTarget pass
    /// on unchanged.
    /// </summary>
    public ICameraUnit? TraceTargetUnit, TraceOpponentUnit;

    /// <summary>Half the size of a traced party.</summary>
    public Vector3 TargetExtents;

    TLCameraParam timelineOption;
    BulletController? bullet;

    /// <summary>Where the target is to go, and where it stands.</summary>
    Vector3 targPosition, lastPosition;

    Vector3 fixedTransPos, startPosition;
    bool interpTarget;
    float interpDuration, interpElapsed;

    public TraceType traceType { get; set; }

    public BulletController? GetBullet() => timelineOption.processor?.GetBullet(timelineOption.bulletID);

    public void SetTarget(ICameraUnit? unit, CameraTargetType type, TLCameraParam option)
    {
        // A target named by the option goes before the one that the unit has chosen. For Target
        // the two swap roles, so a negative balance then leans back to the unit.
        var opponent = option.target ?? unit?.GetCameraTarget();
        switch (type)
        {
            case CameraTargetType.Owner: Set(TraceType.Unit, unit, opponent, option.muzzle); break;
            case CameraTargetType.Target: Set(TraceType.Unit, opponent, unit, option.muzzle); break;
            case CameraTargetType.Between: Set(TraceType.Between, unit, opponent, option.muzzle); break;
            case CameraTargetType.Access: Set(TraceType.Access, unit, opponent, option.muzzle); break;
            case CameraTargetType.Center: Set(TraceType.Center, unit, TraceOpponentUnit, option.muzzle); break;
            case CameraTargetType.AllyCenter: Set(TraceType.PlayerCenter, unit, TraceOpponentUnit, Muzzle); break;
            case CameraTargetType.OpponentCenter: Set(TraceType.EnemyCenter, unit, TraceOpponentUnit, Muzzle); break;
            case CameraTargetType.Bullet: Set(TraceType.Bullet, unit, opponent, Muzzle); break;
            case CameraTargetType.Target2: Set(TraceType.Target2, unit, opponent, 0); break;
            case CameraTargetType.Fixed:
                traceType = TraceType.Fixed;
                lastPosition = targPosition;
                break;
        }
        // ForceReset has no case above: trace, units and option stay, and the point is just found
        // anew.
        if (type != CameraTargetType.ForceReset) timelineOption = option;
        Trace();

        void Set(TraceType trace, ICameraUnit? traced, ICameraUnit? other, BulletMuzzleAim muzzle)
        {
            traceType = trace;
            TraceTargetUnit = traced;
            TraceOpponentUnit = other;
            Muzzle = muzzle;
        }
    }

    public void SetTrace(ICameraUnit? unit, TraceType type, TLCameraParam option)
    {
        traceType = type;
        TraceTargetUnit = unit;
        timelineOption = option;
        Muzzle = option.muzzle;
        Trace();
    }

    /// <summary>Lets the aim point travel from where the camera before had it.</summary>
    public void SetTargetBlend(BlendStyle style, float time, Vector3 curPosition)
    {
        // A cut also ends a blend that is still running. The duration can't be 0, since time is
        // above 0 and its factor at least 1.2.
        interpTarget = style != BlendStyle.Cut && time > 0;
        if (interpTarget)
        {
            var jump = Vector3.Distance(targPosition, curPosition);
            interpElapsed = 0;
            startPosition = curPosition;
            // Up to a jump of 15 this is 1.2 times the time, at 22.5 it is 1.7 times, and from 30
            // on 2.2 times.
            interpDuration = (Clamp01((jump - LongJump) / LongJump) + BlendHaste) * time;
            // The blend moves the target smoothly by itself; damping would make the body lag
            // behind it. UpdateTargetBlend restores it at the end.
            transposer.Damping = Vector3.Zero;
        }
        EnableCamera();
    }

    BulletMuzzleAim Muzzle
    {
        get => (BulletMuzzleAim)setting.muzzle;
        set => setting.muzzle = (CameraSetting.SettingMuzzle)value;
    }

    /// <summary>The way from the unit to its opponent at which the aim lies.</summary>
    float BalanceShare => Clamp01(0.5f - setting.balance * 0.5f);

    /// <summary>None for a unit that has left the battle.</summary>
    static ICameraUnit? Present(ICameraUnit? unit) => unit is not null && unit.IsValid() ? unit : null;

    Vector3 PointOf(ICameraUnit unit) => unit.GetMuzzlePosition(Muzzle, BillboardLinkage.Unlinked);

    Vector3 Grounded(Vector3 point) => setting.aimGroundY ? point with { Y = 0 } : point;

    /// <summary>Where there is nothing to trace the point stays.</summary>
    void Trace()
    {
        var unit = Present(TraceTargetUnit);
        switch (traceType)
        {
            case TraceType.Fixed: targPosition = fixedTransPos; break;
            case TraceType.Center: targPosition = Vector3.Zero; break;
            case TraceType.Direct: targPosition = timelineOption.position; break;
            case TraceType.Between: targPosition = Grounded(CalcBetween(float.MaxValue, float.MaxValue)); break;
            case TraceType.Access: targPosition = Grounded(CalcBetween(AccessClipX, AccessClipY)); break;
            case TraceType.Unit when unit is not null: targPosition = Balanced(PointOf(unit)); break;
            case TraceType.PlayerCenter or TraceType.EnemyCenter when unit is not null:
                // Of a party that has fallen nothing is left.
                if (unit.GetPartyCenterPosition(traceType == TraceType.PlayerCenter) is var box && box != default)
                    (targPosition, TargetExtents) = box;
                break;
            case TraceType.Bullet:
                // Asked for again at each update until there is one, then kept until Clear.
                if (bullet == null) bullet = GetBullet();
                if (bullet != null) targPosition = Balanced(bullet.Transform.Position);
                break;
            case TraceType.Target2 when unit is not null:
                // With a balance of 0 the aim lies midway; 1 puts it on the unit, −1 on the place
                // last attacked.
                targPosition =
                    Grounded(Vector3.Lerp(PointOf(unit), manager.GetLastAttackTargetPosition(unit), BalanceShare));
                break;
        }
    }

    Vector3 Balanced(Vector3 center)
    {
        // The sign chooses whom to lean to, the size how far: −0.25 moves the point a quarter of
        // the way to the opponent, 0.25 a quarter towards the traced unit.
        var weight = Math.Abs(setting.balance);
        if (weight != 0 && Present(setting.balance > 0 ? TraceTargetUnit : TraceOpponentUnit) is { } unit)
            center = Vector3.Lerp(center, PointOf(unit), Clamp01(weight));
        return Grounded(center);
    }

    Vector3 CalcBetween(float clipX, float clipY)
    {
        // Nothing sets the idle view anew when its unit turns to another by itself.
        if (manager.lastCameraMode == BattleCameraManager.CameraMode.Idle)
            TraceOpponentUnit = Present(Present(TraceTargetUnit)?.GetCameraTarget()) ?? TraceOpponentUnit;
        var opponent = Present(TraceOpponentUnit);
        // A unit that is dead or gone leaves the aim to its opponent; without one the point stays.
        if (Present(TraceTargetUnit) is not { } unit || !unit.IsAlive())
            return opponent is null ? targPosition : PointOf(opponent);
        var own = PointOf(unit);
        if (opponent is null) return own;
        var way = PointOf(opponent) - own;
        // This limit cuts the distance before it is shared out: 16 away with a limit of 10 and a
        // share of a half puts the aim at 5. The clips below cut the finished shift instead, so
        // for Access 8 along X becomes 4. Z is never cut.
        if (!setting2.noLimitDist) way.X = Within(way.X, setting2.maxLimitDist);
        way *= BalanceShare;
        return own + new Vector3(Within(way.X, clipX), Within(way.Y, clipY), way.Z);
    }

    static float Within(float value, float limit) => Math.Abs(value) > limit ? MathF.CopySign(limit, value) : value;

    void UpdateTargetBlend(float deltaTime)
    {
        lastPosition = targPosition;
        if (interpTarget)
        {
            // The aim arrives at a share of 1 / 1.2, about 0.83, and then keeps to its goal until
            // the blend ends. The goal is read anew each time, so a moving unit is met where it
            // is.
            var share = (interpElapsed += deltaTime) / interpDuration;
            if (share >= 1)
            {
                interpTarget = false;
                transposer.Damping = setting.bodyDamping;
            }
            else lastPosition = Vector3.Lerp(startPosition, targPosition,
                Easing.InOutQuad(0, 1, Clamp01(share * BlendHaste)));
        }
        target.Position = lastPosition;
        // The body takes its base from savePos here; the flag has UpdateMe place it, if applyTrans
        // allows.
        if (setting.noFollowBody)
        {
            savePos = lastPosition;
            shouldBeUpdateTrans = true;
        }
    }
}
