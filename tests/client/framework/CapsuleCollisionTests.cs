/*
 * Checks that the collision components turn a center, height, radius, axis and scale into the
 * right collider shape. Position and parameters are set separately and must combine, after which
 * Intersect compares the resulting shapes.
 */
using Tessary.Common.Collision;
using Zox.Graphics.Collision;

namespace Vantrel.Tests.Framework;

public class CapsuleCollisionTests
{
    /// <summary>Height 3 and radius 0.5 leave an axis of length 2 around the center.</summary>
    [Theory]
    [InlineData(0, 1, 0, 0, -2, 0, 0)]
    [InlineData(1, 0, -1, 0, 0, 2, 0)]
    [InlineData(2, 0, 0, -1, 0, 0, 2)]
    [InlineData(5, 0, -1, 0, 0, 2, 0)]
    public void TheAxisLiesAroundTheCenter(int axis, float px, float py, float pz, float dx, float dy, float dz)
    {
        var collision = new CapsuleCollision();
        collision.UpdatePosition(new Vector3(3, 0, 0));
        // Scale 2 doubles height and radius to 3 and 0.5 but not the offset, so the center is (3,
        // 1, 0). Axis 5 gives the same result as 1.
        collision.SetParameter(new Vector3(0, 1, 0), 1.5f, 0.25f, axis, 2);
        var shape = (ZoxColCapsule)collision.Collider;
        Assert.Equal(new Vector3(3 + px, 1 + py, pz), shape.Position);
        Assert.Equal(new Vector3(dx, dy, dz), shape.Direction);
        Assert.Equal((0.5f, true), (shape.Radius, collision.IsCapsule()));
    }

    [Fact]
    public void ALowOneIsASphere()
    {
        var unit = new CapsuleCollision();
        // Height 1 is just twice the radius, which leaves no axis.
        unit.SetParameter(new Vector3(0, 1, 0), 1, 0.5f, 1, 1);
        Assert.False(unit.IsCapsule());

        var bullet = new SphereCollision();
        bullet.SetParameter(0.5f);
        bullet.UpdatePosition(new Vector3(0.8f, 1, 0));
        Assert.True(unit.Intersect(bullet, out var info));
        // At distance 0.8 the spheres overlap from 0.3 to 0.5, and the contact is the middle.
        Assert.Equal(0.4f, info.Position.X, 1e-5f);
    }
}
