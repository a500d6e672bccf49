/*
 * Checks contact and push for pairs of collision shapes, with numbers simple enough to redo on
 * paper. Each test places shapes, calls Intersect and passes the result to Touches; pairs of
 * different kinds are often asked both ways round. Capsules and segments are given as a start and
 * a direction, not as two end points. The last test guards a property of all the sphere, box and
 * capsule pairs together: they must not allocate.
 */
using Zox.Graphics.Collision;

namespace Vantrel.Tests.Framework;

/// <summary>Expected contacts are worked out by hand.</summary>
public class CollisionShapeTests
{
    static Vector3 V(float x, float y, float z) => new(x, y, z);

    static ZoxColSphere Sphere(float x, float y, float z, float radius) => new(V(x, y, z), radius);

    /// <summary>
    /// Checks the hit first, as contact and push mean nothing without one. The tolerance absorbs
    /// rounding in the square roots.
    /// </summary>
    static void Touches(bool hit, ZoxColInfo info, Vector3 position, Vector3 push)
    {
        Assert.True(hit);
        Assert.True(Vector3.Distance(position, info.Position) < 1e-4f, $"position {info.Position}, not {position}");
        Assert.True(Vector3.Distance(push, info.Push) < 1e-4f, $"push {info.Push}, not {push}");
    }

    [Fact]
    public void SphereAndSphere()
    {
        // Touching exactly, at distance 2 for radii 1 and 1, is a hit with no push.
        Touches(Sphere(0, 5, 0, 1).Intersect(Sphere(2, 5, 0, 1), out var i), i, V(1, 5, 0), V(0, 0, 0));
        // The push is the sum of the radii less the distance, 4 + 1 - 1 = 4, and moves the sphere
        // that asks.
        Touches(Sphere(0, 9, 0, 4).Intersect(Sphere(1, 9, 0, 1), out i), i, V(0, 9, 0), V(-4, 0, 0));
        // Equal centers give no direction to push along, so a fixed (1, 1, 1) is expected and not
        // a division by zero.
        Touches(Sphere(0, 9, 0, 1).Intersect(Sphere(0, 9, 0, 2), out i), i, V(1, 10, 1), V(1, 1, 1));
        // Deep inside there is a contact but no push.
        Touches(Sphere(0, 9, 0, 5).Intersect(Sphere(1, 9, 0, 1), out i), i, V(1, 9, 0), V(0, 0, 0));
        Touches(Sphere(1, 9, 0, 1).Intersect(Sphere(0, 9, 0, 5), out i), i, V(1, 9, 0), V(0, 0, 0));
        Assert.False(Sphere(0, 5, 0, 1).Intersect(Sphere(2.01f, 5, 0, 1)));
        // The ground swallows what lies below it.
        Assert.False(Sphere(0, -0.5f, 0, 0.5f).Intersect(Sphere(0, 0, 0, 1)));
    }

    [Fact]
    public void SphereAndCapsule()
    {
        var capsule = new ZoxColCapsule(V(0, 0, 0), V(0, 10, 0), 0.5f);
        // The radii add up to 1.5 at distance 1, which leaves a push of 0.5. The contact is the
        // middle of the overlap from 0 to 0.5.
        Touches(Sphere(1, 5, 0, 1).Intersect(capsule, out var i), i, V(0.25f, 5, 0), V(0.5f, 0, 0));
        // Beyond the end of the axis, the distance is taken from the end point (0, 10, 0), so the
        // push goes straight up.
        Touches(Sphere(0, 11, 0, 1).Intersect(capsule, out i), i, V(0, 10.25f, 0), V(0, 0.5f, 0));
        // Asked the other way round, the contact stays and the push is reversed.
        Touches(capsule.Intersect(Sphere(1, 5, 0, 1), out i), i, V(0.25f, 5, 0), V(-0.5f, 0, 0));
        Assert.False(Sphere(0, 11.6f, 0, 1).Intersect(capsule));
    }

