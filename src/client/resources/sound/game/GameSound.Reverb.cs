/*
 * Keeps the reverb of the current scene and passes it to the sound engine. A scene's choice is
 * mapped to an engine preset, stored, then requested. The getter reads that stored copy, which
 * Destroy sets to Off without a request.
 */
using Ovrane.Sound;

namespace Tessary.Sound;

public static partial class GameSound
{
    static AudioReverbPreset CurrentSceneAudioReverbPreset;

    public static void SetSceneReverb(ReverbPreset preset) => SetSceneReverbDirect(GetAudioReverbPreset(preset));

    public static void SetSceneReverbDirect(AudioReverbPreset preset)
    {
        CurrentSceneAudioReverbPreset = preset;
        SoundManager.RequestReverb(preset);
    }

    public static AudioReverbPreset GetSceneReverb() => CurrentSceneAudioReverbPreset;

    /// <summary>
    /// Values without an arm, Off included, turn reverb off.
    /// </summary>
    public static AudioReverbPreset GetAudioReverbPreset(ReverbPreset preset) => preset switch
    {
        ReverbPreset.Cave => AudioReverbPreset.Quarry,
        ReverbPreset.UnderWater => AudioReverbPreset.Stoneroom,
        ReverbPreset.SnowPlane => AudioReverbPreset.Hallway,
        _ => AudioReverbPreset.Off,
    };
}

/// <summary>The rooms that scenes choose from.</summary>
public enum ReverbPreset { Off, Cave, UnderWater, SnowPlane }
