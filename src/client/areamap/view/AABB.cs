namespace Tessary.Scene;

/// <summary>An upright box, by its least and its greatest corner.</summary>
public readonly record struct AABB(Vector3 mi, Vector3 mx)
{
    /// <summary>From its centre and half its size.</summary>
    public static AABB FromCE(Vector3 c, Vector3 e) => new(c - e, c + e);

    /// <summary>Around a sphere.</summary>
    public static AABB FromCR(Vector3 c, float r) => FromCE(c, new Vector3(r));

    public static AABB FromMM(Vector3 mi, Vector3 mx) => new(mi, mx);

    /// <summary>Touching counts.</summary>
    public static bool Intersect(in AABB a, in AABB b) =>
        Vector3.LessThanOrEqualAll(a.mi, b.mx) && Vector3.GreaterThanOrEqualAll(a.mx, b.mi);

    /// <summary>Twice the way between the centres, along the axes.</summary>
    public static float Proximity(in AABB a, in AABB b) => Vector3.Sum(Vector3.Abs(a.mi + a.mx - (b.mi + b.mx)));

    /// <summary>0 when the first of the two is nearer to <paramref name="o"/>, else 1.</summary>
    public static int Select(in AABB o, in AABB a, in AABB b) => Proximity(o, a) < Proximity(o, b) ? 0 : 1;

    public static AABB Merge(in AABB a, in AABB b) => new(Vector3.Min(a.mi, b.mi), Vector3.Max(a.mx, b.mx));

    public Vector3 Mins() => mi;

    public Vector3 Maxs() => mx;

    public Vector3 Center() => (mi + mx) / 2;

    public Vector3 Lengths() => mx - mi;

    public Vector3 Extents() => Lengths() / 2;

    public bool Contain(in AABB a) => Vector3.LessThanOrEqualAll(mi, a.mi) && Vector3.GreaterThanOrEqualAll(mx, a.mx);

    public bool ContainOrIntersect(in AABB a) => Contain(a) || Intersect(this, a);
}