    [Fact]
    public void Segments()
    {
        // The segment runs from x -1 to 1. Its nearest point is 0.5 from the center, so the sphere
        // of radius 1 moves down by the other 0.5.
        var segment = new ZoxColSegment(V(-1, 0.5f, 0), V(2, 0, 0));
        Touches(Sphere(0, 0, 0, 1).Intersect(segment, out var i), i, V(0, 0.5f, 0), V(0, -0.5f, 0));
        Touches(segment.Intersect(Sphere(0, 0, 0, 1), out i), i, V(0, 0.5f, 0), V(0, 0.5f, 0));

        var level = new ZoxColSegment(V(0, 0, 0), V(2, 0, 0));
        // The push draws the far end back to the contact: from (2, 0, 0) to (1, 0, 0).
        Touches(level.Intersect(new ZoxColSegment(V(1, -1, 0), V(0, 2, 0)), out i), i, V(1, 0, 0), V(-1, 0, 0));
        // Segments have no thickness, so a gap of 0.001 already misses. Parallel ones do not meet
        // either, even when they are the same.
        Assert.False(level.Intersect(new ZoxColSegment(V(1, -1, 0.001f), V(0, 2, 0))));
        Assert.False(level.Intersect(new ZoxColSegment(V(0, 0, 0), V(2, 0, 0))));
        // Dispatch by kind knows no segments.
        Assert.False(Sphere(0, 0, 0, 1).Intersect((ZoxColObject)segment, out i));
    }

    [Fact]
    public void Triangles()
    {
        var triangle = new ZoxColTriangle();
        Assert.Equal(V(0, 0, 1), triangle.Normal);
        // The push follows the normal until the sphere just touches the face: radius 1 less
        // distance 0.5.
        Touches(Sphere(0, 0.3f, 0.5f, 1).Intersect(triangle, out var i), i, V(0, 0.3f, 0), V(0, 0, 0.5f));
        // The center lies outside the triangle, below its lower edge, so the contact is on that
        // edge and the push points away from it. WithoutEdge turns off just this kind of hit, and
        // WithoutFace the one above.
        Touches(Sphere(0, -0.5f, 0, 1).Intersect(triangle, out i), i, V(0, 0, 0), V(0, -0.5f, 0));
        Assert.False(Sphere(0, -0.5f, 0, 1).Intersect(triangle, ZoxColSpecialOrder.WithoutEdge));
        Assert.False(Sphere(0, 0.3f, 0.5f, 1).Intersect(triangle, ZoxColSpecialOrder.WithoutFace));
        // The face works from its front. A center slightly behind it, at -0.005, is still
        // accepted, but at -0.02 it is not.
        Assert.True(Sphere(0, 0.3f, -0.005f, 1).Intersect(triangle));
        Assert.False(Sphere(0, 0.3f, -0.02f, 1).Intersect(triangle));

        // Runs from z 3 to -1 and needs a push of 1 to bring its end back to the face.
        var through = new ZoxColSegment(V(0, 0.3f, 3), V(0, 0, -4));
        Touches(through.Intersect(triangle, out i), i, V(0, 0.3f, 0), V(0, 0, 1));
        Touches(triangle.Intersect(through, out i), i, V(0, 0.3f, 0), V(0, 0, -1));
        // A segment lying in the plane of the triangle has no single crossing point and does not
        // count.
        Assert.False(new ZoxColSegment(V(-1, 0.3f, 0), V(2, 0, 0)).Intersect(triangle));

        var capsule = new ZoxColCapsule(V(0, 0.3f, 3), V(0, 0, -4), 0.5f);
        // As for the segment, the end is drawn back by 1, and the radius of 0.5 comes on top.
        Touches(capsule.Intersect(triangle, out i), i, V(0, 0.3f, 0), V(0, 0, 1.5f));
        // The axis now runs from z 1 to -3, mostly behind the face, and no longer hits.
        capsule.Position.Z = 1;
        Assert.False(capsule.Intersect(triangle));
    }

    [Fact]
    public void AGrabPushesFromItsBasisToTheContact()
    {
        var grab = new ZoxColGrab(V(0, 0, 0), V(0, 4, 0), 1);
        // The contact is at height 3 and the push is 2, so the basis lies at height 1 on the
        // grab's axis.
        Touches(grab.Intersect(Sphere(0.2f, 3, 0, 0.5f), out var i), i, V(0, 3, 0), V(0, 2, 0));
        Assert.False(grab.Intersect(new ZoxColSegment(V(-1, 1, 0), V(2, 0, 0))));
    }

