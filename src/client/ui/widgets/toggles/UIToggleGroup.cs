/*
 * Holds FilterToggles to a common rule of choice. Both Setups hook the buttons through Init, keep
 * the callback and set the first states. A click flips its button first; OnClick then switches the
 * last one back on or the others off, and tells the callback after that, so the callback finds the
 * group in order.
 */
namespace Tessary.UI;

/// <summary>Toggles of which one or several are on.</summary>
public class UIToggleGroup : Component
{
    [Authored] FilterToggle[] buttons = [];
    [Authored("several may be on")] bool multiSelectable;
    [Authored("the last one stays on")] bool alwaysSelect;

    Action<int, bool>? callback;
    bool initialized;

    public bool[] ButtonFlags => Array.ConvertAll(buttons, static button => button.isOn);

    public FilterToggle[] GetButtons() => buttons;

    /// <param name="callback">Gets the toggle that was pressed and its new state.</param>
    public void Setup(int activeButtonIndex, Action<int, bool>? callback)
    {
        Init();
        this.callback = callback;
        SetSelectIndex(activeButtonIndex);
    }

    public void Setup(bool[] buttonFlags, Action<int, bool>? callback)
    {
        Init();
        this.callback = callback;
        // Buttons without a flag go off, and flags beyond the buttons are ignored.
        for (var i = 0; i < buttons.Length; i++) buttons[i].SetIsOn(i < buttonFlags.Length && buttonFlags[i]);
    }

    /// <summary>None is on for an index beyond them.</summary>
    public void SetSelectIndex(int activeButtonIndex)
    {
        for (var i = 0; i < buttons.Length; i++) buttons[i].SetIsOn(i == activeButtonIndex);
    }

    /// <summary>The first that is on; −1 for none.</summary>
    public int GetSelectedIndex() => Array.FindIndex(buttons, static button => button.isOn);

    /// <summary>
    /// Clears the group even with alwaysSelect, which only clicks obey.
    /// </summary>
    public void ResetAllButtons() => SetSelectIndex(-1);

    public void Init()
    {
        if (initialized) return;
        initialized = true;
        for (var i = 0; i < buttons.Length; i++) buttons[i].SetClickCallback(OnClick, i);
    }

    void OnClick(int index, bool isOn)
    {
        // The pressed button is already off here, so −1 means that it was the last one on. It goes
        // on again, and the callback hears nothing.
        if (!isOn && alwaysSelect && GetSelectedIndex() < 0)
        {
            buttons[index].SetIsOn(true);
            return;
        }
        if (isOn && !multiSelectable) SetSelectIndex(index);
        callback?.Invoke(index, isOn);
    }
}
