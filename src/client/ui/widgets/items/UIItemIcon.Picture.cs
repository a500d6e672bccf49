/*
 * Finds, loads and fits the picture of an icon. RequestImage notes the category and id and starts
 * the load; FindIcon turns them into a collection, serial number and archive from the master
 * tables; TakeImage receives the result and hands it to SetIconImage. LoadItemIconImage and
 * AdjustIconImageSize are static and serve callers without an icon, while SetupSimpleIcon shows a
 * given sprite without any lookup.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tessary.UI;

public partial class UIItemIcon
{
    /// <summary>False for what has no picture; then nothing is called.</summary>
    public static bool LoadItemIconImage(ItemCategory category, int itemId, IconManager.LoadIconCallback completed)
    {
        // The pattern fails on null, which FindIcon returns for an unknown id as well as for a
        // category without pictures.
        if (FindIcon(category, itemId) is not var (collection, serialNo, archive)) return false;
        UIPageManager.Instance.LoadIcon(collection, serialNo, archive, completed);
        return true;
    }

    /// <summary>Fits a picture into a box; smaller ones keep their size. False where there is nothing to fit.</summary>
    public static bool AdjustIconImageSize(Image? targetImage, Vector2 limitSize)
    {
        if (targetImage == null || targetImage.Sprite == null) return false;
        var size = targetImage.Sprite.Size;
        if (limitSize.X <= 0 || limitSize.Y <= 0 || size.X <= 0 || size.Y <= 0) return false;
        // The smaller ratio keeps the proportions, and the 1 prevents enlarging. A 200 by 100
        // picture in a 100 by 80 box has ratios 0.5 and 0.8 and becomes 100 by 50; a 40 by 40 one
        // stays as it is.
        size *= Math.Min(1, Math.Min(limitSize.X / size.X, limitSize.Y / size.Y));
        // Axis 0 is the width, axis 1 the height.
        targetImage.Owner.Rect.SetSize(0, size.X);
        targetImage.Owner.Rect.SetSize(1, size.Y);
        return true;
    }

    /// <summary>Hides the picture when either is missing.</summary>
    public void SetIconImage(Sprite? sprite, Material? material, Vector2 pivot)
    {
        // Recorded as given, even if incomplete or if this icon has no image to show it in.
        if (CurrentParam is { } param) param.imageData = new ImageData(sprite, material);
        if (itemIconImage == null) return;
        var isShown = sprite != null && material != null;
        itemIconImage.Sprite = isShown ? sprite : null;
        itemIconImage.Material = isShown ? material : null;
        // Only the standard shape is fitted to MaxIconSize; others take the sprite's own size. A
        // failed fit, such as a sprite of zero width, hides the picture.
        if (isShown && shapeType == ShapeType.Standard) isShown = AdjustIconImageSize(itemIconImage, MaxIconSize);
        else if (isShown) itemIconImage.SetNativeSize();
        if (isShown) itemIconImage.Owner.Rect.Pivot = pivot;
        itemIconImage.Owner.Active = isShown;
    }

    public bool GetIconImage([NotNullWhen(true)] out Sprite? sprite, [NotNullWhen(true)] out Material? mat)
    {
        // A missing image gives null for both, and so false.
        sprite = itemIconImage.IfExists?.Sprite;
        mat = itemIconImage.IfExists?.Material;
        return sprite != null && mat != null;
    }

    /// <summary>Shows something that is no item, such as money.</summary>
    /// <param name="num">Negative for none.</param>
    public void SetupSimpleIcon(Sprite? sprite, Material? material, Vector3 pivot, string? name, int num)
    {
        Forget();
        if (itemIconImage != null)
        {
            itemIconImage.Sprite = sprite;
            itemIconImage.Material = material;
            itemIconImage.SetNativeSize();
            itemIconImage.Owner.Rect.Pivot = new Vector2(pivot.X, pivot.Y);
            // As in SetIconImage, the picture needs both sprite and material to be shown.
            itemIconImage.Owner.Active = sprite != null && material != null;
        }
        SetFrameImage(1, true);
        SetItemNameText(name, true);
        // The count isn't checked against the bag's maximum, so a sum of money appears in full.
        SetPossesionNumText(num, num >= 0, false);
    }

    /// <summary>Shows the light of a unit soul in its colour.</summary>
    public void SetUnitSoulColor(int unitsoulItemId, bool enable)
    {
        if (skeletalAnimation1 == null) return;
        skeletalAnimation1.Owner.Active = enable;
        // Without a known colour the light is still switched on, but keeps the skin it had.
        if (!enable || !ItemUtil.GetUnitSoulImageColorName(unitsoulItemId, out var color)) return;
        skeletalAnimation1.Skin = color;
        skeletalAnimation1.RebuildNow();
    }

    void RequestImage(ItemCategory category, int id)
    {
        // Asking again for the same item starts no second load.
        if (category == itemCategory && id == itemId) return;
        Forget();
        // Both are stored before the load starts, because TakeImage reads them to choose and
        // colour the soul's light.
        itemCategory = category;
        itemId = id;
        LoadItemIconImage(category, id, this.Expect(TakeImage));
    }

    void TakeImage(int id, Sprite? sprite, Material? material, Vector2 pivot)
    {
        if (shapeType == ShapeType.UnitSoul || itemCategory == ItemCategory.UnitSoul) SetUnitSoulColor(itemId, true);
        SetIconImage(sprite, material, pivot);
        // Called last, so that whoever waited finds the picture already in place.
        Callbacks.CallOnce(ref onLoadIconComplete);
    }

    /// <summary>Null for what has no picture.</summary>
    static (IconCollectionType Collection, int SerialNo, int Archive)? FindIcon(ItemCategory category, int id) =>
        category switch
        {
            ItemCategory.Weapon or ItemCategory.Armor or ItemCategory.Accessory
                when MasterUtil.TryGetItemEquipMst(out var row, id) =>
                (IconCollectionType.weapon + (category - ItemCategory.Weapon), row.SERIAL_NUM, row.ICON_AB_ID),
            ItemCategory.Summon when MasterUtil.TryGetBeastMst(out var row, id) =>
                (IconCollectionType.summon, row.SERIAL_NUM, row.ICON_AB_ID),
            ItemCategory.Material when MasterUtil.TryGetItemMaterialMst(out var row, id) =>
                (IconCollectionType.material, row.SERIAL_NUM, row.ICON_AB_ID),
            ItemCategory.Important when MasterUtil.TryGetItemImportantMst(out var row, id) =>
                (IconCollectionType.important, row.SERIAL_NUM, row.ICON_AB_ID),
            ItemCategory.UnitSoul when MasterUtil.TryGetItemUnitSoulMst(out var row, id) =>
                (IconCollectionType.unitSoul, row.SERIAL_NUM, row.ICON_AB_ID),
            _ => null,
        };
}
