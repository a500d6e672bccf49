/*
 * Hands sound volumes to SoundManager and the low-spec switch to EffectSystem. It keeps no state
 * of its own, so each call takes effect through those two alone.
 */
using Ovrane.Sound;
using Vantrel.Effects;

namespace Tessary;

/// <summary>Lets the player's settings take effect.</summary>
sealed class GameOutput : IGameOutput
{
    /// <summary>
    /// The volume isn't in decibels, and SoundManager has to be told so.
    /// </summary>
    public void SetMasterVolume(float volume) => SoundManager.SetMasterVolume(volume, byDecibel: false);

    public void SetCategoryMasterVolume(SoundCategory category, float volume, float fadeTime) =>
        SoundManager.SetCategoryMasterVolume(category, volume, fadeTime);

    public void SetCategoryVolumeScaler(SoundCategory category, float scaler, float fadeTime) =>
        SoundManager.SetCategoryVolumeScaler(category, scaler, fadeTime);

    public void SetLowSpecEffects(bool isLowSpec) => EffectSystem.LowSpec = isLowSpec;
}
