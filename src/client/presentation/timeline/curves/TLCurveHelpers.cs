/*
 * Turns constants and engine curves into the stored key arrays of the float, bool, int and vector
 * curves. The float helper does the common work: it makes constant keys and cuts a curve at a time
 * limit, and the others build on it.
 */
namespace Ovrane.Timeline;

/// <summary>Makes stored keys from constants and from the engine's curves.</summary>
public static class TLFloatCurveHelper
{
    public static TLFloatCurve CreateFromValue(float time, float value) => new() { keys = [Constant(time, value)] };

    /// <summary>
    /// No curve gives null, but a curve without keys gives one constant key with the value it has
    /// at time 0, so the result is not empty.
    /// </summary>
    public static TLFloatCurve? CreateFromCurve(Curve? curve, float maxTime)
    {
        if (curve == null) return null;
        var keys = new List<TLKeyFrame>();
        foreach (var key in KeysUpTo(curve, maxTime))
            keys.Add(TLKeyFrame.FromParam(key.Time, key.Value, key.TangentMode, key.InTangent, key.OutTangent));
        return keys.Count == 0 ? CreateFromValue(0, curve.Evaluate(0)) : new TLFloatCurve { keys = [.. keys] };
    }

    /// <summary>
    /// With both tangents 0, FromParam stores only three numbers: value 2 at 0.5 seconds becomes
    /// 300, 2 and the mode.
    /// </summary>
    internal static TLKeyFrame Constant(float time, float value) =>
        TLKeyFrame.FromParam(time, value, TLKeyFrame.ConstantMode, 0, 0);

    /// <summary>Ends with the key that follows the first one at or beyond the time.</summary>
    internal static ReadOnlySpan<CurveKey> KeysUpTo(Curve curve, float maxTime)
    {
        // The test looks at the key before the current one, so one key past the limit is kept as
        // well. With keys at 0, 1, 2 and 3 seconds and a limit of 1.5, the key at 2 stops the
        // search at index 3 and all four stay. A limit of 0 keeps only the first key.
        var keys = curve.Keys;
        for (var i = 0; i < keys.Length; i++)
            if ((i == 0 ? 0 : keys[i - 1].Time) >= maxTime) return keys[..(i + 1)];
        return keys;
    }
}

public static class TLBoolCurveHelper
{
    public static TLBoolCurve CreateFromValue(float time, bool value) => new() { keys = [Key(time, value)] };

    /// <summary>Keeps the keys at which the truth changes.</summary>
    public static TLBoolCurve? CreateFromCurve(Curve? curve, float maxTime)
    {
        if (curve == null) return null;
        // The first key is kept whatever its value, later ones only if they differ in truth from
        // the last one kept. Values 0, 0, 0.5, 1, 0 leave the first, third and fifth key, stored
        // as 0, 1, 0.
        var keys = new List<TLKeyFrame>();
        foreach (var key in TLFloatCurveHelper.KeysUpTo(curve, maxTime))
            if (keys.Count == 0 || keys[^1].value != 0 != (key.Value != 0)) keys.Add(Key(key.Time, key.Value != 0));
        return keys.Count == 0 ? CreateFromValue(0, curve.Evaluate(0) != 0) : new TLBoolCurve { keys = [.. keys] };
    }

    static TLKeyFrame Key(float time, bool value) => TLFloatCurveHelper.Constant(time, value ? 1 : 0);
}

public static class TLIntCurveHelper
{
    /// <summary>
    /// The value is stored as a float, so whole numbers beyond 16,777,216 may be rounded.
    /// </summary>
    public static TLIntCurve CreateFromValue(float time, int value) =>
        new() { keys = [TLFloatCurveHelper.Constant(time, value)] };
}

public static class TLVectorCurveHelper
{
    public static TLVectorCurve CreateFromValue(float time, Vector3 value) => new()
    {
        kx = [TLFloatCurveHelper.Constant(time, value.X)],
        ky = [TLFloatCurveHelper.Constant(time, value.Y)],
        kz = [TLFloatCurveHelper.Constant(time, value.Z)],
    };

    /// <summary>
    /// A channel without a curve stays null, so evaluation uses the caller's default for it.
    /// </summary>
    public static TLVectorCurve? CreateFromCurve(Curve? xcurve, Curve? ycurve, Curve? zcurve, float maxTime) =>
        xcurve == null && ycurve == null && zcurve == null ? null : new()
        {
            kx = TLFloatCurveHelper.CreateFromCurve(xcurve, maxTime)?.keys,
            ky = TLFloatCurveHelper.CreateFromCurve(ycurve, maxTime)?.keys,
            kz = TLFloatCurveHelper.CreateFromCurve(zcurve, maxTime)?.keys,
        };
}
