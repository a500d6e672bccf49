namespace Vantrel.UI;

/// <summary>Flush spreads the characters of each line over the whole width.</summary>
public enum TextAlignment
{
    TopLeft, TopCenter, TopRight, TopFlush,
    MiddleLeft, MiddleCenter, MiddleRight, MiddleFlush,
    BottomLeft, BottomCenter, BottomRight, BottomFlush,
}
