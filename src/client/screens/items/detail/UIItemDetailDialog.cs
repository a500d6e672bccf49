using Tessary.Constants.Game;
using Tessary.UI.Base;
using Tessary.UI.Common;
using Tessary.UI.Data;
using Tessary.Util;
using Vantrel;

namespace Tessary.UI;

/// <summary>
/// One item, in as many panels as its kind needs. Materials are sold from here, important items opened.
/// </summary>
public sealed partial class UIItemDetailDialog : UICommonWindow
{
    /// <param name="imageData">The icon; without one the window loads it.</param>
    public record struct ItemParam(int itemId, CmnItemType itemType, ItemCategory category, int subType, int quantity,
        UIItemIcon.ImageData imageData, uint option);

    /// <param name="isUpdated">Whether something was sold.</param>
    public delegate void EndCallback(UIItemDetailDialog dialog, bool isUpdated);

    [Flags]
    enum ShowFlag
    {
        Rarity = 1,
        Quantity = 2,
        SummaryAttr = 4,
        SummaryDesc = 8,
        Seller = 16,
        Speciality = 32,
        Resistance = 64,
        Description = 128,
        DescriptionTabs = 256,
        DisableClose = 512,
        EnableLaunchButton = 1024,
        BeastMagic = 2048,
        Equipment = Rarity | Speciality | Description | DisableClose,
        Text = SummaryDesc | Description | DisableClose,
    }

    /// <summary>Nothing may be sold or opened.</summary>
    public const uint OPTION_READONLY = 1;
    /// <summary>The places where it is found aren't offered.</summary>
    public const uint OPTION_NOT_DESCRIPTION_TABS = 2;

    const float SIZE_H_CAPTION = 62, SIZE_H_HEADER_BLANK = 30, SIZE_H_DESCRIPTION_BLANK = 10, SIZE_H_FOOTER = 180;
    const int INSERT_BREAK_LINE_LENGTH = 25;
    const int Hidden = -1;

    [Authored] UIRect frame, closeButtonFrameTrans;
    [Authored("closes, or opens the item")] UIProxyButton decideButton;
    [Authored] SceneObject decideButtonNoticeIcon;
    [Authored] UIItemDetailRarityIndicator rarityIndicator;
    [Authored] UIItemDetailSummaryIndicator summaryIndicator;
    [Authored] UIItemDetailSellerIndicator sellerIndicator;
    [Authored] UIItemDetailSpecialityIndicator specialityIndicator;
    [Authored] UIItemDetailResistanceIndicator resistanceIndicator;
    [Authored] UIItemDetailDescriptionIndicator descriptionIndicator;
    [Authored] SceneObject sellDialogTemplate;

    EndCallback? closeCallback;
    UICommonWindow? parentWindow;
    UIItemSellDialog? sellDialog;
    ItemParam item;
    ItemFacts facts = new();
    ShowFlag showPattern;
    bool disablePopupTouchOff, isUpdated;

    public static UIItemDetailDialog CreateInstance(SceneObject template) => template.Copy().Get<UIItemDetailDialog>()!;

    /// <summary>Makes, opens and fills the window in the way that most screens want it.</summary>
    public static UIItemDetailDialog? Open(UIItemData item, UIItemIcon.ImageData image, uint option,
        EndCallback? closeCallback = null, UICommonWindow? parentWindow = null)
    {
        if (UIPageManager.Instance.GetTemplate(nameof(UIItemDetailDialog)) is not { } template) return null;
        var dialog = CreateInstance(template);
        dialog.EnterModal(item.name, LayerTypes.High, closeCallback, false);
        dialog.Setup(parentWindow,
            new(item.id, item.itemType, item.category, item.subType, item.possession, image, option), null);
        return dialog;
    }

    /// <summary>Shows a reward or a ware, only to be read. Whatever isn't an item has no window.</summary>
    public static UIItemDetailDialog? Show(CmnItemType type, int id) =>
        type is (>= CmnItemType.CmnItemTypeItemEquip and <= CmnItemType.CmnItemTypeItemUnitSoul)
            or CmnItemType.CmnItemTypeBeast
        && ItemDataHolder.GetData(id, type, isUpdate: true) is { } item
            ? Open(item, default, OPTION_READONLY | OPTION_NOT_DESCRIPTION_TABS)
            : null;

    public void EnterModal(string? titleMsg, LayerTypes dispLayer, EndCallback? closeCallback,
        bool disablePopupTouchOff)
    {
        (this.closeCallback, this.disablePopupTouchOff) = (closeCallback, disablePopupTouchOff);
        decideButton.SetClickCallback(OnDecide);
        decideButtonNoticeIcon.Active = false;
        StartModal(titleMsg, dispLayer, true);
    }

