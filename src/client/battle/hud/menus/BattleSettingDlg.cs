/*
 * Builds the settings window from GameConfig and moves values between its rows and the SettingInfo
 * objects behind them. Initialize makes the rows once; on each opening SetSetting copies the
 * stored values into them, and OnHide has ApplySetting copy them back before saving. In between,
 * OnClickSlider applies a dragged volume at once, ahead of its being stored. Each row carries its
 * own SettingInfo, so neither direction needs another table.
 */
using SliderEvent = Tessary.Battle.UI.BtlSettingSlider.SliderEvent;

namespace Tessary.Battle.UI;

/// <summary>The battle's options and the volumes. They are stored when it has closed.</summary>
public sealed class BattleSettingDlg : BattleMenuBaseDlg
{
    const int LockedMessage = 60033201;
    const float FullVolume = 100, VolumeStep = 0.1f;

    /// <summary>
    /// Static, so a new window opens where the last one was left.
    /// </summary>
    static float lastScrollPos = 1;

    [Authored] BtlSettingToggle toggleTemplate;
    [Authored] BtlSettingSlider sliderTemplate;
    [Authored] BtlSettingChoice choiceTemplate;
    [Authored] BtlSettingMultiToggle multiToggleTemplate;
    [Authored("only volumes without one", Optional = true)] UIRect? toggleGroup;
    [Authored] UIRect soundGroup;
    [Authored] UIMsgTextBinder uiMsg;

    readonly List<BtlMenuComponent> toggles = [];
    readonly List<BtlSettingSlider> sliders = [];
    BattleManager manager;

    public override float LastScrollPos { get => lastScrollPos; set => lastScrollPos = value; }

    static DataManager Store => DataManager.Instance;

    public void Setup(BattleManager manager, Action<int> closeCallback)
    {
        this.manager = manager;
        Open(SetSetting, closeCallback);
    }

    protected override void Initialize()
    {
        // First, because it gives scrollHelper its view; without that SetContentSize returns at
        // once.
        base.Initialize();
        uiMsg.Reset();
        if (toggleGroup != null) InitToggleGroup(toggleGroup);
        foreach (var volume in GameConfig.SoundInfos)
        {
            // Volumes count from 1 and options from 0, so with two grounds in turn the first
            // volume gets sprite 1 and the first option sprite 0.
            var slider = Add(sliderTemplate, soundGroup, volume, sliders.Count + 1);
            slider.SetCallback(OnClickSlider);
            // Music and voices are their own samples.
            if (volume.Key is not ConfigSoundType.Se) slider.se = SeId.None;
            sliders.Add(slider);
        }
        soundGroup.FitToRows();
        if (scrollRect != null) SetContentSize(scrollRect.Content!.FitToRows());
    }

    protected override void OnHide()
    {
        // The values must be back in their SettingInfos before SaveConfig, and the base comes
        // last, so the opener hears Hidden when all is stored.
        ApplySetting();
        SaveUtil.SaveConfig();
        SaveUtil.Save();
        // A list pulled past its end may stand outside 0 to 1, and the next opening should start
        // within it.
        if (scrollRect != null) LastScrollPos = Math.Clamp(scrollRect.VerticalPosition, 0, 1);
        base.OnHide();
    }

    static T Add<T>(T template, UIRect group, SettingInfo setting, int rowIndex) where T : BtlMenuComponent
    {
        var row = SceneObject.Copy(template, group);
        row.Owner.Active = true;
        row.setting = setting;
        row.SetLabel(setting.Label, BtlMenuComponent.ColorIndex.Normal);
        row.SetRow(rowIndex);
        return row;
    }

    void InitToggleGroup(UIRect group)
    {
        var progress = Store.BattleDataInfo;
        foreach (var setting in GameConfig.SettingInfos)
        {
            if (setting.Key is ConfigBattleType.MoveControl && !progress.ManualDriveAvailable) continue;
            if (setting.Key is ConfigBattleType.AutoControl && !progress.AutoDriveAvailable) continue;
            // The first match wins: a setting with choices gets the choice row even if it has
            // switches too.
            BtlMenuComponent template = setting switch
            {
                { Choices.Length: > 0 } => choiceTemplate,
                { Switches.Length: > 0 } => multiToggleTemplate,
                _ => toggleTemplate,
            };
            var row = Add(template, group, setting, toggles.Count);
            if (row is BtlSettingChoice choice) choice.SetList(setting.ChoiceLabels);
            else if (row is BtlSettingMultiToggle switches) switches.SetList(setting.Switches);
            row.SetLocked(setting.Key is ConfigBattleType.AutoControl && !manager.Steering.IsAutoAvailable,
                Wording.Of(LockedMessage));
            toggles.Add(row);
        }
        group.FitToRows();
    }

    void SetSetting()
    {
        foreach (var row in toggles)
            if (row is BtlSettingChoice choice) choice.Index = row.setting.Value;
            else if (row is BtlSettingToggle toggle) toggle.toggled = row.setting.Value != 0;
        foreach (var slider in sliders)
            slider.fillAmount = BtlSettingSlider.StepAmount(slider.setting.Value / FullVolume, VolumeStep);
    }

    void ApplySetting()
    {
        foreach (var row in toggles)
            if (row is BtlSettingChoice choice) row.setting.Value = choice.Index;
            else if (row is BtlSettingToggle toggle) row.setting.Value = toggle.toggled ? 1 : 0;
        // Rounded, as the cast alone would turn a product just under 70 into 69.
        foreach (var slider in sliders) slider.setting.Value = (int)MathF.Round(slider.fillAmount * FullVolume);
    }

    void OnClickSlider(SliderEvent evt, BtlSettingSlider slider)
    {
        var type = (ConfigSoundType)slider.setting.Key!;
        // The list is locked from Begin to End, so that dragging a slider doesn't scroll it too.
        if (evt == SliderEvent.Drag) GameConfig.ApplySetting(type, slider.fillAmount, noClamp: false, 0);
        else scrollHelper.ScrollLock(evt == SliderEvent.Begin);
        // The voice sample plays on release only, in the voice of the operated unit, if there is
        // one.
        if (evt == SliderEvent.End && type == ConfigSoundType.Voice && manager.OperationUnit != null)
            GameSound.PlayVoiceTag(manager.OperationUnit.Status.UnitDressID, VoiceTag.skill1);
    }
}
