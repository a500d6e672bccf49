/*
 * Translates between the rows' indexes and flags and the keys of the stored settings. Battle and
 * scenario setters only write to their setting object, while graphics setters go through
 * SetGraphic, which also applies the value to the running game. Most defaults are read the same
 * way as the current values, but from the default objects that Init makes. The signatures of the
 * setters follow the row callbacks, which is why many of them take an argument they do not use.
 */
using static Tessary.Data.ConfigBattleType;
using static Tessary.Data.ConfigGraphicType;

namespace Tessary.UI.Option;

// Which stored key stands behind each toggle and choice.
public sealed partial class UIOptionManager
{
    /// <summary>
    /// The numbers serve both as stored values and as button positions, so they must keep the order
    /// of OptionMsg.LowMiddleHigh.
    /// </summary>
    enum ResolutionQualityType { Low = 0, Middle = 1, High = 2 }

    /// <summary>
    /// Button positions in OptionMsg.LowHigh.
    /// </summary>
    const int LowChoice = 0, HighChoice = 1;

    /// <summary>
    /// The position of a key is also the position of its label in OptionMsg.MagicTargets, so both
    /// lists must be changed together.
    /// </summary>
    static readonly ConfigBattleType[] magicKeys =
        [SelectMagicEnemyToAll, SelectMagicEnemy, SelectMagicPlayerToAll, SelectMagicPlayer];

    void SetAutoAttackValue(int index, bool isOn) => battleSetting.SetValue(AutoNormalAttack, isOn);
    bool GetAutoAttackValue() => battleSetting.GetValue(AutoNormalAttack) > 0;
    bool GetDefaultAutoAttackValue() => defaultBattleSetting.GetValue(AutoNormalAttack) > 0;

    void SetAutoNpcSpcialAttackValue(int index, bool isOn) => battleSetting.SetValue(UseSpecialByAI, isOn);
    bool GetAutoNpcSpcialAttackValue() => battleSetting.GetValue(UseSpecialByAI) > 0;
    bool GetDefaultAutoNpcSpcialAttackValue() => defaultBattleSetting.GetValue(UseSpecialByAI) > 0;

    void SetDispSpcialAttackCutinValue(int index, bool isOn) => battleSetting.SetValue(ShowCutIn, isOn);
    bool GetDispSpecialAttackCutinValue() => battleSetting.GetValue(ShowCutIn) > 0;
    bool GetDefaultDispSpecialAttackCutinValue() => defaultBattleSetting.GetValue(ShowCutIn) > 0;

    void SetDispSummonMovieValue(int index, bool isOn) => battleSetting.SetValue(ShowSummonMovie, isOn);
    bool GetDispSummonMovieValue() => battleSetting.GetValue(ShowSummonMovie) > 0;
    bool GetDefaultDispSummonMovieValue() => defaultBattleSetting.GetValue(ShowSummonMovie) > 0;

    void SetManualDriveValue(int index, bool isOn) => battleSetting.SetValue(MoveControl, isOn);
    bool GetManualDriveValue() => battleSetting.GetValue(MoveControl) > 0;
    bool GetDefaultManualDriveValue() => defaultBattleSetting.GetValue(MoveControl) > 0;

    void SetEnableConfirmMagicValue(int index, bool isOn)
    {
        // The cast turns a negative index into a huge number, so one comparison rejects both ends:
        // -1 and 4 are ignored, 0 to 3 are written.
        if ((uint)index < magicKeys.Length) battleSetting.SetValue(magicKeys[index], isOn);
    }

    bool GetEnableConfirmMagicValue(int index) => AsksForMagic(battleSetting, index);
    bool GetDefaultEnableConfirmMagicValue(int index) => AsksForMagic(defaultBattleSetting, index);

    /// <summary>
    /// The stored value is the position of the button itself, so reordering OptionMsg.Shakes would
    /// change the meaning of values already saved.
    /// </summary>
    void SetCameraShakeValue(int index, bool isOn) => battleSetting.SetValue(CameraVibration, index);
    int GetCameraShakeValue() => battleSetting.GetValue(CameraVibration);
    int GetDefaultCameraShakeValue() => defaultBattleSetting.GetValue(CameraVibration);

