namespace Vantrel.Rig;

/// <summary>A value that an input turns on.</summary>
[AuthoredRecord]
public sealed class OrbitAxis
{
    public float Value;
    /// <summary>Times the speed: how fast the value changes.</summary>
    public float Input;
    /// <summary>Per second at an input of 1.</summary>
    public float Speed;
    public float Min, Max;
    /// <summary>Goes on from the other end instead of stopping.</summary>
    public bool Wraps;

    internal void Step(float seconds)
    {
        Value += Input * Speed * seconds;
        var span = Max - Min;
        if (!Wraps || span <= 0) Value = Math.Clamp(Value, Min, Math.Max(Min, Max));
        else Value -= MathF.Floor((Value - Min) / span) * span;
    }
}
