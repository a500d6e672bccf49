namespace Vantrel.UI;

/// <summary>A line of a broken text; blanks at its end hang over and don't count in its width.</summary>
record struct TextLine(int Start, int End, float Width)
{
    /// <summary>Below the first line's baseline.</summary>
    public float Drop;
    public float Ascent, Descent;
}
