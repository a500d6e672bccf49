/*
 * Turns the public collision tests into calls of the _Intersect overrides, chosen in two steps:
 * the tested shape's runtime type picks the override, and the target's static type picks the
 * overload. A target known just as ZoxColObject goes through Dispatch, which reads its shape tag
 * and casts instead. Overloads without an info result pass needInfo as false and discard what
 * comes back; those without an order parameter pass ZoxColSpecialOrder.None.
 */
namespace Zox.Graphics.Collision;

public abstract partial class ZoxColObject
{
    /// <summary>Tests spheres, capsules and boxes; any other target answers false.</summary>
    public bool Intersect(ZoxColObject target) => Dispatch(target, false, out _);

    /// <inheritdoc cref="Intersect(ZoxColObject)"/>
    public bool Intersect(ZoxColObject target, out ZoxColInfo info) => Dispatch(target, true, out info);

    /// <summary>
    /// A target typed as ZoxColSphere binds here and not to the ZoxColObject overload, because the
    /// exact type wins even when the order is filled in by default.
    /// </summary>
    public bool Intersect(ZoxColSphere target, ZoxColSpecialOrder order = ZoxColSpecialOrder.None)
        => _Intersect(target, false, order, out _);

    public bool Intersect(ZoxColSphere target, out ZoxColInfo info)
        => _Intersect(target, true, ZoxColSpecialOrder.None, out info);

    public bool Intersect(ZoxColSphere target, ZoxColSpecialOrder order, out ZoxColInfo info)
        => _Intersect(target, true, order, out info);

    public bool Intersect(ZoxColCapsule target, ZoxColSpecialOrder order = ZoxColSpecialOrder.None)
        => _Intersect(target, false, order, out _);

    public bool Intersect(ZoxColCapsule target, out ZoxColInfo info)
        => _Intersect(target, true, ZoxColSpecialOrder.None, out info);

    public bool Intersect(ZoxColCapsule target, ZoxColSpecialOrder order, out ZoxColInfo info)
        => _Intersect(target, true, order, out info);

    public bool Intersect(ZoxColBBox target, ZoxColSpecialOrder order = ZoxColSpecialOrder.None)
        => _Intersect(target, false, order, out _);

    public bool Intersect(ZoxColBBox target, out ZoxColInfo info)
        => _Intersect(target, true, ZoxColSpecialOrder.None, out info);

    public bool Intersect(ZoxColBBox target, ZoxColSpecialOrder order, out ZoxColInfo info)
        => _Intersect(target, true, order, out info);

    /// <summary>
    /// A segment carries the tag Shape.Unknown, so it is tested only while its static type is
    /// ZoxColSegment; held as ZoxColObject, the same segment answers false.
    /// </summary>
    public bool Intersect(ZoxColSegment target, ZoxColSpecialOrder order = ZoxColSpecialOrder.None)
        => _Intersect(target, false, order, out _);

    public bool Intersect(ZoxColSegment target, out ZoxColInfo info)
        => _Intersect(target, true, ZoxColSpecialOrder.None, out info);

    public bool Intersect(ZoxColSegment target, ZoxColSpecialOrder order, out ZoxColInfo info)
        => _Intersect(target, true, order, out info);

    public bool Intersect(ZoxColTriangle target, ZoxColSpecialOrder order = ZoxColSpecialOrder.None)
        => _Intersect(target, false, order, out _);

    public bool Intersect(ZoxColTriangle target, out ZoxColInfo info)
        => _Intersect(target, true, ZoxColSpecialOrder.None, out info);

    public bool Intersect(ZoxColTriangle target, ZoxColSpecialOrder order, out ZoxColInfo info)
        => _Intersect(target, true, order, out info);

    public bool Intersect(ZoxColGrab target, ZoxColSpecialOrder order = ZoxColSpecialOrder.None)
        => _Intersect(target, false, order, out _);

    public bool Intersect(ZoxColGrab target, out ZoxColInfo info)
        => _Intersect(target, true, ZoxColSpecialOrder.None, out info);

    public bool Intersect(ZoxColGrab target, ZoxColSpecialOrder order, out ZoxColInfo info)
        => _Intersect(target, true, order, out info);

    bool Dispatch(ZoxColObject target, bool needInfo, out ZoxColInfo info)
    {
        // The casts below rely on the tag: a class that hands Shape.Sphere to the base constructor
        // must be a ZoxColSphere, or the cast throws. A null target throws here, before any test.
        switch (target.shape)
        {
            case Shape.Sphere:
                return _Intersect((ZoxColSphere)target, needInfo, ZoxColSpecialOrder.None, out info);
            case Shape.Capsule:
                return _Intersect((ZoxColCapsule)target, needInfo, ZoxColSpecialOrder.None, out info);
            case Shape.BBox:
                return _Intersect((ZoxColBBox)target, needInfo, ZoxColSpecialOrder.None, out info);
            default:
                // No test runs on this path, so position and push are both zero.
                info = ZoxColInfo.Zero;
                return false;
        }
    }
}
