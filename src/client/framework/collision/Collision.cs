using Zox.Graphics.Collision;

namespace Tessary.Common.Collision;

/// <summary>A shape that goes with a unit or a bullet.</summary>
public abstract class Collision(ZoxColObject collider)
{
    public readonly ZoxColObject Collider = collider;

    /// <summary>Where the owner stands in the world.</summary>
    public Vector3 Position;

    public void UpdatePosition(Vector3 p)
    {
        Position = p;
        ParameterApply();
    }

    public bool Intersect(Collision targ) => Collider.Intersect(targ.Collider);

    public bool Intersect(Collision targ, out ZoxColInfo info) => Collider.Intersect(targ.Collider, out info);

    /// <summary>Writes position and sizes into the shape.</summary>
    public abstract void ParameterApply();
}
