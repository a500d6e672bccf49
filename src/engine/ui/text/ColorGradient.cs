namespace Vantrel.UI;

/// <summary>Colours for the four corners of every character, multiplied by the text's own.</summary>
[AuthoredRecord]
public sealed class ColorGradient
{
    public Color TopLeft = Color.White, TopRight = Color.White, BottomLeft = Color.White, BottomRight = Color.White;
}
