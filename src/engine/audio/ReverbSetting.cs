namespace Vantrel.Audio;

/// <summary>
/// Levels in hundredths of a decibel, times in seconds, references in hertz, the last two in per cent.
/// </summary>
enum ReverbSetting
{
    DryLevel, Room, RoomHF, RoomLF, DecayTime, DecayHFRatio, Reflections, ReflectDelay, Reverb, ReverbDelay,
    HFReference, LFReference, Diffusion, Density,
}
