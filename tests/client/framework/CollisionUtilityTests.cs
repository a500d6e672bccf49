/*
 * Checks the geometry helpers of CollisionUtility with cases small enough to work out by hand. The
 * distance tests compare squared distances together with the nearest point and its place along the
 * line. The later tests ask yes-or-no questions on touching and seeing, first with plain vectors
 * and then with collider components placed by their scene objects.
 */
using Tessary.Common;

namespace Vantrel.Tests.Framework;

public class CollisionUtilityTests : GameTest
{
    static Vector3 V(float x, float y, float z) => new(x, y, z);

    [Fact]
    public void PointsAndLines()
    {
        var origin = V(1, 0, 0);
        // The third argument is a direction, not a second point, and t counts in its length: 1 +
        // 2.5 * 2 = 6.
        Assert.Equal(4,
            CollisionUtility.CalcDistancePointToLine(V(6, 2, 0), origin, V(2, 0, 0), out var point, out var t));
        Assert.Equal((V(6, 0, 0), 2.5f), (point, t));
        // A zero direction leaves just the origin, so the result is 9 + 16 = 25 and t is 0, not a
        // division by zero.
        Assert.Equal(25, CollisionUtility.CalcDistancePointToLine(V(3, 4, 0), V(0, 0, 0), V(0, 0, 0), out _, out t));
        Assert.Equal(0, t);

        // Here the third argument is the end point. The nearest point is clamped to it, giving 9 +
        // 4 = 13, while t keeps the unclamped 2.5.
        Assert.Equal(13, CollisionUtility.CalcDistancePointToSegment(V(6, 2, 0), origin, V(3, 0, 0), out point, out t));
        Assert.Equal((V(3, 0, 0), 2.5f), (point, t));
    }

    /// <summary>Against the segment from (0, 0, 0) to (4, 0, 0).</summary>
    [Theory]
    [InlineData(1, -1, 0, 1, 1, 0, 0, 0.25f, 0.5f)]
    [InlineData(1, 3, 0, 1, 5, 0, 9, 0.25f, 0)]
    [InlineData(-3, 4, 0, 5, 4, 0, 16, 0, 0.375f)]
    [InlineData(6, 0, 1, 9, 0, 1, 5, 1, 0)]
    [InlineData(5, 1, 0, 8, 9, 0, 2, 1, 0)]
    [InlineData(2, 2, 0, 2, 2, 0, 4, 0.5f, 0)]
    public void Segments(float sx, float sy, float sz, float ex, float ey, float ez, float squared, float t1, float t2)
    {
        // The third row is parallel, so many pairs are equally near; the expected one starts at x
        // = 0, hence t2 = 3 / 8.
        var distance = CollisionUtility.CalcDistanceSegmentToSegment(V(0, 0, 0), V(4, 0, 0), V(sx, sy, sz),
            V(ex, ey, ez), out _, out _, out var at1, out var at2);
        Assert.Equal((squared, t1, t2), (distance, at1, at2));
    }

    [Fact]
    public void SeeingAndTouching()
    {
        // Circles ignore the height: the distance is 5, equal to 2 + 3, and touching counts as a
        // hit. The spheres add the 9 in height and miss.
        Assert.True(CollisionUtility.IsHitCircleToCircle(V(0, 9, 0), 2, V(3, 0, 4), 3));
        Assert.False(CollisionUtility.IsHitSphereToSphere(V(0, 9, 0), 2, V(3, 0, 4), 3));
        Assert.True(CollisionUtility.IsHitSphereToCapsule(V(0, 3, 0), 1, V(-5, 0, 0), V(5, 0, 0), 2));

        // The target lies 45 degrees off the view and about 2.83 away, so the angle is measured to
        // one side, not across the whole cone.
        Assert.True(CollisionUtility.IsInsideFov(V(0, 0, 0), V(0, 0, 3), 5, 46, V(2, 0, 2)));
        Assert.False(CollisionUtility.IsInsideFov(V(0, 0, 0), V(0, 0, 3), 5, 44, V(2, 0, 2)));
        Assert.False(CollisionUtility.IsInsideFov(V(0, 0, 0), V(0, 0, 3), 2, 46, V(2, 0, 2)));
    }

    [Fact]
    public void CollidersStandWhereTheirObjectsDo()
    {
        var sphere = new SceneObject("sphere").Add<SphereCollider>();
        sphere.Transform.Position = V(0, 0, 3);
        var capsule = new SceneObject("capsule").Add<CapsuleCollider>();
        capsule.Transform.EulerAngles = V(90, 0, 0);
        capsule.Height = 4;
        CollisionUtility.SetCapsuleBounds(capsule, out var start, out var end);
        Assert.True(Vector3.Distance(V(0, 0, -1), start) + Vector3.Distance(V(0, 0, 1), end) < 1e-5f);
        Assert.False(CollisionUtility.IsHitSphereToCapsule(sphere, capsule));
        // The sphere's centre is 2 away from the capsule's near end, so 1.6 reaches it only with
        // the capsule's own radius added.
        sphere.Radius = 1.6f;
        Assert.True(CollisionUtility.IsHitSphereToCapsule(sphere, capsule));
    }
}
