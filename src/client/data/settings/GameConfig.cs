/*
 * Carries stored settings to where they take effect: the sound categories, the screen and the
 * frame rate. ApplyAll pushes the stored volumes and graphics choices through the two ApplySetting
 * overloads, which SettingInfo also calls when a single value changes. ApplySceneVolume sets a
 * separate scaler for each category, so a scene can change loudness without touching the player's
 * volume. Sound and effects go through Output, and calls made while it is null are dropped, not
 * kept for later.
 */
using Ovrane.Sound;

namespace Tessary.Data;

/// <summary>Brings the player's settings into the running game.</summary>
public static partial class GameConfig
{
    const float SystemVolumeScaler = 0.7f;

    /// <summary>
    /// One player volume can drive several categories: Se also governs System and Event, and Voice
    /// also governs Movie.
    /// </summary>
    static readonly SoundCategory[] bgm = [SoundCategory.Bgm];
    static readonly SoundCategory[] se = [SoundCategory.Se, SoundCategory.System, SoundCategory.Event];
    static readonly SoundCategory[] voice = [SoundCategory.Movie, SoundCategory.Voice];

    /// <summary>Null as long as there is nothing to hear or see.</summary>
    public static IGameOutput? Output { get; set; }

    /// <param name="value">A factor, from 0 to 1 unless <paramref name="noClamp"/>.</param>
    public static void ApplySetting(ConfigSoundType type, float value, bool noClamp, float fadeTime)
    {
        // The clamp comes before the branch, so it holds for the master volume too.
        if (!noClamp) value = Math.Clamp(value, 0, 1);
        if (type == ConfigSoundType.Master)
        {
            // The master volume has no category and takes effect without a fade; fadeTime is
            // ignored here.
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

    public static void ApplySetting(ConfigGraphicType type, int value)
    {
        // Types without a case change nothing here; their stored values are there for other code
        // to read.
        switch (type)
        {
            case ConfigGraphicType.Resolution:
                ScreenDpiController.SetResolution(value);
                break;
            case ConfigGraphicType.LowSpecSparkEffect:
                Output?.SetLowSpecEffects(value == 1);
                break;
            case ConfigGraphicType.LowFrameRate:
                // Only 1 means 30 frames a second; any other value gives 60.
                Time.TargetFrameRate = value == 1 ? 30 : 60;
                break;
        }
    }

    public static void ApplyAll()
    {
        var sound = DataManager.Instance.SoundSetting;
        // Percent becomes a factor: 90 * 0.01 gives 0.9. The master volume is not applied here.
        ApplySetting(ConfigSoundType.Bgm, sound.bgmVolume * 0.01f, false, 0);
        ApplySetting(ConfigSoundType.Se, sound.seVolume * 0.01f, false, 0);
        ApplySetting(ConfigSoundType.Voice, sound.voiceVolume * 0.01f, false, 0);
        foreach (var type in Enum.GetValues<ConfigGraphicType>())
            ApplySetting(type, DataManager.Instance.GraphicSetting.GetValue(type));
    }

    /// <summary>
    /// What a scene makes of the player's volumes: factors, which may be above 1. The interface's own sounds stay at
    /// their level.
    /// </summary>
    public static void ApplySceneVolume(float music = 1, float effects = 1, float voices = 1, float fadeTime = 0)
    {
        Scale(bgm, music);
        Scale(se, effects);
        Scale(voice, voices);

        // System is in the se group, so without this exception the effects factor would change it;
        // it gets 0.7 whatever the scene asks for.
        void Scale(SoundCategory[] categories, float factor)
        {
            foreach (var category in categories)
                Output?.SetCategoryVolumeScaler(category,
                    category == SoundCategory.System ? SystemVolumeScaler : factor, fadeTime);
        }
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
