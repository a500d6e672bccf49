namespace Ovrane.Timeline;

/// <summary>Three curves, any of which may be missing. They are built on first use.</summary>
public sealed class TLVectorCurve
{
    public TLKeyFrame[]? kx;
    public TLKeyFrame[]? ky;
    public TLKeyFrame[]? kz;

    public Curve? curvex => field ??= TLFloatCurve.ToCurve(kx);
    public Curve? curvey => field ??= TLFloatCurve.ToCurve(ky);
    public Curve? curvez => field ??= TLFloatCurve.ToCurve(kz);

    public bool IsEmpty => curvex == null && curvey == null && curvez == null;

    /// <summary>Builds the curves ahead of their use.</summary>
    public void Init() => _ = (curvex, curvey, curvez);

    public Vector3 Evaluate(float time, Vector3 defaultValue = default) => new(
        curvex?.Evaluate(time) ?? defaultValue.X,
        curvey?.Evaluate(time) ?? defaultValue.Y,
        curvez?.Evaluate(time) ?? defaultValue.Z);

    /// <summary>Channels without that key keep their value.</summary>
    public void GetKeyValue(int index, ref Vector3 value)
    {
        if (Has(kx, index)) value.X = kx![index].value;
        if (Has(ky, index)) value.Y = ky![index].value;
        if (Has(kz, index)) value.Z = kz![index].value;
    }

    /// <summary>Changes the stored keys only; curves that are built already stay as they are.</summary>
    public void SetKeyValue(int index, Vector3 value)
    {
        if (Has(kx, index)) kx![index].value = value.X;
        if (Has(ky, index)) ky![index].value = value.Y;
        if (Has(kz, index)) kz![index].value = value.Z;
    }

    public int CalcMaxFrame() =>
        Math.Max(TLKeyFrame.LastFrame(kx), Math.Max(TLKeyFrame.LastFrame(ky), TLKeyFrame.LastFrame(kz)));

    static bool Has(TLKeyFrame[]? keys, int index) => keys != null && (uint)index < keys.Length;
}
