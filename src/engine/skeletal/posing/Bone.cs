/*
 * Keeps the local pose that animations write, from which Skeleton.Settle works out Place through
 * FromParent; the public getters settle first, so they don't give an outdated pose.
 */
namespace Vantrel.Skeletal;

/// <summary>A bone as it stands now.</summary>
public sealed class Bone(Skeleton skeleton, BoneData data)
{
    internal Vector2 Position, Scale;
    internal float Rotation;
    internal Matrix3x2 Place;

    public BoneData Data { get; } = data;

    public string Name => Data.Name;

    /// <summary>From the bone to the skeleton's own space.</summary>
    public Matrix3x2 ToSkeleton
    {
        get
        {
            skeleton.Settle();
            return Place;
        }
    }

    public Vector2 LocalScale
    {
        get
        {
            skeleton.Settle();
            return Scale;
        }
    }

    internal void Rest()
    {
        Position = Data.Position;
        Rotation = Data.Rotation;
        Scale = Data.Scale;
    }

    internal Matrix3x2 FromParent()
    {
        var (sin, cos) = MathF.SinCos(Rotation * Angles.ToRadians);
        // Scales, then turns, then moves: with a scale of (2, 1) and 90 degrees, the point (1, 0)
        // lands at (0, 2) plus Position.
        return new Matrix3x2(cos * Scale.X, sin * Scale.X, -sin * Scale.Y, cos * Scale.Y, Position.X, Position.Y);
    }
}
