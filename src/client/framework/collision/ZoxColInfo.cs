namespace Zox.Graphics.Collision;

/// <summary>Where two shapes touch, and the displacement that parts them.</summary>
public record struct ZoxColInfo(Vector3 Position, Vector3 Push)
{
    public static ZoxColInfo Zero => default;

    public static ZoxColInfo CreateInverse(ZoxColInfo info) => info with { Push = -info.Push };
}
