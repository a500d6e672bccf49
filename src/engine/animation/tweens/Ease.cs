/*
 * Turns the share of time passed into the share of the way, which Tween.Bend asks for before
 * values are mixed. The power curves all rest on In: Out is In turned round, and InOut joins a
 * halved In to a halved Out. The curves lead from 0 to 1, so easing changes the pace but not the
 * end.
 */
namespace Vantrel.Animation;

/// <summary>How a movement spreads over its time: In starts slowly, Out ends slowly.</summary>
public enum Ease
{
    /// <summary>
    /// The zero value, hence the ease of a tween that sets none; Bend handles it in its default
    /// case.
    /// </summary>
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    InQuart, OutQuart, InOutQuart,
    InQuint, OutQuint, InOutQuint,
}

public static class EaseExtensions
{
    /// <summary>From the share of the time to the share of the way, both 0 to 1.</summary>
    public static float Bend(this Ease ease, float share) => ease switch
    {
        Ease.InSine => 1 - MathF.Cos(share * MathF.PI / 2),
        Ease.OutSine => MathF.Sin(share * MathF.PI / 2),
        Ease.InOutSine => (1 - MathF.Cos(share * MathF.PI)) / 2,
        Ease.InQuad => In(share, 2),
        Ease.OutQuad => Out(share, 2),
        Ease.InOutQuad => InOut(share, 2),
        Ease.InCubic => In(share, 3),
        Ease.OutCubic => Out(share, 3),
        Ease.InOutCubic => InOut(share, 3),
        Ease.InQuart => In(share, 4),
        Ease.OutQuart => Out(share, 4),
        Ease.InOutQuart => InOut(share, 4),
        Ease.InQuint => In(share, 5),
        Ease.OutQuint => Out(share, 5),
        Ease.InOutQuint => InOut(share, 5),
        _ => share,
    };

    static float In(float share, int power)
    {
        var result = share;
        for (; power > 1; power--) result *= share;
        return result;
    }

    /// <summary>
    /// Out(0.5, 2) is 1 - 0.25 = 0.75.
    /// </summary>
    static float Out(float share, int power) => 1 - In(1 - share, power);

    /// <summary>
    /// With power 2, a share of 0.25 gives 0.25 / 2 = 0.125 and 0.75 gives 0.875; the halves meet
    /// at 0.5.
    /// </summary>
    static float InOut(float share, int power) =>
        share < 0.5f ? In(share * 2, power) / 2 : 1 - In(2 - share * 2, power) / 2;
}
