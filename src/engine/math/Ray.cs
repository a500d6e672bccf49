namespace Vantrel;

/// <summary>A half line; the direction has length 1.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>
    /// Where it meets a plane, on either side of it; false for parallel ones and for hits behind the origin.
    /// </summary>
    public bool Hits(Plane plane, out float distance)
    {
        var slope = Vector3.Dot(plane.Normal, Direction);
        distance = MathF.Abs(slope) < 1e-7f ? 0 : -(Vector3.Dot(plane.Normal, Origin) + plane.D) / slope;
        return distance > 0;
    }
}
