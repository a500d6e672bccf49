/*
 * Turns the separate numberings that clips use for start points and for aims into the one of
 * BulletMuzzleAim, and tells whose points its values are. The conversions shift, look up or cast a
 * number, and hold no state. The tables rest on the declared order of BulletMuzzle and BulletAim,
 * the range tests on that of BulletMuzzleAim, so reordering any of them changes results silently.
 */
namespace Tessary.Battle.Constants;

/// <summary>Whether a figure's point turns with the figure towards the camera.</summary>
public enum BillboardLinkage { Linked, Unlinked }

public enum TargetSide { AllOrNone, Opponent, Ally, Own }

public enum TargetCond { Alives, Both, Deads }

public enum TargetRange { Single = 1, All = 2 }

/// <summary>How a clip names its start point. Other numbers are those of <see cref="BulletMuzzleAim"/>.</summary>
public enum BulletMuzzle
{
    None = 0,
    Muzzle1, Muzzle2, Muzzle3, Muzzle4, Muzzle5, Muzzle6, Muzzle7, Muzzle8, Muzzle9, Muzzle10,
    TargetTop = 1000, TargetCenter, TargetBottom, SaveTop, SaveCenter, SaveBottom, OwnerTop, OwnerCenter, OwnerBottom,
    WorldCenter = 10000, Between, Bullet,
}

/// <summary>How a clip names its aim, beside the owner's points of <see cref="BulletMuzzleAim"/>.</summary>
public enum BulletAim { TargetTop, TargetCenter, TaretBottom, SaveTop, SaveCenter, SaveBottom, WorldCenter, Between }

public static class MuzzleUtil
{
    /// <summary>
    /// Indexed by the distance from TargetTop, so its nine entries must follow the enum up to
    /// OwnerBottom.
    /// </summary>
    static readonly BulletMuzzleAim[] M2MATbl =
    [
        BulletMuzzleAim.TargTop, BulletMuzzleAim.TargCenter, BulletMuzzleAim.TargBottom,
        BulletMuzzleAim.SaveTargTop, BulletMuzzleAim.SaveTargCenter, BulletMuzzleAim.SaveTargBottom,
        BulletMuzzleAim.OwnerTop, BulletMuzzleAim.OwnerCenter, BulletMuzzleAim.OwnerBottom,
    ];

    static readonly BulletMuzzleAim[] A2MATbl =
    [
        BulletMuzzleAim.TargTop, BulletMuzzleAim.TargCenter, BulletMuzzleAim.TargBottom,
        BulletMuzzleAim.SaveTargTop, BulletMuzzleAim.SaveTargCenter, BulletMuzzleAim.SaveTargBottom,
        BulletMuzzleAim.WorldCenter, BulletMuzzleAim.Between,
    ];

    public static bool IsOwnerMuzzle(this BulletMuzzleAim kind) =>
        kind is >= BulletMuzzleAim.OwnerMuzzle1 and <= BulletMuzzleAim.OwnerMuzzle10;

    public static bool IsOfOwner(this BulletMuzzleAim kind) =>
        kind is >= BulletMuzzleAim.OwnerMuzzle1 and <= BulletMuzzleAim.OwnerGround;

    public static bool IsOfTarget(this BulletMuzzleAim kind) =>
        kind is >= BulletMuzzleAim.TargMuzzle1 and <= BulletMuzzleAim.TargGround;

    /// <summary>
    /// SaveCenter, 1004, gives index 4 and so SaveTargCenter; Muzzle3 lands two after OwnerMuzzle1.
    /// Numbers outside both ranges, None among them, are kept.
    /// </summary>
    public static BulletMuzzleAim MuzzleToMuzzleAim(BulletMuzzle muzzle) => muzzle switch
    {
        >= BulletMuzzle.Muzzle1 and <= BulletMuzzle.Muzzle10 =>
            BulletMuzzleAim.OwnerMuzzle1 + (muzzle - BulletMuzzle.Muzzle1),
        >= BulletMuzzle.TargetTop and <= BulletMuzzle.OwnerBottom => M2MATbl[muzzle - BulletMuzzle.TargetTop],
        _ => (BulletMuzzleAim)muzzle,
    };

    /// <summary>
    /// A number in the owner's range is already final, so that test comes before the table. The
    /// unsigned cast makes negative numbers too large for the table, and they give None.
    /// </summary>
    public static BulletMuzzleAim AimToMuzzleAim(BulletAim aim) =>
        ((BulletMuzzleAim)aim).IsOfOwner() ? (BulletMuzzleAim)aim
        : (uint)aim < A2MATbl.Length ? A2MATbl[(int)aim] : BulletMuzzleAim.None;
}
