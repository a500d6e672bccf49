/*
 * Checks where a ray meets boxes, spheres and capsules, and which collider a search returns. The
 * tests place shapes with Put, then ask one shape through Hits or search them all through
 * Colliders.Find. Rays that are meant to hit start at z = -10 and run along +Z, so an expected
 * distance is the z of the front surface plus 10.
 */
namespace Vantrel.Tests;

public class ColliderTests : EngineTest
{
    static readonly Ray forward = new(new Vector3(0, 0, -10), Vector3.UnitZ);

    static T Put<T>(Vector3 place) where T : Collider, new()
    {
        var collider = new SceneObject(typeof(T).Name).Add<T>();
        collider.Transform.Position = place;
        return collider;
    }

    [Fact]
    public void NearestOfTheMaskIsFound()
    {
        var far = Put<BoxCollider>(new Vector3(0, 0, 5));
        var near = Put<SphereCollider>(Vector3.Zero);
        Assert.Same(near, Colliders.Find(forward, out var distance));
        Assert.Equal(9.5f, distance, 4);
        // The sphere's front lies at z = -0.5, 9.5 away, so a reach of 9 ends just short of it.
        Assert.Null(Colliders.Find(forward, out _, reach: 9));
        near.Owner.Layer = 2;
        Assert.Same(far, Colliders.Find(forward, out distance, mask: ~(1 << 2)));
        Assert.Equal(14.5f, distance, 4);
        near.Enabled = far.Enabled = false;
        Assert.Null(Colliders.Find(forward, out _));
    }

    /// <summary>
    /// The height of 3 includes the round ends, whose centres sit at y = 1 and y = -1. At y = 1.3
    /// the surface is sqrt(0.25 - 0.09) = 0.4 in front of the centre, hence 9.6. An expected -1
    /// means a miss.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 9.5f)]        // the cylinder
    [InlineData(0, 1.3f, 9.6f)]     // the upper end: 0.3 above its centre
    [InlineData(0, 1.6f, -1)]
    [InlineData(0.6f, 0, -1)]
    public void CapsulesHaveRoundEnds(float x, float y, float expected)
    {
        var capsule = Put<CapsuleCollider>(Vector3.Zero);
        capsule.Height = 3;
        var hits = capsule.Hits(forward with { Origin = new Vector3(x, y, -10) }, out var distance);
        Assert.Equal(expected >= 0, hits);
        if (hits) Assert.Equal(expected, distance, 3);
    }

    [Fact]
    public void ShapesFollowTheirObject()
    {
        var box = Put<BoxCollider>(new Vector3(3, 0, 0));
        box.Size = new Vector3(4, 1, 1);
        Assert.True(box.Hits(new Ray(new Vector3(1.2f, 0, -10), Vector3.UnitZ), out _));
        // The long side now points along Z, so the box spans x from 2.5 to 3.5 instead of 1 to 5.
        box.Transform.EulerAngles = new Vector3(0, 90, 0);
        Assert.False(box.Hits(new Ray(new Vector3(1.2f, 0, -10), Vector3.UnitZ), out _));
        box.Transform.LocalScale = new Vector3(2);
        // At double scale the box spans x from 2 to 4 and z from -4 to 4, so the ray enters after
        // 6.
        Assert.True(box.Hits(new Ray(new Vector3(3.9f, 0, -10), Vector3.UnitZ), out var distance));
        Assert.Equal(6, distance, 3);
        // A ray that starts inside the box doesn't count as a hit.
        Assert.False(box.Hits(new Ray(box.Transform.Position, Vector3.UnitZ), out _));
    }
}
