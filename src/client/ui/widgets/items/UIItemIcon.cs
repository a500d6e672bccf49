using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>An item wherever items appear: its picture, and marks for what there is to say about it.</summary>
public partial class UIItemIcon : UIIconicButton
{
    public enum ShapeType { Standard = 0, UnitSoul = 1, Summon = 2 }

    [Authored("standard pictures are fitted, others keep their size")] ShapeType shapeType;
    [Authored(Optional = true)] ChangeSpriteImage? BgImage;
    [Authored("the picture", Optional = true)] Image? itemIconImage;
    [Authored("standard and unit soul", Optional = true)] ChangeSpriteImage? frameImage;
    [Authored("none, 12 kinds of equipment, 11 of items", Optional = true)] ChangeSpriteImage? categoryImage;
    [Authored(Optional = true)] SceneObject? selectFrame;
    [Authored(Optional = true)] UIRect? equipMarkTrans;
    [Authored("worn by another unit, and by the one being edited", Optional = true)] ChangeSpriteImage? equipMarkImage;
    [Authored(Optional = true)] UIRect? rarityMarkTrans;
    [Authored(Optional = true)] Label? rarityValueText;
    [Authored(Optional = true)] UIRect? priceMarkTrans;
    [Authored(Optional = true)] Label? priceValueText;
    [Authored(Optional = true)] UIRect? possessionTrans;
    [Authored(Optional = true)] Label? possessionText;
    [Authored(Optional = true)] UIRect? shortcutTrans;
    [Authored("gets the mark of new items", Optional = true)] UIRect? newAnimNode;
    [Authored(Optional = true)] UIRect? equipmentParamTrans;
    [Authored("from HP to MND", Optional = true)] ChangeSpriteImage? equipmentParamIcon;
    [Authored(Optional = true)] Label? equipmentParamText;
    [Authored("the light of unit souls", Optional = true)] SkeletonGraphic? skeletalAnimation1;
    [Authored("levels of summon beasts", Optional = true)] UIItemIconSummonLvIndicator? summonLvIndicator;

    /// <summary>The item whose picture shows or is on its way.</summary>
    ItemCategory itemCategory;
    int itemId;
    bool isInit;
    Action? onLoadIconComplete;
    int sortParamId;

    public Parameter? CurrentParam => UserData as Parameter;

    public int GetItemID() => itemId;

    /// <summary>The place in the list's sort order of what the items are sorted by; the icon shows it.</summary>
    public void SetSortParamId(int index) => sortParamId = index;

    /// <param name="onLoadIconComplete">When a new picture has come; never for the item that shows already.</param>
    public void Setup(Parameter inData, Action? onLoadIconComplete = null)
    {
        ResetTexts();
        UserData = inData;
        this.onLoadIconComplete = onLoadIconComplete;
        ApplyShape();
    }

    /// <summary>For an item that needn't be the player's.</summary>
    public void Setup(CmnItemType itemType, int itemId, int amount, bool selectable, Action? onLoadIconComplete)
    {
        var item = new UIItemData { id = itemId, itemType = itemType, possession = amount };
        ItemDataHolder.InitFromMaster(ref item);
        Setup(new Parameter { itemData = item, isNotSelectable = !selectable }, onLoadIconComplete);
        // They lie in no bag, but have pictures.
        if (itemType is CmnItemType.CmnItemTypeZel or CmnItemType.CmnItemTypeDia or CmnItemType.CmnItemTypeSoul
            or CmnItemType.CmnItemTypeArk or CmnItemType.CmnItemTypeUnitDress)
            UIPageManager.Instance.LoadIcon(itemType, itemId, this.Expect(TakeImage));
    }

    void ResetTexts()
    {
        if (isInit) return;
        isInit = true;
        if (Get<UIMsgTextBinder>() is { } binder) binder.Reset();
    }

    void ApplyShape()
    {
        var item = CurrentParam!.itemData;
        var isEmpty = item is null or { empty: true };
        selectable = !CurrentParam.isNotSelectable;
        if (isEmpty) Forget();
        else RequestImage(item!.category, item.id);
        ShowIndicator(!isEmpty);
        SetItemNameText(item?.nameShort, !isEmpty);
    }

    /// <summary>Leaves nothing of the item that was shown, and nothing that is still on its way for it.</summary>
    void Forget()
    {
        itemCategory = ItemCategory.None;
        itemId = 0;
        this.ExpectNothing();
        SetIconImage(null, null, default);
        SetUnitSoulColor(0, false);
        HideMarks();
        emptyText.IfExists?.Text = "";
    }

    protected override void OnDestroyed()
    {
        if (newSkeletalAnime != null) Destroy(newSkeletalAnime.Owner);
        onLoadIconComplete = null;
        if (itemIconImage != null)
        {
            itemIconImage.Sprite = null;
            itemIconImage.Material = null;
        }
        Detouch();
        base.OnDestroyed();
    }
}
