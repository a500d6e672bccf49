using Ovrane.Sound;

namespace Tessary.Data;

/// <summary>Brings the player's settings into the running game.</summary>
public static partial class GameConfig
{
    const float SystemVolumeScaler = 0.7f;

    static readonly SoundCategory[] bgm = [SoundCategory.Bgm];
    static readonly SoundCategory[] se = [SoundCategory.Se, SoundCategory.System, SoundCategory.Event];
    static readonly SoundCategory[] voice = [SoundCategory.Movie, SoundCategory.Voice];

    /// <summary>Null as long as there is nothing to hear or see.</summary>
    public static IGameOutput? Output { get; set; }

    /// <param name="value">A factor, from 0 to 1 unless <paramref name="noClamp"/>.</param>
    public static void ApplySetting(ConfigSoundType type, float value, bool noClamp, float fadeTime)
    {
        if (!noClamp) value = Math.Clamp(value, 0, 1);
        if (type == ConfigSoundType.Master)
        {
            Output?.SetMasterVolume(value);
            return;
        }
        SoundCategory[] categories = type switch
        {
            ConfigSoundType.Bgm => bgm,
            ConfigSoundType.Se => se,
            ConfigSoundType.Voice => voice,
            _ => [],
        };
        foreach (var category in categories)
            Output?.SetCategoryMasterVolume(category, value, fadeTime);
    }

    /// <summary>Battle options are read where they matter.</summary>
    public static void ApplySetting(ConfigBattleType type, int value) { }

    public static void ApplySetting(ConfigGraphicType type, int value)
    {
        switch (type)
        {
            case ConfigGraphicType.Resolution:
                ScreenDpiController.SetResolution(value);
                break;
            case ConfigGraphicType.LowSpecSparkEffect:
                Output?.SetLowSpecEffects(value == 1);
                break;
            case ConfigGraphicType.LowFrameRate:
                Time.TargetFrameRate = value == 1 ? 30 : 60;
                break;
        }
    }

    public static void ApplyAll()
    {
        var sound = DataManager.Instance.SoundSetting;
        ApplySetting(ConfigSoundType.Bgm, sound.bgmVolume * 0.01f, false, 0);
        ApplySetting(ConfigSoundType.Se, sound.seVolume * 0.01f, false, 0);
        ApplySetting(ConfigSoundType.Voice, sound.voiceVolume * 0.01f, false, 0);
        foreach (var type in Enum.GetValues<ConfigGraphicType>())
            ApplySetting(type, DataManager.Instance.GraphicSetting.GetValue(type));
    }

    /// <summary>Undoes what the scene before did to the volumes.</summary>
    public static void ApplySceneVolume(SceneTypes scene)
    {
        SetBgmVolumeScaler(1);
        SetSeVolumeScaler(1);
        SetVoiceVolumeScaler(1);
    }

    public static void SetBgmVolumeScaler(float s) => Output?.SetCategoryVolumeScaler(SoundCategory.Bgm, s, 0);

    /// <summary>The interface's own sounds stay at their level.</summary>
    public static void SetSeVolumeScaler(float s)
    {
        Output?.SetCategoryVolumeScaler(SoundCategory.Se, s, 0);
        Output?.SetCategoryVolumeScaler(SoundCategory.Event, s, 0);
        Output?.SetCategoryVolumeScaler(SoundCategory.System, SystemVolumeScaler, 0);
    }

    public static void SetVoiceVolumeScaler(float s)
    {
        Output?.SetCategoryVolumeScaler(SoundCategory.Movie, s, 0);
        Output?.SetCategoryVolumeScaler(SoundCategory.Voice, s, 0);
    }
}

public enum ConfigSoundType
{
    Master = 0,
    Bgm = 1,
    Se = 2,
    Voice = 3,
}

/// <summary>Where volumes and the quality of effects take effect.</summary>
public interface IGameOutput
{
    void SetMasterVolume(float volume);
    void SetCategoryMasterVolume(SoundCategory category, float volume, float fadeTime);
    void SetCategoryVolumeScaler(SoundCategory category, float scaler, float fadeTime);
    void SetLowSpecEffects(bool isLowSpec);
}
