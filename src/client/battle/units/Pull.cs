using Ovrane.Timeline;
using Tessary.Battle.Bullet;

namespace Tessary.Battle.Unit;

/// <summary>
/// A skill pulls a unit to one of its user's points, or to a bullet, and lets it ride there until the clip ends.
/// </summary>
sealed class Pull
{
    readonly BattleUnit held, holder;
    readonly TLGeneralClip clip;
    readonly BulletMuzzleAim muzzle;
    readonly Vector3 start;

    /// <summary>From the held unit's position to the point that it is held by.</summary>
    readonly Vector3 anchor;

    readonly int duration;
    BulletController? bullet;
    Vector3 lastBulletPos;
    int elapsed;

    public Pull(BattleUnit held, BattleUnit holder, int puid, TLGeneralClip clip, BulletController? bullet,
        Vector3 lastBulletPos)
    {
        this.held = held;
        this.holder = holder;
        Puid = puid;
        this.clip = clip;
        this.bullet = bullet;
        this.lastBulletPos = lastBulletPos;

        muzzle = MuzzleUtil.MuzzleToMuzzleAim((BulletMuzzle)clip.muzzle);
        start = held.Trans.Position;
        var aim = held.GetMuzzlePosition(MuzzleUtil.AimToMuzzleAim((BulletAim)clip.aim), BillboardLinkage.Unlinked);
        if (clip.isAttractAimFixedHeight) aim.Y = clip.attractAimFixedHeight;
        anchor = aim + held.Mirrored(clip.aimOfs) - start;

        var distance = Vector3.Distance(FindGoal(), start);
        var given = (clip.HasFlag(TLGeneralClip.AttractFlags.UseSpeed) ? held.BuffEffects.Speed : clip.speed)
            * IntVector.Int2Float;
        var even = distance / Math.Max(clip.len, 1);
        var speed = clip.moveType switch
        {
            TLGeneralClip.MoveType.Fixed => given,
            TLGeneralClip.MoveType.MaxSpeed => MathF.Min(even, given),
            TLGeneralClip.MoveType.MinSpeed => MathF.Max(even, given),
            _ => even,
        };
        duration = speed > 0 ? (int)MathF.Round(distance / speed) : 0;
    }

    /// <summary>The timeline that pulls.</summary>
    public int Puid { get; }

    /// <summary>Another timeline has stopped time meanwhile, and takes the pull along when it ends.</summary>
    public bool EndsWithBlock { get; set; }

    public bool IsOver => elapsed >= clip.len;

    /// <returns>Where the held unit is in this step.</returns>
    public Vector3 Step()
    {
        var share = elapsed < duration ? (float)elapsed / duration : 1;
        if (elapsed <= duration && clip.move is { IsEmpty: false } curve)
            share = curve.Evaluate(elapsed * BattleUnit.Fps, new Vector3(share, 0, 0)).X;
        elapsed++;
        return Vector3.Lerp(start, FindGoal(), share);
    }

    /// <summary>Where it has to stand to be held at the point.</summary>
    Vector3 FindGoal()
    {
        var point = FindPoint(out var offset);
        if (clip.isAttractMuzzleFixedHeight) point.Y = clip.attractMuzzleFixedHeight;
        return point + offset - anchor;
    }

    /// <param name="offset">The clip's, turned as the point's owner is.</param>
    Vector3 FindPoint(out Vector3 offset)
    {
        offset = clip.muzzleOfs;
        if (muzzle == BulletMuzzleAim.Bullet)
        {
            if (bullet == null) return lastBulletPos;
            lastBulletPos = bullet.Trans.Position;
            if (bullet.IsAvailable()) bullet = null;
            return lastBulletPos;
        }
        var owner = muzzle is BulletMuzzleAim.TargTop or BulletMuzzleAim.TargCenter or BulletMuzzleAim.TargBottom
            or BulletMuzzleAim.WorldCenter ? held : holder;
        offset = owner.Mirrored(offset);
        return muzzle == BulletMuzzleAim.WorldCenter
            ? Vector3.Zero
            : owner.GetMuzzlePosition(muzzle, BillboardLinkage.Unlinked);
    }
}
