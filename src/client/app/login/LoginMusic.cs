using Ovrane.Sound;
using Vantrel.Assets;
using Vantrel.Audio;

namespace Tessary.Scene;

/// <summary>Built-in music and sounds. What plays fades on into the next scene.</summary>
sealed class LoginMusic
{
    const float FadeTime = 2.5f, KeepTime = 3;

    readonly SuicideComponent suicideComp;
    uint soundId;

    public LoginMusic()
    {
        var owner = new SceneObject("LoginBgm");
        Scenes.KeepAlive(owner);
        suicideComp = owner.Add<SuicideComponent>();
    }

    /// <summary>A clip that is missing is passed over.</summary>
    public void PlayBgm(string path) => soundId = Play(path, 0.8f, true, SoundSourceType.Stream);

    public void PlaySe(string path) => Play(path, 0.4f, false, SoundSourceType.OnMemory);

    /// <param name="duration">0 for the usual time.</param>
    public void FadeOutBgm(float duration)
    {
        if (soundId != 0) SoundManager.Instance.FadeSoundDirect(soundId, duration > 0 ? duration : FadeTime, true);
        soundId = 0;
    }

    public void Dispose() => suicideComp.StartSuicide(KeepTime);

    uint Play(string path, float volume, bool isLoop, SoundSourceType source)
    {
        var clip = BuiltIn.Get<AudioClip>(path);
        if (clip == null) return 0;
        suicideComp.AddResourceObject(clip);
        return SoundManager.Instance.PlaySoundDirect(clip, volume, isLoop, source);
    }
}