    [Fact]
    public void CapsuleAndCapsule()
    {
        var upright = new ZoxColCapsule(V(0, 0, 0), V(0, 2, 0), 0.5f);
        var beside = new ZoxColCapsule(V(0.8f, 1, 0), V(0, 2, 0), 0.5f);
        // Parallel capsules 0.8 apart overlap by 0.2. The contact lies on the other one's surface,
        // at 0.8 - 0.5 = 0.3.
        Touches(upright.Intersect(beside, out var i), i, V(0.3f, 1, 0), V(-0.2f, 0, 0));
        // The axes now end 1 apart in height and 0.8 to the side, about 1.28 in all and more than
        // both radii.
        beside.Position.Y = 3;
        Assert.False(upright.Intersect(beside));
        beside.Position.Y = 2.5f;
        // The caps, 0.8 and 0.5 apart, meet as spheres.
        Assert.True(upright.Intersect(beside, out i));
        // The distance of the end points is the root of 0.64 + 0.25, and the push is what is
        // missing to 1.
        Assert.Equal(1 - MathF.Sqrt(0.89f), i.Push.Length(), 1e-4f);

        var lying = new ZoxColCapsule(V(0, 0, 0), V(2, 0, 0), 0.5f);
        var crossing = new ZoxColCapsule(V(1, -1, 0.5f), V(0, 2, 0), 0.5f);
        // The axes pass each other at distance 0.5 in their middle parts, so the push runs along
        // Z, square to both.
        Touches(lying.Intersect(crossing, out i), i, V(1, 0, 0.25f), V(0, 0, -0.5f));
        crossing.Position = V(2.8f, 5, 0);
        lying.Position = V(0, 6, 0);
        // Only the end of the lying one reaches the other's side.
        Touches(lying.Intersect(crossing, out i), i, V(2.4f, 6, 0), V(-0.2f, 0, 0));
        Touches(crossing.Intersect(lying, out i), i, V(2.4f, 6, 0), V(0.2f, 0, 0));

        // A capsule without length must act as a sphere, with the same numbers as in the sphere
        // and capsule test.
        var ball = new ZoxColCapsule(V(1, 5, 0), V(0, 0, 0), 1);
        Touches(ball.Intersect(new ZoxColCapsule(V(0, 0, 0), V(0, 10, 0), 0.5f), out i), i, V(0.25f, 5, 0),
            V(0.5f, 0, 0));
    }

    [Fact]
    public void Boxes()
    {
        var box = new ZoxColBBox();
        // Box sizes are half extents: two boxes of size 1 just touch at distance 2. Box pairs
        // report a contact but no push.
        Touches(box.Intersect(new ZoxColBBox(V(2, 0, 0), V(1, 1, 1)), out var i), i, V(1, 0, 0), V(0, 0, 0));
        // The contact is the middle of the overlap, here x from 0.5 to 1 and y from -1 to -0.5.
        Touches(box.Intersect(new ZoxColBBox(V(1.5f, -1.5f, 0), V(1, 1, 1)), out i), i, V(0.75f, -0.75f, 0),
            V(0, 0, 0));
        Assert.False(box.Intersect(new ZoxColBBox(V(0, 0, 2.1f), V(1, 1, 1))));

        box.Position.Y = 1;
        // The box's top is at 2 and the sphere's lowest point at 1.5, which gives 0.5.
        Touches(box.Intersect(Sphere(0, 3.5f, 0, 2), out i), i, V(0, 2, 0), V(0, 0.5f, 0));
        Touches(Sphere(0, 3.5f, 0, 2).Intersect(box, out i), i, V(0, 2, 0), V(0, 0.5f, 0));
        Assert.False(box.Intersect(Sphere(0, 3.5f, 0, 1)));
        // A center inside has no way out, but the contact stays a number.
        Touches(box.Intersect(Sphere(0, 1, 0, 1), out i), i, V(0, 1, 0), V(0, 0, 0));
    }

