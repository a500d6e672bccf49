namespace Vantrel.UI;

/// <summary>
/// One UTF-16 unit of a text as shown, tags left out, blanks and line feeds included. Places are in the units of the
/// text's rectangle.
/// </summary>
public struct TextCharacter
{
    public char Character { get; internal init; }

    /// <summary>It has a picture: no blank and no line feed.</summary>
    public readonly bool IsVisible => FirstVertex >= 0;

    /// <summary>From 0.</summary>
    public int Line { get; internal set; }
    public float Baseline { get; internal set; }

    /// <summary>Of what is drawn; blanks have no height.</summary>
    public Vector2 BottomLeft { get; internal set; }
    public Vector2 TopRight { get; internal set; }
    public readonly Vector2 TopLeft => new(BottomLeft.X, TopRight.Y);

    /// <summary>
    /// The first of its four in <see cref="TextGraphic.Vertices"/>: bottom left, top left, top right, bottom right.
    /// −1 without a picture.
    /// </summary>
    public int FirstVertex { get; internal set; }

    internal Glyph? Glyph;
    internal int Style;
    internal float Advance;
    /// <summary>Above the baseline.</summary>
    internal float Lift;
    /// <summary>The pen's place in the line.</summary>
    internal float X;
    /// <summary>The pen's place in the rectangle.</summary>
    internal float Left;
}
