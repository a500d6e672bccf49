/*
 * Works out where a bullet starts, where it stands and which way it aims. SetInitPosition settles
 * the scale, takes a muzzle point and an offset, and hands their sum to Place, which writes both
 * Position and the transform. AimDirection finds its point through the same GetMuzzlePosition, but
 * with the aim's parameters and the target's scale. SetEventData must come first, since it fills
 * the parameters, the facing, the cached target points and the units hit earlier.
 */
using Ovrane.Timeline;

namespace Tessary.Battle.Bullet;

// Where a bullet starts and what it aims at.
public partial class BulletController
{
    /// <summary>How far ahead "between" lies when there is no target.</summary>
    const float AheadDistance = 2;
    static readonly float[] UnitScaleTypeScaleTable = [1, 1.25f, 2.5f, 5];

    public IntVector Position;
    /// <summary>The base point of its motion. It lies there plus <see cref="Offset"/> plus its curve.</summary>
    public Vector3 SavePosition;
    /// <summary>
    /// The mirrored shift and random stray of the start, kept apart from the base point. SetUp and
    /// InitInheritance zero it.
    /// </summary>
    public Vector3 Offset;

    protected BulletMuzzleAim muzzleType;
    protected BillboardLinkage muzzleLinkage;
    protected float unitScale = 1;

    BattleUnit.CacheTarget TargetCache;
    PositionParam muzzleParam;
    protected PositionParam aimParam;
    protected BulletMuzzleAim aimType;
    BillboardLinkage aimLinkage;
    // Units that an earlier bullet hit; they stand for the target.
    ITLUnit? muzzleHitUnit;
    ITLUnit? aimHitUnit;
    int attachedBulletGuid;

    /// <summary>
    /// An index outside the table takes the nearest end. SetInitPosition passes ScaleType - 1, so
    /// type 3 gives 2.5, type 0 gives 1 and type 9 gives 5.
    /// </summary>
    public static float GetScaleTypeScale(int index) =>
        UnitScaleTypeScaleTable[Math.Clamp(index, 0, UnitScaleTypeScaleTable.Length - 1)];

    public Vector3 GetPosition() => Trans.Position;

    public IntVector GetGroundPosition() => new(GetPosition() with { Y = 0 });

    /// <summary>
    /// Adds Offset again, so a caller that passes the current Position must zero Offset first, as
    /// InitInheritance does; otherwise the bullet jumps by it.
    /// </summary>
    public void SetSavePosition(Vector3 position)
    {
        SavePosition = position;
        Place(position + Offset);
    }

    public void SetInitPosition()
    {
        Position = default;
        // Without an owner Position stays zero and the transform is not moved.
        if (Owner == null) return;
        // Must be set before MuzzlePoint, MuzzleOffset and the random part, which all read it.
        unitScale = ownerUnit?.UnitScale ?? 1;
        if (EventData is { applyUnitScaleType: true } && TargetUnit is BattleUnit target)
            unitScale *= GetScaleTypeScale(target.ScaleType - 1);
        if (actionType == BulletActionType.Rotation) StartRound();
        else
        {
            SavePosition = MuzzlePoint();
            Offset = MuzzleOffset()
                + Mirrored(MakeRandomOffset(muzzleParam.range)) * Scale(muzzleParam.inheritRndScale);
        }
        Place(SavePosition + Offset);
    }

