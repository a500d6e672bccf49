namespace Vantrel.Audio;

/// <summary>
/// Plays one clip at a time, now or at a moment of <see cref="SoundMixer.Now"/>, exact to the sample. It stops when its
/// object is switched off. Game time doesn't touch it.
/// </summary>
public sealed class AudioSource : Component
{
    Playback playback = new();
    AudioClip? clip;
    MixerGroup? group;
    float volume = 1, pitch = 1, pan;
    bool loops;
    double time;

    [Authored("what plays", Optional = true)]
    public AudioClip? Clip
    {
        get => clip;
        set
        {
            if (ReferenceEquals(clip, value)) return;
            Stop();
            clip = value;
        }
    }

    /// <summary>0 to 1.</summary>
    [Authored]
    public float Volume { get => volume; set => playback.Volume = volume = Math.Clamp(value, 0, 1); }

    /// <summary>Speed and height together: 2 is twice as fast and an octave higher.</summary>
    [Authored]
    public float Pitch { get => pitch; set => playback.Pitch = pitch = value; }

    /// <summary>−1 left to 1 right.</summary>
    [Authored]
    public float Pan { get => pan; set => playback.Pan = pan = Math.Clamp(value, -1, 1); }

    [Authored]
    public bool Loops { get => loops; set => playback.Loops = loops = value; }

    /// <summary>
    /// The part that repeats, in seconds: what lies before it is heard once. An end of 0 leaves it to the clip. Counts
    /// from the next start on.
    /// </summary>
    public (float Start, float End) Loop { get; set; }

    /// <summary>Without one it plays straight to the output.</summary>
    public MixerGroup? Group { get => group; set => playback.Group = group = value; }

    /// <summary>Kept for content; sounds have no place in space.</summary>
    [Authored] public float SpatialBlend { get; set; }
    [Authored] public float MaxDistance { get; set; } = 500;
    [Authored] public float DopplerLevel { get; set; }

    /// <summary>Seconds from the clip's start: where it is, or where it will begin.</summary>
    public float Time
    {
        get => (float)(IsBusy ? playback.Position / clip!.Rate : time);
        set
        {
            time = value;
            lock (SoundMixer.Gate)
                if (IsBusy) playback.Position = FrameAt(value);
        }
    }

    /// <summary>Also while it waits for its scheduled start; not while it is paused.</summary>
    public bool IsPlaying => IsBusy && !playback.IsPaused;

    bool IsBusy => !playback.IsOver;

    double FrameAt(double seconds) => Math.Round(seconds * clip!.Rate);

    /// <summary>From its time on; a paused one goes on, a sounding one starts over.</summary>
    public void Play() => PlayAt(SoundMixer.Now);

    /// <summary>The same at a moment of the mixer's clock. An end set for a later moment stays.</summary>
    public void PlayAt(double start)
    {
        if (clip == null || clip.DataState != AudioDataState.Loaded || !IsActiveAndEnabled) return;
        lock (SoundMixer.Gate)
        {
            var isSounding = IsBusy && playback.HasBegun;
            var resumes = isSounding && playback.IsPaused;
            var position = IsBusy ? playback.Position : FrameAt(time);
            if (isSounding && !resumes)
            {
                Release();
                position = 0;
            }
            playback.Begin(clip, LoopRegion.Of(clip, Loop.Start, Loop.End), position, SoundMixer.ToFrame(start),
                resumes);
            SoundMixer.Add(playback);
        }
        time = 0;
    }

    /// <summary>The sound stops right before this moment, whether it has started yet or not.</summary>
    public void SetEnd(double end)
    {
        lock (SoundMixer.Gate) playback.End = SoundMixer.ToFrame(end);
    }

    public void Pause() => playback.IsPaused = IsBusy;

    public void Unpause() => playback.IsPaused = false;

    public void Stop()
    {
        time = 0;
        lock (SoundMixer.Gate)
            if (IsBusy) Release();
    }

    protected internal override void OnDisabled() => Stop();

    /// <summary>The sound fades out by itself; what plays next has a playback of its own.</summary>
    void Release()
    {
        playback.IsReleased = true;
        playback = SoundMixer.TakeSpare();
        playback.Volume = volume;
        playback.Pitch = pitch;
        playback.Pan = pan;
        playback.Loops = loops;
        playback.Group = group;
    }
}
