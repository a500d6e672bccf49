namespace Vantrel.Animation;

/// <summary>Ways from a start to an end by a share from 0 to 1.</summary>
static class Mix
{
    public static readonly Func<float, float, float, float> Floats = static (a, b, share) => a + (b - a) * share;
    public static readonly Func<int, int, float, int> Ints = static (a, b, share) =>
        (int)MathF.Round(a + (b - a) * share);
    public static readonly Func<Vector2, Vector2, float, Vector2> Vectors2 = Vector2.Lerp;
    public static readonly Func<Vector3, Vector3, float, Vector3> Vectors3 = Vector3.Lerp;
    public static readonly Func<Color, Color, float, Color> Colors = Color.Lerp;
    /// <summary>The "end" is the strength; at the end it rests at the start.</summary>
    public static readonly Func<Vector3, Vector3, float, Vector3> Shake = static (start, strength, share) =>
        start + new Vector3(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f), Rng.Range(-1f, 1f)) * strength * (1 - share);
}
