namespace Vantrel.Effects;

/// <summary>Each particle takes a value between the two.</summary>
public readonly record struct FloatRange(float Min, float Max)
{
    public float Pick() => Min == Max ? Min : Rng.Range(Min, Max);
}
