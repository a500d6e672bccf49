namespace Vantrel.UI;

/// <summary>How content pulled beyond its ends follows the finger: less and less, never by the window's size.</summary>
static class Stretch
{
    const float Softness = 0.55f;

    public static float Show(float pulled, float view) =>
        view <= 0 ? 0 : MathF.Sign(pulled) * view * (1 - 1 / (MathF.Abs(pulled) * Softness / view + 1));

    /// <summary>How far a finger must have pulled to show this much.</summary>
    public static float Undo(float shown, float view)
    {
        if (view <= 0) return 0;
        var share = MathF.Min(MathF.Abs(shown) / view, 0.99f);
        return MathF.Sign(shown) * view / Softness * (1 / (1 - share) - 1);
    }
}
