/*
 * Adds reverberation to a piece by running the samples sent to the room through a new Reverb and
 * summing the result onto the mix.
 */
using Vantrel.Audio;

namespace Vantrel.Content.Sound;

/// <summary>The room that a piece is played in.</summary>
static class Hall
{
    /// <summary>
    /// Overwrites sent, which must be at least as long as mix. Zero or negative seconds leave both
    /// untouched.
    /// </summary>
    public static void AddTo(float[] mix, float[] sent, float seconds)
    {
        if (seconds <= 0) return;
        var reverb = new Reverb
        {
            [ReverbSetting.DryLevel] = -10000,
            [ReverbSetting.Room] = 0,
            [ReverbSetting.RoomHF] = -600,
            [ReverbSetting.DecayTime] = seconds,
            [ReverbSetting.DecayHFRatio] = 0.6f,
            [ReverbSetting.Reflections] = -900,
            [ReverbSetting.ReflectDelay] = 0.012f,
            [ReverbSetting.Reverb] = -200,
            [ReverbSetting.ReverbDelay] = 0.02f,
            [ReverbSetting.Diffusion] = 100,
            [ReverbSetting.Density] = 100,
        };
        reverb.Process(sent);
        for (var i = 0; i < mix.Length; i++) mix[i] += sent[i];
    }
}
