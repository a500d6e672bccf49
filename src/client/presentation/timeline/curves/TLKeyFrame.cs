namespace Ovrane.Timeline;

/// <summary>Timelines count 60 frames a second.</summary>
public static class TLUtil
{
    public const int FramesPerSecond = 60;

    public static float FrameToTime(int frame) => (float)frame / FramesPerSecond;

    /// <summary>The nearest whole frame, halves away from zero, times the coefficient.</summary>
    public static int TimeToFrame(float time, int coeff) =>
        (int)((double)MathF.Round(time * FramesPerSecond, MidpointRounding.AwayFromZero) * coeff);
}

/// <summary>A stored key: time in tenths of a frame, value, tangent mode, then only the tangents it needs.</summary>
public struct TLKeyFrame
{
    public const int TimeCoeff = 10;
    /// <summary>The tangent mode of keys made from a constant.</summary>
    public const int ConstantMode = 103;

    public float[] v;

    public readonly int frame => (int)v[0];
    public readonly float value { get => v[1]; set => v[1] = value; }
    public readonly int flag => (int)v[2];
    public readonly float inTangent => v.Length > 3 ? v[3] : 0;
    public readonly float outTangent => v.Length > 4 ? v[4] : inTangent;

    /// <param name="time">In seconds.</param>
    public static TLKeyFrame FromParam(float time, float value, int flag, float inTangent, float outTangent)
    {
        var frame = TLUtil.TimeToFrame(time, TimeCoeff);
        return new TLKeyFrame
        {
            v = inTangent != outTangent ? [frame, value, flag, inTangent, outTangent]
                : inTangent != 0 ? [frame, value, flag, inTangent]
                : [frame, value, flag],
        };
    }

    internal static int LastFrame(TLKeyFrame[]? keys) => keys is [.., var last] ? last.frame / TimeCoeff : 0;
}
