namespace Vantrel.Rendering;

/// <summary>A shape that rays can hit while it is enabled. It follows its object's place, turn and scale.</summary>
public abstract class Collider : Component
{
    [Authored("shifts it from the object's place")]
    public Vector3 Center { get; set; }

    /// <param name="distance">In lengths of the direction; rays that start inside don't hit.</param>
    /// <returns>Whether the ray, given in the space of the object around <see cref="Center"/>, hits it.</returns>
    protected abstract bool Hits(Vector3 origin, Vector3 direction, out float distance);

    public bool Hits(Ray ray, out float distance)
    {
        ref readonly var toLocal = ref Transform.WorldToLocal;
        return Hits(Vector3.Transform(ray.Origin, toLocal) - Center, Vector3.TransformNormal(ray.Direction, toLocal),
            out distance);
    }

    protected internal override void OnEnabled() => Colliders.All.Add(this);

    protected internal override void OnDisabled() => Colliders.All.Remove(this);

    /// <summary>The first of the two points where a line enters and leaves a sphere around the origin.</summary>
    private protected static bool EntersSphere(Vector3 origin, Vector3 direction, float radius, out float distance)
    {
        var a = direction.LengthSquared();
        var b = Vector3.Dot(origin, direction);
        var rest = b * b - a * (origin.LengthSquared() - radius * radius);
        distance = rest < 0 || a == 0 ? -1 : (-b - MathF.Sqrt(rest)) / a;
        return distance >= 0;
    }
}
