/*
 * Shows one picture by its id, keeping the image hidden until its sprite has loaded.
 */
namespace Tessary.UI.Common;

/// <summary>One picture of an explanation.</summary>
public class UITipsItem : Component
{
    [Authored] Image tipsImage;

    public void Load(int imageId)
    {
        tipsImage.Owner.Active = false;
        UIPageManager.Instance.LoadIcon(IconCollectionType.tips, imageId, 0, (_, sprite, material, _) =>
        {
            // The load may end after UITipsDialog has destroyed this page; without a sprite, the
            // image stays hidden.
            if (this == null || sprite == null) return;
            tipsImage.Sprite = sprite;
            tipsImage.Material = material;
            tipsImage.SetNativeSize();
            tipsImage.Owner.Active = true;
        });
    }

    protected override void OnDestroyed()
    {
        tipsImage.Sprite = null;
        tipsImage.Material = null;
    }
}
