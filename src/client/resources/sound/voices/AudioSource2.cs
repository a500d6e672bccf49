using Vantrel.Audio;

namespace Ovrane.Sound;

/// <summary>Plays a clip, or the intro of a piece once and then its loop again and again, without a gap.</summary>
public sealed class AudioSource2(AudioSource source)
{
    public AudioClip? clip { get => source.Clip; set => source.Clip = value; }
    public LoopRegionAsset? introAudio { get; set; }
    public bool loop { get; set; }
    public float volume { set => source.Volume = value; }
    public float pitch { set => source.Pitch = value; }
    public float panStereo { set => source.Pan = value; }
    public float spatialBlend { set => source.SpatialBlend = value; }
    public float maxDistance { set => source.MaxDistance = value; }

    public bool IsPause { get; private set; }

    /// <summary>Also while it is paused.</summary>
    public bool isPlaying => IsPause || source.IsPlaying;

    /// <summary>Seconds that it will still sound, unless it loops.</summary>
    public float Remaining => (source.Clip!.Length - source.Time) / source.Pitch;

    public void SetMixerGroup(MixerGroup? group) => source.Group = group;

    /// <summary>Reserved: no clip is checked.</summary>
    public bool CheckMemory() => false;

    /// <summary>Without a clip that can be loaded it is over at once.</summary>
    public void Play()
    {
        source.Clip.IfExists?.LoadData();
        var region = introAudio;
        source.Loops = loop && (region == null || !region.nonLooping);
        source.Loop = region == null ? default
            : region.loopWholeAudio ? (0, float.MaxValue)
            : (region.introBoundary, region.loopingBoundary);
        source.Play();
    }

    public void Pause()
    {
        IsPause = source.IsPlaying;
        source.Pause();
    }

    public void UnPause()
    {
        IsPause = false;
        source.Unpause();
    }

    /// <summary>Stops and forgets what it played.</summary>
    public void Clear()
    {
        IsPause = false;
        clip = null;
        introAudio = null;
    }
}
