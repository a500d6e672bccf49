using SliderEvent = Tessary.Battle.UI.BtlSettingSlider.SliderEvent;

namespace Tessary.Battle.UI;

/// <summary>The battle's options and the volumes. They are stored when it has closed.</summary>
public sealed class BattleSettingDlg : BattleMenuBaseDlg
{
    const int LockedMessage = 60033201;
    const float FullVolume = 100, VolumeStep = 0.1f;

    /// <summary>What a label or list of the settings' tables reads in the template's language.</summary>
    [AuthoredRecord]
    public struct Translation
    {
        public string from, to;
    }

    static float lastScrollPos = 1;

    [Authored] BtlSettingToggle toggleTemplate;
    [Authored] BtlSettingSlider sliderTemplate;
    [Authored] BtlSettingChoice choiceTemplate;
    [Authored] BtlSettingMultiToggle multiToggleTemplate;
    [Authored("only volumes without one", Optional = true)] UIRect? toggleGroup;
    [Authored] UIRect soundGroup;
    [Authored] UIMsgTextBinder uiMsg;
    [Authored(Optional = true)] Translation[] translations = [];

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
        base.Initialize();
        uiMsg.Reset();
        if (toggleGroup != null) InitToggleGroup(toggleGroup);
        foreach (var info in GameConfig.SoundInfos)
        {
            var slider = Add(sliderTemplate, soundGroup, info.label, (int)info.type, sliders.Count + 1);
            slider.SetCallback(OnClickSlider);
            // Music and voices are their own samples.
            if (info.type != ConfigSoundType.Se) slider.se = SeId.None;
            sliders.Add(slider);
        }
        soundGroup.FitToRows();
        if (scrollRect != null) SetContentSize(scrollRect.Content!.FitToRows());
    }

    protected override void OnHide()
    {
        ApplySetting();
        SaveUtil.SaveConfig();
        SaveUtil.Save();
        if (scrollRect != null) LastScrollPos = Math.Clamp(scrollRect.VerticalPosition, 0, 1);
        base.OnHide();
    }

    static ref int VolumeOf(BtlSettingSlider slider)
    {
        ref var volumes = ref Store.SoundSetting;
        switch ((ConfigSoundType)slider.functionNo)
        {
            case ConfigSoundType.Bgm: return ref volumes.bgmVolume;
            case ConfigSoundType.Se: return ref volumes.seVolume;
            case ConfigSoundType.Voice: return ref volumes.voiceVolume;
            default: return ref volumes.masterVolume;
        }
    }

    string Translate(string text) => Array.Find(translations, each => each.from == text).to ?? text;

    T Add<T>(T template, UIRect group, string label, int functionNo, int rowIndex) where T : BtlMenuComponent
    {
        var row = SceneObject.Copy(template, group);
        (row.Owner.Active, row.functionNo) = (true, functionNo);
        row.SetLabel(Translate(label), BtlMenuComponent.ColorIndex.Normal);
        row.SetRow(rowIndex);
        return row;
    }

    void InitToggleGroup(UIRect group)
    {
        var progress = Store.BattleDataInfo;
        foreach (var info in GameConfig.SettingInfos)
        {
            if (info.type == ConfigBattleType.MoveControl && !progress.ManualDriveAvailable) continue;
            if (info.type == ConfigBattleType.AutoControl && !progress.AutoDriveAvailable) continue;
            BtlMenuComponent? template = info.uiType switch
            {
                UIType.Toggle => toggleTemplate,
                UIType.Choice => choiceTemplate,
                UIType.MultiToggle => multiToggleTemplate,
                _ => null,
            };
            if (template == null) continue;
            var row = Add(template, group, info.label, (int)info.type, toggles.Count);
            row.uiType = info.uiType;
            if (row is BtlSettingChoice choice) choice.SetList(Translate(info.list!));
            else if (row is BtlSettingMultiToggle switches)
            {
                int[] keys = [.. info.typeList!.Cast<int>()];
                switches.SetList(Translate(info.list!), keys,
                    [.. keys.Select(static key => Store.BattleSetting.GetValue(key) != 0)]);
                switches.SetCallback(OnClickMultiToggle);
            }
            row.SetLocked(info.type == ConfigBattleType.AutoControl && !manager.IsAutoAvailable,
                UiMsgUtil.GetUiMsg(LockedMessage));
            toggles.Add(row);
        }
        group.FitToRows();
    }

    void SetSetting()
    {
        foreach (var row in toggles)
        {
            var value = Store.BattleSetting.GetValue(row.functionNo);
            if (row is BtlSettingChoice choice) choice.Index = value;
            else if (row is BtlSettingToggle toggle) toggle.toggled = value != 0;
        }
        foreach (var slider in sliders)
            slider.fillAmount = BtlSettingSlider.StepAmount(VolumeOf(slider) / FullVolume, VolumeStep);
    }

    void ApplySetting()
    {
        foreach (var row in toggles)
            if (row is BtlSettingChoice choice) Store.BattleSetting.SetValue(row.functionNo, choice.Index);
            else if (row is BtlSettingToggle toggle)
                Store.BattleSetting.SetValue(row.functionNo, toggle.toggled ? 1 : 0);
        foreach (var slider in sliders) VolumeOf(slider) = (int)MathF.Round(slider.fillAmount * FullVolume);
    }

    static void OnClickMultiToggle(BtlSettingMultiToggle toggle, int functionNo, bool isOn) =>
        Store.BattleSetting.SetValue((ConfigBattleType)functionNo, isOn);

    void OnClickSlider(SliderEvent evt, BtlSettingSlider slider)
    {
        var type = (ConfigSoundType)slider.functionNo;
        if (evt == SliderEvent.Drag) GameConfig.ApplySetting(type, slider.fillAmount, noClamp: false, 0);
        else scrollHelper.ScrollLock(evt == SliderEvent.Begin);
        if (evt == SliderEvent.End && type == ConfigSoundType.Voice && manager.OperationUnit != null)
            GameSound.PlayVoiceTag(manager.OperationUnit.Status.UnitDressID, VoiceTag.skill1);
    }
}
