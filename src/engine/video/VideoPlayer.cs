using Vantrel.Audio;
using Vantrel.UI;

namespace Vantrel.Video;

/// <summary>
/// Plays films in real time: into a texture, on an image, or before a camera. A film ends at a damaged picture.
/// Without a graphics card nothing is decoded.
/// </summary>
public sealed class VideoPlayer : Component
{
    const int InFrontOfAll = 30000, UrlFrames = 30;

    VideoClip? clip;
    FilmReel? reel;
    RenderTexture? ownTarget;
    RawImage? cameraSurface;
    string url = "";
    double time;
    bool isPreparing;

    [Authored("what plays", Optional = true)]
    public VideoClip? Clip
    {
        get => clip;
        set => Load(value, "");
    }

    /// <summary>In place of a clip. Common video files aren't decoded: it shows nothing for a second.</summary>
    public string Url
    {
        get => url;
        set => Load(null, value);
    }

    [Authored] public bool Loops { get; set; }

    /// <summary>The film is stretched over it.</summary>
    public RenderTexture? Target { get; set; }

    /// <summary>The film covers it, cut to its shape. It is switched on only while it has a picture to show.</summary>
    public RawImage? Surface { get; set; }

    /// <summary>The film covers all that it draws. It must see the layer of the player's object.</summary>
    public Camera? TargetCamera { get; set; }

    [Authored("plays the sound", Optional = true)] public AudioSource? Sound { get; set; }

    public bool IsPrepared { get; private set; }

    public bool IsPlaying { get; private set; }

    public long FrameCount => clip != null ? clip.Frames : url.Length > 0 ? UrlFrames : 0;

    /// <summary>Stands at the count after the end.</summary>
    public long Frame
    {
        get => Math.Min(FrameCount, (long)(time * FrameRate + 0.001));
        set => time = value / FrameRate;
    }

    float FrameRate => clip != null ? clip.FrameRate : UrlFrames;

    /// <summary>At the end, and at the end of each turn of a loop.</summary>
    public event Action? Ended;

    /// <summary>Takes until the next frame.</summary>
    public void Prepare() => isPreparing = !IsPrepared && FrameCount > 0;

    /// <summary>Goes on from a pause, and starts over after the end.</summary>
    public void Play()
    {
        if (FrameCount == 0 || IsPlaying) return;
        if (Frame >= FrameCount) time = 0;
        Prepare();
        IsPlaying = true;
        PlaySound();
    }

    public void Pause()
    {
        IsPlaying = false;
        if (Sound != null) Sound.Stop();
    }

    public void Stop()
    {
        Pause();
        time = 0;
        reel?.Rewind();
        if (Surface != null) Surface.Enabled = false;
        if (cameraSurface != null) cameraSurface.Enabled = false;
    }

    protected internal override void OnUpdate()
    {
        IsPrepared |= isPreparing;
        isPreparing = false;
        if (!IsPlaying) return;
        time += Time.UnscaledDelta;
        if (Frame < FrameCount) ShowFrame();
        if (reel is { IsDamaged: true }) Frame = FrameCount;
        if (Frame < FrameCount) return;
        if (!Loops || reel is { IsDamaged: true }) Pause();
        else
        {
            time = 0;
            PlaySound();
        }
        Ended?.Invoke();
    }

    protected internal override void OnDestroyed() => Load(null, "");

    void Load(VideoClip? film, string address)
    {
        Stop();
        reel?.Release();
        Destroy(ownTarget);
        clip = film;
        url = address;
        IsPrepared = false;
        reel = null;
        ownTarget = null;
    }

    void PlaySound()
    {
        if (Sound == null || clip == null || clip.Sound == null) return;
        Sound.Stop();
        Sound.Clip = clip.Sound;
        Sound.Time = (float)time;
        Sound.Play();
    }

    void ShowFrame()
    {
        if (clip == null || Graphics.Device is null) return;
        var target = Target != null
            ? Target
            : ownTarget ??= new RenderTexture(clip.Width, clip.Height, hasDepth: false);
        if (!(reel ??= new FilmReel(clip)).Advance((int)Frame, target)) return;
        if (Surface != null) Cover(Surface, target);
        if (TargetCamera == null) return;
        if (cameraSurface == null) cameraSurface = CreateCameraSurface();
        Cover(cameraSurface, target);
    }

    static void Cover(RawImage image, Texture picture)
    {
        var scale = image.Owner.Rect.Size / new Vector2(picture.Width, picture.Height);
        var shown = scale / MathF.Max(MathF.Max(scale.X, scale.Y), float.Epsilon);
        image.Texture = picture;
        image.UvRect = new Rect((Vector2.One - shown) / 2, shown);
        image.Enabled = true;
    }

    /// <summary>On a canvas of its own, which goes with the player.</summary>
    RawImage CreateCameraSurface()
    {
        var screen = new SceneObject("film", Owner, rect: true) { Layer = Owner.Layer };
        var canvas = screen.Add<Canvas>();
        canvas.Camera = TargetCamera;
        canvas.OverrideSorting = true;
        canvas.SortingOrder = InFrontOfAll;
        var picture = new SceneObject("picture", screen, rect: true);
        screen.Rect.FillParent();
        picture.Rect.FillParent();
        var image = picture.Add<RawImage>();
        image.RaycastTarget = false;
        return image;
    }
}
