namespace Vantrel.Effects;

/// <summary>A numbered call that an effect answers to.</summary>
/// <param name="Tint">Colours the whole effect from then on; null leaves it.</param>
public sealed record EffectTrigger(int Number, string Name, Color? Tint)
{
    /// <summary>In every effect: play the ending, then report the end.</summary>
    public const int End = 7;

    public const int Most = 32;
}
