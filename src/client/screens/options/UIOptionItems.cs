using static Tessary.UI.Option.UIOptionManager;

namespace Tessary.UI.Option;

/// <summary>A row of the options: a setting's name and its control.</summary>
public abstract class UIOptionItemBase : Component
{
    const int BgPatternNum = 2;

    [Authored] protected ChangeSpriteImage bg;
    [Authored] protected Label nameText;

    public static UIOptionItemBase CreateInstance(SceneObject template) => template.Copy().Get<UIOptionItemBase>()!;

    public virtual void Setup(ItemData data)
    {
        SetName(data.nameMsg);
        SetBg(data.index % BgPatternNum);
    }

    public void SetName(string nameMsg) => nameText.Text = nameMsg;

    public void SetBg(int spriteIndex) => bg.SetImageSprite(spriteIndex);

    public virtual void ResetDefault() { }
}

/// <summary>One toggle, or several that don't depend on each other.</summary>
public sealed class UIOptionItemToggle : UIOptionItemBase
{
    [Authored] UIOptionToggle[] toggles = [];
    [Authored] Label[] texts = [];

    ItemData? itemData;

    public override void Setup(ItemData data)
    {
        base.Setup(itemData = data);
        if (data is SingleToggleItemData single)
        {
            SetClickCallback(single.callback);
            SetValue(single.value);
        }
        else if (data is MultiToggleItemData multi)
        {
            SetClickCallback(multi.callback);
            SetBtnTexts(multi.btnMsgs);
            SetValues(multi.values);
        }
    }

    public override void ResetDefault()
    {
        if (itemData is SingleToggleItemData single)
        {
            SetValue(single.defaultValue);
            single.callback(0, single.defaultValue);
        }
        else if (itemData is MultiToggleItemData multi)
        {
            SetValues(multi.defaultValues);
            for (var i = 0; i < multi.toggleCount; i++) multi.callback(i, multi.defaultValues[i]);
        }
    }

    void SetClickCallback(Action<int, bool> callback)
    {
        for (var i = 0; i < toggles.Length; i++) toggles[i].SetClickCallback(callback, i);
    }

    void SetValue(bool value) => toggles[0].SetIsOn(value);

    void SetValues(bool[] values)
    {
        foreach (var (toggle, value) in toggles.Zip(values)) toggle.SetIsOn(value);
    }

    void SetBtnTexts(string[] msgs)
    {
        foreach (var (label, msg) in texts.Zip(msgs)) label.Text = msg;
    }
}

/// <summary>One of two or three choices.</summary>
public sealed class UIOptionItemToggleGroup : UIOptionItemBase
{
    [Authored] UIToggleGroup toggleGroup;
    [Authored] Label[] texts = [];

    ToggleGroupItemData toggleGroupItemData = null!;

    public override void Setup(ItemData data)
    {
        base.Setup(data);
        toggleGroupItemData = (ToggleGroupItemData)data;
        toggleGroup.Setup(toggleGroupItemData.value, toggleGroupItemData.callback);
        SetBtnTexts(toggleGroupItemData.btnMsgs);
        var buttons = toggleGroup.GetButtons();
        for (var i = 0; i < buttons.Length; i++)
            buttons[i].Owner.Active = texts[i].Owner.Active = i < toggleGroupItemData.toggleCount;
    }

    public override void ResetDefault()
    {
        SetActiveButton(toggleGroupItemData.defaultValue);
        toggleGroupItemData.callback(toggleGroupItemData.defaultValue, true);
    }

    void SetActiveButton(int index) => toggleGroup.SetSelectIndex(index);

    void SetBtnTexts(string[] msgs)
    {
        foreach (var (label, msg) in texts.Zip(msgs)) label.Text = msg;
    }
}

/// <summary>A volume, in whole steps.</summary>
public sealed class UIOptionItemSlider : UIOptionItemBase
{
    [Authored] UISlider slider;
    [Authored] Label minText, maxText;

    SliderItemData sliderItemData = null!;

    public override void Setup(ItemData data)
    {
        SetName(data.nameMsg);
        var range = sliderItemData = (SliderItemData)data;
        slider.Setup();
        slider.SetCallback(range.callback);
        (slider.MinValue, slider.MaxValue) = (range.minValue, range.maxValue);
        slider.FillAmount = range.value;
        slider.WholeNumbers = true;
        minText.Text = range.minValue.ToString(CultureInfo.InvariantCulture);
        maxText.Text = range.maxValue.ToString(CultureInfo.InvariantCulture);
    }

    public override void ResetDefault()
    {
        slider.FillAmount = sliderItemData.defaultValue;
        sliderItemData.callback(UISlider.SliderEvent.Drag, slider);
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
