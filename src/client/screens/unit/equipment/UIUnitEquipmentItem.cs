/*
 * Shows one item, or a note in its place, for both the equipment list and the places of an outfit.
 * Setup takes a Parameter, which holds the state of the row and outlives the renderer's use for
 * it; the renderer itself keeps only the callbacks and the reference in UserData. ShowPlaces fills
 * a whole set of panels through Setup and then adds what only places have: category, lock and
 * note. Clicks and long presses come in through OnClickProxyButton and go out through the
 * callbacks.
 */
namespace Tessary.UI.Unit;

/// <summary>A piece of equipment as a row of a list or in an outfit's place; or that the place is empty.</summary>
public sealed class UIUnitEquipmentItem : UIItemRenderer
{
    public enum ShapeType { Standard = 0, UnitDetail = 1, UnitDetailSelect = 2 }

    /// <summary>Who wears it, seen from the outfit that is being changed.</summary>
    public enum EquipStatus { None = 0, Self = 1, OtherDress = 2, OtherUnit = 3 }

    public enum ViewMode { Status = 0, Description = 1 }

    public delegate void ReactionCallback(UIUnitEquipmentItem item);

    /// <param name="itemData">Null for an empty place, and for the row that takes an item off.</param>
    public sealed record Parameter(UIItemData? itemData, EquipStatus CurrentStatus = EquipStatus.None,
        bool IsRemovePanel = false)
    {
        /// <summary>
        /// Keeps the status given at creation, while CurrentStatus may change. The list uses it to
        /// undo a trial.
        /// </summary>
        public EquipStatus StartStatus { get; } = CurrentStatus;
        public EquipStatus CurrentStatus { get; set; } = CurrentStatus;
        public int CurrentOwnerUnitID { get; set; }
        public int CurrentOwnerDressID { get; set; }
        public bool IsEquipSelf => CurrentStatus == EquipStatus.Self;
        /// <summary>
        /// 0 for an empty place as well as for the row that takes off; the list reads a tap on 0 as
        /// taking off.
        /// </summary>
        public int itemID => itemData?.id ?? 0;

        /// <summary>Kept, so that a row that comes back into sight has it at once.</summary>
        public (Sprite? sprite, Material? material) imageData;
    }

    /// <summary>Both accessories share it.</summary>
    const int AccessoryBackImage = 2;

    [Authored] ShapeType shapeType;
    [Authored] UIProxyButton proxyButton;
    [Authored("all that shows an item")] UIRect IndicatorNode;
    [Authored] Image IconImage;
    [Authored] ChangeSpriteImage EquipTypeImage;
    [Authored] Label EquipName;
    [Authored("from HP to magic defence")] Label[] Values = [];
    [Authored] UIRect statusRoot;
    [Authored(Optional = true)] Label? Description;
    [Authored("another's, and one's own", Optional = true)] ChangeSpriteImage? EquipMarkImage;
    [Authored("the face of who wears it", Optional = true)] Image? ownerImage;
    [Authored("lies around what is worn", Optional = true)] Image? GlowFrameImage;
    [Authored("in place of an item: empty, closed, or takes off")] Label noteText;
    [Authored(Optional = true)] Image? LockImage;
    [Authored("which place it is", Optional = true)] ChangeSpriteImage? EquipCategoryImage;
    [Authored("in an empty place: weapon, armour, accessory", Optional = true)]
    ChangeSpriteImage? EquipCategorizedBackImage;

    ReactionCallback? clickCallback, longpressCallback;

    public Parameter? Param => UserData as Parameter;

    /// <summary>Fills a panel for each place of an outfit; those that its level hasn't opened are locked.</summary>
    /// <returns>The items, with null for an empty place.</returns>
    public static UIItemData?[] ShowPlaces(
        UIUnitEquipmentItem[] panels, UnitDressInfo dress, EquipId worn, bool isSelectable, Action<EquipPos> clicked)
    {
        var opensAt = new PackedText(MasterUtil.GetUnitDressMst(dress.UnitDressID).ACCE_OPEN_INFOValue());
        var items = new UIItemData?[panels.Length];
        foreach (var (i, panel) in panels.Index())
        {
            // The panels have to lie in the order of EquipPos, from the weapon on, since the place
            // is worked out from the index.
            var pos = EquipPos.EquipPosWeapon + i;
            var item = items[i] = FindItem(worn.GetItemId(pos));
            // The first accessory reads number 0 of the packed text, the second number 1. Weapon
            // and armour get 0 and so are never locked.
            var level = pos >= EquipPos.EquipPosAccessory1 ? opensAt.Number(pos - EquipPos.EquipPosAccessory1) : 0;
            // Only an empty place can be locked. If it opens at level 40 and the outfit is at 30,
            // it is locked when empty, but an item already in it is shown and can be changed.
            var isLocked = item is null && dress.Lv < level;
            // Setup comes first, because it shows or hides the note whose text is set below. Each
            // pass has its own pos, so each panel reports its own place.
            panel.Setup(new(item, item is null ? EquipStatus.None : EquipStatus.Self), _ => clicked(pos));
            panel.SetEquipCategoryImage(i);
            panel.SetEquipCategorizedBackImage(Math.Min(i, AccessoryBackImage));
            panel.SetSelectableForDetail(isSelectable && !isLocked);
            panel.LockImage.SetShown(isLocked);
            if (isLocked) panel.noteText.Text = Wording.Of(UnitMsg.AccessoryOpensAt, level);
            else if (item is null) panel.noteText.Text = Wording.Of(UnitMsg.NothingWorn, UnitMsg.Text(pos));
        }
        return items;
    }

