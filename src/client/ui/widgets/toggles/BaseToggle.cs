/*
 * Passes the changes of a toggle on to one callback, together with the code in type, and requests
 * a sound when it goes on. OnStart begins a routine that waits for GameSound before it listens, so
 * earlier changes reach neither the callback nor the sound. IsOn and SetIsOn work before that,
 * since FindToggle looks the toggle up on demand.
 */
using Ovrane.Sound;

namespace Tessary.UI;

/// <summary>A toggle with a label, which tells its changes together with its own code.</summary>
public class BaseToggle : CustomComponent
{
    const uint OnSe = 1;

    [Authored(Optional = true)] Label? text;
    [Authored("told with each change")] int type;

    Toggle? toggle;
    Action<int, bool>? valueChangeCallback;

    public int Type => type;

    public bool IsOn => FindToggle() is { IsOn: true };

    public void SetIsOn(bool isOn)
    {
        if (FindToggle() is { } toggle) toggle.IsOn = isOn;
    }

    public void SetText(string word) => text.IfExists?.Text = word;

    /// <param name="action">Gets the toggle's code and the new state.</param>
    public void SetCallback(Action<int, bool>? action) => valueChangeCallback = action;

    /// <summary>
    /// A toggle once found is kept; after a vain search the next call looks again.
    /// </summary>
    Toggle? FindToggle() => toggle != null ? toggle : toggle = Get<Toggle>();

    protected override void OnStart() => StartRoutine(Listen());

    IEnumerator Listen()
    {
        while (!GameSound.IsReady) yield return null;
        if (FindToggle() is { } toggle) toggle.ValueChanged.Add(OnValueChanged);
    }

    void OnValueChanged(bool isOn)
    {
        valueChangeCallback?.Invoke(type, isOn);
        var nowhere = default(Coord);
        if (isOn) GameSound.FindSoundPlayer()?.Request(OnSe, 0, ref nowhere);
    }
}
