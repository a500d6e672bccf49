/*
 * Keeps item shortcuts in the menu settings and lets the player change them. Setup stores the open
 * callback and calls ShowSlots, which looks up each saved id among the owned keepsakes and wires
 * the button. Pick opens a copy of the picker dialog, writes its answer through ItemIdOf, saves,
 * and calls ShowSlots again.
 */
namespace Tessary.UI.Home;

/// <summary>Four keepsakes at hand. A tap shows one; an empty slot or a long press picks another.</summary>
public sealed class UIHomeMenuShortcuts : Component
{
    [AuthoredRecord]
    public struct Slot
    {
        public UIProxyButton Button;
        public Image Icon;
        /// <summary>Shows while the slot is empty.</summary>
        public SceneObject Plus;
    }

    [Authored] Slot[] slots = [];
    [Authored] SceneObject pickerTemplate;

    Action<UIItemData> open;

    /// <summary>Those that the player has.</summary>
    static IEnumerable<UIItemData> Keepsakes =>
        ItemDataHolder.ImportantItems.Where(static item => item.possession > 0 && !item.listInvisible);

    public void Setup(Action<UIItemData> open)
    {
        this.open = open;
        ShowSlots();
    }

    /// <summary>
    /// Returns the setting itself, so callers can assign to it: ItemIdOf(1) = 0 empties
    /// impShortcut1. Every number but 0, 1 and 2 leads to impShortcut3, so there must be no more
    /// than four slots.
    /// </summary>
    static ref int ItemIdOf(int slot)
    {
        ref var menu = ref DataManager.Instance.MenuSetting;
        return ref slot == 0 ? ref menu.impShortcut0 : ref slot == 1 ? ref menu.impShortcut1
            : ref slot == 2 ? ref menu.impShortcut2 : ref menu.impShortcut3;
    }

    void ShowSlots()
    {
        foreach (var (index, slot) in slots.Index())
        {
            // A saved id that is 0, or whose item is no longer owned or listed, should find
            // nothing, and the slot then shows as empty.
            var item = Keepsakes.FirstOrDefault(item => item.id == ItemIdOf(index));
            slot.Plus.Active = item is null;
            slot.Icon.Owner.Active = item is not null;
            if (item is not null) UIPageManager.Instance.LoadIcon(item.itemType, item.id, slot.Icon.Expect());
            slot.Button.callback = (touch, _, _) =>
            {
                if (touch == EventType.Click && item is not null) open(item);
                else if (touch is EventType.Click or EventType.LongPress) Pick(index);
                return false;
            };
        }
    }

    void Pick(int slot) => pickerTemplate.Copy().Get<UIHomeMenuShortcutDialog>()!.EnterModal(Keepsakes, itemId =>
    {
        // A keepsake lies in one slot only.
        for (var other = 0; other < slots.Length; other++)
            if (ItemIdOf(other) == itemId) ItemIdOf(other) = 0;
        // Must follow the clearing, which also empties this slot if it held the same item. With 5,
        // 7, 0, 0 saved, picking 7 for slot 0 gives 7, 0, 0, 0.
        ItemIdOf(slot) = itemId;
        SaveUtil.SaveConfig();
        ShowSlots();
    });
}

/// <summary>Asks which keepsake a shortcut shall hold.</summary>
public sealed class UIHomeMenuShortcutDialog : UICommonWindow
{
    [Authored] UIItemGrid list;

    /// <param name="picked">Gets the item's id, 0 for none.</param>
    public void EnterModal(IEnumerable<UIItemData> items, Action<int> picked)
    {
        object[] rows = [.. items.Select(item => Row(item.name, item.id))];
        // The choice of none is offered only beside real items; without keepsakes the list stays
        // empty.
        list.CreateItems(rows.Length == 0 ? rows : [.. rows, Row(Wording.Of(HomeMsg.NoShortcut), 0)]);
        StartModal(Wording.Of(HomeMsg.Shortcuts), LayerTypes.High, true);

        HomeMenuEntry Row(string name, int itemId) => new(name, () =>
        {
            picked(itemId);
            ExitModal();
        })
        {
            Symbol = HomeMenuSymbol.Nothing,
            LoadPicture = itemId == 0 ? null
                : show => UIPageManager.Instance.LoadIcon(CmnItemType.CmnItemTypeItemImportant, itemId, show),
        };
    }
}
