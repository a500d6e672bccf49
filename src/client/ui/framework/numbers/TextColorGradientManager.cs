namespace Tessary.UI;

/// <summary>The colours that texts run through when they tell of something good or bad.</summary>
public class TextColorGradientManager : CustomComponent
{
    public enum ColorGradientIndex
    {
        Black = 0,
        Green = 1,
        LBlue = 2,
        Red = 3,
        Yellow = 4,
    }

    [Authored("in the order of the indices")] public ColorGradient[] colorGradients = [];

    public ColorGradient GetColorGradient(ColorGradientIndex index) => colorGradients[(int)index];
}