    public void Setup(Parameter initParam, ReactionCallback? clickCallback, ViewMode viewMode = ViewMode.Status,
        ReactionCallback? longpressCallback = null)
    {
        UserData = initParam;
        this.clickCallback = clickCallback;
        this.longpressCallback = longpressCallback;
        proxyButton.callback = OnClickProxyButton;
        var item = initParam.itemData;
        var status = initParam.CurrentStatus;
        IndicatorNode.SetShown(item is not null);
        noteText.SetShown(item is null);
        EquipCategorizedBackImage.SetShown(item is null);
        GlowFrameImage.SetShown(status == EquipStatus.Self);
        // Without an item the rest keeps its old content, which is hidden along with
        // IndicatorNode. The view mode isn't applied either.
        if (item is null) return;

        EquipName.Text = item.name;
        Description.ShowText(item.shortExplain);
        ShowIcon(initParam, item);
        EquipTypeImage.SetImageSprite(UIItemIcon.EquipTypeToImageIndex.GetValueOrDefault((EquipType)item.subType));
        SetEquipMark(status, initParam.CurrentOwnerDressID);
        SetStatusValues(item.equipParams ?? []);
        SetViewMode(viewMode);
    }

    /// <summary>Only the dialog's places have room for both.</summary>
    public void SetViewMode(ViewMode viewMode)
    {
        if (shapeType == ShapeType.UnitDetailSelect) return;
        statusRoot.SetShown(viewMode == ViewMode.Status);
        Description.SetShown(viewMode == ViewMode.Description);
    }

    /// <summary>Greys the place's "change" button, where it has one.</summary>
    public void SetSelectableForDetail(bool enable) => proxyButton.SetSelectable(enable, true);

    public void SetEquipCategoryImage(int index) => EquipCategoryImage.IfExists?.SetImageSprite(index);

    public void SetEquipCategorizedBackImage(int index) => EquipCategorizedBackImage.IfExists?.SetImageSprite(index);

    protected override bool OnClickProxyButton(EventType e, UIProxyButton bn, PointerEvent? eventData)
    {
        if (e == EventType.Click) clickCallback?.Invoke(this);
        else if (e == EventType.LongPress) longpressCallback?.Invoke(this);
        // Both events count as handled even when no callback was given.
        return e is EventType.Click or EventType.LongPress;
    }

    /// <summary>Also one that only a support has.</summary>
    internal static UIItemData? FindItem(int id)
    {
        if (id == 0) return null;
        // Built anew from the master data on each call instead of being looked up among the
        // player's items.
        var item = new UIItemData { id = id, itemType = CmnItemType.CmnItemTypeItemEquip };
        ItemDataHolder.InitFromMaster(ref item);
        return item;
    }

    void ShowIcon(Parameter parameter, UIItemData item)
    {
        // The renderer is used again for other rows, so a picture still on its way for the
        // previous one must not land here. Until the new one is loaded, the kept picture is shown,
        // or none.
        IconImage.ExpectNothing();
        IconImage.ShowPicture(parameter.imageData.sprite, parameter.imageData.material);
        if (parameter.imageData.sprite != null) return;
        UIItemIcon.LoadItemIconImage(item.category, item.id, IconImage.Expect((_, sprite, material, _) =>
        {
            // Stored in the row that asked for it, not in the one that the renderer shows by then.
            parameter.imageData = (sprite, material);
            IconImage.ShowPicture(sprite, material);
        }));
    }

    void SetEquipMark(EquipStatus status, int ownerDressId)
    {
        // Another's mark is sprite 0 and comes with the wearer's face; one's own is sprite 1
        // without a face. With None both are hidden.
        var isOthers = status is EquipStatus.OtherDress or EquipStatus.OtherUnit;
        EquipMarkImage.SetShown(status != EquipStatus.None);
        EquipMarkImage.IfExists?.SetImageSprite(isOthers ? 0 : 1);
        ownerImage.SetShown(isOthers);
        if (ownerImage != null && isOthers) ownerImage.ShowPortrait(ownerDressId);
    }

    void SetStatusValues(int[] values)
    {
        foreach (var (i, text) in Values.Index())
        {
            // A value beyond the end of the array counts as 0. 12 is shown as "+12", -3 as "-3"
            // and 0 as "-".
            var value = values.ElementAtOrDefault(i);
            text.Text = value.ToString("+0;-0;-", CultureInfo.InvariantCulture);
            text.Color = value < 0 ? UIConst.DownColor : UnitLooks.Tint(value > 0);
        }
    }
}
