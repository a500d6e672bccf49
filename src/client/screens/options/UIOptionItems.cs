/*
 * Provides the rows of the options, each tying one setting to a control. The base class stores the
 * setting, fills in name and background, and calls ShowValue, which each kind of row writes for
 * its own control. Changes go the other way through the control's callback, straight into the
 * setting's Value; saving is left to the window. ResetDefault resets the setting and calls
 * ShowValue again, so the control follows.
 */
using static Tessary.UI.UISlider;

namespace Tessary.UI.Option;

/// <summary>A row of the options: a setting's name and its control.</summary>
public abstract class UIOptionItemBase : Component
{
    const int BgPatternNum = 2;

    [Authored] protected ChangeSpriteImage bg;
    [Authored] protected Label nameText;

    protected SettingInfo Setting { get; private set; }

    public static UIOptionItemBase CreateInstance(SceneObject template) => template.Copy().Get<UIOptionItemBase>()!;

    public virtual void Setup(SettingInfo setting, int index)
    {
        Setting = setting;
        nameText.Text = setting.Label;
        // Alternates two backgrounds, so rows 0, 1, 2 get sprites 0, 1, 0.
        bg.SetImageSprite(index % BgPatternNum);
        ShowValue();
    }

    public void ResetDefault()
    {
        Setting.Reset();
        ShowValue();
    }

    protected abstract void ShowValue();
}

/// <summary>One switch, or several that don't depend on each other.</summary>
public sealed class UIOptionItemToggle : UIOptionItemBase
{
    [Authored] UIOptionToggle[] toggles = [];
    [Authored] Label[] texts = [];

    /// <summary>
    /// A setting without switches stands in as its own single switch, so both kinds of toggle row
    /// run through the same code.
    /// </summary>
    SettingInfo[] Switches => Setting.Switches is [] ? [Setting] : Setting.Switches;

    public override void Setup(SettingInfo setting, int index)
    {
        base.Setup(setting, index);
        foreach (var (i, toggle) in toggles.Index())
            toggle.SetClickCallback((place, isOn) => Switches[place].Value = isOn ? 1 : 0, i);
        foreach (var (label, each) in texts.Zip(Switches)) label.Text = each.Label;
    }

    protected override void ShowValue()
    {
        foreach (var (toggle, each) in toggles.Zip(Switches)) toggle.SetIsOn(each.Value > 0);
    }
}

/// <summary>One of two or three choices.</summary>
public sealed class UIOptionItemToggleGroup : UIOptionItemBase
{
    [Authored] UIToggleGroup toggleGroup;
    [Authored] Label[] texts = [];

    public override void Setup(SettingInfo setting, int index)
    {
        base.Setup(setting, index);
        var labels = setting.ChoiceLabels;
        foreach (var (i, button) in toggleGroup.GetButtons().Index())
        {
            // Buttons and texts are paired by index, so there must be a text for each button. With
            // two labels and three buttons, the third button and its text are hidden.
            button.Owner.Active = texts[i].Owner.Active = i < labels.Length;
            if (i < labels.Length) texts[i].Text = labels[i];
        }
    }

    protected override void ShowValue() => toggleGroup.Setup(Setting.Value, (choice, isOn) =>
    {
        // Choices that go off are passed over, or they could overwrite the newly chosen one.
        if (isOn) Setting.Value = choice;
    });
}

/// <summary>A volume, in whole steps.</summary>
public sealed class UIOptionItemSlider : UIOptionItemBase
{
    const int Steps = 10, PercentPerStep = 10;
    const uint SampleSe = 100050;

    [Authored] UISlider slider;
    [Authored] Label minText, maxText;

    static DataManager Store => DataManager.Instance;

    public override void Setup(SettingInfo setting, int index)
    {
        // The slider needs its range and whole steps before base.Setup, because that calls
        // ShowValue and sets the position.
        slider.Setup();
        slider.SetCallback(OnSlide);
        slider.MinValue = 0;
        slider.MaxValue = Steps;
        slider.WholeNumbers = true;
        minText.Text = "0";
        maxText.Text = $"{Steps}";
        base.Setup(setting, index);
    }

    /// <summary>
    /// The slider counts steps from 0 to 10 while the setting holds percent: 70 stands at 7. Halves
    /// round to the even step, so 65 shows as 6 and 75 as 8.
    /// </summary>
    protected override void ShowValue() => slider.FillAmount = MathF.Round((float)Setting.Value / PercentPerStep);

    void OnSlide(SliderEvent e, UISlider slider)
    {
        // Step 7 is stored as 70. Events other than a drag set whether the list can be scrolled:
        // End allows it again, and the others block it.
        if (e == SliderEvent.Drag) Setting.Value = (int)slider.FillAmount * PercentPerStep;
        // The list doesn't move with the finger.
        else if (Owner.GetAbove<UIScrollRectEx>() is { } view) view.interactable = e == SliderEvent.End;
        // Waits for the end of the slide, so a drag across several steps plays one sample.
        if (e == SliderEvent.End) PlaySample();
    }

    void PlaySample()
    {
        if (Setting.Key is ConfigSoundType.Se) GameSound.PlaySe(SampleSe);
        else if (Setting.Key is ConfigSoundType.Voice) PlaySampleVoice();
    }

    /// <summary>The first unit of the current deck speaks.</summary>
    static void PlaySampleVoice()
    {
        var deck = Store.UserUnit.GetDeckInfo(Store.UserActualInfo.DeckNo, UIDeckData.DeckType.Quest);
        // Without such a deck there is no one to speak, and the slider stays silent.
        if (deck.DeckNo == -1) return;
        foreach (var place in (deck.UnitInfo ?? "").Split('-'))
        {
            // Places are split at "-", and the unit's number follows the colon. "1:0-2:345" skips
            // the first place as empty and takes 345. Text without a colon is parsed whole, since
            // IndexOf gives -1 and the slice then starts at 0.
            if (!int.TryParse(place.AsSpan(place.IndexOf(':') + 1), out var unitId) || unitId == 0) continue;
            var owned = Store.UserUnit.PublicInfo;
            // Takes two steps: the unit names the owned dress it wears, and that entry holds the
            // number the voice is played by.
            var wornId = owned.UnitInfoList.GetValueOrDefault(unitId).UnitDressID;
            var dressId = owned.UnitDressInfoList.GetValueOrDefault(wornId).UnitDressID;
            if (dressId != 0) GameSound.PlayVoiceTag(dressId, VoiceTag.skill1);
            // Stops at the first unit found, even if it had no dress to play a voice for.
            return;
        }
    }
}

/// <summary>A toggle that shows its state by objects that come and go.</summary>
public sealed class UIOptionToggle : FilterToggle
{
    [Authored("shown while it is on")] SceneObject[] onObjects = [];

    protected override void ApplyToggleState()
    {
        foreach (var shown in onObjects) shown.Active = isOn;
    }
}
