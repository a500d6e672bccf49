/*
 * Computes eased values from plain arithmetic, with no state between calls. The In curves start
 * slowly, the Out curves end slowly, and the InOut curves join half of each at t = 0.5, where both
 * branches give the midpoint. The private power helpers hold the repeated products.
 */
namespace Ovrane;

/// <summary>
/// Curves from <c>a</c> at t = 0 to <c>b</c> at t = 1. Times outside that range extrapolate the formula, and the
/// exponential curves stop about a thousandth short of their ends.
/// </summary>
public static class Easing
{
    public delegate float CurveFunction(float a, float b, float t);

    public static float InQuad(float a, float b, float t) => (b - a) * t * t + a;

    /// <summary>
    /// From 0 to 10 at t = 0.5 this gives -10 * 0.5 * -1.5 = 7.5, where InQuad gives 2.5.
    /// </summary>
    public static float OutQuad(float a, float b, float t) => -(b - a) * t * (t - 2f) + a;

    public static float InOutQuad(float a, float b, float t)
    {
        // Each half covers half the distance, with u running from 0 to 2. From 0 to 10 at t =
        // 0.75, half is 5 and u is 1.5, so the second branch gives -5 * (0.5 * -1.5 - 1) = 8.75.
        var half = (b - a) / 2f;
        var u = t * 2f;
        return u < 1f ? half * u * u + a : -half * ((u - 1f) * (u - 3f) - 1f) + a;
    }

    public static float InCubic(float a, float b, float t) => (b - a) * Cube(t) + a;

    public static float OutCubic(float a, float b, float t) => (b - a) * (Cube(t - 1f) + 1f) + a;

    public static float InOutCubic(float a, float b, float t)
    {
        var half = (b - a) / 2f;
        var u = t * 2f;
        return u < 1f ? half * Cube(u) + a : half * (Cube(u - 2f) + 2f) + a;
    }

    public static float InQuart(float a, float b, float t) => (b - a) * Fourth(t) + a;

    /// <summary>
    /// An even power of t - 1 is positive, so the sign is flipped and 1 subtracted; the odd powers
    /// in OutCubic and OutQuint are negative before the end and need 1 added instead.
    /// </summary>
    public static float OutQuart(float a, float b, float t) => -(b - a) * (Fourth(t - 1f) - 1f) + a;

    public static float InOutQuart(float a, float b, float t)
    {
        var half = (b - a) / 2f;
        var u = t * 2f;
        return u < 1f ? half * Fourth(u) + a : -half * (Fourth(u - 2f) - 2f) + a;
    }

    public static float InQuint(float a, float b, float t) => (b - a) * Fifth(t) + a;

    public static float OutQuint(float a, float b, float t) => (b - a) * (Fifth(t - 1f) + 1f) + a;

    public static float InOutQuint(float a, float b, float t)
    {
        var half = (b - a) / 2f;
        var u = t * 2f;
        return u < 1f ? half * Fifth(u) + a : half * (Fifth(u - 2f) + 2f) + a;
    }

    public static float InSine(float a, float b, float t) => -(b - a) * MathF.Cos(t * MathF.PI / 2f) + (b - a) + a;

    public static float OutSine(float a, float b, float t) => (b - a) * MathF.Sin(t * MathF.PI / 2f) + a;

    public static float InOutSine(float a, float b, float t) => -(b - a) / 2f * (MathF.Cos(MathF.PI * t) - 1f) + a;

    public static float InExpo(float a, float b, float t) => (b - a) * PowerOfTwo(10f * (t - 1f)) + a;

    public static float OutExpo(float a, float b, float t) => (b - a) * (1f - PowerOfTwo(-10f * t)) + a;

    public static float InOutExpo(float a, float b, float t)
    {
        // Only half the distance is scaled by each branch, so the gap at either end is half that
        // of InExpo and OutExpo.
        var half = (b - a) / 2f;
        var u = t * 2f;
        return u < 1f ? half * PowerOfTwo(10f * (u - 1f)) + a : half * (2f - PowerOfTwo(-10f * (u - 1f))) + a;
    }

    /// <summary>
    /// Needs t between -1 and 1, since the root of a negative number is NaN; OutCirc needs 0 to 2,
    /// and InOutCirc -0.5 to 1.5.
    /// </summary>
    public static float InCirc(float a, float b, float t) => -(b - a) * (MathF.Sqrt(1f - t * t) - 1f) + a;

    public static float OutCirc(float a, float b, float t) => (b - a) * MathF.Sqrt(1f - (t - 1f) * (t - 1f)) + a;

    public static float InOutCirc(float a, float b, float t)
    {
        var half = (b - a) / 2f;
        var u = t * 2f;
        return u < 1f
            ? -half * (MathF.Sqrt(1f - u * u) - 1f) + a
            : half * (MathF.Sqrt(1f - (u - 2f) * (u - 2f)) + 1f) + a;
    }

    static float Cube(float x) => x * x * x;

    static float Fourth(float x) => x * x * x * x;

    static float Fifth(float x) => x * x * x * x * x;

    static float PowerOfTwo(float exponent) => MathF.Pow(2f, exponent);
}
