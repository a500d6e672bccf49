/*
 * Decides which marks surround an item's picture and fills them. ShowIndicator reads CurrentParam,
 * hides the marks of the previous item, then turns on those of the category through the setters
 * below, which can also be called singly. The sort order matters: equipment and materials give up
 * their rarity mark when the list is sorted by a value that the icon can show instead. Nearly
 * every setter tolerates a mark that is missing.
 */
using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>What lies around the picture. Marks that the icon's template lacks are left out.</summary>
public partial class UIItemIcon
{
    /// <summary>
    /// A count of 7 reads ×7.
    /// </summary>
    const string NEW_ANIMATION_NAME = "cmn_new", PossessionFormat = "×{0}";

    /// <summary>What equipment and materials can be sorted by, in the order of their dialogs.</summary>
    const int FirstParamSort = 3, LastParamSort = 8, PriceSort = 4;

    /// <summary>
    /// Made by SetNew when it is first needed, then kept and only shown or hidden with its node.
    /// </summary>
    SkeletonGraphic? newSkeletalAnime;

    /// <summary>Shows the marks that go with the item's category; an empty slot has none.</summary>
    public void ShowIndicator(bool show)
    {
        // CurrentParam must be set before this call; an empty slot is a parameter without
        // itemData, not a missing parameter.
        var param = CurrentParam!;
        var item = param.itemData;
        // Stands before the early return, so an empty slot also loses the mark of the item it held
        // before.
        SetNew(param.isNewDisplay && item is { isNew: true });
        // The cases below only turn on what they need, so whatever the last item showed must go
        // first.
        HideMarks();
        if (!show || item is null) return;
        switch (item.category)
        {
            case ItemCategory.Weapon or ItemCategory.Armor or ItemCategory.Accessory:
                // Equipment shows either the sorted parameter or its rarity, never both. Sort 4
                // falls in this range and means a parameter here, while for materials the same
                // number means the price.
                var isSortedByParam = sortParamId is >= FirstParamSort and <= LastParamSort;
                SetEquipCategoryIconImage((EquipType)item.subType);
                SetEquipmentParam(sortParamId, isSortedByParam, param);
                SetRarity(!isSortedByParam, item.rarity);
                ShowEquipMark(param.isEquipped, param.isOwnEquipped);
                break;
            case ItemCategory.Material:
                SetItemCategoryIconImage(item.subCategory);
                SetPrice(sortParamId == PriceSort, item.canSell, item.zelSell);
                SetRarity(sortParamId != PriceSort, item.rarity);
                break;
            case ItemCategory.Important:
                SetItemCategoryIconImage(item.subCategory);
                SetRarity(true, item.rarity);
                Show(shortcutTrans, param.isShortcut);
                selectFrame.IfExists?.Active = param.isSelected;
                break;
            case ItemCategory.Summon:
                ShowSummonLevel(item.id);
                break;
        }
        // Frame and count are set for all categories, including those without a case above.
        SetFrameImage(item.category == ItemCategory.UnitSoul ? 1 : 0, true);
        SetPossesionNumText(item.possession, IsCounted(item), true);
    }

    /// <summary>
    /// Important items are counted only from two upwards; materials and unit souls show their count
    /// even at 1.
    /// </summary>
    static bool IsCounted(UIItemData item) => item.category is ItemCategory.Material or ItemCategory.UnitSoul
        || (item.category == ItemCategory.Important && item.possession > 1);

    void HideMarks()
    {
        Show(categoryImage, false);
        Show(equipMarkTrans, false);
        Show(summonLvIndicator, false);
        Show(possessionTrans, false);
        Show(rarityMarkTrans, false);
        Show(priceMarkTrans, false);
        Show(equipmentParamTrans, false);
        Show(shortcutTrans, false);
        selectFrame.IfExists?.Active = false;
    }

    void ShowEquipMark(bool isEquipped, bool isOwn)
    {
        Show(equipMarkTrans, isEquipped);
        // The sprite tells the edited unit's own equipment (1) from that of another unit (0).
        if (isEquipped && equipMarkImage != null) equipMarkImage.SetImageSprite(isOwn ? 1 : 0);
    }

    /// <summary>Only beasts that the player has got have a level.</summary>
    void ShowSummonLevel(int beastId)
    {
        var beasts = DataManager.Instance.UserItem.BeastInfoList;
        // A beast that isn't in the list leaves the mark hidden, as HideMarks set it.
        if (summonLvIndicator == null || !beasts.TryGetValue(beastId, out var beast)) return;
        Show(summonLvIndicator, true);
        summonLvIndicator.Setup(beast.Lv);
    }

    public void SetFrameImage(int frameImageIndex, bool enable)
    {
        if (frameImage == null) return;
        frameImage.SetImageSprite(frameImageIndex);
        Show(frameImage, enable);
    }

