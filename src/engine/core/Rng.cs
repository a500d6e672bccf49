namespace Vantrel;

/// <summary>The one random generator of presentation; battles have their own.</summary>
public static class Rng
{
    static Random source = new();

    public static void Seed(int seed) => source = new Random(seed);

    /// <summary>0 to 1, both included.</summary>
    public static float Value => source.Next(0, 1 << 24) / (float)((1 << 24) - 1);

    /// <summary>Both ends included.</summary>
    public static float Range(float min, float max) => min + (max - min) * Value;

    /// <summary>The maximum is excluded.</summary>
    public static int Range(int min, int max) => max <= min ? min : source.Next(min, max);
}
