/*
 * Copies its radius and position into the ZoxColSphere it hands to its base; a changed Radius
 * reaches that collider only through ParameterApply.
 */
using Zox.Graphics.Collision;

namespace Tessary.Common.Collision;

public class SphereCollision() : Collision(new ZoxColSphere())
{
    public float Radius;

    public void SetParameter(float radius)
    {
        Radius = radius;
        ParameterApply();
    }

    public override void ParameterApply()
    {
        var sphere = (ZoxColSphere)Collider;
        sphere.Position = Position;
        sphere.Radius = Radius;
    }
}