    public void ChangeBgImage(int bgImgNo) => BgImage.IfExists?.SetImageSprite(bgImgNo);

    /// <summary>Leaves the objects, which may hold other things.</summary>
    public void SetBgAndFrameActive(bool isEnabled)
    {
        if (BgImage is { Image: { } back }) back.Enabled = isEnabled;
        if (frameImage is { Image: { } frame }) frame.Enabled = isEnabled;
    }

    /// <summary>Below 1 there is none to show.</summary>
    public void SetRarity(bool isActive, int rarity)
    {
        Show(rarityMarkTrans, isActive && rarity >= 1);
        // Below 1 the old text stays, which does no harm because the mark is hidden.
        if (rarityValueText != null && rarity >= 1)
            rarityValueText.Text = rarity.ToString(CultureInfo.InvariantCulture);
    }

    /// <param name="name">None keeps the text.</param>
    public void SetItemNameText(string? name, bool enable)
    {
        SetName(name);
        ShowEmptyText(enable);
    }

    public void SetPrice(bool isActive, bool isSellable, int price)
    {
        Show(priceMarkTrans, isActive);
        if (!isActive || priceValueText == null) return;
        // An item that can't be sold shows a message in the negative colour in place of its price.
        priceValueText.Text = isSellable
            ? price.ToString(CultureInfo.InvariantCulture) : Wording.Of(UiMsg.MSG_UI_ITEM_30500113);
        priceValueText.Color = isSellable ? Color.White : UIConst.NegativeColor;
    }

    /// <param name="checkMaxQuantity">Warns of a full bag and shows no more than fits.</param>
    public void SetPossesionNumText(int num, bool enable, bool checkMaxQuantity)
    {
        if (possessionTrans == null || possessionText == null) return;
        // Reaching the maximum already counts as full. Without the check the number is shown as
        // given and never in the warning colour.
        var isFull = checkMaxQuantity && num >= MaxViewItemQuantity;
        if (checkMaxQuantity) num = Math.Clamp(num, 0, MaxViewItemQuantity);
        possessionText.Text = string.Format(CultureInfo.InvariantCulture, PossessionFormat, num);
        possessionText.Color = isFull ? WarnColor : UIConst.NormalColor;
        Show(possessionTrans, enable);
    }

    public void SetEquipCategoryIconImage(EquipType equipType)
    {
        // A type without an entry changes nothing, so after HideMarks the icon stays hidden.
        if (EquipTypeToImageIndex.TryGetValue(equipType, out var index)) SetCategory(index);
    }

    public void SetItemCategoryIconImage(int category)
    {
        if (ItemCategoryToImageIndex.TryGetValue(category, out var index)) SetCategory(index);
    }

    void SetCategory(int index)
    {
        if (categoryImage == null) return;
        Show(categoryImage, true);
        categoryImage.SetImageSprite(index);
    }

    /// <summary>Shows what the equipment adds to the parameter that the list is sorted by.</summary>
    public void SetEquipmentParam(int sortId, bool isActive, Parameter? parameter)
    {
        Show(equipmentParamTrans, isActive);
        if (!isActive || parameter is null) return;
        // Sorts 3 to 8 become indexes 0 to 5, used for both the icon and the value: sort 5 reads
        // values[2]. Any other sort gives -1, which keeps the icon and shows +0.
        var index = sortId is >= FirstParamSort and <= LastParamSort ? sortId - FirstParamSort : -1;
        if (index >= 0 && equipmentParamIcon != null) equipmentParamIcon.SetImageSprite(index);
        if (equipmentParamText == null) return;
        var values = parameter.itemData?.equipParams ?? [];
        // Missing or short equipParams count as 0 rather than failing.
        var value = index >= 0 && index < values.Length ? values[index] : 0;
        // The first format also serves zero: 12 reads +12, 0 reads +0 and -3 reads -3.
        equipmentParamText.Text = value.ToString("+0;-0", CultureInfo.InvariantCulture);
        equipmentParamText.Color = value >= 0 ? UIConst.NormalColor : UIConst.DownColor;
    }

    public void SetNew(bool isNew)
    {
        if (newAnimNode == null) return;
        Show(newAnimNode, isNew);
        // The animation is made once. If none could be had, the field stays null and the next call
        // with isNew tries again.
        if (!isNew || newSkeletalAnime != null || !CommonUIManager.IsValid) return;
        newSkeletalAnime = CommonUIManager.Instance.GetLocalizeResolvers() is { } marks
            ? marks.GetGraphicComponent<SkeletonGraphic>(NEW_ANIMATION_NAME, newAnimNode) : null;
    }

    /// <summary>
    /// A mark that is null or no longer exists is skipped, so callers needn't check for what the
    /// template lacks.
    /// </summary>
    static void Show(Component? mark, bool show) => mark.IfExists?.Owner.Active = show;

    static void Show(UIRect? mark, bool show) => mark.IfExists?.Owner.Active = show;
}
