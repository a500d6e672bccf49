/*
 * Keeps four volumes and converts them to and from text such as "0:90-1:90-2:90-3:90", where the
 * first number of each pair is the ConfigSoundType. VolumeOf links a type to its field, and both
 * ParseString and SettingInfo write through the reference it returns. The fields are plain
 * numbers, so copies are independent, unlike those of the other settings.
 */
using System.Diagnostics.CodeAnalysis;

namespace Tessary.Data;

/// <summary>Volumes in percent.</summary>
public struct SoundSetting
{
    const int DefaultVolume = 90;

    public int masterVolume;
    public int bgmVolume;
    public int seVolume;
    public int voiceVolume;

    public SoundSetting() => Init();

    /// <summary>The values came from the stored text or from the define master.</summary>
    public bool IsLoaded { get; set; }

    public void Init()
    {
        masterVolume = bgmVolume = seVolume = voiceVolume = DefaultVolume;
        IsLoaded = false;
    }

    /// <param name="value">In steps of ten percent.</param>
    public void SetDefineMstValue(int value)
    {
        IsLoaded = true;
        // A value of 9 gives 90 percent. The master volume keeps what it had, and nothing is
        // capped here.
        bgmVolume = seVolume = voiceVolume = value * 10;
    }

    /// <summary>
    /// Lets the method return a reference into the struct itself. Call it on the stored variable: a
    /// write through a copy's reference is lost with the copy.
    /// </summary>
    [UnscopedRef]
    public ref int VolumeOf(ConfigSoundType type)
    {
        switch (type)
        {
            case ConfigSoundType.Bgm: return ref bgmVolume;
            case ConfigSoundType.Se: return ref seVolume;
            case ConfigSoundType.Voice: return ref voiceVolume;
            default: return ref masterVolume;
        }
    }

    public void ParseString(string? text)
    {
        Init();
        // Set after Init, which clears it. Any text that isn't empty counts as loaded, even if no
        // pair in it can be read.
        IsLoaded = !string.IsNullOrEmpty(text);
        foreach (var piece in (text ?? "").Split('-'))
        {
            if (piece.Split(':') is not [var key, var value, ..]
                || !int.TryParse(value, CultureInfo.InvariantCulture, out var volume))
                continue;
            // TryParse accepts names and any number, even an undefined 7; without IsDefined,
            // VolumeOf would send that to the master volume. Only the upper end needs a limit, as
            // a minus sign would already have split the piece.
            if (Enum.TryParse<ConfigSoundType>(key, out var type) && Enum.IsDefined(type))
                VolumeOf(type) = Math.Min(volume, 100);
        }
    }

    public readonly string GetString() => $"0:{masterVolume}-1:{bgmVolume}-2:{seVolume}-3:{voiceVolume}";
}
