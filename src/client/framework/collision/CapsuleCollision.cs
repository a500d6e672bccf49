using Zox.Graphics.Collision;

namespace Tessary.Common.Collision;

/// <summary>Writing a property alone doesn't change the shape until the next update.</summary>
public class CapsuleCollision() : Collision(new ZoxColCapsule())
{
    /// <summary>The middle of the capsule, from the owner's position.</summary>
    public Vector3 Center { get; set; }

    /// <summary>The whole height, caps included.</summary>
    public float Height { get; set; }

    /// <summary>0 lies along x, 2 along z, anything else stands upright.</summary>
    public int Direction { get; set; }

    public float Radius { get; set; }

    /// <param name="scale">Of height and radius, not of the center.</param>
    public void SetParameter(Vector3 center, float height, float radius, int dir, float scale)
    {
        Center = center;
        Height = MathF.Max(height * scale, 0f);
        Direction = dir;
        Radius = radius * scale;
        ParameterApply();
    }

    /// <summary>False for one so low that it is a sphere.</summary>
    public bool IsCapsule() => ((ZoxColCapsule)Collider).Direction != Vector3.Zero;

    public override void ParameterApply()
    {
        var axis = Direction switch
        {
            0 => -Vector3.UnitX,
            2 => Vector3.UnitZ,
            _ => Vector3.UnitY,
        };
        axis *= MathF.Max(Height - 2f * Radius, 0f);

        var capsule = (ZoxColCapsule)Collider;
        capsule.Position = Position + Center - axis / 2f;
        capsule.Direction = axis;
        capsule.Radius = Radius;
    }
}
