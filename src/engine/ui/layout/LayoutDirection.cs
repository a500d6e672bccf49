namespace Vantrel.UI;

public enum LayoutDirection
{
    /// <summary>From left to right.</summary>
    Horizontal,
    /// <summary>From top to bottom.</summary>
    Vertical,
}
