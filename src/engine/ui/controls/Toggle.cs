/*
 * Holds an on/off value that clicks and code change through IsOn, which updates the mark before it
 * tells listeners.
 */
namespace Vantrel.UI;

public class Toggle : Control, IPointerClick
{
    bool isOn;

    [Authored("shown while it is on", Optional = true)]
    public Graphic? Mark { get; set; }

    /// <summary>Called inside the write, by taps and by code alike.</summary>
    [Authored(Optional = true)] public EventList<bool> ValueChanged = new();

    [Authored]
    public bool IsOn
    {
        get => isOn;
        set
        {
            // Writing the same value again tells nobody.
            if (isOn == value) return;
            isOn = value;
            ShowMark();
            if (IsCreated) ValueChanged.Invoke(value);
        }
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Finger <= 0 && IsInteractable) IsOn = !IsOn;
    }

    /// <summary>
    /// Brings the mark in line with what content has set, without an event.
    /// </summary>
    protected internal override void OnCreated() => ShowMark();

    void ShowMark()
    {
        if (Mark != null) Mark.Enabled = isOn;
    }
}
