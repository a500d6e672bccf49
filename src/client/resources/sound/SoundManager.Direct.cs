using Vantrel.Assets;
using Vantrel.Audio;

namespace Ovrane.Sound;

/// <summary>Clips that belong to no request: what the game plays before its archives are there.</summary>
public sealed partial class SoundManager
{
    Dictionary<int, AudioClip?>? resourcesClips;

    public bool IsResoucesSound => resourcesClips != null;

    /// <returns>0 when no voice is free.</returns>
    public uint PlaySoundDirect(AudioClip clip, float volume, bool isLoop, SoundSourceType sourceType)
    {
        var isMusic = sourceType == SoundSourceType.Stream;
        var voice = (isMusic ? stream : onMemory).Pop();
        if (voice == null) return 0;
        var handle = GetNewSoundId();
        voice.Prepare(handle, clip, volume, isLoop, isMusic ? SoundCategory.Bgm : SoundCategory.Se);
        return handle;
    }

    /// <summary>Fades a sound to silence, without waiting for the next update.</summary>
    public void FadeSoundDirect(uint handle, float fadeTime, bool fadeToTerminate)
    {
        var voice = stream.Find(handle);
        if (voice == null) voice = onMemory.Find(handle);
        if (voice == null) return;
        if (fadeToTerminate) voice.FadeOut(fadeTime, null);
        else voice.MoveVol(0, fadeTime, null);
    }

    /// <summary>Loads a built-in clip under a key that isn't taken.</summary>
    public void LoadResoucesSound(int key, string path)
    {
        resourcesClips ??= [];
        if (!resourcesClips.ContainsKey(key)) resourcesClips.Add(key, BuiltIn.Get<AudioClip>(path));
    }

    public AudioClip? GetResoucesSound(int key) => resourcesClips?.GetValueOrDefault(key);

    public void ReleaseResoucesSound() => resourcesClips = null;

    /// <summary>Reserved: no sound is checked.</summary>
    public bool CheckMemoryByHandleId(uint handle) => false;
}

/// <summary>Music and long speech play apart from short sounds, so that neither takes the other's voices.</summary>
public enum SoundSourceType { Stream, OnMemory }
