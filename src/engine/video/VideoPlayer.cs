using Vantrel.Assets;
using Vantrel.Audio;
using Vantrel.Rendering;

namespace Vantrel.Video;

/// <summary>
/// Plays films into a texture or before a camera, in real time. There is no decoder yet: the picture stays black and
/// the sound silent, while length, frames and events are those of the clip.
/// </summary>
public sealed class VideoPlayer : Component
{
    static readonly Texture black = new(1, 1, [0, 0, 0, 255]) { Name = "Black" };

    VideoClip? clip;
    string url = "";
    double time;
    bool isPreparing;

    [Authored("what plays", Optional = true)]
    public VideoClip? Clip
    {
        get => clip;
        set
        {
            Stop();
            (clip, url, IsPrepared) = (value, "", false);
        }
    }

    /// <summary>Played in place of a clip.</summary>
    public string Url
    {
        get => url;
        set
        {
            Stop();
            (clip, url, IsPrepared) = (null, value, false);
        }
    }

    [Authored] public bool Loops { get; set; }

    public RenderTexture? Target { get; set; }
    public Camera? TargetCamera { get; set; }

    /// <summary>Where the first sound track goes.</summary>
    [Authored("plays the sound", Optional = true)] public AudioSource? Sound { get; set; }

    public bool IsPrepared { get; private set; }
    public bool IsPlaying { get; private set; }

    /// <summary>A film from an address counts as one second long.</summary>
    public long FrameCount => clip != null ? clip.Frames : url.Length > 0 ? 30 : 0;

    /// <summary>Stands at the count after the end.</summary>
    public long Frame
    {
        get => Math.Min(FrameCount, (long)(time * FrameRate + 0.001));
        set => time = value / FrameRate;
    }

    float FrameRate => clip != null ? clip.FrameRate : 30;

    /// <summary>At the end, and at the end of each turn of a loop.</summary>
    public event Action? Ended;

    /// <summary>Takes until the next frame.</summary>
    public void Prepare() => isPreparing = !IsPrepared && FrameCount > 0;

    /// <summary>Goes on from a pause, and starts over after the end.</summary>
    public void Play()
    {
        if (FrameCount == 0) return;
        if (Frame >= FrameCount) time = 0;
        Prepare();
        IsPlaying = true;
        if (Target != null) Graphics.Copy(black, Target);
    }

    public void Pause() => IsPlaying = false;

    public void Stop() => (IsPlaying, time) = (false, 0);

    protected internal override void OnUpdate()
    {
        IsPrepared |= isPreparing;
        isPreparing = false;
        if (!IsPlaying) return;
        time += Time.UnscaledDelta;
        if (Frame < FrameCount) return;
        if (Loops) time = 0;
        else IsPlaying = false;
        Ended?.Invoke();
    }
}

/// <summary>A film as content describes it.</summary>
public sealed class VideoClip : DataAsset
{
    [Authored("length in frames")] public int Frames = 30;
    [Authored("frames in a second")] public float FrameRate = 30;
}
