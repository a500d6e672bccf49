/*
 * Drives two sequence tracks that cover the screen. A capture clip asks its camera for one picture
 * as it starts, and the mixer then lays that picture on the bound image every frame, with the
 * clip's alpha, until no clip has weight. A colour clip needs no mixer: it calls the common fader
 * once, at its start.
 */
namespace Ovrane.Playables;

/// <summary>Lays what a camera showed at a clip's start over what follows.</summary>
public sealed class CaptureFaderTrack : SequenceTrack<CaptureFaderClip>
{
    public override Type BindingType => typeof(RawImage);

    public override TrackMixer CreateMixer(int inputCount) => new CaptureFaderMixerBehaviour();
}

public sealed class CaptureFaderClip : SequenceClip
{
    [Authored] public float alpha { get; set; }
    [Authored] public SceneReference<CameraCapture> cameraCapture { get; set; }

    public override ClipBehaviour CreateBehaviour(Director director) =>
        new CaptureFaderBehaviour(alpha, cameraCapture.Resolve(director));
}

public sealed class CaptureFaderBehaviour(float alpha, CameraCapture? cameraCapture) : ClipBehaviour
{
    public float Alpha => alpha;

    /// <summary>None until it has been taken.</summary>
    public Vantrel.Rendering.Texture? Picture =>
        cameraCapture != null && !cameraCapture.Once ? cameraCapture.GetRenderTexture() : null;

    protected override void OnPlay()
    {
        if (cameraCapture == null) return;
        // Picture gives null as long as this is set, so a texture from an earlier capture isn't
        // taken for the new one.
        cameraCapture.Once = true;
        cameraCapture.SetEnableCapture(true);
    }
}

public sealed class CaptureFaderMixerBehaviour : TrackMixer
{
    Color? defaultColor;

    protected override void OnFrame()
    {
        if (Binding is not RawImage image || image == null) return;
        // Kept from the first frame, before the mixer writes to the image, so a clip's alpha never
        // becomes the default.
        var color = defaultColor ??= image.Color;
        // The first input with weight wins; overlapping clips aren't blended.
        CaptureFaderBehaviour? playing = null;
        for (var i = 0; i < Inputs.Count && playing is null; i++)
            if (Inputs[i].Weight > 0) playing = (CaptureFaderBehaviour)Inputs[i];
        if (playing is null) image.Texture = null;
        else if (playing.Picture is { Exists: true } picture) image.Texture = picture;
        // Without a texture the image keeps its own colour, even while a clip waits for its
        // picture.
        image.Color = playing is not null && image.Texture != null ? color.WithAlpha(playing.Alpha) : color;
    }

    protected override void OnDestroyed()
    {
        if (defaultColor is { } color && Binding is RawImage image && image != null) image.Color = color;
    }
}

/// <summary>Covers the screen at once, with the common fader.</summary>
public sealed class ForceFaderTrack : SequenceTrack<ForceFaderClip>;

public sealed class ForceFaderClip : SequenceClip
{
    [Authored] public Color fadeColor { get; set; }

    public override ClipBehaviour CreateBehaviour(Director director) => new ForceFaderBehaviour(fadeColor);
}

public sealed class ForceFaderBehaviour(Color fadeColor) : ClipBehaviour
{
    protected override void OnPlay() => CommonUIManager.Instance.FadeInColor(0, fadeColor, null);
}
