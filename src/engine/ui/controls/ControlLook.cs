using Vantrel.Rendering;

namespace Vantrel.UI;

/// <summary>How a control shows a state: by a colour over what was designed, or by a sprite of its own.</summary>
[AuthoredRecord]
public class ControlLook
{
    public Color Tint = Color.White;
    public Sprite? Sprite;
}