    void SetAutoDriveValue(int index, bool isOn) => battleSetting.SetValue(AutoControl, index);
    int GetAutoDriveValue() => battleSetting.GetValue(AutoControl);
    int GetDefaultAutoDriveValue() => defaultBattleSetting.GetValue(AutoControl);

    void SetResolutionValue(int index, bool isOn)
    {
        // A button being switched off reports nothing worth storing; only the one switched on
        // names the new choice.
        if (isOn) SetGraphic(Resolution, index);
    }

    /// <summary>
    /// The result has to be one of the three buttons, so a stored 5 is shown as 2 and a stored -1
    /// as 0.
    /// </summary>
    int GetResolutionValue() =>
        Math.Clamp(graphicSetting.GetValue(Resolution), (int)ResolutionQualityType.Low,
            (int)ResolutionQualityType.High);
    int GetResolutionDefaultValue() => defaultGraphicSetting.GetValue(Resolution);

    void SetSparkEffectValue(int index, bool isOn) => ChooseQuality(LowSpecSparkEffect, index, isOn);
    int GetSparkEffectValue() => QualityOf(graphicSetting, LowSpecSparkEffect);
    int GetSparkEffectDefaultValue() => QualityOf(defaultGraphicSetting, LowSpecSparkEffect);

    void SetFrameRateValue(int index, bool isOn) => ChooseQuality(LowFrameRate, index, isOn);
    int GetFrameRateValue() => QualityOf(graphicSetting, LowFrameRate);
    int GetFrameRateDefaultValue() => QualityOf(defaultGraphicSetting, LowFrameRate);

    void SetBattleCameraLayerValue(int index, bool isOn) => ChooseQuality(LowBattleCameraLayer, index, isOn);
    int GetBattleCameraLayerValue() => QualityOf(graphicSetting, LowBattleCameraLayer);
    int GetBattleCameraLayerDefaultValue() => QualityOf(defaultGraphicSetting, LowBattleCameraLayer);

    void SetPostEffectValue(int index, bool isOn) => SetGraphic(EnablePostEffect, isOn ? 1 : 0);
    bool GetPostEffectValue() => graphicSetting.GetBoolValue(EnablePostEffect);
    bool GetPostEffectDefaultValue() => defaultGraphicSetting.GetBoolValue(EnablePostEffect);

    void SetStorySkipValue(int index, bool isOn) => scnarioSetting.SetValue(ConfigScenarioType.StorySkip, isOn);
    bool GetStorySkipValue() => scnarioSetting.GetBoolValue(ConfigScenarioType.StorySkip);
    /// <summary>
    /// Story skip has no default object to read from, so its default is fixed here.
    /// </summary>
    static bool GetDefaultToggleFalse() => false;

    /// <summary>
    /// Shared by the current and the default getter; an index outside the keys counts as off.
    /// </summary>
    static bool AsksForMagic(BattleSetting setting, int index) =>
        (uint)index < magicKeys.Length && setting.GetValue(magicKeys[index]) > 0;

    /// <summary>
    /// These keys say that the low quality is on, so the flag runs against the order of the
    /// buttons: a set flag is button 0, a cleared one is button 1.
    /// </summary>
    static int QualityOf(GraphicSetting setting, ConfigGraphicType lowKey) =>
        setting.GetBoolValue(lowKey) ? LowChoice : HighChoice;

    /// <summary>
    /// The reverse of QualityOf: choosing button 0 stores 1, and choosing button 1 stores 0. Both
    /// must be changed together, or the dialog would show the opposite of what was chosen.
    /// </summary>
    void ChooseQuality(ConfigGraphicType lowKey, int index, bool isOn)
    {
        if (isOn) SetGraphic(lowKey, index == LowChoice ? 1 : 0);
    }

    /// <summary>
    /// Stores the value for Save and applies it, so that the change is visible while the dialog is
    /// still open.
    /// </summary>
    void SetGraphic(ConfigGraphicType key, int value)
    {
        graphicSetting.SetValue(key, value);
        GameConfig.ApplySetting(key, value);
    }
}
