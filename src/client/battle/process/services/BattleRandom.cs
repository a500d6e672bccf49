namespace Tessary.Battle;

/// <summary>
/// The battle's own chance. The same seed gives the same battle on every machine, whatever is drawn or not: so what
/// decides a fight and what only adorns it come from different streams.
/// </summary>
public sealed class BattleRandom
{
    const int FloatBits = 24;
    const float LargestDraw = (1 << FloatBits) - 1;

    /// <summary>Rolls, scripts, detours, angles of approach.</summary>
    public static readonly BattleRandom Fight = new(0);

    /// <summary>Scatter of numbers, sparks and drops; the choice of cameras and voices.</summary>
    public static readonly BattleRandom Looks = new(1UL << 32);

    readonly ulong stream;
    ulong state;

    BattleRandom(ulong stream) => this.stream = state = stream;

    public static void Seed(int seed)
    {
        Fight.state = Fight.stream + (uint)seed;
        Looks.state = Looks.stream + (uint)seed;
    }

    /// <summary>From 0 to 1, both included.</summary>
    public float Value => (Next() >> (32 - FloatBits)) / LargestDraw;

    /// <summary>Without <paramref name="max"/>; <paramref name="min"/> when there is no choice.</summary>
    public int Range(int min, int max) =>
        max <= min ? min : (int)(min + (long)((ulong)Next() * (uint)(max - min) >> 32));

    public float Range(float min, float max) => min + (max - min) * Value;

    // SplitMix64: any seed is a good one, and neighbouring seeds have nothing in common.
    uint Next()
    {
        var z = state += 0x9E3779B97F4A7C15;
        z = (z ^ z >> 30) * 0xBF58476D1CE4E5B9;
        z = (z ^ z >> 27) * 0x94D049BB133111EB;
        return (uint)((z ^ z >> 31) >> 32);
    }
}
