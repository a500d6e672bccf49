namespace Vantrel.UI;

public abstract partial class Control
{
    Color designedColor, shownColor;
    Sprite? designedSprite, shownSprite;

    [Authored("shows the state", Optional = true)]
    public Graphic? Target { get; set; }

    [Authored]
    public ControlLook HighlightedLook { get; set; } = new();

    [Authored]
    public ControlLook PressedLook { get; set; } = new() { Tint = new Color(0.78f, 0.78f, 0.78f) };

    [Authored]
    public ControlLook DisabledLook { get; set; } = new() { Tint = new Color(0.5f, 0.5f, 0.5f) };

    void ShowLook()
    {
        if (Target == null) return;
        var look = State switch
        {
            ControlState.Highlighted => HighlightedLook,
            ControlState.Pressed => PressedLook,
            ControlState.Disabled => DisabledLook,
            _ => null,
        };
        // What others have set since is the new design.
        if (Target.Color != shownColor) designedColor = Target.Color;
        Target.Color = shownColor = designedColor * (look?.Tint ?? Color.White);
        if (Target is not Image image) return;
        if (!ReferenceEquals(image.Sprite, shownSprite)) designedSprite = image.Sprite;
        image.Sprite = shownSprite = look is not null && look.Sprite != null ? look.Sprite : designedSprite;
    }
}

/// <summary>How a control shows a state: by a colour over what was designed, or by a sprite of its own.</summary>
[AuthoredRecord]
public class ControlLook
{
    public Color Tint = Color.White;
    public Sprite? Sprite;
}
