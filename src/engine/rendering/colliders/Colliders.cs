namespace Vantrel.Rendering;

/// <summary>All enabled colliders. There are few at a time: rays ask each.</summary>
public static class Colliders
{
    internal static List<Collider> All { get; } = [];

    /// <summary>The nearest one that the ray hits.</summary>
    /// <param name="mask">Bits of the layers that count.</param>
    public static Collider? Find(Ray ray, out float distance, float reach = float.PositiveInfinity, int mask = -1)
    {
        Collider? nearest = null;
        distance = reach;
        foreach (var collider in All)
        {
            if ((mask & 1 << collider.Owner.Layer) == 0 || collider.IsDestroyed) continue;
            if (!collider.Hits(ray, out var away) || away > distance) continue;
            nearest = collider;
            distance = away;
        }
        return nearest;
    }
}