    [Fact]
    public void BoxAndCapsule()
    {
        var upright = new ZoxColCapsule(V(0, 0, 0), V(0, 2, 0), 0.5f);
        // The box's side is at x 0.4 and the capsule reaches 0.5, so the box moves back by 0.1. In
        // the miss below the side is at 0.7.
        Touches(new ZoxColBBox(V(0.9f, 1, 0), V(0.5f, 0.5f, 0.5f)).Intersect(upright, out var i), i, V(0.4f, 1, 0),
            V(-0.1f, 0, 0));
        Assert.False(new ZoxColBBox(V(1.2f, 1, 0), V(0.5f, 0.5f, 0.5f)).Intersect(upright));

        // Slanted towards a face: it must be long enough to get there.
        var box = new ZoxColBBox(V(10, 5, 0), V(1, 1, 1));
        // The axis ends at x 1, far from the face at 9; only its endless line would reach the box.
        Assert.False(box.Intersect(new ZoxColCapsule(V(0, 5, 0), V(1, 0.1f, 0), 0.5f)));
        // The contact height of 5.85 is that of the axis at x 8.5, one radius before the face.
        Touches(new ZoxColCapsule(V(0, 5, 0), V(9, 0.9f, 0), 0.5f).Intersect(box, out i), i, V(9, 5.85f, 0),
            V(0, 0, 0));
    }

    /// <summary>Capsules of radius 1 pass an edge or a corner of a box at a given distance.</summary>
    [Theory]
    [InlineData(1, -1, 0, 0.85f, true)]
    [InlineData(1, -1, 0, 1.2f, false)]
    [InlineData(1, -1, 0.001f, 1.2f, false)]
    [InlineData(2, -1, -1, 0.95f, true)]
    [InlineData(2, -1, -1, 1.2f, false)]
    public void CornersOfABoxAreRoundToACapsule(float x, float y, float z, float distance, bool hits)
    {
        // A negative z chooses the corner (1, 6, 1); otherwise the edge at x 1 and y 6 is passed.
        var outward = Vector3.Normalize(z < 0 ? V(1, 1, 1) : V(1, 1, 0));
        var nearest = V(1, 6, z < 0 ? 1 : 0) + outward * distance;
        // The axis is square to the outward direction and centered on the nearest point, so the
        // distance to the box is exactly the one given. At 1.2 a box merely grown by the radius
        // would still hit, as each coordinate is less than 1 outside.
        var axis = V(x, y, z) * 4;
        var capsule = new ZoxColCapsule(nearest - axis / 2, axis, 1);
        Assert.Equal(hits, new ZoxColBBox(V(0, 5, 0), V(1, 1, 1)).Intersect(capsule));
    }

    [Fact]
    public void AMovedShapeKeepsItsAxis()
    {
        var capsule = new ZoxColCapsule(V(0, 0, 0), V(0, 2, 0), 1);
        // A translation may move the position but not the direction, which is no point in space.
        var moved = capsule.CreateTransformed(Matrix4x4.CreateTranslation(5, 0, 0));
        Assert.Equal((V(5, 0, 0), V(0, 2, 0), 1f), (moved.Position, moved.Direction, moved.Radius));
    }

    [Fact]
    public void TestsAllocateNothing()
    {
        ZoxColObject[] shapes =
        [
            Sphere(0, 1, 0, 1), new ZoxColBBox(V(0, 1, 0), V(1, 1, 1)), new ZoxColCapsule(V(0, 1, 0), V(0, 0, 0), 1),
            new ZoxColCapsule(V(0, 0, 0), V(0, 2, 0), 0.5f), new ZoxColCapsule(V(0, 0, 0), V(1, 2, 0), 0.5f),
        ];
        // A first round lets one-time costs such as compiling happen before the count is taken.
        TestAll(shapes);
        // Counts this thread alone, so tests running in parallel do not disturb it.
        var before = GC.GetAllocatedBytesForCurrentThread();
        TestAll(shapes);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());

        // Being static, the function cannot capture variables, which keeps the measurement itself
        // free of hidden allocations. It tries each ordered pair, a shape with itself included.
        static void TestAll(ZoxColObject[] shapes)
        {
            foreach (var a in shapes)
                foreach (var b in shapes)
                    a.Intersect(b, out _);
        }
    }
}
