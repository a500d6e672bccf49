namespace Ovrane.Sound;

public sealed partial class Voice
{
    /// <summary>The sound's own volume, and the share of it that is asked for at the moment.</summary>
    float volumeScale, volume;
    float fadeFrom, fadeTo, fadeTime, fadeTimer;
    bool isFading, isFadeToTerminate;
    SoundFadeComplete? callbackSoundFadeComplete;

    public VolumeFader CategoryVolume { get; } = new(1);

    float Level => Math.Clamp(volume * volumeScale * CategoryVolume.curValue, 0, 1);

    /// <summary>Rises from silence.</summary>
    /// <param name="target">Negative: to where it was.</param>
    public void FadeIn(float time, float target, SoundFadeComplete? callback)
    {
        StartFade(target < 0 ? volume : target, time, callback);
        (volume, fadeFrom, isFadeToTerminate) = (0, 0, false);
    }

    /// <summary>Stops when it is silent.</summary>
    public void FadeOut(float time, SoundFadeComplete? callback)
    {
        StartFade(0, time, callback);
        isFadeToTerminate = true;
    }

    public void MoveVol(float target, float time, SoundFadeComplete? callback) =>
        StartFade(Math.Clamp(target, 0, 1), time, callback);

    void StartFade(float target, float time, SoundFadeComplete? callback)
    {
        (fadeFrom, fadeTo, fadeTime, fadeTimer) = (volume, target, time, time);
        (isFading, callbackSoundFadeComplete) = (true, callback);
    }

    /// <summary>True when it ended the sound.</summary>
    bool Fade(float deltaTime)
    {
        fadeTimer -= deltaTime;
        isFading = fadeTimer > 0;
        volume = isFading ? float.Lerp(fadeTo, fadeFrom, fadeTimer / fadeTime) : fadeTo;
        if (isFading) return false;
        callbackSoundFadeComplete?.Invoke(Key.HandleId);
        if (isFadeToTerminate) DoStop();
        return isFadeToTerminate;
    }
}
