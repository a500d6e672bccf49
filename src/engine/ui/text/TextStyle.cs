namespace Vantrel.UI;

/// <summary>What the tags in force make of a character.</summary>
record struct TextStyle(float Size)
{
    /// <summary>Null for the text's own.</summary>
    public Color32? Color;
    public bool Bold, Italic;
    /// <summary>From this line to the next, in units; null for the font's own.</summary>
    public float? LineHeight;
}
