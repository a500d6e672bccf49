/*
 * Turns stored keys into an engine curve and evaluates it, with the caller's default where there
 * are no keys. The bool and int forms only reinterpret the float result.
 */
namespace Ovrane.Timeline;

/// <summary>Stored keys and the curve through them, which is built on first use. Times are seconds.</summary>
public class TLFloatCurve
{
    public TLKeyFrame[]? keys;

    /// <summary>
    /// Once built, the curve ignores later changes to keys. While there are no keys, each read
    /// tries again.
    /// </summary>
    public Curve? curve => field ??= ToCurve(keys);

    public bool IsEmpty => curve == null;

    /// <summary>Builds the curve ahead of its use.</summary>
    public void Init() => _ = curve;

    public float Evaluate(float time, float defaultValue) => curve?.Evaluate(time) ?? defaultValue;

    public int CalcMaxFrame() => TLKeyFrame.LastFrame(keys);

    /// <summary>
    /// Key times are tenths of a frame, hence the second division: 300 gives 5, then 0.5 seconds.
    /// </summary>
    public static Curve? ToCurve(TLKeyFrame[]? keys) =>
        keys is null or [] ? null : new Curve(Array.ConvertAll(keys, static key => new CurveKey(
            TLUtil.FrameToTime(key.frame) / TLKeyFrame.TimeCoeff, key.value, Slope(key.inTangent),
            Slope(key.outTangent))));

    static float Slope(float tangent) => float.IsNaN(tangent) ? float.PositiveInfinity : tangent;
}

public sealed class TLBoolCurve : TLFloatCurve
{
    public bool Evaluate(float time, bool defaultValue) => curve == null ? defaultValue : curve.Evaluate(time) != 0;
}

public sealed class TLIntCurve : TLFloatCurve
{
    /// <summary>
    /// The cast drops the fraction, so 2.9 gives 2; without keys the result is 0.
    /// </summary>
    public int Evaluate(float time) => (int)Evaluate(time, 0);
}

public record struct TLNamedFloatCurve
{
    public string name;
    public TLFloatCurve? cv;
}