    public Vector3 GetMuzzlePosition(ITLUnit? unit, BulletMuzzleAim kind, BillboardLinkage linkage, bool forAim)
    {
        var hit = forAim ? aimHitUnit : muzzleHitUnit;
        var target = hit ?? TargetUnit;
        // A unit hit earlier takes the owner's place for these kinds, so this test must precede
        // the one for the owner.
        if (hit != null && kind.IsOwnerMuzzle()) return hit.GetMuzzlePosition(kind, linkage);
        if (kind.IsOfOwner()) return unit?.GetMuzzlePosition(kind, linkage) ?? default;
        if (kind.IsOfTarget()) return (target ?? unit)?.GetMuzzlePosition(kind, linkage) ?? default;
        switch (kind)
        {
            case BulletMuzzleAim.SaveTargTop: return TargetCache.Top;
            case BulletMuzzleAim.SaveTargCenter: return TargetCache.Center;
            case BulletMuzzleAim.SaveTargBottom: return TargetCache.Bottom;
            case BulletMuzzleAim.Between:
                var own = unit?.GetPosition().ToVector3() ?? default;
                // Without a target and with the owner at X 5, the point lies at X 3 when facing
                // left and at X 7 when facing right.
                return target != null ? (own + target.GetPosition().ToVector3()) / 2
                    : own + Mirrored(-AheadDistance * Vector3.UnitX, Owner?.Direction ?? Dir);
            case BulletMuzzleAim.Bullet when attachedBulletGuid != 0:
                // When the attached bullet was already gone at firing, SavePosition holds the
                // place where it ended, put there by SetEventData.
                return AttachedBullet() is var attached && attached != null ? attached.GetPosition() : SavePosition;
            default: return default;
        }
    }

    /// <summary>For effects that hang on their start point.</summary>
    public Transform? GetMuzzleTransform(ITLUnit? unit, BulletMuzzleAim kind)
    {
        // No transform lies midway, so "between" hangs on the unit itself.
        if (kind.IsOfOwner() || kind == BulletMuzzleAim.Between) return unit?.GetMuzzleTransform(kind);
        if (kind.IsOfTarget()) return (TargetUnit ?? unit)?.GetMuzzleTransform(kind);
        return kind == BulletMuzzleAim.Bullet && AttachedBullet() is var attached && attached != null
            ? attached.Trans
            : null;
    }

    /// <summary>Where a bullet strays decides whom it hits; where an effect strays decides nothing.</summary>
    public Vector3 MakeRandomOffset(Vector3 range)
    {
        var random = hasCollision ? BattleRandom.Fight : BattleRandom.Looks;
        // Changes only the method's own copy of the range. An axis at 0 stays 0 and draws no
        // number.
        for (var axis = 0; axis < 3; axis++)
            if (range[axis] > 0) range[axis] = random.Range(-range[axis], range[axis]);
        return range;
    }

    /// <summary>
    /// Looked up by id each time, since a pooled bullet may have ended or begun another use.
    /// </summary>
    BulletController? AttachedBullet() =>
        attachedBulletGuid != 0 && BulletManager.IsValid
            ? BulletManager.Instance.GetBulletByBUID(attachedBulletGuid)
            : null;

    Vector3 MuzzlePoint()
    {
        var point = GetMuzzlePosition(ownerUnit, muzzleType, muzzleLinkage, false);
        return muzzleParam.isFixedHeight ? point with { Y = muzzleParam.fixedHeight * unitScale } : point;
    }

    Vector3 MuzzleOffset() => Mirrored(muzzleParam.ofs) * Scale(muzzleParam.inheritOfsScale);

    /// <summary>The way to its aim, on the axes that the clip names.</summary>
    Vector3 AimDirection()
    {
        var scale = TargetUnit?.UnitScale ?? 1;
        var point = GetMuzzlePosition(ownerUnit, aimType, aimLinkage, true);
        if (aimParam.isFixedHeight) point.Y = scale * aimParam.fixedHeight;
        point += Mirrored(aimParam.ofs, Owner?.Direction ?? Dir) * (aimParam.inheritOfsScale ? scale : 1)
            + MakeRandomOffset(aimParam.range) * (aimParam.inheritRndScale ? scale : 1);
        // Measured from Position at this moment; placing the bullet later does not turn the way.
        var way = point - Position.ToVector3();
        for (var axis = 0; axis < 3; axis++)
            if ((aimParam.validDir & 1 << axis) == 0) way[axis] = 0;
        return HomingParam.Unit(way);
    }

    /// <summary>
    /// Keeps the battle's position and the scene's in step.
    /// </summary>
    void Place(Vector3 point)
    {
        Position.Set(point);
        Trans.Position = point;
    }

    float Scale(bool inherits) => inherits ? unitScale : 1;

    Vector3 Mirrored(Vector3 offset) => Mirrored(offset, Dir);

    static Vector3 Mirrored(Vector3 offset, DirectionType facing) =>
        facing == DirectionType.Right ? offset with { X = -offset.X } : offset;
}
