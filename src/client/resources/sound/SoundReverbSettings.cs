/*
 * Keeps a table of reverb values by preset and writes a chosen row into a mixer group.
 * SoundManager.RequestReverb looks up the row and calls Apply once for each group that takes
 * reverb. Since the values stay in the mixer, a preset that isn't in the table leaves the previous
 * room sounding.
 */
using Vantrel.Audio;
using static Ovrane.Sound.AudioReverbPreset;

namespace Ovrane.Sound;

/// <summary>What the mixer's reverbs are set to. Presets without a row change nothing.</summary>
public static class SoundReverbSettings
{
    /// <summary>
    /// Values go by position, in the order of ReverbParam. For Cave, 2.91 is the decay time in
    /// seconds, 1.3 the decay ratio and -302 the reverb level, or -3.02 decibels. Off needs its
    /// row: its room level of -10000, or -100 decibels, is what quiets the room set before.
    /// </summary>
    public static readonly Dictionary<AudioReverbPreset, ReverbParam> ReverbPresets = new()
    {
        [Off] = new(0, -10000, -10000, 0, 1, 1, -2602, 0, 200, 0.011f, 5000, 250, 0, 0),
        [Quarry] = new(0, -1000, -1000, 0, 1.49f, 0.83f, -10000, 0, 500, 0.025f, 5000, 250, 100, 100),
        [Stoneroom] = new(0, -1000, -300, 0, 2.31f, 0.64f, -711, 0, 83, 0.017f, 5000, 250, 100, 100),
        [Hallway] = new(0, -1000, -300, 0, 1.49f, 0.59f, -1219, 0, 441, 0.011f, 5000, 250, 100, 100),
        [Generic] = new(0, -1000, -100, 0, 1.49f, 0.83f, -2602, 0, 200, 0.011f, 5000, 250, 100, 100),
        [Room] = new(0, -1000, -454, 0, 0.4f, 0.83f, -1646, 0, 53, 0.003f, 5000, 250, 100, 100),
        [Bathroom] = new(0, -1000, -1200, 0, 1.49f, 0.54f, -370, 0, 1030, 0.011f, 5000, 250, 100, 100),
        [Concerthall] = new(0, -1000, -500, 0, 3.92f, 0.7f, -1230, 0, -2, 0.029f, 5000, 250, 100, 100),
        [Cave] = new(0, -1000, 0, 0, 2.91f, 1.3f, -602, 0, -302, 0.022f, 5000, 250, 100, 100),
        [Arena] = new(0, -1000, -698, 0, 7.24f, 0.33f, -1166, 0, 16, 0.03f, 5000, 250, 100, 100),
        [Forest] = new(0, -1000, -3300, 0, 1.49f, 0.54f, -2560, 0, -229, 0.088f, 5000, 250, 79, 100),
        [Plain] = new(0, -1000, -2000, 0, 1.49f, 0.5f, -2466, 0, -1926, 0.1f, 5000, 250, 21, 100),
        [Underwater] = new(0, -1000, -4000, 0, 1.49f, 0.1f, -449, 0, 1700, 0.011f, 5000, 250, 100, 100),
        [Drugged] = new(0, -1000, 0, 0, 8.39f, 1.39f, -115, 0, 985, 0.003f, 5000, 250, 100, 100),
    };
}

/// <summary>A room. Levels are in hundredths of a decibel, times in seconds, references in hertz.</summary>
public readonly record struct ReverbParam(float dryLevel, float room, float roomHF, float roomLF, float decayTime,
    float decayHFRatio, float reflections, float reflectDelay, float reverb, float reverbDelay, float hfReference,
    float lfReference, float diffusion, float density)
{
    /// <summary>
    /// Writes the full set each time, zeros included, so nothing of the previous room remains in
    /// the group.
    /// </summary>
    public void Apply(AudioMixer mixer, string group)
    {
        // The names are part of the mixer's parameter names and must match them exactly.
        ReadOnlySpan<(string, float)> parameters =
        [
            ("DryLevel", dryLevel), ("Room", room), ("RoomHF", roomHF), ("RoomLF", roomLF), ("DecayTime", decayTime),
            ("DecayHFRatio", decayHFRatio), ("Reflections", reflections), ("ReflectDelay", reflectDelay),
            ("Reverb", reverb), ("ReverbDelay", reverbDelay), ("HFReference", hfReference),
            ("LFReference", lfReference), ("Diffusion", diffusion), ("Density", density),
        ];
        // For the group Se and a decay time, the name becomes Se.SFX.DecayTime.
        foreach (var (name, value) in parameters) mixer.Set($"{group}.SFX.{name}", value);
    }
}
