/*
 * Counts between 0 and the owned amount by two buttons. Setup takes the item and the callback,
 * hooks the buttons through Init and starts from 0 through Restore. Each step that changes the
 * count redraws it and tells the callback the item.
 */
using Ovrane.Localization;

namespace Tessary.UI.Unit;

/// <summary>Counts how many of an item are to be used.</summary>
public class UIExpUpItem : UIBase
{
    public delegate void ChangeCallback(UIItemData item);

    const string PossessionFormat = "所持数：{0}|Owned: {0}";

    [Authored] new PlainText Name;
    [Authored] PlainText Possession;
    [Authored] PlainText Value;
    [Authored] Button DownButton;
    [Authored] Button UpButton;

    ChangeCallback? callback;
    int maxValue, value;
    bool initialized;

    public UIItemData ItemData { get; private set; }

    public void Setup(UIItemData item, ChangeCallback? callback)
    {
        ItemData = item;
        this.callback = callback;
        Init();
        Name.Text = item.name;
        Restore();
    }

    public void Init()
    {
        // The handlers work on the fields, so hooking them once serves each item that a later
        // Setup brings.
        if (initialized) return;
        initialized = true;
        UIButtonBase.AddButtonCallback(DownButton, () => AddValue(-1));
        UIButtonBase.AddButtonCallback(UpButton, () => AddValue(1));
    }

    /// <summary>Back to none.</summary>
    public void Restore()
    {
        // Needs the item from Setup. The owned amount is read anew here, and the callback isn't
        // told of the reset.
        maxValue = ItemData.possession;
        value = 0;
        Possession.Text = Wording.Of(PossessionFormat, maxValue);
        ApplyValue();
    }

    public void ApplyValue() => Value.Text = value.ToString(CultureInfo.InvariantCulture);

    public void AddValue(int quantity)
    {
        // With 3 owned, a step up from 3 stays at 3 and ends before the callback. The owned amount
        // mustn't be negative, as Math.Clamp throws for crossed bounds.
        var next = Math.Clamp(value + quantity, 0, maxValue);
        if (next == value) return;
        value = next;
        ApplyValue();
        callback?.Invoke(ItemData);
    }
}
