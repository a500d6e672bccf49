using Vantrel;
using Vantrel.Rendering;
using Vantrel.UI;

namespace Tessary.UI;

/// <summary>Shows one of a set of sprites.</summary>
public class ChangeSpriteImage : Component
{
    [Authored("takes each sprite's own size")] public bool isNativeSize = true;
    [Authored] public Sprite?[] sprites = [];
    [Authored("the own object's without one", Optional = true)] public Image? image;

    /// <summary>−1 while none of the set shows.</summary>
    public int ImageIndex { get; private set; } = -1;

    public Image? Image => image != null ? image : image = Get<Image>();

    /// <summary>Hides the image where there is no sprite.</summary>
    public void SetImageSprite(int index)
    {
        if (Image is not { } target) return;
        var sprite = index >= 0 && index < sprites.Length ? sprites[index] : null;
        target.Enabled = sprite != null;
        ImageIndex = sprite != null ? index : -1;
        if (sprite == null) return;
        target.Sprite = sprite;
        if (isNativeSize) target.SetNativeSize();
    }
}
