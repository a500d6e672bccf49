/*
 * Builds a modal window for one item from panels stacked top to bottom, with a bit mask saying
 * which of them appear. Open copies the template, then calls EnterModal, which wires the button
 * and starts the modal, and Setup, which reads the item's facts, works out showPattern, fills the
 * panels and stacks them. The later steps share item, facts and showPattern, so these are set
 * first in Setup. Selling hides this window behind a child dialog, whose end refreshes the
 * quantity and shows the window again. Whether anything was sold is gathered in isUpdated and
 * handed to the caller on Close.
 */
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

    /// <summary>Nothing may be sold or opened.</summary>
    public const uint OPTION_READONLY = 1;
    /// <summary>The places where it is found aren't offered.</summary>
    public const uint OPTION_NOT_DESCRIPTION_TABS = 2;

    const float SIZE_H_CAPTION = 62, SIZE_H_HEADER_BLANK = 30, SIZE_H_DESCRIPTION_BLANK = 10, SIZE_H_FOOTER = 180;
    const int INSERT_BREAK_LINE_LENGTH = 25;
    /// <summary>
    /// Passed in place of a quantity or an element. The summary panel tests for 0 or more, so -1
    /// drops the line while 0 remains a value to show.
    /// </summary>
    const int Hidden = -1;

    /// <summary>
    /// Each flag is a single bit, so that sets can be joined with | and cut with &amp; ~. A further
    /// flag would need the next free power of two, 4096.
    /// </summary>
    const uint SHOW_FLAG_RARITY = 1, SHOW_FLAG_QUANTITY = 2, SHOW_FLAG_SUMMARY_ATTR = 4, SHOW_FLAG_SUMMARY_DESC = 8,
        SHOW_FLAG_SELLER = 16, SHOW_FLAG_SPECIALITY = 32, SHOW_FLAG_RESISTANCE = 64, SHOW_FLAG_DESCRIPTION = 128,
        SHOW_FLAG_DESCRIPTION_TABS = 256, SHOW_FLAG_DISABLE_CLOSE = 512, SHOW_FLAG_ENABLE_LAUNCH_BUTTON = 1024,
        SHOW_FLAG_BEAST_MAGIC = 2048;
    const uint EquipmentForm =
        SHOW_FLAG_RARITY | SHOW_FLAG_SPECIALITY | SHOW_FLAG_DESCRIPTION | SHOW_FLAG_DISABLE_CLOSE;
    const uint TextForm = SHOW_FLAG_SUMMARY_DESC | SHOW_FLAG_DESCRIPTION | SHOW_FLAG_DISABLE_CLOSE;

    /// <summary>The panels of each category.</summary>
    static readonly Dictionary<ItemCategory, uint> ItemCategoryToEnableRarity = new()
    {
        [ItemCategory.Weapon] = EquipmentForm | SHOW_FLAG_SUMMARY_ATTR,
        [ItemCategory.Armor] = EquipmentForm | SHOW_FLAG_RESISTANCE,
        [ItemCategory.Accessory] = EquipmentForm | SHOW_FLAG_RESISTANCE,
        [ItemCategory.Summon] = TextForm | SHOW_FLAG_BEAST_MAGIC,
        [ItemCategory.Material] =
            TextForm | SHOW_FLAG_RARITY | SHOW_FLAG_QUANTITY | SHOW_FLAG_SELLER | SHOW_FLAG_DESCRIPTION_TABS,
        [ItemCategory.Important] = SHOW_FLAG_SUMMARY_DESC | SHOW_FLAG_DESCRIPTION | SHOW_FLAG_ENABLE_LAUNCH_BUTTON,
        [ItemCategory.UnitSoul] = TextForm,
    };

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
    /// <summary>
    /// A struct held by value: the quantity written here after a sale changes this window's own
    /// copy and not the caller's.
    /// </summary>
    ItemParam item;
    ItemFacts facts = new();
    uint showPattern;
    bool disablePopupTouchOff, isUpdated;

    public static UIItemDetailDialog CreateInstance(SceneObject template) => template.Copy().Get<UIItemDetailDialog>()!;

    /// <summary>Makes, opens and fills the window in the way that most screens want it.</summary>
    public static UIItemDetailDialog? Open(UIItemData item, UIItemIcon.ImageData image, uint option,
        EndCallback? closeCallback = null, UICommonWindow? parentWindow = null)
    {
        // With no template registered the caller gets null, and closeCallback isn't invoked.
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
        && ItemDataHolder.GetData(id, type) is { } item
            ? Open(item, default, OPTION_READONLY | OPTION_NOT_DESCRIPTION_TABS)
            : null;

    public void EnterModal(string? titleMsg, LayerTypes dispLayer, EndCallback? closeCallback,
        bool disablePopupTouchOff)
    {
        this.closeCallback = closeCallback;
        this.disablePopupTouchOff = disablePopupTouchOff;
        decideButton.SetClickCallback(OnDecide);
        decideButtonNoticeIcon.Active = false;
        StartModal(titleMsg, dispLayer, true);
    }

    /// <param name="parentWindow">Closes with this one when the player leaves for a quest.</param>
    public void Setup(UICommonWindow? parentWindow, ItemParam itemParam,
        UIItemDetailDescriptionIndicator.GotoQuestCallback? gotoQuestCallback)
    {
        this.parentWindow = parentWindow;
        item = itemParam;
        this.BindTexts();
        facts = ItemFacts.ReadParamFromMaster(item.itemType, item.itemId);
        // A category that isn't in the table gets the summary text alone, without a description
        // panel.
        showPattern = ItemCategoryToEnableRarity.GetValueOrDefault(item.category, SHOW_FLAG_SUMMARY_DESC);
        // Options can just take bits away, so they never add a panel that the category lacks. A
        // Material starts as 923; read-only removes 16 and leaves 907, and the option against the
        // tabs removes 256 and leaves 651.
        if ((item.option & OPTION_READONLY) != 0) showPattern &= ~(SHOW_FLAG_SELLER | SHOW_FLAG_ENABLE_LAUNCH_BUTTON);
        if ((item.option & OPTION_NOT_DESCRIPTION_TABS) != 0) showPattern &= ~SHOW_FLAG_DESCRIPTION_TABS;
        // Without a message the panel would be an empty gap. The bit has to go before StackPanels
        // reads the mask.
        if (facts.specialityMessage is null) showPattern &= ~SHOW_FLAG_SPECIALITY;

        rarityIndicator.Setup(facts.itemRarity);
        SetupSummary();
        sellerIndicator.Setup(facts.sellType, facts.sellValue, item.quantity, OpenSellDialog);
        specialityIndicator.Setup(facts.specialityMessage, !Shows(SHOW_FLAG_RESISTANCE));
        if (Shows(SHOW_FLAG_RESISTANCE)) resistanceIndicator.Setup(facts.resistElements, facts.resistBadStatus);
        descriptionIndicator.Setup(this,
            CommonUtil.GetInsertBreakMsgByLength(facts.descriptionMessage ?? "", INSERT_BREAK_LINE_LENGTH),
            Shows(SHOW_FLAG_DESCRIPTION_TABS), gotoQuestCallback);
        SetupDecideButton();
        closeButtonFrameTrans.Owner.Active = !Shows(SHOW_FLAG_DISABLE_CLOSE);
        // Has to follow the filling of the panels: the stack reads each BodySize, and the summary
        // panel sets its own by category during its Setup.
        StackPanels();
        // Asked for last, when the window is already laid out, and left out when the tabs aren't
        // shown.
        if (Shows(SHOW_FLAG_DESCRIPTION_TABS))
            descriptionIndicator.RequestResearchGatherPlaceList(item.itemType, item.itemId);
    }

    /// <summary>
    /// Closes this window first, so that its end callback runs before the parent goes. Without a
    /// parent the second step does nothing.
    /// </summary>
    public void CloseGotoQuest()
    {
        Close();
        parentWindow.IfExists?.Close();
    }

    public override void Close()
    {
        // The callback is taken out of the field before it runs, so a second Close, even one made
        // from inside the callback, doesn't report again. It runs before ExitModal, while this
        // window is still open.
        var closed = closeCallback;
        closeCallback = null;
        closed?.Invoke(this, isUpdated);
        ExitModal();
    }

    public override void SetTouchEnable(bool enable)
    {
        // With the flag set, requests to enable are dropped as well as those to disable, so the
        // touch state stays as it was.
        if (!disablePopupTouchOff) base.SetTouchEnable(enable);
    }

    protected override void OnCloseCallback() => Close();

    bool Shows(uint flag) => (showPattern & flag) != 0;

    /// <summary>
    /// Picks one of the three Setup overloads by the types of the arguments. Beast magic is tested
    /// first because a Summon carries SHOW_FLAG_SUMMARY_DESC too and would otherwise lose its
    /// magic's name. Weapons, armor and accessories reach the last branch, where just the weapon
    /// has SHOW_FLAG_SUMMARY_ATTR; the other two pass Hidden for the element.
    /// </summary>
    void SetupSummary()
    {
        if (Shows(SHOW_FLAG_BEAST_MAGIC))
            summaryIndicator.Setup(item, facts.beastMagicMessage, facts.specialityMessage);
        else if (Shows(SHOW_FLAG_SUMMARY_DESC))
            summaryIndicator.Setup(item, facts.specialityMessage, Shows(SHOW_FLAG_QUANTITY) ? item.quantity : Hidden);
        else summaryIndicator.Setup(item, facts.statusParams, item.subType,
            Shows(SHOW_FLAG_SUMMARY_ATTR) ? facts.enchantElement : Hidden);
    }

    /// <summary>
    /// Walks down from the caption with y growing more negative. With the summary alone, y goes
    /// from -62 to -92 for the blank that replaces the rarity panel, then to -242 after a summary
    /// 150 high, and the frame becomes 180 + 242 = 422 high.
    /// </summary>
    void StackPanels()
    {
        var y = -SIZE_H_CAPTION;
        Place(rarityIndicator, Shows(SHOW_FLAG_RARITY));
        if (!Shows(SHOW_FLAG_RARITY)) y -= SIZE_H_HEADER_BLANK;
        Place(summaryIndicator, true);
        Place(sellerIndicator, Shows(SHOW_FLAG_SELLER));
        Place(specialityIndicator, Shows(SHOW_FLAG_SPECIALITY));
        Place(resistanceIndicator, Shows(SHOW_FLAG_RESISTANCE));
        if (Shows(SHOW_FLAG_DESCRIPTION)) y -= SIZE_H_DESCRIPTION_BLANK;
        Place(descriptionIndicator, Shows(SHOW_FLAG_DESCRIPTION));
        frame.SetSize(1, SIZE_H_FOOTER - y);

        // A hidden panel takes no room. A shown one is put at the current y before its height is
        // taken off, so the order of the calls is the order on the screen.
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
        // The field stays set until OnSellDialogEnd clears it, so pressing again can't open a
        // second dialog.
        if (sellDialog != null) return;
        sellDialog = WindowOwner.Keep(this, UIItemSellDialog.CreateInstance(sellDialogTemplate));
        sellDialog.EnterModal(LayerTypes.High, OnSellDialogEnd);
        // The slider starts at 1 and runs from 1 to the quantity held. The picture already on show
        // is passed along, so the sell dialog loads none itself.
        sellDialog.Setup(
            new(item.itemType, item.itemId, facts.itemName, item.quantity, facts.sellValue, 1, 1, item.quantity,
            summaryIndicator.Picture));
        // Cleared before hiding and set again before showing: the window has to outlive the time
        // it is hidden, since OnSellDialogEnd writes to its panels and brings it back.
        shouldBeDestroy = false;
        Show(false);
    }

    void OnSellDialogEnd(UIItemSellDialog dialog, bool isSold)
    {
        if (isSold)
        {
            // Set on a sale and not cleared on a cancel, so an earlier sale still counts when a
            // later dialog is called off.
            isUpdated = true;
            // Counted anew from the player's data instead of subtracting the amount sold. At 0 the
            // window stays open, with its sell button off.
            item.quantity = ItemDataHolder.CountOf(item.itemType, item.itemId);
            summaryIndicator.SetQuantity(item.quantity);
            sellerIndicator.SetSellButtonSelectable(item.quantity > 0);
        }
        sellDialog = null;
        shouldBeDestroy = true;
        Show(true);
    }
}
