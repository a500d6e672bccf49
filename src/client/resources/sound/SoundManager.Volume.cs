using Vantrel.Assets;
using Vantrel.Audio;

namespace Ovrane.Sound;

/// <summary>Volumes are shares from 0 to 1 here, and decibels at the mixer.</summary>
public sealed partial class SoundManager
{
    const float MinDecibel = -80, MaxDecibel = 20;

    /// <summary>A group of the mixer, and whether its sounds are heard in the scene's room.</summary>
    readonly record struct CategoryGroup(string name, bool reverb = false);

    /// <summary>By category; None is the one above all.</summary>
    static readonly CategoryGroup[] MasterVolumeGroupNames =
    [
        new("Master"), new("Bgm"), new("Se", reverb: true), new("System"), new("Voice", reverb: true), new("Event"),
        new("Ambient"), new("Movie"),
    ];

    static readonly string[] ReverbCategories =
        [.. MasterVolumeGroupNames.Where(static group => group.reverb).Select(static group => group.name)];

    /// <summary>By category. They outlive a restart of the game; the first, of no category, stays as it is.</summary>
    static readonly (float Scaler, float Volume)[] CategoryVolumes =
        [.. MasterVolumeGroupNames.Select(static _ => (1f, 1f))];

    AudioMixer? audioMixer;

    static AudioMixer? GetAudioMixer() => IsValid ? Instance.audioMixer : null;

    static string GroupName(SoundCategory category) => MasterVolumeGroupNames[(int)category].name;

    public static float Float2Decibel(float linear) => linear <= 0 ? MinDecibel : 20 * MathF.Log10(linear);

    public static float Decibel2Float(float decibel) => decibel <= MinDecibel ? 0 : MathF.Pow(10, decibel / 20);

    public static float Float2Cent(float ratio) => MathF.Log2(ratio) * 1200;

    public static float Cent2Float(float cents) => MathF.Pow(2, cents / 1200);

    /// <summary>What the player and the scene have set for a category, as one factor.</summary>
    public static float GetCategoryVolume(SoundCategory category)
    {
        var (scaler, volume) = CategoryVolumes[(int)category];
        return scaler * volume;
    }

    /// <summary>Of the mixer's group. 0 without one.</summary>
    public static float GetCategoryMasterVolume(SoundCategory category, bool byDecibel)
    {
        var mixer = GetAudioMixer();
        if (mixer == null || !mixer.TryGet(GroupName(category) + "Volume", out var decibel)) return 0;
        return byDecibel ? decibel : Decibel2Float(decibel);
    }

    public static float GetMasterVolume(bool byDecibel) => GetCategoryMasterVolume(SoundCategory.None, byDecibel);

    /// <summary>False without such a group in the mixer.</summary>
    public static bool SetCategoryMasterVolumeByMixer(SoundCategory category, float volume, bool byDecibel)
    {
        var mixer = GetAudioMixer();
        var decibel = byDecibel ? volume : Float2Decibel(volume);
        return mixer != null
            && mixer.Set(GroupName(category) + "Volume", Math.Clamp(decibel, MinDecibel, MaxDecibel));
    }

    public static bool SetMasterVolume(float volume, bool byDecibel) =>
        SetCategoryMasterVolumeByMixer(SoundCategory.None, volume, byDecibel);

    /// <summary>The player's choice. False for no category.</summary>
    public static bool SetCategoryMasterVolume(SoundCategory category, float volume, float fadeTime) =>
        SetCategoryVolume(category, (CategoryVolumes[(int)category].Scaler, volume), fadeTime);

    /// <summary>What a scene makes of the player's choice. False for no category.</summary>
    public static bool SetCategoryVolumeScaler(SoundCategory category, float scaler, float fadeTime) =>
        SetCategoryVolume(category, (scaler, CategoryVolumes[(int)category].Volume), fadeTime);

    /// <summary>Sets the room that effects and voices sound in.</summary>
    public static void RequestReverb(AudioReverbPreset preset)
    {
        var mixer = GetAudioMixer();
        if (mixer == null || !SoundReverbSettings.ReverbPresets.TryGetValue(preset, out var room)) return;
        foreach (var group in ReverbCategories) room.Apply(mixer, group);
    }

    internal static MixerGroup? FindGroup(SoundCategory category)
    {
        var mixer = GetAudioMixer();
        return mixer == null ? null : mixer.FindGroup(GroupName(category));
    }

    static bool SetCategoryVolume(SoundCategory category, (float, float) value, float fadeTime)
    {
        if (category == SoundCategory.None) return false;
        if (CategoryVolumes[(int)category] == value) return true;
        CategoryVolumes[(int)category] = value;
        if (!IsValid) return true;
        Instance.stream.FadeCategory(category, fadeTime);
        Instance.onMemory.FadeCategory(category, fadeTime);
        return true;
    }

    void SetupMixer()
    {
        audioMixer = BuiltIn.Get<AudioMixer>("Sound/MasterAudioMixer");
        if (audioMixer == null) Log.Once("The sound mixer is missing.");
        foreach (var category in Enum.GetValues<SoundCategory>())
            SetCategoryMasterVolumeByMixer(category, 0, byDecibel: true);
    }
}

public enum SoundCategory
{
    /// <summary>All sound.</summary>
    None = 0,
    Bgm = 1,
    Se = 2,
    System = 3,
    Voice = 4,
    Event = 5,
    Ambient = 6,
    Movie = 7,
}
