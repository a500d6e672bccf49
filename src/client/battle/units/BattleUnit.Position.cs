/*
 * Keeps the unit's place and decides what may touch it. The integer position is the one that
 * counts: SetPosition changes it, and ApplyPosition carries it over to the transform and the
 * collision, so a direct write to the field needs ApplyPosition after it. PlaceOnStage also clamps
 * the place and renews IsFly. CanHitBullet tells whether a bullet may hit, and ProcBulletHit deals
 * with the hit.
 */
using Ovrane.Timeline;
using Tessary.Battle.Bullet;
using Tessary.Common.Collision;

namespace Tessary.Battle.Unit;

public abstract partial class BattleUnit
{
    public IntVector position;
    public UnitMover mover;

    public bool AvailableCollision => Presence.IsTouchable;

    public CapsuleCollision Collision { get; set; } = new();
    public bool IsFly { get; set; }
    public ForcedMoveType ForcedMove { get; set; }

    /// <summary>In the air and thrown upwards.</summary>
    public bool IsLaunch => IsFly && mover.IsLaunch;

    public bool IsMoving => mover.IsMoving;

    public bool IsMovedByOthers => nowState is UnitState.Damage or UnitState.Dead or UnitState.Constraint;

    public IntVector GetPosition() => position;
    public IntVector GetGroundPosition() => position with { y = 0 };
    /// <summary>
    /// Needs a target, so callers check for one first. Both heights are dropped, which leaves y at
    /// 0.
    /// </summary>
    internal IntVector WayToTarget => TargetUnit!.GetGroundPosition() - GetGroundPosition();
    internal int TargetRadius => (int)MathF.Round(TargetUnit!.Rindle.GetRadius() * IntVector.Coefficient);
    /// <summary>
    /// This place includes an attachment's offset, which position does not.
    /// </summary>
    public Vector3 GetTransPosition() => this != null ? Trans.Position : position.ToVector3();

    public void SetPosition(float x, float y, float z) => SetPosition(new IntVector(x, y, z));

    public void SetPosition(IntVector place)
    {
        position = place;
        ApplyPosition();
    }

    public void ApplyPosition()
    {
        var place = position.ToVector3();
        // The offset goes into the transform and collision only; adding it to position would pile
        // it up with each call.
        if (attachment is not null) place += attachment.Offset;
        Trans.Position = place;
        Collision.UpdatePosition(place);
    }

    /// <summary>Keeps it on the stage, except while the party walks off after a wave.</summary>
    public void LimitPosition()
    {
        // Height is held at 0 or more and z is clamped in every state; x alone is free during
        // WaveOut.
        var limited = new IntVector(
            manager.IsNowState(BattleManager.StateType.WaveOut) ? position.x : BattleUtils.ClampX(position.x),
            Math.Max(position.y, 0), BattleUtils.ClampZ(position.z));
        if (limited != position) SetPosition(limited);
        // Renewed even when nothing was clamped. A y of −5 becomes 0 and counts as grounded, while
        // 1 counts as flying.
        IsFly = position.y > 0;
    }

    public void PlaceOnStage(IntVector place)
    {
        SetPosition(place);
        LimitPosition();
    }

    /// <summary>As the log keeps a place or a way, with where it faces.</summary>
    public PositionDir PosDir(IntVector place)
    {
        var packed = new PositionDir { dir = Direction };
        packed.SetVector(place);
        return packed;
    }

    public void Landing()
    {
        SetPosition(GetGroundPosition());
        mover.Land();
    }

    /// <summary>Whether a knock-back may move it.</summary>
    public bool CheckForcedMove() => ForcedMove switch
    {
        ForcedMoveType.FullSuperArmor => false,
        ForcedMoveType.HalfSuperArmor or ForcedMoveType.RestrictedSuperArmor => Break.IsOn,
        _ => true,
    };

    public void SetMoveEvent(TLMoveClip clip, TLUnitCallback? callback, ITLUnit? owner, BulletMuzzleAim muzzleAim,
        int skipFrame) => mover.Follow(clip, callback, owner, muzzleAim, skipFrame);

    public void StopMoveEvent() => MoveClear();

    /// <summary>Ends whatever moves it, but for a knock-back and a replay's last glide.</summary>
    public void MoveClear()
    {
        ReplayedWalk.EndWalking();
        mover.MoveClear();
        Movement.EndWarp();
    }

    /// <summary>
    /// The centre is given for a unit facing left, so it is mirrored for one facing right.
    /// </summary>
    void UpdateCollision(Vector3 center, float height, float radius, int dir) =>
        Collision.SetParameter(Mirrored(center), height, radius, dir, UnitScale);

    public bool IsAvailableCollision(int guid)
    {
        if (IsDead || !AvailableCollision) return false;
        // From here on the unit may have no life left without being in its dead state. Guid 0
        // still hits it then; for any other guid Death decides.
        if (guid == 0 || Status.IsAlive) return true;
        return Death.CanBeHitBy(guid);
    }

    /// <summary>A replay only notes the hit: what came of it has records of its own.</summary>
    public bool ProcBulletHit(BulletController bullet)
    {
        // Logged before the hit is processed, so that this record precedes those of its results.
        if (manager.IsRecording) manager.LogMng.CreateBulletHitLog(this, bullet.tlPuid, bullet.buid);
        return manager.IsPlayback || ProcessUtils.DoBulletProcess(manager, bullet, this, null);
    }

    /// <summary>
    /// A sub-unit must be active to be hit, and once the battle is judged only bullets of its own
    /// party still count.
    /// </summary>
    public bool CanHitBullet(int guid, bool sameParty) =>
        !HideFlg && IsAvailableCollision(guid) && !Death.IsUntouchable && (subUnitId == 0 || Owner.Active)
        && (sameParty || !manager.IsBattleJudged());
}