    /// <param name="parentWindow">Closes with this one when the player leaves for a quest.</param>
    public void Setup(UICommonWindow? parentWindow, ItemParam itemParam,
        UIItemDetailDescriptionIndicator.GotoQuestCallback? gotoQuestCallback)
    {
        (this.parentWindow, item) = (parentWindow, itemParam);
        ItemTexts.Bind(this);
        facts = ItemFacts.Read(item.itemType, item.itemId);
        showPattern = PatternOf(item.category);
        if ((item.option & OPTION_READONLY) != 0) showPattern &= ~(ShowFlag.Seller | ShowFlag.EnableLaunchButton);
        if ((item.option & OPTION_NOT_DESCRIPTION_TABS) != 0) showPattern &= ~ShowFlag.DescriptionTabs;
        if (facts.Speciality is null) showPattern &= ~ShowFlag.Speciality;

        rarityIndicator.Setup(facts.Rarity);
        SetupSummary();
        sellerIndicator.Setup(facts.SellType, facts.SellValue, item.quantity, OpenSellDialog);
        specialityIndicator.Setup(facts.Speciality, !Shows(ShowFlag.Resistance));
        if (Shows(ShowFlag.Resistance)) resistanceIndicator.Setup(facts.ResistElements, facts.ResistBadStatus);
        descriptionIndicator.Setup(this,
            CommonUtil.GetInsertBreakMsgByLength(facts.Description ?? "", INSERT_BREAK_LINE_LENGTH),
            Shows(ShowFlag.DescriptionTabs), gotoQuestCallback);
        SetupDecideButton();
        closeButtonFrameTrans.Owner.Active = !Shows(ShowFlag.DisableClose);
        StackPanels();
        if (Shows(ShowFlag.DescriptionTabs))
            descriptionIndicator.RequestResearchGatherPlaceList(item.itemType, item.itemId);
    }

    public void CloseGotoQuest()
    {
        Close();
        if (parentWindow != null) parentWindow.Close();
    }

    public override void Close()
    {
        (var closed, closeCallback) = (closeCallback, null);
        closed?.Invoke(this, isUpdated);
        ExitModal();
    }

    public override void SetTouchEnable(bool enable)
    {
        if (!disablePopupTouchOff) base.SetTouchEnable(enable);
    }

    protected override void OnCloseCallback() => Close();

    static ShowFlag PatternOf(ItemCategory category) => category switch
    {
        ItemCategory.Weapon => ShowFlag.Equipment | ShowFlag.SummaryAttr,
        ItemCategory.Armor or ItemCategory.Accessory => ShowFlag.Equipment | ShowFlag.Resistance,
        ItemCategory.Summon => ShowFlag.Text | ShowFlag.BeastMagic,
        ItemCategory.Material =>
            ShowFlag.Text | ShowFlag.Rarity | ShowFlag.Quantity | ShowFlag.Seller | ShowFlag.DescriptionTabs,
        ItemCategory.Important => ShowFlag.SummaryDesc | ShowFlag.Description | ShowFlag.EnableLaunchButton,
        ItemCategory.UnitSoul => ShowFlag.Text,
        _ => ShowFlag.SummaryDesc,
    };

    bool Shows(ShowFlag flag) => (showPattern & flag) != 0;

    void SetupSummary()
    {
        if (Shows(ShowFlag.BeastMagic)) summaryIndicator.Setup(item, facts.BeastMagic, facts.Speciality);
        else if (Shows(ShowFlag.SummaryDesc))
            summaryIndicator.Setup(item, facts.Speciality, Shows(ShowFlag.Quantity) ? item.quantity : Hidden);
        else summaryIndicator.Setup(item, facts.Status, item.subType,
            Shows(ShowFlag.SummaryAttr) ? facts.Element : Hidden);
    }

    void StackPanels()
    {
        var y = -SIZE_H_CAPTION;
        Place(rarityIndicator, Shows(ShowFlag.Rarity));
        if (!Shows(ShowFlag.Rarity)) y -= SIZE_H_HEADER_BLANK;
        Place(summaryIndicator, true);
        Place(sellerIndicator, Shows(ShowFlag.Seller));
        Place(specialityIndicator, Shows(ShowFlag.Speciality));
        Place(resistanceIndicator, Shows(ShowFlag.Resistance));
        if (Shows(ShowFlag.Description)) y -= SIZE_H_DESCRIPTION_BLANK;
        Place(descriptionIndicator, Shows(ShowFlag.Description));
        frame.SetSize(1, SIZE_H_FOOTER - y);

        void Place(UIItemDetailIndicatorBase panel, bool show)
        {
            panel.Owner.Active = show;
            if (!show) return;
            panel.SetPosition(0, y);
            y -= panel.BodySize.Y;
        }
    }

    void OpenSellDialog()
    {
        if (sellDialog != null) return;
        sellDialog = UIItemSellDialog.CreateInstance(sellDialogTemplate);
        sellDialog.EnterModal(LayerTypes.High, OnSellDialogEnd);
        sellDialog.Setup(
            new(item.itemType, item.itemId, facts.Name, item.quantity, facts.SellValue, 1, 1, item.quantity,
            summaryIndicator.Picture), null);
        shouldBeDestroy = false;
        Show(false);
    }

    void OnSellDialogEnd(UIItemSellDialog dialog, bool isSold)
    {
        if (isSold)
        {
            isUpdated = true;
            item.quantity = ItemDataHolder.GetData(item.itemId, item.itemType)?.possession ?? 0;
            summaryIndicator.SetQuantity(item.quantity);
            sellerIndicator.SetSellButtonSelectable(item.quantity > 0);
        }
        (sellDialog, shouldBeDestroy) = (null, true);
        Show(true);
    }
}
