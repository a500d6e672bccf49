using Ovrane.Timeline;

namespace Tessary.Battle.Unit;

/// <summary>A timeline hangs a sub-unit by one of its points on one of its main unit's.</summary>
sealed class Attachment(BattleUnit unit, BattleUnit main, BulletMuzzleAim hook, TLGeneralClip clip)
{
    readonly BulletMuzzleAim point = MuzzleUtil.AimToMuzzleAim((BulletAim)clip.aim);
    readonly BillboardLinkage linkage = (BillboardLinkage)clip.muzzleLinkage;
    readonly Vector3 hookOffset = clip.muzzleOfs;
    DirectionType direction = DirectionType.Left;

    /// <summary>It turns with its main unit.</summary>
    public readonly bool IsTurned = !clip.independentDir;

    readonly bool isScaled = !clip.independentScale;

    /// <summary>From its battle position to where it hangs.</summary>
    public Vector3 Offset { get; private set; }

    /// <summary>What its main unit makes of its size.</summary>
    public Vector3 Scale { get; private set; } = Vector3.One;

    /// <returns>Its size has to be applied anew.</returns>
    public bool Step()
    {
        var place = main.GetMuzzlePosition(hook, linkage)
            + Vector3.TransformNormal(main.Mirrored(hookOffset), main.Rindle.Body.LocalToWorld);
        var held = unit.GetMuzzlePosition(point) - unit.Trans.Position;
        Offset = place - held - unit.position.ToVector3();
        unit.ApplyPosition();
        var hasTurned = IsTurned && main.Direction != direction;
        if (hasTurned) direction = main.Direction;
        if (!isScaled) return hasTurned;
        var scale = unit.Mirrored(main.Trans.LocalScale / main.UnitScale);
        if (scale == Scale) return hasTurned;
        Scale = scale;
        return true;
    }
}
