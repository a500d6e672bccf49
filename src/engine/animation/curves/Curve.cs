using System.Globalization;

namespace Vantrel.Animation;

/// <summary>
/// A value over seconds through keys in ascending time: cubic between neighbours, held before the first and after the
/// last. Never changes, so it may be shared.
/// </summary>
public sealed class Curve(params CurveKey[] keys)
{
    public ReadOnlySpan<CurveKey> Keys => keys;

    /// <summary>Time of the last key.</summary>
    public float Length => keys.Length == 0 ? 0 : keys[^1].Time;

    public static Curve Constant(float value) => new(new CurveKey(0, value));

    public static Curve Through(CurveShape shape, params ReadOnlySpan<(float Time, float Value)> points)
    {
        var keys = new CurveKey[points.Length];
        for (var i = 0; i < keys.Length; i++)
        {
            var before = i > 0 ? Slope(points[i - 1], points[i]) : 0;
            var after = i < keys.Length - 1 ? Slope(points[i], points[i + 1]) : 0;
            var (into, outOf) = shape switch
            {
                CurveShape.Linear => (before, after),
                CurveShape.Smooth => (Round(before, after), Round(before, after)),
                CurveShape.Step => (float.PositiveInfinity, float.PositiveInfinity),
                _ => (0, 0),
            };
            keys[i] = new CurveKey(points[i].Time, points[i].Value, into, outOf);
        }
        return new Curve(keys);
    }

    public float Evaluate(float time)
    {
        if (keys.Length == 0) return 0;
        if (time <= keys[0].Time) return keys[0].Value;
        if (time >= keys[^1].Time) return keys[^1].Value;
        var next = IndexAfter(time);
        ref readonly var a = ref keys[next - 1];
        ref readonly var b = ref keys[next];
        if (float.IsInfinity(a.OutTangent) || float.IsInfinity(b.InTangent)) return a.Value;
        var d = b.Time - a.Time;
        var s = (time - a.Time) / d;
        var s2 = s * s;
        var s3 = s * s * s;
        return (2 * s3 - 3 * s2 + 1) * a.Value + (s3 - 2 * s2 + s) * d * a.OutTangent
            + (3 * s2 - 2 * s3) * b.Value + (s3 - s2) * d * b.InTangent;
    }

    /// <summary>
    /// "0:0 0.2:1.1 0.3:1": times and values, straight between keys, or behind "smooth", "flat" or "step".
    /// </summary>
    public static Curve Parse(string text, IFormatProvider? format = null)
    {
        var shape = CurveShape.Linear;
        var points = new List<(float, float)>();
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (points.Count == 0 && char.IsLetter(word[0]) && Enum.TryParse(word, true, out shape)) continue;
            var colon = word.IndexOf(':');
            if (colon < 0 || !TryNumber(word.AsSpan(0, colon), out var time)
                || !TryNumber(word.AsSpan(colon + 1), out var value))
                throw new FormatException($"expected a key such as 0.5:1, found \"{word}\"");
            if (points.Count > 0 && time < points[^1].Item1)
                throw new FormatException($"the key at {word} comes too late");
            points.Add((time, value));
        }
        return Through(shape, [.. points]);
    }

    static bool TryNumber(ReadOnlySpan<char> text, out float number) =>
        float.TryParse(text, CultureInfo.InvariantCulture, out number);

    /// <summary>The first key later than the time, which lies within the keys.</summary>
    int IndexAfter(float time)
    {
        var low = 1;
        var high = keys.Length - 1;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (keys[middle].Time > time) high = middle;
            else low = middle + 1;
        }
        return low;
    }

    static float Slope((float Time, float Value) a, (float Time, float Value) b) =>
        b.Time > a.Time ? (b.Value - a.Value) / (b.Time - a.Time) : 0;

    // The harmonic mean is 0 at a turning point and never steeper than the flatter side allows.
    static float Round(float before, float after) => before * after <= 0 ? 0 : 2 * before * after / (before + after);
}

/// <summary>How slopes are chosen for keys that are written without them.</summary>
public enum CurveShape
{
    /// <summary>Straight from key to key.</summary>
    Linear,
    /// <summary>Rounded, without overshooting a high or low point.</summary>
    Smooth,
    /// <summary>Resting at every key.</summary>
    Flat,
    /// <summary>Each value holds until the next key.</summary>
    Step,
}

/// <summary>
/// A point of a curve: seconds, value, and the slopes before and after it per second. An infinite slope makes a step.
/// </summary>
public readonly record struct CurveKey(float Time, float Value, float InTangent = 0, float OutTangent = 0)
{
    /// <summary>How the authoring tool chose the slopes; evaluation doesn't look at it.</summary>
    public int TangentMode { get; init; }
}
