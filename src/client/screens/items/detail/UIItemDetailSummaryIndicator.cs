/*
 * Fills the picture panel of an item window with one of three bodies: status values, a text with
 * an optional quantity, or a text with the name of a beast's magic. Each Setup overload begins
 * with SetupCategory, which returns the panel to its plain text form, sets its height by category
 * and starts the icon; the overload then switches on what it needs besides. The icon may arrive
 * later through a callback, and until then the image is disabled.
 */
using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>An item's picture, and beside it its values or its short text.</summary>
public sealed class UIItemDetailSummaryIndicator : UIItemDetailIndicatorBase
{
    const float StandardHeight = 150, UnitSoulHeight = 200, SummonHeight = 240;
    const float DefaultDescriptionTransHeight = 109, BeastDescriptionTransHeight = 145;
    const int NoElement = 30500112;

    [Authored]
    UIRect statusTrans, descriptionTrans, quantityTrans, beastMagicTrans, equipTypeTrans, enchantElementTrans;
    [Authored("lies behind all but souls and beasts")] SceneObject slot;
    [Authored] Image iconImage;
    [Authored("the light of a unit's soul")] SkeletonGraphic soulLight;
    [Authored] UIItemIconSummonLvIndicator summonLvIndicator;
    [Authored] ChangeSpriteImage equipTypeImage, enchantElementImage;
    [Authored]
    Label equipTypeValueText, enchantElementValueText, descriptionText, quantityValueText, beastMagicNameText;
    [Authored("from HP to MND")] Label[] statusParamValueTexts = [];

    public UIItemIcon.ImageData Picture => new(iconImage.Sprite, iconImage.Material);

    /// <param name="enchantElement">Below 0 for equipment that can't have one.</param>
    public void Setup(UIItemDetailDialog.ItemParam itemParam, int[] statusParams, int equipType, int enchantElement)
    {
        // Comes first because it turns the text on and the values off, which the next two lines
        // reverse.
        SetupCategory(itemParam, null, DefaultDescriptionTransHeight);
        statusTrans.Owner.Active = true;
        descriptionTrans.Owner.Active = false;
        for (var i = 0; i < statusParamValueTexts.Length; i++)
        {
            // A label beyond the end of statusParams counts as 0. The format has a part each for
            // positive, negative and zero: 12 gives "+12", -3 gives "-3" and 0 gives "-".
            var value = statusParams.ElementAtOrDefault(i);
            statusParamValueTexts[i].Text = value.ToString("+0;-0;-", CultureInfo.InvariantCulture);
            statusParamValueTexts[i].Color = value < 0 ? UIConst.DownColor : UIConst.NormalColor;
        }

        // A type without an image turns this part off. The sprite and the name are still set, with
        // the index at its default.
        equipTypeTrans.Owner.Active = UIItemIcon.EquipTypeToImageIndex.TryGetValue((EquipType)equipType, out var type);
        equipTypeImage.SetImageSprite(type);
        equipTypeValueText.Text = Wording.Of(ItemFilters.EquipTypeToName(equipType));

        // Two cases differ here. A negative element hides the part, while one of 0 or more that
        // has no image keeps it, with sprite index -1 and the NoElement wording.
        enchantElementTrans.Owner.Active = enchantElement >= 0;
        var element = UIItemIcon.ElementTypeToImageIndex.GetValueOrDefault((ElementType)enchantElement, -1);
        enchantElementImage.SetImageSprite(element);
        enchantElementValueText.Text =
            Wording.Of(element < 0 ? NoElement : ItemFilters.ElementTypeToName(enchantElement));
    }

    public void Setup(UIItemDetailDialog.ItemParam itemParam, string? description, int quantity)
    {
        SetupCategory(itemParam, description, DefaultDescriptionTransHeight);
        SetQuantity(quantity);
    }

    /// <param name="name">Of a beast's magic.</param>
    public void Setup(UIItemDetailDialog.ItemParam itemParam, string? name, string? description)
    {
        SetupCategory(itemParam, description, BeastDescriptionTransHeight);
        beastMagicTrans.Owner.Active = true;
        beastMagicNameText.Text = name ?? "";
    }

    /// <summary>Below 0 there is no such line.</summary>
    public void SetQuantity(int quantity)
    {
        // Also called after a sale, so selling the last piece leaves a "0" in place and doesn't
        // drop the line.
        quantityTrans.Owner.Active = quantity >= 0;
        quantityValueText.Text = $"{quantity}";
    }

    void SetupCategory(UIItemDetailDialog.ItemParam item, string? description, float descriptionHeight)
    {
        var isSoul = item.category == ItemCategory.UnitSoul;
        var isBeast = item.category == ItemCategory.Summon;
        // The window's stacking reads this height, so it must be right by the time Setup returns.
        BodySize = BodySize with { Y = isSoul ? UnitSoulHeight : isBeast ? SummonHeight : StandardHeight };
        statusTrans.Owner.Active = quantityTrans.Owner.Active = beastMagicTrans.Owner.Active = false;
        descriptionTrans.Owner.Active = true;
        descriptionText.Text = description ?? "";
        descriptionTrans.SetSize(1, descriptionHeight);

        // Decided before an icon is shown, because SetIcon reads slot.Active to choose how to size
        // the picture.
        slot.Active = !isSoul && !isBeast;
        soulLight.Owner.Active = isSoul;
        // If no color is found for this soul, the light keeps the skin it had.
        if (isSoul && ItemUtil.GetUnitSoulImageColorName(item.itemId, out var color)) soulLight.Skin = color;
        // The lookup runs for items of any category, so a hit means something just together with
        // isBeast. A beast the player doesn't own has no level to show.
        var isOwned = DataManager.Instance.UserItem.BeastInfoList.TryGetValue(item.itemId, out var beast);
        summonLvIndicator.Owner.Active = isBeast && isOwned;
        if (isBeast && isOwned) summonLvIndicator.Setup(beast.Lv);

        iconImage.Enabled = false;
        var show = iconImage.Expect((_, sprite, material, _) => SetIcon(new(sprite, material)));
        // A beast with a master row loads its own icon even if the caller gave a picture. Without
        // a row it goes on like other items: the given picture first, else a load by type and id.
        if (isBeast && MasterUtil.TryGetBeastMst(out var row, item.itemId))
            UIPageManager.Instance.LoadIcon(IconCollectionType.beast, row.SERIAL_NUM, row.ICON_AB_ID, show);
        else if (item.imageData.sprite != null) SetIcon(item.imageData);
        else UIPageManager.Instance.LoadIcon(item.itemType, item.itemId, show);
    }

    void SetIcon(UIItemIcon.ImageData image)
    {
        iconImage.ShowPicture(image.sprite, image.material);
        // Fitting is tried where there is a slot. Without one, or when the fitting returns false,
        // the picture takes its native size.
        if (!slot.Active || !UIItemIcon.AdjustIconImageSize(iconImage, UIItemIcon.MaxIconSize))
            iconImage.SetNativeSize();
    }
}
