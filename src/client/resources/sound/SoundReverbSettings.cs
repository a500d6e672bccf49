namespace Ovrane.Sound;

/// <summary>What the mixer's reverbs are set to. Presets without a row change nothing.</summary>
public static class SoundReverbSettings
{
    public static string[] Parameters { get; } =
    [
        "DryLevel", "Room", "RoomHF", "RoomLF", "DecayTime", "DecayHFRatio", "Reflections", "ReflectDelay", "Reverb",
        "ReverbDelay", "HFReference", "LFReference", "Diffusion", "Density",
    ];

    public static IReadOnlyDictionary<AudioReverbPreset, float[]> ReverbPresets
    {
        get;
    } = new Dictionary<AudioReverbPreset, float[]>
    {
        [AudioReverbPreset.Off] = [0, -10000, -10000, 0, 1, 1, -2602, 0, 200, 0.011f, 5000, 250, 0, 0],
        [AudioReverbPreset.Quarry] = [0, -1000, -1000, 0, 1.49f, 0.83f, -10000, 0, 500, 0.025f, 5000, 250, 100, 100],
        [AudioReverbPreset.Stoneroom] = [0, -1000, -300, 0, 2.31f, 0.64f, -711, 0, 83, 0.017f, 5000, 250, 100, 100],
        [AudioReverbPreset.Hallway] = [0, -1000, -300, 0, 1.49f, 0.59f, -1219, 0, 441, 0.011f, 5000, 250, 100, 100],
        [AudioReverbPreset.Generic] = [0, -1000, -100, 0, 1.49f, 0.83f, -2602, 0, 200, 0.011f, 5000, 250, 100, 100],
        [AudioReverbPreset.Room] = [0, -1000, -454, 0, 0.4f, 0.83f, -1646, 0, 53, 0.003f, 5000, 250, 100, 100],
        [AudioReverbPreset.Bathroom] = [0, -1000, -1200, 0, 1.49f, 0.54f, -370, 0, 1030, 0.011f, 5000, 250, 100, 100],
        [AudioReverbPreset.Concerthall] = [0, -1000, -500, 0, 3.92f, 0.7f, -1230, 0, -2, 0.029f, 5000, 250, 100, 100],
        [AudioReverbPreset.Cave] = [0, -1000, 0, 0, 2.91f, 1.3f, -602, 0, -302, 0.022f, 5000, 250, 100, 100],
        [AudioReverbPreset.Arena] = [0, -1000, -698, 0, 7.24f, 0.33f, -1166, 0, 16, 0.03f, 5000, 250, 100, 100],
        [AudioReverbPreset.Forest] = [0, -1000, -3300, 0, 1.49f, 0.54f, -2560, 0, -229, 0.088f, 5000, 250, 79, 100],
        [AudioReverbPreset.Plain] = [0, -1000, -2000, 0, 1.49f, 0.5f, -2466, 0, -1926, 0.1f, 5000, 250, 21, 100],
        [AudioReverbPreset.Underwater] = [0, -1000, -4000, 0, 1.49f, 0.1f, -449, 0, 1700, 0.011f, 5000, 250, 100, 100],
        [AudioReverbPreset.Drugged] = [0, -1000, 0, 0, 8.39f, 1.39f, -115, 0, 985, 0.003f, 5000, 250, 100, 100],
    };
}
