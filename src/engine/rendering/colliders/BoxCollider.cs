/*
 * Intersects a ray with a box by narrowing the stretch of the ray that lies between each pair of
 * opposite faces.
 */
namespace Vantrel.Rendering;

public sealed class BoxCollider : Collider
{
    [Authored]
    public Vector3 Size { get; set; } = Vector3.One;

    protected override bool Hits(Vector3 origin, Vector3 direction, out float distance)
    {
        distance = 0;
        var end = float.PositiveInfinity;
        for (var axis = 0; axis < 3; axis++)
        {
            var half = Size[axis] / 2;
            // A ray parallel to these faces never crosses them, and dividing by zero could give
            // NaN.
            if (direction[axis] == 0)
            {
                if (MathF.Abs(origin[axis]) > half) return false;
                continue;
            }
            var first = (-half - origin[axis]) / direction[axis];
            var second = (half - origin[axis]) / direction[axis];
            distance = MathF.Max(distance, MathF.Min(first, second));
            end = MathF.Min(end, MathF.Max(first, second));
        }
        // A start inside leaves distance at 0, which counts as a miss.
        return distance > 0 && distance <= end;
    }
}
