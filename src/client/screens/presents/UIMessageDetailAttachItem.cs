using Tessary.UI.Unit;
using Vantrel.Skeletal;

namespace Tessary.UI;

/// <summary>A row of what a mail or a product holds.</summary>
public sealed class UIMessageDetailAttachItem : UIItemRenderer
{
    const int AmountText = 32000104;

    static readonly Vector2 MaxIconSize = new(64);
    static readonly Color receivedColor = new(0.5f, 0.5f, 0.5f);

    [Authored("rows take its two sprites in turn")] ChangeSpriteImage bgPaneImage;
    [Authored] Image itemIconImage;
    [Authored] Label itemNameText, itemAmountText;
    [Authored("what it is for", Optional = true)] Label? useText;
    [Authored] SceneObject receivedObj;
    [Authored("shines behind a unit soul")] SkeletonGraphic unitSoulIcon;

    public int ItemIndexNo { get; private set; }

    public void Setup(int indexNo, MessageAttachmentItemData item) =>
        Setup(indexNo, item.itemType, item.itemId, item.quantity, item.isReceived);

    public void Setup(int indexNo, SimpleItemData item) => Setup(indexNo, item.type, item.id, item.quantity, false);

    public void Setup(int indexNo, ItemParam item) =>
        Setup(indexNo, item.type, ItemUtil.GetTypicalId(item), item.amount, false);

    void Setup(int indexNo, CmnItemType type, int id, int quantity, bool isReceived)
    {
        ItemIndexNo = indexNo;
        bgPaneImage.SetImageSprite(indexNo % 2);
        itemNameText.Text = ItemUtil.GetTypicalName(type, id, false) ?? "";
        useText.ShowText(ItemFacts.ReadParamFromMaster(type, id).specialityMessage);
        itemAmountText.Text = Wording.Of(AmountText, quantity);
        receivedObj.Active = isReceived;
        unitSoulIcon.ShowSoulLight(type == CmnItemType.CmnItemTypeItemUnitSoul, id);
        itemIconImage.Color = isReceived ? receivedColor : Color.White;
        itemIconImage.Enabled = false;
        UIPageManager.Instance.LoadIcon(type, id, itemIconImage.Expect((_, sprite, material, _) =>
        {
            itemIconImage.Sprite = sprite;
            itemIconImage.Material = material;
            itemIconImage.Enabled = UIItemIcon.AdjustIconImageSize(itemIconImage, MaxIconSize);
        }));
    }
}

static class SoulLights
{
    /// <summary>In the colour of the soul's unit.</summary>
    public static void ShowSoulLight(this SkeletonGraphic light, bool show, int unitSoulId)
    {
        light.Owner.Active = show;
        if (show && ItemUtil.GetUnitSoulImageColorName(unitSoulId, out var color)) light.Skin = color;
    }
}
