using Ovrane.Sound;

namespace Tessary.Data;

/// <summary>Where volumes and the quality of effects take effect.</summary>
public interface IGameOutput
{
    void SetMasterVolume(float volume);
    void SetCategoryMasterVolume(SoundCategory category, float volume, float fadeTime);
    void SetCategoryVolumeScaler(SoundCategory category, float scaler, float fadeTime);
    void SetLowSpecEffects(bool isLowSpec);
}
