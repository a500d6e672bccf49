/*
 * Passes a colour on to its graphic and, in ApplyRect, asks for new vertices.
 */
using Vantrel;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>The glow around a widget.</summary>
public class UIGlowImage : Graphic
{
    public void SetColor(Color color) => Color = color;

    public void SetKnockedOutColor(Color color) { }

    public void ApplyRect() => MarkVertices();
}
