using Vantrel.Audio;
using Vantrel.Video;

namespace Tessary.UI;

/// <summary>Shows a film inside the interface.</summary>
public class UIMovieTexture : Component
{
    [Authored] RawImage movieImage;
    [Authored("shows the film, too, where the screen is larger", Optional = true)] RawImage? surroundings;
    [Authored] VideoPlayer videoPlayer;
    [Authored(Optional = true)] AudioSource? audioSource;

    RenderTexture? renderTexture;

    /// <summary>None before <see cref="Initialize"/> or <see cref="InitializePreset"/>.</summary>
    public MovieController? Controller { get; set; }

    /// <summary>Gives the film a texture of the own rectangle's size.</summary>
    public void Initialize()
    {
        Destroy(renderTexture);
        var size = Owner.Rect.Size;
        renderTexture = new RenderTexture((int)size.X, (int)size.Y, hasDepth: false);
        movieImage.Texture = videoPlayer.Target = renderTexture;
        InitializePreset();
    }

    /// <summary>Shows films in their own size and shape, unless it has a texture; stops one that plays.</summary>
    public void InitializePreset()
    {
        if (renderTexture == null)
        {
            videoPlayer.Surface = movieImage;
            movieImage.Enabled = false;
        }
        if (Controller is not null) Controller.Stop();
        else Controller = new MovieController(videoPlayer, audioSource);
    }

    protected override void OnUpdate()
    {
        Controller?.Update();
        if (surroundings != null)
        {
            surroundings.Texture = movieImage.Texture;
            surroundings.Enabled = movieImage.Enabled;
        }
    }

    protected override void OnDestroyed() => Destroy(renderTexture);
}
