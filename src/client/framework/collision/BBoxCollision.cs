/*
 * Keeps a box's half extents and copies them with the owner's position into the collider; HalfSize
 * written alone waits for the next ParameterApply.
 */
using Zox.Graphics.Collision;

namespace Tessary.Common.Collision;

public class BBoxCollision() : Collision(new ZoxColBBox())
{
    public Vector3 HalfSize = Vector3.One;

    public void SetParameter(float halfX, float halfY, float halfZ)
    {
        HalfSize = new Vector3(halfX, halfY, halfZ);
        ParameterApply();
    }

    public override void ParameterApply()
    {
        var box = (ZoxColBBox)Collider;
        box.Position = Position;
        box.Size = HalfSize;
    }
}
