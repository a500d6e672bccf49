namespace Vantrel.UI;

/// <summary>
/// A text with tags: &lt;color=#RRGGBB[AA]|name&gt;, &lt;size=30|+8|-3|70%&gt;, &lt;line-height=55%&gt;, &lt;b&gt;,
/// &lt;i&gt;, their closing forms, and &lt;br&gt;.
/// </summary>
public class Label : TextGraphic
{
    ColorGradient? gradient;
    bool useGradient = true;

    [Authored("over each character; tags that colour win", Optional = true)]
    public ColorGradient? Gradient
    {
        get => gradient;
        set
        {
            gradient = value;
            MarkVertices();
        }
    }

    [Authored]
    public bool UseGradient
    {
        get => useGradient;
        set
        {
            if (useGradient == value) return;
            useGradient = value;
            MarkVertices();
        }
    }

    protected override bool IsRich => true;

    private protected override void GetColors(Span<Color32> corners)
    {
        base.GetColors(corners);
        if (!UseGradient || Gradient is not { } colors) return;
        corners[0] = Color * colors.BottomLeft;
        corners[1] = Color * colors.TopLeft;
        corners[2] = Color * colors.TopRight;
        corners[3] = Color * colors.BottomRight;
    }
}

/// <summary>Colours for the four corners of every character, multiplied by the text's own.</summary>
[AuthoredRecord]
public sealed class ColorGradient
{
    public Color TopLeft = Color.White, TopRight = Color.White, BottomLeft = Color.White, BottomRight = Color.White;
}
