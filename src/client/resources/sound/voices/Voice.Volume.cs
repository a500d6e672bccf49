namespace Ovrane.Sound;

public sealed partial class Voice
{
    /// <summary>A value on its way from one to another.</summary>
    record struct Scaler(float Cur, float Src, float Dst);

    /// <summary>The sound's own volume.</summary>
    float VolumeScale;

    /// <summary>The share of it that is asked for.</summary>
    Scaler Volume;

    float FadeTime, FadeTimer;
    bool isFading, IsFadeToTerminate;
    SoundFadeComplete? CallbackSoundFadeComplete;

    public VolumeFader CategoryVolume { get; } = new(1);

    float Level => ClipVolume(Volume.Cur * VolumeScale * CategoryVolume.curValue);

    static float ClipVolume(float value) => Math.Clamp(value, 0, 1);

    /// <summary>Rises from silence.</summary>
    /// <param name="target">Negative: to where it was.</param>
    public void FadeIn(float time, float target, SoundFadeComplete? callback)
    {
        StartFade(target < 0 ? Volume.Cur : target, time, callback);
        Volume.Cur = 0;
        Volume.Src = 0;
        IsFadeToTerminate = false;
    }

    /// <summary>Stops when it is silent.</summary>
    public void FadeOut(float time, SoundFadeComplete? callback)
    {
        StartFade(0, time, callback);
        IsFadeToTerminate = true;
    }

    public void MoveVol(float target, float time, SoundFadeComplete? callback) =>
        StartFade(ClipVolume(target), time, callback);

    void StartFade(float target, float time, SoundFadeComplete? callback)
    {
        Volume.Src = Volume.Cur;
        Volume.Dst = target;
        FadeTime = time;
        FadeTimer = time;
        isFading = true;
        CallbackSoundFadeComplete = callback;
    }

    /// <summary>True when it ended the sound.</summary>
    bool Fade(float deltaTime)
    {
        FadeTimer -= deltaTime;
        isFading = FadeTimer > 0;
        Volume.Cur = isFading ? float.Lerp(Volume.Dst, Volume.Src, FadeTimer / FadeTime) : Volume.Dst;
        if (isFading) return false;
        CallbackSoundFadeComplete?.Invoke(Key.HandleId);
        if (IsFadeToTerminate) DoStop();
        return IsFadeToTerminate;
    }
}
