namespace Tessary.UI.Gacha;

/// <summary>Where the cards of an endless row stand. The row runs along x; all lengths are canvas units.</summary>
/// <param name="InputPosition">How far the row has been moved to the right.</param>
/// <param name="Stride">From card to card.</param>
public readonly record struct CarouselResult(float InputPosition, float Stride, int Count)
{
    public float Region => Stride * Count;

    /// <summary>The position within one round.</summary>
    public float CyclePosition => (InputPosition % Region + Region) % Region;

    /// <summary>The nearest position at which a card stands in the middle.</summary>
    public float BasePosition =>
        Stride * (MathF.Truncate(InputPosition / Stride) + MathF.Round(InputPosition % Stride / Stride));

    /// <summary>The card nearest to the middle.</summary>
    public int PageH => Count == 0 || CyclePosition < Stride / 2
        ? 0 : Count - 1 - (int)((CyclePosition - Stride / 2) / Stride) % Count;

    public float PositionOf(int card) =>
        Stride * card + CyclePosition is var place && place > Stride ? place - Region : place;

    /// <summary>1 in the middle, 0 from one stride away.</summary>
    public float InteriorRateOf(int card) => 1 - Math.Min(MathF.Abs(PositionOf(card)) / Stride, 1);
}
