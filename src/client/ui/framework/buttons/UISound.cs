using Ovrane.Sound;

namespace Tessary.UI.Base;

/// <summary>
/// Plays the sounds of the interface; those that are built in also before the sound archive is there.
/// </summary>
public static class UISound
{
    public static void Play(SeId se)
    {
        var clip = SoundManager.IsValid ? SoundManager.Instance.GetResoucesSound((int)se) : null;
        if (clip != null) SoundManager.Instance.PlaySoundDirect(clip, 1, isLoop: false, SoundSourceType.OnMemory);
        else GameSound.PlaySe((uint)se);
    }
}
