using Ovrane.Sound;

namespace Tessary.Data;

/// <summary>Where volumes and graphics quality take effect.</summary>
public interface IGameOutput
{
    void SetMasterVolume(float volume);
    void SetCategoryMasterVolume(SoundCategory category, float volume, float fadeTime);
    void SetCategoryVolumeScaler(SoundCategory category, float scaler, float fadeTime);
    void SetResolution(int dpiTier);
    void SetLowSpecEffects(bool isLowSpec);
}
