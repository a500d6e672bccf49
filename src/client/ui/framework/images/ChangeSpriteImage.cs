/*
 * Puts the sprite chosen by SpriteChanger on an Image, then optionally fits the size and pivot to
 * it.
 */
namespace Tessary.UI;

public class ChangeSpriteImage : SpriteChanger<Image>
{
    [Authored("takes each sprite's pivot")] public bool isApplyPivot;

    protected override void Show(Image target, Sprite? sprite)
    {
        target.Sprite = sprite;
        if (isNativeSize) target.SetNativeSize();
        if (isApplyPivot && sprite != null) target.Owner.Rect.Pivot = sprite.Pivot;
    }
}
